namespace BrassKey.Game.Case.Screens.List;

/// <summary>The case list: the chapters' files with their cases, and the murder cases on a list of their own.</summary>
public sealed partial class LevelPanel : UIPanelBase
{
    private const float TWEEN_DURATION = 0.3f;
    private const Ease TWEEN_EASE = Ease.OutSine;
    private const float TopMargin = 208;
    private const float MurderBottom = 50;

    private readonly Dictionary<string, LevelOption> levelOptionPair = [];
    private readonly Dictionary<string, LevelChapter> chapterWithKeyPair = [];
    private ObjPool<LevelSimpleOption> simpleOptionPool = null!;
    private ObjPool<MonoEmpty> emptyPool = null!;
    private ObjPool<LevelChapter> chapterPool = null!;
    private ObjPool<LevelMultiOption> multiOptionPool = null!;

    /// <summary>The case that is being entered; a second tap must not enter it again. Whoever turns to another file or list doesn't want it now.</summary>
    private string? lastSelectLv;

    /// <summary>The player is on the way to the next case, and is only told something in between.</summary>
    private bool isOnTheWay;

    /// <summary>The file whose cards are spread out.</summary>
    private LevelChapter? curChapterOption;
    private string? lastSpread;
    private CaseKind curType;
    private Tween? tweener_normal;
    private Tween? tweener_murder;

    [Authored] public ScrollView ScrollRect_Normal { get; set; } = null!;
    [Authored] public ScrollView ScrollRect_Murder { get; set; } = null!;
    [Authored] public LayoutGroup allLayout_Normal { get; set; } = null!;
    [Authored] public LayoutGroup allLayout_Murder { get; set; } = null!;
    [Authored] public SceneObject simpleTemplate { get; set; } = null!;
    [Authored] public SceneObject multiTemplate { get; set; } = null!;
    [Authored] public SceneObject emptyTemplate { get; set; } = null!;
    [Authored] public SceneObject chapterTemplate { get; set; } = null!;
    [Authored] public TextBlend murderTitleText { get; set; } = null!;
    [Authored] public LevelEnd LevelEnd { get; set; } = null!;

    /// <summary>Holds the views that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    private static LevelManager Cases => LevelManager.Instance;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private float NormalX => curType == CaseKind.Murder ? -Panels.RealCanvasSize.X : 0;

    private float MurderX => curType == CaseKind.Murder ? 0 : Panels.RealCanvasSize.X;

    public override void Initialized()
    {
        simpleOptionPool = new(simpleTemplate);
        emptyPool = new(emptyTemplate);
        chapterPool = new(chapterTemplate);
        multiOptionPool = new(multiTemplate);
        var below = UICommon.MAIN_BOTTOM_HEIGHT;
        allLayout_Normal.Padding = allLayout_Normal.Padding with { Top = TopMargin, Bottom = below };
        allLayout_Murder.Padding = allLayout_Murder.Padding with { Top = TopMargin, Bottom = below + MurderBottom };
    }

    public override void InitLayout()
    {
        base.InitLayout();
        foreach (var view in (ReadOnlySpan<ScrollView>)[ScrollRect_Normal, ScrollRect_Murder])
            view.Rect.OffsetMax = view.Rect.OffsetMax with { Y = -Panels.GetSafeAreaTop() };
    }

    public override void UpdatePanel()
    {
        StopSlides();
        PlaceLists();
        lastSelectLv = null;
        isOnTheWay = false;
        Clear();
        if (LevelListResources.LevelConfigAsset is null) Load();
        else Build();
        TellOfLoan();
        base.UpdatePanel();
    }

    public override void UpdateText()
    {
        foreach (var card in levelOptionPair.Values) card.OnRefreshText();
        foreach (var chapter in chapterWithKeyPair.Values) chapter.OnRefreshText();
        murderTitleText.text = I18n.GetText("Case_text_murder");
        LevelEnd.OnRefreshText();
    }

