/*
 * Plays the end of a story as a chain of steps, each started by the one before. Show stores the
 * end node, resets the panel and starts the sequence of ShowResult; when its bars have come in,
 * TypeText writes the closing text, and when that is written, ShowButtons offers what can follow.
 * The stored node decides between good and bad end throughout, so it must be set before anything
 * else runs. Each choice notifies the story's panel and then closes this one.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Tells how a story ended, and what can follow: the reward, another try, or the way round for a film.</summary>
public sealed class TAVGFinishPanel : UIPanelBase
{
    private const float ANIM_FIRST_DUA = 0.7f;
    private const float ANIM_RESULT_ICON_SCALE_BIG_DUA = 0.3f;
    private const float ANIM_RESULT_ICON_ALPHA_DUA = 0.2f;
    private const float ANIM_RESULT_ICON_SCALE_SMALL_DUA = 0.15f;
    private const float ANIM_SECOND_DUA = 1.2f;
    private const float ANIM_RESULT_ICON_FINAL_DUA = 0.6f;
    private const float RESULT_ICON_FINAL_WH = 134;
    private const float ANIM_2_DUA = 0.6f;
    private const float ANIM_BAR_MOVE_DUA = 0.5f;
    private const float ANIM_ROLE_SCALE_BIG = 0.4f;
    private const float ANIM_ROLE_SCALE_DEFAULT = 0.2f;
    private const float ANIM_BTNCON_ALPHA = 0.5f;
    private const float Dim = 0.72f;
    private const float TextMargin = 100;
    private const float BannerMargin = 50;
    private const string ParticleMotion = "chang";

    private static readonly SkipOffer Offer = new("TAVG结算弹窗");

    [Authored] private Image resultImg { get; set; } = null!;
    [Authored] private Sprite successSp { get; set; } = null!;
    [Authored] private Sprite failSp { get; set; } = null!;

    /// <summary>The height at which the emblem comes to rest.</summary>
    [Authored] private RectTransform resultIconFinalTran { get; set; } = null!;
    [Authored] private RectTransform barBgTran { get; set; } = null!;
    [Authored] private RectTransform topBarTran { get; set; } = null!;
    [Authored] private RectTransform bottomBarTran { get; set; } = null!;
    [Authored] private Image roleIconTran { get; set; } = null!;
    [Authored] private TextBlend resultText { get; set; } = null!;
    [Authored] private SceneObject successBtnConGroup { get; set; } = null!;
    [Authored] private SceneObject failBtnConGroup { get; set; } = null!;
    [Authored] private ButtonPro replayBtn { get; set; } = null!;
    [Authored] private TextBlend replayText { get; set; } = null!;
    [Authored] private ButtonPro nextBtn { get; set; } = null!;
    [Authored] private TextBlend nextText { get; set; } = null!;
    [Authored] private ADButton adBtn { get; set; } = null!;
    [Authored] private ButtonPro thisBtn { get; set; } = null!;
    [Authored] private Skeleton skeleton_particle1 { get; set; } = null!;
    [Authored] private Skeleton skeleton_particle2 { get; set; } = null!;

    /// <summary>Between these heights the confetti bursts.</summary>
    [Authored] private RectTransform particleTop { get; set; } = null!;
    [Authored] private RectTransform particleBottom { get; set; } = null!;

    /// <summary>How often each of the two still bursts.</summary>
    private int particle_Count_1 = 2;
    /// <summary>
    /// Each skeleton has its own count, passed by reference to ParticleEnded.
    /// </summary>
    private int particle_Count_2 = 2;
    private TAVGNode node = new();
    private Tween? opening;
    private bool textEffectShow;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    /// <summary>
    /// Only the role -999 marks a good end; any other number counts as a failure.
    /// </summary>
    private bool isSuccess => node.roleID == TAVGCommon.SUCCESS_CODE;

    public override void OnStart()
    {
        adBtn.OnStart();
        thisBtn.AddListener(CompleteText);
        nextBtn.AddListener(() =>
        {
            Panels.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Continue);
            Close();
        });
        replayBtn.AddListener(() =>
        {
            Panels.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Restart, true);
            Close();
        });
        skeleton_particle1.Puppet.Completed += _ => ParticleEnded(skeleton_particle1, ref particle_Count_1);
        skeleton_particle2.Puppet.Completed += _ => ParticleEnded(skeleton_particle2, ref particle_Count_2);
    }

    [Shown]
    public void Show(TAVGNode end, Sprite? writer)
    {
        (node, roleIconTran.Sprite) = (end, writer);
        // Only the buttons of a bad end are lifted.
        KeepAboveBanner(failBtnConGroup.Rect);
        Reset();
        base.Show();
        ShowResult();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        if (!isSuccess) Offer.Show();
    }

    public override void UpdateText()
    {
        replayText.text = I18n.GetText("Case_button_restart");
        nextText.text = I18n.GetText("Case_button_resume");
        adBtn.OnRefreshText();
    }

    public override void OnUpdate() => adBtn.OnUpdate();

    /// <summary>
    /// A sequence left running would still bring in the writer and start the text on a hidden
    /// panel.
    /// </summary>
    public override void OnHide()
    {
        opening?.Kill();
        adBtn.OnHide();
    }

    /// <summary>
    /// Buttons that start below the banner go 50 above it, others stay: with a banner of 200, a
    /// height of 180 becomes 250 and 220 is kept. A second call therefore does not lift them
    /// further.
    /// </summary>
    private static void KeepAboveBanner(RectTransform buttons)
    {
        var banner = SDKManager.GetBannerHeight() + Panels.GetSafeAreaBottom();
        if (buttons.AnchoredPosition.Y < banner) buttons.AnchoredPosition = buttons.AnchoredPosition with { Y = banner + BannerMargin };
    }

    private void Close() => Panels.HidePanel(_PanelName);

    /// <summary>
    /// Puts all parts where ShowResult expects them to start. The node must be set already, because
    /// the emblem's picture depends on it.
    /// </summary>
    private void Reset()
    {
        opening?.Kill();
        Object.Graphic!.Color = Rgba.Black.WithAlpha(0);
        barBgTran.Object.Alpha = 0;
        roleIconTran.Object.Active = false;
        roleIconTran.Rect.Scale = new Vector2(0.6f);
        resultImg.Sprite = isSuccess ? successSp : failSp;
        resultImg.SetNativeSize();
        resultImg.Color = Rgba.White.WithAlpha(0);
        resultImg.Rect.Scale = new Vector2(0.4f);
        resultImg.Rect.LocalPosition = Vector2.Zero;
        // The bars wait a full band's width to the left and right, and later slide in to 0.
        topBarTran.AnchoredPosition = topBarTran.AnchoredPosition with { X = -barBgTran.Width };
        bottomBarTran.AnchoredPosition = bottomBarTran.AnchoredPosition with { X = barBgTran.Width };
        skeleton_particle1.Object.Active = skeleton_particle2.Object.Active = false;
        successBtnConGroup.Active = failBtnConGroup.Active = false;
        resultText.text = null;
        textEffectShow = false;
    }

    /// <summary>
    /// The emblem pops up alone in the middle, then shrinks to its resting place while everything
    /// else comes in around it.
    /// </summary>
    private void ShowResult()
    {
        var sequence = Sequence.Create(Object);
        opening = sequence;
        var emblem = resultImg.Rect;
        sequence.AppendWait(ANIM_FIRST_DUA)
            .Append(emblem.TweenScale(1.2f, ANIM_RESULT_ICON_SCALE_BIG_DUA))
            .Join(resultImg.TweenAlpha(1, ANIM_RESULT_ICON_ALPHA_DUA))
            .AppendCall(() => AudioManager.PlayOnce(DecodeResources.GetAudioClip(isSuccess ? "sfx_tavg_success" : "sfx_error"), AudioType.decode))
            .Append(emblem.TweenScale(1, ANIM_RESULT_ICON_SCALE_SMALL_DUA))
            .AppendWait(ANIM_SECOND_DUA);
        // This is 0.7 + 0.3 + 0.15 + 1.2 = 2.35 seconds; the joined fade and the sound add
        // nothing. The bars arrive at 2.85 and start the text, just before the emblem comes to
        // rest at 2.95.
        var second = sequence.Duration;
        // The mark may have another parent, so its place is converted to the emblem's own parent.
        // Only the height is used; X is set to 0. The scale brings the emblem to a width of 134,
        // so one 268 wide shrinks to 0.5.
        var rest = emblem.Object.Parent!.Rect.ToLocal(resultIconFinalTran.WorldPosition);
        sequence.InsertCall(second, ShowWriter)
            .Insert(second, emblem.TweenLocal(rest with { X = 0 }, ANIM_RESULT_ICON_FINAL_DUA))
            .Insert(second, emblem.TweenScale(RESULT_ICON_FINAL_WH / emblem.Width, ANIM_RESULT_ICON_FINAL_DUA))
            .Insert(second, roleIconTran.Rect.TweenScale(1.1f, ANIM_ROLE_SCALE_BIG))
            .Insert(second + ANIM_ROLE_SCALE_BIG, roleIconTran.Rect.TweenScale(1, ANIM_ROLE_SCALE_DEFAULT))
            .Insert(second, Object.Graphic!.TweenAlpha(Dim, ANIM_2_DUA))
            .Insert(second, barBgTran.Object.TweenAlpha(1, ANIM_2_DUA))
            .Insert(second, topBarTran.TweenX(0, ANIM_BAR_MOVE_DUA).SetEase(Ease.Linear))
            .Insert(second, bottomBarTran.TweenX(0, ANIM_BAR_MOVE_DUA).SetEase(Ease.Linear).OnComplete(TypeText));
    }

    /// <summary>
    /// The writer is switched on only now, at scale 0.6, from which the sequence lets him grow.
    /// Confetti belongs to a good end alone.
    /// </summary>
    private void ShowWriter()
    {
        roleIconTran.Object.Active = true;
        if (!isSuccess) return;
        ShowParticle(skeleton_particle1);
        ShowParticle(skeleton_particle2);
    }

    private void TypeText()
    {
        resultText.text = I18n.GetTextOrNull(node.contents, TAVGCommon.LANGUAGE_TAVG);
        resultText.Rect.Width = Rect.Width - TextMargin;
        resultText.Rect.Height = resultText.preferredHeight;
        // Set before the effect starts, so that an effect that finishes at once can still clear it
        // in ShowButtons.
        textEffectShow = true;
        resultText.PlayEffect(ShowButtons);
    }

    /// <summary>
    /// A tap counts only while the text is being written; before and after that it does nothing.
    /// </summary>
    private void CompleteText()
    {
        if (textEffectShow) resultText.EffectEnd();
    }

    private void ShowButtons()
    {
        textEffectShow = false;
        // The film is armed only for a bad end. Close is handed over and runs after the skip has
        // been announced.
        if (!isSuccess) Offer.Arm(adBtn, Close);
        var buttons = isSuccess ? successBtnConGroup : failBtnConGroup;
        buttons.Active = true;
        buttons.Alpha = 0;
        buttons.TweenAlpha(1, ANIM_BTNCON_ALPHA);
    }

    /// <summary>
    /// Each burst gets a new random height and keeps its X. It must not loop, since its end is what
    /// leads to ParticleEnded.
    /// </summary>
    private void ShowParticle(Skeleton particle)
    {
        particle.Object.Active = true;
        var height = Dice.Current.Range(particleBottom.LocalPosition.Y, particleTop.LocalPosition.Y);
        particle.Rect.LocalPosition = particle.Rect.LocalPosition with { Y = height };
        particle.Puppet.Play(ParticleMotion, loop: false);
    }

    private void ParticleEnded(Skeleton particle, ref int count)
    {
        // The count is compared before it is lowered. From 2, the first end lowers it to 1 and
        // bursts again; the second finds 1 and hides the skeleton, which makes two bursts.
        if (count-- >= 2) ShowParticle(particle);
        else particle.Object.Active = false;
    }
}
