namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>What hangs before a room that nobody has bought: boards, and a sign with its name and price.</summary>
public sealed class RoomLock : MonoBase
{
    private const float Breath = 0.5f;

    /// <summary>With it the player knows the house well enough to say what she thinks of it.</summary>
    private const int SecondRoom = HotelCommon.ROOM_BEGIN_ID + 1;

    private RoomData data = null!;

    [Authored] public ButtonPro unlockBtn { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend unlockBtnText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label starText { get; set; } = null!;

    /// <summary>Tells which star level it takes, as long as the house doesn't have it.</summary>
    [Authored] public SceneObject levelSign { get; set; } = null!;
    [Authored] public TextBlend unlockTitleText { get; set; } = null!;
    [Authored] public TextBlend unlockGuideText { get; set; } = null!;

    public void Show(RoomData room)
    {
        data = room;
        Object.Active = true;
        OnRefreshText();
    }

    public override void OnRefreshText()
    {
        nameText.text = I18n.GetText(data.NameKey);
        coinText.Text = Price.Text(data.unlockCoinCost);
        starText.Text = $"<sprite=0>+{data.starReward}";
        unlockBtnText.text = I18n.GetText("Hotel_text_roomBuy");
        unlockTitleText.text = I18n.GetText("Hotel_text_buildcondition");
        unlockGuideText.text = I18n.GetFormattedText("Hotel_text_levelreach", data.unlockLevelLimit);
        levelSign.Active = PropertyManager.UserStarLv() < data.unlockLevelLimit;
    }

    protected override void Awake() => unlockBtn.AddListener(UnlockBtnClick);

    private void UnlockBtnClick()
    {
        var panels = UIPanelManager._Instance;
        if (PropertyManager.UserStarLv() < data.unlockLevelLimit)
        {
            panels.ShowTips(I18n.GetText("Hotel_text_starattention"));
            return;
        }

        if (PropertyManager.UserGetProfit() < new BigNum(data.unlockCoinCost))
        {
            Refusal.TooFewCoins();
            return;
        }

        if (!HotelTrade.BuyRoom(data.ID)) return;
        panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RoomBought, data.ID, HotelManagers.I.HotelDataManager.GetRoomSaveData(data.ID));
        var floor = panels.NotificationFunc(UICommon.HOTEL_PANEL, HotelPanelMessage.FloorOf, data.ID);
        if (data.ID == SecondRoom) Utils.RoutineHost(ResourcesType.hotel).StartRoutine(AskForRating());
        if (floor is > 1) panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.GuideStaff);
    }

    /// <summary>Her stars may just be bringing a new level, which is celebrated first.</summary>
    private static IEnumerator<Wait> AskForRating()
    {
        do yield return Wait.Seconds(Breath);
        while (UIPanelManager._Instance.HasPopup);
        RatePanel.AskOnce();
    }
}
