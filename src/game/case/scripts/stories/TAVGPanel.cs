/*
 * Runs the panel from opening to reward. Show resets it through Init, and UpdatePanel loads the
 * story, which ends in Begin: the opening plays, the bar and the drawer slide in, and then the
 * walk through the notes starts. EndWalk stops any of these stages and comes first whenever the
 * panel is reset, skipped or hidden. Other panels steer it through TAVGPanelMessage.
 */
using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>The pipe post: a case that is solved by answering notes. Nothing of it is kept; it always starts at its first note.</summary>
public sealed partial class TAVGPanel : UIPanelBase
{
    private const float TopHeight = 155;
    private const float SlideTime = 0.5f;

    [Authored] private RectTransform topContentTran { get; set; } = null!;
    [Authored] private ButtonPro pauseBtn { get; set; } = null!;
    [Authored] private ButtonPro skipBtn { get; set; } = null!;
    [Authored] private TextBlend titleText { get; set; } = null!;
    [Authored] private TAVGBegin beginContent { get; set; } = null!;

    private DecodeLevelCommand levelCommand = null!;
    private Tween? barTween;
    /// <summary>
    /// Includes the safe area at the bottom as well as the banner.
    /// </summary>
    private float bannerHeight;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private LevelListData ListData => levelCommand.LevelListData;

    public override void OnStart()
    {
        pauseBtn.AddListener(PausePanel);
        skipBtn.AddListener(() => Panels.ShowPanel(UICommon.TAVG_SKIP_PANEL, roleSp));
        // replyTemp gets no handlers, since it only measures.
        foreach (var reply in (ReadOnlySpan<TAVGReply>)[reply1, reply2])
        {
            reply.OnClicked = OnReplyClicked;
            reply.OnTutorialClicked = OnReplyTutorialClicked;
        }
    }

    public override void InitLayout()
    {
        base.InitLayout();
        topContentTran.Height = TopHeight + Math.Max(0, Panels.GetSafeAreaTop());
        // Has to be set before the lines below, as CaluBottomHeight adds it in. A negative inset
        // counts as 0.
        bannerHeight = SDKManager.GetBannerHeight() + Math.Max(0, Panels.GetSafeAreaBottom());
        replyContentTran.OffsetMin = replyContentTran.OffsetMin with { Y = bannerHeight + TAVGCommon.PANEL_BOTTOM_CONTENT_OFF_BOTTOM };
        botContentTran.Height = CaluBottomHeight();
        ScrollRect.Rect.AnchoredPosition = new Vector2(0, -topContentTran.Height);
        // The list gets what the bar and the drawer leave: of 1920 with a bar of 195 and a drawer
        // of 400, 1325 remain.
        ScrollRect.Rect.Height = Rect.Height - topContentTran.Height - botContentTran.Height;
    }

    [Shown]
    public void Show(DecodeLevelCommand command)
    {
        // Must be set before a load starts, because LoadStory builds its addresses from this
        // command's key.
        levelCommand = command;
        base.Show();
        Init();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        LoadStory();
    }

    public override bool Escape()
    {
        // While a story loads, there is nothing to pause.
        if (!isLoading) PausePanel();
        return true;
    }

    public override void OnHide()
    {
        // The walk stops before the manager lets go of the pictures and sounds that it uses.
        EndWalk();
        TAVGManager.I.Dispose();
    }

    /// <summary>Takes everything away that the opening brings in.</summary>
    private void Init()
    {
        // Comes before ClearList, so that no running step adds or moves a note while the notes go
        // back to their pool.
        EndWalk();
        curNodeID = 1;
        ClearList();
        // Lifts the bar by its own height, out of view; DoTopBottomAnim brings it back to 0.
        topContentTran.AnchoredPosition = new Vector2(0, topContentTran.Height);
        botContentTran.AnchoredPosition = new Vector2(0, HiddenReplies);
        ClearReplies();
    }

    private void Begin()
    {
        beginContent.BeginAnim(ListData.index_display, roleSp, DoTopBottomAnim);
        SDKManager.ShowBanner();
    }

    private void DoTopBottomAnim()
    {
        // EndWalk removes this listener again, and Init calls EndWalk before each new opening, so
        // it doesn't pile up over restarts.
        SDKManager.AddAppResumeListener(Panels.AppResumeDecode);
        barTween = topContentTran.TweenY(0, SlideTime);
        // The first note comes without a pause, but only once the drawer is in place.
        botContentTweener = botContentTran.TweenY(GetBotContPosY(), SlideTime).OnComplete(() => Walk(0));
    }

    /// <summary>Stops the story wherever it is, its opening included, so that nothing of it goes on beside the next one.</summary>
    private void EndWalk()
    {
        beginContent.Stop();
        walk?.Stop();
        barTween?.Kill();
        botContentTweener?.Kill();
        SDKManager.RemoveAppResumeListener(Panels.AppResumeDecode);
    }

    private static void PausePanel() => Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);

    /// <summary>
    /// Uses the notes, texts and pictures that are already loaded; only the panel's state is reset.
    /// The object is switched on first, as FakeHide may have switched it off.
    /// </summary>
    [Hears(TAVGPanelMessage.Restart)]
    private void Restart(bool winRestart = false)
    {
        Panels.HidePanel(UICommon.TAVG_FINISH_PANEL);
        Object.Active = true;
        Init();
        Begin();
        LevelManager.Instance.LevelRestart(ListData, winRestart);
    }

    /// <summary>
    /// The walk calls this with real left true when it reaches a good end; Skip passes false.
    /// </summary>
    [Hears(TAVGPanelMessage.Complete)]
    private void Complete(bool real = true)
    {
        LevelManager.Instance.LevelCompleted(ListData, real);
        LevelManager.Instance.NextLevelWaitUnlock(ListData);
    }

    [Hears(TAVGPanelMessage.Skip)]
    private void Skip()
    {
        // Keeps the walk from reaching an end of its own and reporting a second result.
        EndWalk();
        // The story may have ended while the film ran.
        Panels.HidePanel(UICommon.TAVG_FINISH_PANEL);
        LevelManager.Instance.LevelSkip(ListData);
        Complete(real: false);
        Continue();
    }

    [Hears(TAVGPanelMessage.ShowImage)]
    private void ShowImage(Sprite picture, Vector2 place, Vector2 size)
    {
        // A tap that belongs to a scroll of the list opens no picture.
        if (!ScrollRect.IsDragging) Panels.ShowPanel(UICommon.TAVG_IMAGE_PANEL, picture, place, size);
    }

    [Hears(TAVGPanelMessage.Fail)]
    private void Fail() => LevelManager.Instance.LevelFail(ListData);

    [Hears(TAVGPanelMessage.Continue)]
    private void Continue() => Panels.ShowPanel(UICommon.WIN_PANEL, levelCommand);

    /// <summary>
    /// Only switches the object off and unloads nothing itself, so Restart can bring the same story
    /// back.
    /// </summary>
    [Hears(TAVGPanelMessage.Hide)]
    private void FakeHide() => Object.Active = false;
}
