namespace BrassKey.Game.Frame.Main;

/// <summary>
/// The screen that the player always comes back to. It frames the big screens with the wallet above, the tabs below and
/// buttons at the sides.
/// </summary>
public sealed partial class MainPanel : UIPanelBase
{
    /// <summary>The ends of the bar that shows how near the next star level is.</summary>
    private const float starMin = 40;
    private const float starMax = 202;

    /// <summary>The hotel from outside. It lies behind all screens, and shows wherever they leave room.</summary>
    private HotelFront front = null!;
    private StaminaClock staminaClock = null!;

    /// <summary>Without a connection there is no gift of the day. It takes too long to find out in every frame.</summary>
    private bool isOnline;

    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform bottomRect { get; set; } = null!;
    [Authored] public RectTransform apTimmerObj { get; set; } = null!;
    [Authored] public Label apTimmerText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label apText { get; set; } = null!;
    [Authored] public Label diamondText { get; set; } = null!;
    [Authored] public Label starLvText { get; set; } = null!;
    [Authored] public Label starValueText { get; set; } = null!;
    [Authored] public RectTransform starRect { get; set; } = null!;

    /// <summary>The star counter, at which stars fly.</summary>
    [Authored] public RectTransform starCon { get; set; } = null!;
    [Authored] public ButtonPro coinBtn { get; set; } = null!;
    [Authored] public ButtonPro apBtn { get; set; } = null!;
    [Authored] public ButtonPro diamondBtn { get; set; } = null!;
    [Authored] public ButtonPro starBtn { get; set; } = null!;
    [Authored] public ButtonPro settingBtn { get; set; } = null!;
    [Authored] public ButtonPro signBtn { get; set; } = null!;
    [Authored] public SceneObject signRedMark { get; set; } = null!;
    [Authored] public ButtonPro serviceBtn { get; set; } = null!;
    [Authored] public ButtonPro displayBtn { get; set; } = null!;
    [Authored] public ButtonPro displayCloseBtn { get; set; } = null!;
    [Authored] public ButtonPro skinStoreBtn { get; set; } = null!;

