namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>How far the player is with serving by hand.</summary>
public sealed class CtrlSlider : MonoBase
{
    private const float WIDTH_MAX = 175;

    [Authored] public RectTransform fillRect { get; set; } = null!;

    public void SetProcess(float value)
    {
        Object.Active = true;
        fillRect.Width = WIDTH_MAX * Math.Clamp(value, 0, 1);
    }
}
