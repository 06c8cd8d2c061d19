using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>The flash of the detective's camera.</summary>
public sealed class CaptureCtrl : MonoCtrlBase
{
    private const string Sound = "sfx_evidence";

    [Authored] private Fill maskImg { get; set; } = null!;
    [Authored] private Curve curve { get; set; } = null!;

    /// <summary>What the flash begins with; it ends in white.</summary>
    [Authored] private Rgba originCol { get; set; } = Rgba.Clear;
    [Authored] private float duration { get; set; } = 0.3f;

    private Tween? flash;

    public override void InitLayout() => Rect.Stretch();

    /// <summary>Takes a picture. One that is being taken is forgotten.</summary>
    /// <param name="action">Runs when the flash is over.</param>
    public void PlayCapture(Action? action)
    {
        AudioManager.PlayOnce(DecodeResources.GetAudioClip(Sound), AudioType.decode);
        flash?.Kill();
        Object.Active = true;
        Rect.Scale = Vector2.One;
        maskImg.Color = originCol;
        flash = maskImg.TweenColor(Rgba.White, duration).SetEase(curve).OnComplete(() =>
        {
            action?.Invoke();
            Object.Active = false;
        });
    }
}