    public override void OnUpdate()
    {
        foreach (var chapter in chapterWithKeyPair.Values) chapter.OnUpdate();
        foreach (var card in levelOptionPair.Values) card.OnUpdate();
        LevelEnd.OnUpdate();
        if (!isOnTheWay || Panels.HasPopup) return;
        isOnTheWay = false;
        Cases.DecodeNextEnter(false);
    }

    [Hears(LevelPanelMessage.TapCase)]
    private void TapCase(string key) => levelOptionPair.GetValueOrDefault(key)?.InvokeClickCall();

    [Hears(LevelPanelMessage.OpenChapter)]
    private void OpenChapter(string key) => chapterWithKeyPair.GetValueOrDefault(key)?.PlayOpen();

    [Hears(LevelPanelMessage.Hide)]
    private void Hide(bool hide) => Object.Active = !hide;

    [Hears(LevelPanelMessage.EnterNext)]
    private void EnterNext() => isOnTheWay = true;

    private void Load()
    {
        Panels.ShowLoading(0.5f, LoadingMode.hotel);
        LevelListResources.LoadResources(() =>
        {
            if (HotelCrossResources.ResourceReady) LoadingFinished();
            else HotelCrossResources.LoadResources(LoadingFinished);
        });
    }

    private void LoadingFinished()
    {
        // The player may have left and come back while the files were on their way.
        Clear();
        Build();
        // Only now it is known how many stars the next level takes.
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshStar);
        // A new player goes straight into the first case.
        var first = TutorialManager.TutorialData.decodeLevel_1 ? null : levelOptionPair.GetValueOrDefault(TutorialManager.TUT_1_LEVEL);
        Panels.EndLoading(LoadingMode.hotel, first is null ? SignInPanel.PopOnce : null);
        TellOfLoan();
        first?.InvokeClickCall();
    }

    /// <summary>Offers the outfit that is lent, or tells that it was given back.</summary>
    private void TellOfLoan()
    {
        // The outfits may still be on their way, and the player may have left meanwhile.
        if (!SkinStoreResources.Ready || !Object.ActiveInTree) return;
        if (SkinStoreManager.I.ShowLevelListSkinTrial()) Panels.EnqueuePanelPop(UICommon.SKIN_STORE_TRIAL_PANEL, true);
        if (SkinStoreManager.I.ShowLevelListSkinTrialEnd()) Panels.EnqueuePanelPop(UICommon.SKIN_STORE_TRIAL_PANEL, false);
    }

    [Hears(LevelPanelMessage.ChangeList)]
    private void ChangeList(CaseKind type)
    {
        if (curType == type) return;
        StopSlides();
        lastSelectLv = null;
        curType = type;
        ScrollRect_Normal.Object.Active = ScrollRect_Murder.Object.Active = true;
        tweener_normal = ScrollRect_Normal.Rect.TweenX(NormalX, TWEEN_DURATION).SetEase(TWEEN_EASE).OnComplete(PlaceLists);
        tweener_murder = ScrollRect_Murder.Rect.TweenX(MurderX, TWEEN_DURATION).SetEase(TWEEN_EASE);
        SetScrollViewLayout();
    }

    /// <summary>Shows the current list alone. The other one waits beside the screen.</summary>
    private void PlaceLists()
    {
        ScrollRect_Normal.Rect.AnchoredPosition = ScrollRect_Normal.Rect.AnchoredPosition with { X = NormalX };
        ScrollRect_Murder.Rect.AnchoredPosition = ScrollRect_Murder.Rect.AnchoredPosition with { X = MurderX };
        ScrollRect_Normal.Object.Active = curType == CaseKind.Ordinary;
        ScrollRect_Murder.Object.Active = curType == CaseKind.Murder;
    }

    private void StopSlides()
    {
        tweener_normal?.Kill();
        tweener_murder?.Kill();
    }
}
