namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Tells what the next case cost: a small label that flies away.</summary>
public sealed class ApReduceGuide : Component
{
    private const float duration = 1;

    private Tween? tweener;
    private Tween? fade;

    [Authored] public TextBlend valueText { get; set; } = null!;

    /// <summary>The way; it begins at the first place.</summary>
    [Authored] public RectTransform[] pathTran { get; set; } = [];

    /// <param name="value">What it says.</param>
    /// <param name="action">Runs when it has arrived.</param>
    public void Play(string value, Action? action)
    {
        tweener?.Kill();
        fade?.Kill();
        Object.Active = true;
        valueText.text = value;
        Rect.Scale = Vector2.One;
        Object.Alpha = 1;
        fade = Object.TweenAlpha(0, duration).SetEase(Ease.OutQuad);
        var way = new PathLine([.. pathTran.Select(place => place.WorldPosition)], PathKind.Linear, false);
        Rect.WorldPosition = pathTran[0].WorldPosition;
        tweener = Tween.Path(Object, way, duration, place => Rect.WorldPosition = place).SetEase(Ease.OutQuad).OnComplete(() => action?.Invoke());
    }

    public void Hide() => Object.Active = false;
}
