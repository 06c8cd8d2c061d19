/*
 * Shows the week's gifts and lets the player take today's, plain or doubled by a video. Nothing is
 * offered until UnstableTimeManager has a valid time: UpdatePanel subscribes to its states, and
 * OnTimeState covers the buttons, loads the cards or changes to the panel of the other week. Load
 * draws the cards from the stored count, and both ways of taking a gift meet in SignIn. The stored
 * data is shared through Instance, so its week can differ from the one this panel was authored
 * for.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>The daily gift: seven pigeon holes of the key rack, one for each day.</summary>
public sealed class SignInPanel : ClosablePanel
{
    private const string GiftKey = "hotel_daily";

    private static readonly VideoOffer Offer = new("ad_hotel_daily", "每日签到");

    private List<DayConfig> days = [];

    /// <summary>Whether it shows a gift that can be taken.</summary>
    private bool isOpen;

    /// <summary>Whether it shows the first week.</summary>
    [Authored] public bool firstMode { get; set; } = true;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro obtainBtn { get; set; } = null!;
    [Authored] public TextBlend obtainText { get; set; } = null!;
    [Authored] public ButtonPro signedBtn { get; set; } = null!;
    [Authored] public TextBlend signedText { get; set; } = null!;

    /// <summary>What there is to choose from while there is a gift.</summary>
    [Authored] public SceneObject obtainGroup { get; set; } = null!;
    [Authored] public SignInCard[] cards { get; set; } = [];
    [Authored] public MessageBoxLite messageBox { get; set; } = null!;
    [Authored] public Sprite coinIcon { get; set; } = null!;
    [Authored] public Sprite energyIcon { get; set; } = null!;
    [Authored] public Sprite diamondIcon { get; set; } = null!;

    /// <summary>Covers the buttons while the time is asked for.</summary>
    [Authored] public SceneObject loadingMark { get; set; } = null!;

    /// <summary>Covers the buttons while nobody can be asked; a tap tries again.</summary>
    [Authored] public ButtonPro errorMark { get; set; } = null!;
    [Authored] public TextBlend errorText { get; set; } = null!;

    /// <summary>
    /// Read from the file on first use and then held by the current run; when the file yields
    /// nothing, a fresh record takes its place.
    /// </summary>
    public static StoredData Instance =>
        GameRun.Current.Get<Memory>().Data ??= FileUtils.ReadData<StoredData>(Common.SignInDataPath) ?? new();

    private static UnstableTimeManager Time => UnstableTimeManager.Instance;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    /// <param name="pop">Waits for other popups; otherwise it opens at once.</param>
    public static void ShowPanel(bool pop)
    {
        // Set for a panel opened by hand too, so PopOnce doesn't bring it again afterwards.
        TutorialManager.PopDaily = true;
        // The authored firstMode must be true on the first of these panels and false on the
        // second. Otherwise OnTimeState would find the wrong week, close the panel and open the
        // same one again.
        var name = Instance.FirstMode ? UICommon.SIGN_IN_PANEL : UICommon.SIGN_IN_TWO_PANEL;
        if (pop) Panels.EnqueuePanelPop(name);
        else Panels.ShowPanel(name);
    }

    /// <summary>Brings the gift by itself, once in a run. Without a connection there is none to bring.</summary>
    public static void PopOnce()
    {
        if (!TutorialManager.PopDaily && Application.Current.InternetReachable && Instance.AllowSignIn) ShowPanel(pop: true);
    }

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        obtainBtn.AddListener(() => SignIn(isDouble: false));
        signedBtn.AddListener(TellOfTomorrow);
        errorMark.AddListener(Time.RequestTime);
        ADButton.OnStart();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Offer.Show();
        messageBox.Object.Active = false;
        // Removing the listener first keeps it single when the panel is updated again without
        // having been hidden.
        Time.Listeners -= OnTimeState;
        Time.Listeners += OnTimeState;
        OnTimeState(Time.Valid ? UnstableTimeManager.State.Nice : Time.CurrentState);
        // Asked for after subscribing, so that the answer reaches OnTimeState.
        if (!Time.Valid) Time.RequestTime();
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Sign_text_title");
        obtainText.text = I18n.GetText("Main_button_getnow");
        signedText.text = I18n.GetText("Sign_button_got");
        errorText.text = I18n.GetText("Sign_text_refresh");
        ADButton.OnRefreshText();
        // The cards' titles and bubbles are translated texts too, so they are filled again.
        Load();
    }

    public override void EnterAnimation() => PopIn();

    public override void OnUpdate()
    {
        ADButton.OnUpdate();
        // It may lie open past midnight.
        if (Time.Valid && isOpen != Instance.AllowSignIn) OnTimeState(UnstableTimeManager.State.Nice);
    }

    public override void OnHide()
    {
        ADButton.OnHide();
        // The time manager outlives this panel and would otherwise go on calling it after it is
        // destroyed.
        Time.Listeners -= OnTimeState;
    }

    private static void TellOfTomorrow() => Panels.ShowTips(I18n.GetText("Sign_text_got"));

    protected override void Close() => Panels.HidePanel(_PanelName, destroy: true);

    private void OnTimeState(UnstableTimeManager.State state)
    {
        // None carries no news, so the marks and buttons stay as they are.
        if (state == UnstableTimeManager.State.None) return;
        loadingMark.Active = state == UnstableTimeManager.State.Wait;
        errorMark.Object.Active = state == UnstableTimeManager.State.Failed;
        if (state != UnstableTimeManager.State.Nice)
        {
            ADButton.Active(false);
            return;
        }

        ADButton.Init("Hotel_button_offlineDouble", "Case_text_adloading", OnAdClick, withKey: true);
        if (firstMode == Instance.FirstMode)
        {
            Load();
            return;
        }

        // The trusted time says that the first week is over, or that it isn't yet.
        Close();
        ShowPanel(pop: false);
    }

    private void Load()
    {
        days = firstMode ? SignInGenerateConfigure.GenOne() : SignInGenerateConfigure.GenTwo();
        isOpen = Instance.AllowSignIn;
        // With a gift waiting, a count of 10 gives 10 % 7 = 3 sealed cards and the fourth lit, and
        // 7 gives 0, a new week. With none waiting, 7 must still show a full week: 6 % 7 + 1 = 7.
        // A count of 0 gives -1 % 7 + 1 = 0, as C# keeps the sign.
        var taken = isOpen ? Instance.SignInCount % cards.Length : ((Instance.SignInCount - 1) % cards.Length) + 1;
        for (var i = 0; i < cards.Length; i++)
        {
            Fill(cards[i], days[i]);
            cards[i].CurrentState = i < taken ? SignInCard.State.Completed : i == taken && isOpen ? SignInCard.State.Valid : SignInCard.State.Invalid;
        }

        obtainGroup.Active = isOpen;
        signedBtn.Object.Active = !isOpen;
    }

    private void Fill(SignInCard card, DayConfig day)
    {
        card.MessageBox = messageBox;
        card.Id = day.Day;
        card.titleText.text = I18n.GetFormattedText("Sign_text_day", day.Day);
        card.Tips = string.Join('\n', day.Rewards.Select(reward => reward.Line));
        // Counts the drawn rewards and not the day's entries: on the first week's third day the
        // coins take slot 0 and the energy slot 1, though the outfit stands before them. The
        // bubble still names all three.
        var slot = 0;
        foreach (var reward in day.Rewards)
        {
            // The outfits are drawn on their cards.
            if (reward.Type == RewardType.Skin) continue;
            card.SetNums(slot, reward.Amount);
            card.Images[slot++].Sprite = reward.Type switch
            {
                RewardType.Diamond => diamondIcon,
                RewardType.Coin => coinIcon,
                _ => energyIcon,
            };
        }
    }

    private void SignIn(bool isDouble)
    {
        if (!Time.Valid) return;
        // The stored week may have changed since the cards were drawn; then the panel closes
        // without a gift, as its days belong to the other week.
        if (firstMode != Instance.FirstMode)
        {
            Close();
            return;
        }

        // A null result means that there is no gift to take now. Otherwise day holds what was
        // taken, and stays valid when Load below replaces the list.
        if (Instance.SignIn(days, isDouble) is not { } day)
        {
            TellOfTomorrow();
            return;
        }

        messageBox.Hide();
        Load();
        Panels.EnqueueRewardPop(
            IncentiveType.none, GoodsEnum.none, null, day.Rewards.ToDictionary(reward => reward.Kind, reward => reward.Count(isDouble)));
        Report(day, isDouble);
    }

    private static void Report(DayConfig day, bool isDouble)
    {
        // Outfits are left out, so the report holds amounts alone: the fifth day of the first
        // week, doubled, gives 10000 coins.
        var gained = day.Rewards.Where(reward => reward.Type != RewardType.Skin)
            .ToDictionary(reward => reward.Kind, object (reward) => new BigNum(reward.Count(isDouble)));
        StoreManager.ReportGain(gained, isDouble ? Offer.AdID : GiftKey, $"{day.Day}", null);
        SDKManager.OnEvent_UMeng("kd_sign", "kd_sign", $"{day.Day}");
    }

    private void OnAdClick()
    {
        // Checked before the video, so that nobody watches one without a gift waiting. SignIn
        // checks the time again, since it may have changed while the video ran.
        if (!Time.Valid || !Instance.AllowSignIn) return;
        Offer.Watch(() =>
        {
            SignIn(isDouble: true);
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("sign_in"));
        });
    }

    private sealed class Memory
    {
        public StoredData? Data { get; set; }
    }
}
