/*
 * Puts up a notice in one of four looks and hides the panel once it has faded. Show stops the
 * running fade, lets Fill choose and size the look, then starts a new fade. The tween is kept in a
 * field between calls so that the next notice can stop it.
 */
namespace BrassKey.Game.Frame.Tips;

/// <summary>A short notice that fades by itself. A new one takes the place of the old.</summary>
public sealed class TipsPanel : UIPanelBase
{
    private Tween? tweener;

    [Authored] public Image bgImg_nor { get; set; } = null!;
    [Authored] public Image bgImg_decode { get; set; } = null!;
    [Authored] public Image bgImg_service { get; set; } = null!;
    [Authored] public Image bgImg_bottom { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend guideText_decode { get; set; } = null!;
    [Authored] public TextBlend guideText_service { get; set; } = null!;
    [Authored] public TextBlend bottomText { get; set; } = null!;

    /// <summary>Seconds that the fade takes.</summary>
    [Authored] public float hideDuration { get; set; }

    /// <summary>Seconds before the fade begins.</summary>
    [Authored] public float hideDelay { get; set; }

    /// <summary>How much higher than its text each background is.</summary>
    [Authored] public float imgOffHeight { get; set; }
    [Authored] public float imgOffHeight_decode { get; set; }
    [Authored] public float imgOffHeight_service { get; set; }
    [Authored] public SceneObject canvasGroup { get; set; } = null!;
    [Authored] public Curve hideCurve { get; set; } = null!;

    [Shown]
    public void Show(string? text, TipsMode mode)
    {
        base.Show();
        // Without this the old fade would run on under the new notice and hide the panel at its
        // own end.
        tweener?.Kill();
        Fill(text, mode);
        AudioManager.PlayOnce(AudioCommon.sfx_tips);
        canvasGroup.Alpha = 1;
        tweener = canvasGroup.TweenAlpha(0, hideDuration).SetDelay(hideDelay).SetEase(hideCurve)
            .OnComplete(() => UIPanelManager._Instance.HidePanel(_PanelName));
    }

    private void Fill(string? text, TipsMode mode)
    {
        (Image Back, TextBlend Label, float Margin)? look = mode switch
        {
            TipsMode.normal => (bgImg_nor, guideText, imgOffHeight),
            TipsMode.decode => (bgImg_decode, guideText_decode, imgOffHeight_decode),
            TipsMode.service => (bgImg_service, guideText_service, imgOffHeight_service),
            TipsMode.bottom => (bgImg_bottom, bottomText, imgOffHeight),
            _ => null,
        };
        // An unknown mode changes nothing here, so the look and text of the notice before stay.
        if (look is not var (background, label, margin)) return;
        foreach (var other in new[] { bgImg_nor, bgImg_decode, bgImg_service, bgImg_bottom }) other.Object.Active = other == background;
        label.text = text;
        label.SetLayout(horizontal: false);
        // Measured after the text is set, as TextBlend then picks the child it measures. With a
        // text 40 high and a margin of 20, the label becomes 42 high, by SetLayout's extra 2, and
        // the background 60.
        background.Rect.Height = label.preferredHeight + margin;
    }
}
