namespace BrassKey.Game.Frame.Tips;

/// <summary>A short notice that fades by itself. A new one takes the place of the old.</summary>
public sealed class TipsPanel : UIPanelBase
{
    private Tween? tweener;

    [Authored]
    public Image bgImg_nor { get; set; } = null!;

    [Authored]
    public Image bgImg_decode { get; set; } = null!;

    [Authored]
    public Image bgImg_service { get; set; } = null!;

    [Authored]
    public Image bgImg_bottom { get; set; } = null!;

    [Authored]
    public TextBlend guideText { get; set; } = null!;

    [Authored]
    public TextBlend guideText_decode { get; set; } = null!;

    [Authored]
    public TextBlend guideText_service { get; set; } = null!;

    [Authored]
    public Label bottomText { get; set; } = null!;

    /// <summary>Seconds that the fade takes.</summary>
    [Authored]
    public float hideDuration { get; set; }

    /// <summary>Seconds before the fade begins.</summary>
    [Authored]
    public float hideDelay { get; set; }

    /// <summary>How much higher than its text each background is.</summary>
    [Authored]
    public float imgOffHeight { get; set; }

    [Authored]
    public float imgOffHeight_decode { get; set; }

    [Authored]
    public float imgOffHeight_service { get; set; }

    [Authored]
    public SceneObject canvasGroup { get; set; } = null!;

    [Authored]
    public Curve hideCurve { get; set; } = null!;

    /// <param name="para">The text and its <see cref="TipsMode"/>.</param>
    public override void Show(params object?[] para)
    {
        base.Show(para);
        tweener?.Kill();
        if (para is [var text, TipsMode mode]) Fill(text as string, mode);
        AudioManager.PlayOnce(AudioCommon.sfx_tips);
        canvasGroup.Alpha = 1;
        tweener = canvasGroup.TweenAlpha(0, hideDuration).SetDelay(hideDelay).SetEase(hideCurve)
            .OnComplete(() => UIPanelManager._Instance.HidePanel(_PanelName));
    }

    private void Fill(string? text, TipsMode mode)
    {
        if (!Enum.IsDefined(mode)) return;
        bgImg_nor.Object.Active = mode == TipsMode.normal;
        bgImg_decode.Object.Active = mode == TipsMode.decode;
        bgImg_service.Object.Active = mode == TipsMode.service;
        bgImg_bottom.Object.Active = mode == TipsMode.bottom;
        switch (mode)
        {
            case TipsMode.normal:
                Fit(bgImg_nor, guideText, text, imgOffHeight);
                break;
            case TipsMode.decode:
                Fit(bgImg_decode, guideText_decode, text, imgOffHeight_decode);
                break;
            case TipsMode.service:
                Fit(bgImg_service, guideText_service, text, imgOffHeight_service);
                break;
            case TipsMode.bottom:
                bottomText.Text = text ?? string.Empty;
                bottomText.Rect.Height = bottomText.PreferredHeight;
                bgImg_bottom.Rect.Height = bottomText.PreferredHeight + imgOffHeight;
                break;
        }
    }

    private static void Fit(Image background, TextBlend label, string? text, float margin)
    {
        label.text = text;
        label.SetLayout(horizontal: false);
        background.Rect.Height = label.preferredHeight + margin;
    }
}
