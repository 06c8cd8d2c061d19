/*
 * Plays the end of a solved case as a chain in which one stage calls the next: EnterAnimation,
 * Stamped, ShowReward, a box panel if one is due, then ShowHolo with the reward and the buttons.
 * ShowHolo relies on curLvIndex, boxLV and LevelRewardData, which UpdatePanel fetches. Tweens are
 * collected in running, and holoTweener is kept beside them, so that EnterAnimation can stop an
 * earlier run. The field leaving tells the last steps that the player is already on the way out.
 */
namespace BrassKey.Game.Case.Screens.Results;

/// <content>What the player sees, step by step.</content>
public sealed partial class WinPanel
{
    private const float HOLO_Y_ORI = 100;
    private const float HOLO_Y_TAR = 205;
    private const float PROCESS_Y_ORI = -329;
    private const float PROCESS_Y_TAR = -224;
    private const float PROCESS_Y_TAR2 = -124;
    private const float BTN_Y_ORI = -430;
    private const float BTN_Y_TAR = -330;
    private const float FILL_WIDTH_MAX = 504;
    private const float FILL_HEIGHT = 32;
    private const float HoloSpeed = -90;
    private const float Step = 0.3f;
    private const float Flash = 0.5f;
    private const int ParticlePlays = 2;

    /// <summary>After the third case the player knows what she thinks.</summary>
    private const int RatedCase = 2;
    private const string particle_ani = "chang";
    private const string mail_open = "dakai";
    private const string mail_close1 = "guanshang";
    private const string mail_close2 = "guanshang2";
    private const string ArchiveFormat = "NO.{0}";

    private static readonly Rgba BG_START_COLOR = new(1, 0.757f, 0, 0);
    private static readonly Rgba BG_END_COLOR = new(1, 0.757f, 0);
    private static readonly Rgba Clear = new(1, 1, 1, 0);
    private static readonly Rgba bgTile_END_COL = new(1, 1, 1, 0.6f);

    /// <summary>
    /// Whatever is started here has to be added, or it would outlive a restart of the celebration
    /// and call its next stage a second time.
    /// </summary>
    private readonly List<Tween> running = [];

    /// <summary>The ordinary cases that are solved, and how many the next box takes.</summary>
    private int curLvIndex;
    private int boxLV;
    private LevelRewardData? LevelRewardData;
    /// <summary>
    /// Plays left for each skeleton; they are separate fields because the two animations end
    /// independently.
    /// </summary>
    private int particle_Count_1;
    private int particle_Count_2;
    private Tween? holoTweener;

    /// <summary>The seal that is stamped on the case.</summary>
    [Authored] public RectTransform completedRect { get; set; } = null!;
    [Authored] public RectTransform titleRect { get; set; } = null!;

    /// <summary>What the player gets, before a turning light.</summary>
    [Authored] public RectTransform holoCon { get; set; } = null!;
    [Authored] public RectTransform holoRect { get; set; } = null!;
    [Authored] public SceneObject coinCon { get; set; } = null!;

    /// <summary>How near the next box is.</summary>
    [Authored] public RectTransform processCon { get; set; } = null!;
    [Authored] public SceneObject boxGroup { get; set; } = null!;

    /// <summary>Darkness over the box, which goes as it comes nearer.</summary>
    [Authored] public Image boxMask { get; set; } = null!;
    [Authored] public RectTransform fillRect { get; set; } = null!;
    [Authored] public Label processText { get; set; } = null!;

