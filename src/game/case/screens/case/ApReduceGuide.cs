namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Shows what something costs: the amount flies away and fades, and then the thing happens.</summary>
public sealed class ApReduceGuide : Component
{
    private const float duration = 1;

    [Authored] private TextBlend valueText = null!;

    /// <summary>The way, from its start.</summary>
    [Authored] private RectTransform[] pathTran = null!;

    private Tween? tweener;
    private Tween? fade;

    /// <param name="value">The amount as it is written.</param>
    /// <param name="action">Runs at the end of the flight; a new flight takes the place of the old.</param>
    public void Play(string value, Action? action)
    {
        tweener?.Kill();
        fade?.Kill();
        Object.Active = true;
        valueText.text = value;
        Rect.Scale = Vector2.One;
        Vector2[] way = [.. pathTran.Select(point => point.WorldPosition)];
        Rect.WorldPosition = way[0];
        Object.Alpha = 1;
        fade = Object.TweenAlpha(0, duration);
        tweener = Tween.Path(Object, new PathLine(way, PathKind.Linear, closed: false), duration, place => Rect.WorldPosition = place)
            .OnComplete(() => action?.Invoke());
    }

    public void Hide() => Object.Active = false;
}
