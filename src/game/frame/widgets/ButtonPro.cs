namespace BrassKey.Game.Frame.Widgets;

/// <summary>The game's button: it clicks, and gives way under the finger.</summary>
[TemplateKey("button", nameof(buttonType))]
public class ButtonPro : Button
{
    private Tween? tweener;

    [Authored] public ButtonType buttonType { get; set; } = ButtonType.doScale;

    /// <summary>Runs when the button has its own size again after a release.</summary>
    public Action? pointUpCompleted { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        ScaleTo(CurvesManager.BUTTON_SCALE_VALUE);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        ScaleTo(CurvesManager.BUTTON_SCALE_RECOVER)?.OnComplete(() => pointUpCompleted?.Invoke());
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        AudioManager.PlayOnce(AudioCommon.sfx_button);
    }

    private Tween? ScaleTo(float size)
    {
        if (buttonType != ButtonType.doScale) return null;
        tweener?.Kill();
        return tweener = Rect.TweenScale(size, CurvesManager.BUTTON_SCALE_DURATION).SetEase(CurvesManager.BUTTON_SCALE_EASE);
    }
}