    /// <summary>What the detective wears, on the wardrobe's button.</summary>
    [Authored] public Image skinStoreImg { get; set; } = null!;
    [Authored] public ButtonPro questionBtn { get; set; } = null!;
    [Authored] public SceneObject storeRedMark { get; set; } = null!;
    [Authored] public SceneObject skinStoreRedMark { get; set; } = null!;
    [Authored] public ButtonPro taskBtn { get; set; } = null!;
    [Authored] public TextBlend taskText { get; set; } = null!;
    [Authored] public TextBlend signText { get; set; } = null!;
    [Authored] public TextBlend serviceText { get; set; } = null!;
    [Authored] public TextBlend displayText { get; set; } = null!;
    [Authored] public TextBlend disGuideText { get; set; } = null!;
    [Authored] public HotelEventDetail EventDetail { get; set; } = null!;
    [Authored] public DemandOptionView DemandOptionView { get; set; } = null!;
    [Authored] public StarDetail StarDetail { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void Initialized()
    {
        front = ResourcesUtils.Load<Template>(ResourcesType.common, "hotel_front")!.Create(Panels.CanvasRoot.Object).Need<HotelFront>();
        front.Object.ToBack();
        MakeGroups();
        staminaClock = new StaminaClock(apTimmerObj.Object, text => apTimmerText.Text = text);
    }

    public override void OnStart()
    {
        decodeBtn.AddListener(DecodeBtnClick);
        hotelBtn.AddListener(HotelBtnClick);
        storeBtn.AddListener(StoreBtnClick);
        IllustratedBtn.AddListener(IllustratedBtnClick);
        serviceBtn.AddListener(() => Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenServices));
        displayBtn.AddListener(DisplayBtnClick);
        displayCloseBtn.AddListener(DisplayCloseBtnClick);
        skinStoreBtn.AddListener(() => SkinStoreResources.LoadResources(() => Panels.ShowPanel(UICommon.SKIN_STORE_PANEL)));
        settingBtn.AddListener(() => Panels.ShowPanel(UICommon.SETTING_PANEL));
        coinBtn.AddListener(() => ShowStore(StoreType.Coins));
        apBtn.AddListener(() => ShowStore(StoreType.Ap));
        diamondBtn.AddListener(() => ShowStore(StoreType.Diamond));
        starBtn.AddListener(() =>
        {
            if (!Fingers.Current.IsRepeated) StarDetail.Show(false);
        });
        listBtn_normal.AddListener(ListBtnNormalClick);
        listBtn_murder.AddListener(ListBtnMurderClick);
        signBtn.AddListener(() => SignInPanel.ShowPanel(false));
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var topOff = Panels.GetSafeAreaTop();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_POS_Y - topOff);
        bottomRect.Height = UICommon.MAIN_BOTTOM_HEIGHT;
        topNormal.HiddenPlace = topDisplay.HiddenPlace = new Vector2(0, TOP_NOR_Y + topOff);
    }

    public override void UpdateText()
    {
        storeText.text = I18n.GetText("Main_button_shop");
        hotelText.text = I18n.GetText("Main_button_hotel");
        decodeText.text = I18n.GetText("Main_button_case");
        IllustratedText.text = I18n.GetText("Main_button_handbook");
        taskText.text = I18n.GetText("Hotel_button_test");
        serviceText.text = I18n.GetText("Hotel_button_service");
        displayText.text = I18n.GetText("Hotel_button_decoration");
        disGuideText.text = I18n.GetText("Hotel_deco_button_main");
        listText_normal.text = I18n.GetText("Main_button_case");
        listText_murder.text = I18n.GetText("Case_text_murder");
        signText.text = I18n.GetText("Sign_text_title");
        StarDetail.OnRefreshText();
        if (EventDetail.Object.Active) EventDetail.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        staminaClock.Run();
        Panels.PropertyRefresh();
        displayBtn.Object.Active = TutorialManager.TutorialData.hotel_display;
        StoreManager.CheckDaily();
        storeRedMark.Active = false;
        questionBtn.Object.Active = false;
        // Tells the button when the outfits are there.
        SkinStoreResources.LoadResources(null);
        RefreshSkinStoreMark();
    }

    /// <summary>A new day may begin at any time.</summary>
    public override void OnUpdate() => signRedMark.Active = isOnline && SignInPanel.Instance.AllowSignIn;

    [Shown]
    public void Show(MainSubPanel tab = MainSubPanel.hotel)
    {
        front.Object.Active = true;
        base.Show();
        Panels.SetCoinContainer(coinBtn.Rect);
        Panels.SetStarContainer(starCon);
        Panels.SetAPContainer(apBtn.Rect);
        OpenTab(tab);
        RefreshHotelLock();
        RefreshCaseLock();
    }

    public override void OnHide()
    {
        base.OnHide();
        front.Object.Active = false;
        curSubPanel = MainSubPanel.none;
        staminaClock.Stop();
        EventDetail.OnHide();
    }

    public override bool Escape()
    {
        // A lesson may begin behind the loading bar, and would bury the question. Who leaves a comic twice means the comic, which still fades.
        if (Panels.CheckPanelShow(UICommon.LOADING_PANEL) || Panels.CheckPanelShow(UICommon.COMIC_PANEL)) return true;
        if (StarDetail.Hide()) return true;
        // Who decorates, or serves at a machine, goes back to the house first.
        var goesBack = !Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL) && Panels.NotificationFunc(UICommon.HOTEL_PANEL, HotelPanelMessage.EndMode) is true;
        if (!goesBack) Panels.ShowPanel(UICommon.EXIT_PANEL);
        return true;
    }

    [Hears(MainPanelMessage.RefreshProperty)]
    private void RefreshProperty()
    {
        coinText.Text = PropertyManager.ProfitText();
        apText.Text = new BigNum(PropertyManager.UserGetAP()).ToString();
        diamondText.Text = PropertyManager.DiamondText();
    }

    [Hears(MainPanelMessage.RefreshStar)]
    private void RefreshStar()
    {
        if (PropertyManager.StarProgress() is not var (level, stars, part)) return;
        starLvText.Text = level;
        starValueText.Text = stars;
        starRect.Width = Tween.Mix(starMin, starMax, part);
        StarDetail.Refresh();
    }

    [Hears(MainPanelMessage.RefreshSkinStoreBtn)]
    private void RefreshSkinStoreBtn()
    {
        // Until the outfits are loaded the button shows any coat.
        if (SkinStoreResources.GetSkinStoreBtnSprite(SkinStoreManager.I.SkinSaveData.curID) is { } outfit) skinStoreImg.Sprite = outfit;
    }

    [Hears(MainPanelMessage.RefreshSkinStoreMark)]
    private void RefreshSkinStoreMark() => skinStoreRedMark.Active = SkinStoreManager.I.SkinSaveData.storeRedMark;

    /// <summary>The counters lead to their goods, but for the store, which shows them anyway.</summary>
    private void ShowStore(StoreType type)
    {
        if (curSubPanel != MainSubPanel.store) Panels.ShowStorePanel(type, intern: true, banner: false);
    }

    private void DisplayBtnClick()
    {
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.StartDisplay);
        if (!TutorialManager.ShowsHowToDecorate) return;
        // Who closed the game after the gift comes here by herself.
        if (!Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL))
        {
            Teacher.Hold();
            Teacher.Lead(TutMode.hotel_display, displayBtn.Rect);
        }

        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideDisplay);
    }

    private void DisplayCloseBtnClick()
    {
        Panels.HidePanel(UICommon.HOTEL_DISPLAY_PANEL);
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndDisplay);
    }
}
