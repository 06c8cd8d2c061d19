namespace BrassKey.Game.Frame.Tips;

/// <summary>A bubble with a short text that points at a touched spot and keeps within a region's sides.</summary>
public sealed class MessageBoxLite : MonoBase
{
    private const float MaxTextWidth = 560;
    private const float ShowDuration = 0.25f;
    private const float HideDuration = 0.15f;

    private static readonly Vector2 Margin = new(80, 100);

    private Tween? tweener;

    /// <summary>Who opened the bubble; -1 while it is hidden.</summary>
    public int Id { get; private set; } = -1;

    [Authored] public RectTransform? region { get; set; }
    [Authored] public TextBlend text { get; set; } = null!;

    /// <summary>The tip of the bubble.</summary>
    [Authored] public RectTransform dot { get; set; } = null!;

    public string? Text
    {
        get => text.text;
        set
        {
            text.text = value;
            text.SetLayoutWithFixed(horizontal: true, MaxTextWidth);
            Rect.Size = text.Rect.Size + Margin;
        }
    }

    /// <param name="position">What to point at, in world units.</param>
    /// <param name="message">The text.</param>
    /// <param name="id">Tells the owner later which of its things the bubble belongs to.</param>
    public void Show(Vector2 position, string? message, int id)
    {
        Id = id;
        Object.Active = true;
        Text = message;
        Rect.Pivot = new Vector2(0.5f, 0);
        var parent = Object.Parent!.Rect;
        var place = parent.ToLocal(position);
        var area = region ?? parent;
        var left = parent.ToLocal(area.ToWorld(area.LocalMin)).X;
        var right = parent.ToLocal(area.ToWorld(area.LocalMax)).X;
        var half = Rect.Width / 2;
        var x = place.X < (left + right) / 2 ? Math.Max(place.X - half, left) + half : Math.Min(place.X + half, right) - half;
        Rect.LocalPosition = new Vector2(x, place.Y);
        dot.LocalPosition = dot.LocalPosition with { X = place.X - x };
        ScaleTo(1, ShowDuration);
    }

    public void Hide()
    {
        Id = -1;
        ScaleTo(0, HideDuration).OnComplete(() => Object.Active = false);
    }

    /// <summary>A bubble that is shown again while it shrinks must not vanish at the end of that.</summary>
    private Tween ScaleTo(float size, float duration)
    {
        tweener?.Kill();
        return tweener = Rect.TweenScale(size, duration);
    }
}
