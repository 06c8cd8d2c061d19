namespace BrassKey.Game.Case.Screens.Case;

/// <summary>The picture of something collected.</summary>
public sealed class PckItem : Component
{
    /// <summary>The key of what it shows, for those who pass pictures on.</summary>
    public string? Value { get; set; }

    /// <summary>Puts the picture into a holder, as wide as the holder's frame.</summary>
    public void FitInto(SceneObject holder, float size, float offY = 0, int order = 0)
    {
        Object.SetParent(holder, keepPlace: false);
        Object.SiblingIndex = order;
        Rect.Scale = new Vector2(size / Rect.Width);
        Object.Active = true;
        ResetPosition(size, offY);
    }

    /// <summary>Puts the middle of a square of that size onto the parent's, wherever the picture's pivot is.</summary>
    public void ResetPosition(float size, float offY) =>
        Rect.AnchoredPosition = ((new Vector2(0.5f) - Rect.Pivot) * -size) + new Vector2(0, offY);
}
