namespace BrassKey.Game.Case.Screens.Case;

/// <summary>The picture of something collected.</summary>
public sealed class PckItem : Component
{
    /// <summary>Puts the middle of a square of that size onto the parent's, wherever the picture's pivot is.</summary>
    public void ResetPosition(float size, float offY) =>
        Rect.AnchoredPosition = ((new Vector2(0.5f) - Rect.Pivot) * -size) + new Vector2(0, offY);
}