    /// <summary>The number under which a case is filed that was paid before.</summary>
    [Authored] public Label labelText { get; set; } = null!;
    [Authored] public SceneObject topGroup { get; set; } = null!;
    [Authored] public RectTransform btnCon { get; set; } = null!;
    [Authored] public SceneObject btnGroup { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Graphic bgTileImg { get; set; } = null!;
    [Authored] public Image bgImg2 { get; set; } = null!;
    [Authored] public Skeleton skeleton_particle1 { get; set; } = null!;
    [Authored] public Skeleton skeleton_particle2 { get; set; } = null!;

    /// <summary>Between these heights the confetti bursts.</summary>
    [Authored] public RectTransform Tan { get; set; } = null!;
    [Authored] public RectTransform Ban { get; set; } = null!;
    [Authored] public Skeleton skeleton_mail { get; set; } = null!;

    /// <summary>A story told by letters ends without a stamp.</summary>
    private bool IsChat => Config.type == LevelType.TAVG;

    public override void EnterAnimation()
    {
        foreach (var tween in running) tween.Kill();
        running.Clear();
        holoTweener?.Kill();
        // Two plays each: the first end counts down to 1 and plays again, the second reaches 0 and
        // hides the skeleton.
        particle_Count_1 = particle_Count_2 = ParticlePlays;
        foreach (var part in (ReadOnlySpan<SceneObject>)
                 [
                     titleRect.Object, holoCon.Object, processCon.Object, topGroup, skeleton_mail.Object, btnGroup, nextBtnNormal.Object,
                     skeleton_particle1.Object, skeleton_particle2.Object,
                 ])
            part.Active = false;
        (bgImg.Color, bgTileImg.Color, bgImg2.Color) = (BG_START_COLOR, Clear, Clear);
        completedRect.Object.Active = !IsChat;
        completedRect.Scale = new Vector2(0.5f);
        // The tween runs even when the seal is hidden for a chat case, because its end is what
        // calls Stamped; it is merely cut from 0.5 s to 0.05 s.
        running.Add(completedRect.TweenScale(1, IsChat ? 0.05f : Flash).SetEase(Ease.OutBack).OnComplete(Stamped));
        // Reported at once, without waiting for the celebration that has just begun.
        OnAnimationCompleted(PanelActionType.enter, false);
    }

    private void Stamped()
    {
        var delay = IsChat ? 0.05f : 1;
        if (!IsChat)
        {
            ShowParticle(skeleton_particle1);
            ShowParticle(skeleton_particle2);
        }

        var sequence = NewSequence();
        // The delay counts twice for what is inserted at it. With 1 s, the background colours from
        // 1 to 1.5 s and then calls ShowReward, while the title and the tiles start only at 2 s,
        // alongside the reward.
        sequence.SetDelay(delay);
        sequence.Insert(0, bgImg.TweenColor(BG_END_COLOR, Flash).SetEase(Ease.Flash).OnComplete(ShowReward));
        sequence.Insert(delay, bgTileImg.TweenColor(bgTile_END_COL, Flash).SetEase(Ease.Flash));
        sequence.Insert(delay, bgImg2.TweenColor(Rgba.White, Flash).SetEase(Ease.Flash));
        sequence.InsertCall(delay, () =>
        {
            titleRect.Object.Active = true;
            titleRect.Scale = new Vector2(0.5f);
            running.Add(titleRect.TweenScale(1, Flash).SetEase(Ease.OutBack));
        });
    }

    private void ShowReward()
    {
        completedRect.Object.Active = false;
        // GiveFirstLesson sets decodeLevel_1 only at the end of the chain, so during the first
        // celebration this still passes true.
        Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.HideHud, !TutorialManager.TutorialData.decodeLevel_1);
        Panels.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Hide);
        // The box panel gets ShowHolo as its callback, so the chain goes on from there; without a
        // box it goes on directly.
        if (Cases.DueBox() is { } box)
            Panels.ShowPanel(UICommon.BOX_REWARD_PANEL, box, (Action)ShowHolo);
        else ShowHolo();
    }

    private void ShowHolo()
    {
        // Asked once and handed on, so that the coins, the envelope and the buttons agree for the
        // whole run, even if a film pays the case meanwhile.
        var filed = Cases.GotLevelReward(Config);
        // The bar needs box data and a case that was not paid before, and is left out when the
        // count has just reached boxLV.
        var progress = !filed && LevelRewardData is not null && curLvIndex != boxLV && UserManager.UserData.boxReward;
        var sequence = NewSequence();
        holoCon.Scale = new Vector2(0.8f);
        holoCon.AnchoredPosition = new Vector2(0, HOLO_Y_ORI);
        holoCon.Object.Active = true;
        holoTweener = Halo.Spin(holoRect, holoTweener, HoloSpeed);
        sequence.Insert(0, holoCon.TweenScale(1.2f, 0.2f));
        sequence.Insert(0.2f, holoCon.TweenScale(1, 0.1f));
        sequence.Insert(Step, holoCon.TweenY(HOLO_Y_TAR, Step));

        coinCon.Active = !filed;
        labelText.Object.Active = skeleton_mail.Object.Active = filed;
        processCon.Object.Active = progress;
        // The buttons wait for what comes before them: 0.6 s is the end of the reward's rise, 1.1
        // s the end of the filling bar. With coins alone they come at 0.3 s, during the rise.
        var buttonTime = filed ? 0.6f : progress ? 1.1f : Step;
        if (filed) ShowFile(sequence, buttonTime);
        else ShowCoins();
        if (progress) ShowProgress(sequence);
        ShowButtons(sequence, buttonTime, filed);
        sequence.OnComplete(() =>
        {
            GiveFirstLesson();
            // The buttons work before the sequence ends, so the player may have left by now.
            if (!leaving && levelCommand.LevelListData.index == RatedCase) RatePanel.AskOnce();
        });
    }

    /// <summary>A case that was paid before goes back into its envelope.</summary>
    private void ShowFile(Sequence sequence, float at)
    {
        labelText.Text = string.Format(CultureInfo.InvariantCulture, ArchiveFormat, levelCommand.LevelListData.index_display + 1);
        var mail = skeleton_mail.Puppet;
        mail.Play(mail_open, loop: false);
        // Frozen right after the start, the envelope holds its opening until the given time; then
        // it opens and the two queued closing animations follow.
        mail.Frozen = true;
        sequence.InsertCall(at, () =>
        {
            mail.Frozen = false;
            mail.Queue(mail_close1, loop: false);
            mail.Queue(mail_close2, loop: false);
        });
    }

    /// <summary>
    /// Called only when progress is true, which guarantees that LevelRewardData is not null.
    /// </summary>
    private void ShowProgress(Sequence sequence)
    {
        float cases = LevelRewardData!.levelNum;
        // The share of the way to the box, counted from the previous one. With 5 cases per box,
        // boxLV 10 and curLvIndex 8, after is (8 + 5 - 10) / 5 = 0.6 and before is 0.4, one case
        // less. As a float, cases keeps the division from truncating.
        var after = (curLvIndex + cases - boxLV) / cases;
        var before = after - (1 / cases);
        processCon.AnchoredPosition = new Vector2(0, PROCESS_Y_ORI);
        boxGroup.Alpha = 0;
        boxMask.Fill = 1;
        ShowPart(before);
        sequence.Insert(Step, processCon.TweenY(PROCESS_Y_TAR, Step));
        sequence.Insert(Step, boxGroup.TweenAlpha(1, Step));
        sequence.Insert(0.6f, Tween.Value(Object, before, after, Flash, ShowPart));
        // The darkness starts from full, not from the earlier share; in the example above it falls
        // from 1 to 0.4.
        sequence.Insert(0.6f, Tween.Value(Object, 1, 1 - after, Flash, left => boxMask.Fill = left));
    }

    private void ShowPart(float part)
    {
        // A hair below a whole percent is that percent.
        processText.Text = string.Format(CultureInfo.InvariantCulture, Common.FORMAT_PERCENT, (int)((part * 100) + 0.001f));
        fillRect.Size = new Vector2(part * FILL_WIDTH_MAX, FILL_HEIGHT);
    }

    private void ShowButtons(Sequence sequence, float at, bool filed)
    {
        btnGroup.Alpha = topGroup.Alpha = 0;
        btnCon.AnchoredPosition = new Vector2(0, BTN_Y_ORI);
        sequence.InsertCall(at, () =>
        {
            // From here on Escape closes the panel too, since it checks btnGroup.Active.
            btnGroup.Active = topGroup.Active = true;
            nextBtnNormal.Object.Active = filed;
            ADButton.Object.Active = nextBtn.Object.Active = !filed;
            // A case that was paid before has nothing to double, so no film is offered.
            if (filed) return;
            ADButton.Init("Main_button_2reward", "Case_text_adloading", AdBtnClick, true);
            Offer.Show();
        });
        sequence.Insert(at, btnGroup.TweenAlpha(1, Step));
        sequence.Insert(at, topGroup.TweenAlpha(1, Step));
        sequence.Insert(at, btnCon.TweenY(BTN_Y_TAR, Step));
        sequence.Insert(at, processCon.TweenY(PROCESS_Y_TAR2, Step));
    }

    private void GiveFirstLesson()
    {
        if (TutorialManager.TutorialData.decodeLevel_1) return;
        // Saved before the lesson is asked for, so that it is not asked for again even if the
        // player leaves first.
        TutorialManager.TutorialData.decodeLevel_1 = true;
        TutorialManager.SaveData();
        // Whoever goes on already needs nobody to say so.
        Teacher.Ask(TutMode.winPanel, btnCon, isDue: () => !leaving);
    }

    private void ShowParticle(Skeleton particle)
    {
        particle.Object.Active = true;
        // A new height is drawn for each play; the horizontal place stays.
        var height = Dice.Current.Range(Ban.AnchoredPosition.Y, Tan.AnchoredPosition.Y);
        particle.Rect.AnchoredPosition = particle.Rect.AnchoredPosition with { Y = height };
        particle.Puppet.Play(particle_ani, loop: false);
    }

    private void ParticleEnded(Skeleton particle, ref int count)
    {
        // The count comes by reference, so that the decrement lands in the field of the skeleton
        // that ended.
        if (--count > 0) ShowParticle(particle);
        else particle.Object.Active = false;
    }

    private Sequence NewSequence()
    {
        var sequence = Sequence.Create(Object);
        running.Add(sequence);
        return sequence;
    }
}
