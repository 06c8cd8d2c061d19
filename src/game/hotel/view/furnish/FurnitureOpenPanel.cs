namespace BrassKey.Game.Hotel.View.Furnish;

/// <summary>Offers what belongs in an empty place of a room.</summary>
public sealed class FurnitureOpenPanel : BuyPanel
{
    private RoomSaveData rsd = null!;
    private FurnitureType fType;
    private int funcIndex;

    /// <summary>The first table of all, which the player is led to. Who can't pay for it must be able to go back.</summary>
    private bool IsLesson => fType == FurnitureType.diningTable && TutorialManager.ShowTutorial && !TutorialManager.TutorialData.hotel_unlockFurniture2
        && Place is { } place && PropertyManager.UserGetProfit() >= new BigNum(place.FCoinCost);

    private FurnitureData? Place => HotelCrossResources.GetRoomData(rsd.ID)?.GetFurnitureData(fType, funcIndex);

    [Shown]
    public void Show(int room, FurnitureType type, int seat = 0)
    {
        rsd = HotelManagers.I.HotelDataManager.GetRoomSaveData(room);
        fType = type;
        funcIndex = seat;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        if (IsLesson) Panels.ShowPanel(UICommon.TUTORIAL_PANEL, TutMode.hotel_unlockFurniture2, okBtn.Rect);
    }

    public override void UpdateText()
    {
        base.UpdateText();
        var resources = HotelManagers.I.HotelResources;
        titleText.text = TitleOf(fType) is { } title ? I18n.GetText(title) : string.Empty;
        if (Place is not { } place) return;
        var look = resources.GetFurnitureDisplayData(rsd.GetFurnitureSaveData(fType, funcIndex).ID ?? string.Empty);
        Offer(look?.stamp is { } stamp ? resources.GetStampSpriteFurniture(stamp) : null, place.FStarReward, place.FCoinCost);
    }

    public override void OnHide() => Panels.HidePanel(UICommon.TUTORIAL_PANEL);

    public override bool Escape() => IsLesson || base.Escape();

    protected override bool Buy() => HotelTrade.BuyPlace(rsd.ID, fType, funcIndex);

    protected override void Bought()
    {
        Panels.Notification(UICommon.TUTORIAL_PANEL, TutorialPanelMessage.Next, TutMode.hotel_unlockFurniture2);
        var isFirstTable = rsd.ID == HotelCommon.ROOM_BEGIN_ID && fType == FurnitureType.diningTable;
        if (isFirstTable && TutorialManager.ShowTutorial && !TutorialManager.TutorialData.hotel_demand && rsd.CurRoomState == RoomState.free)
        {
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Scroll, false);
            HotelManagers.I.HotelLogicManager.SetTutorialRoomVisitor(rsd.ID);
        }

        TutorialManager.CheckOpenDisplay();
    }

    private static string? TitleOf(FurnitureType place) => place switch
    {
        FurnitureType.bathCurtain or FurnitureType.bed => "Hotel_text_bedupdate",
        FurnitureType.nightstool => "Hotel_text_toiletupdate",
        FurnitureType.washbasin => "Hotel_text_washbasinupdate",
        FurnitureType.diningTable => "Hotel_text_tableupdate",
        FurnitureType.sofa => "Hotel_text_sofaupdate",
        FurnitureType.wallLamp => "Hotel_text_lampupdate",
        FurnitureType.painting => "Hotel_text_picupdate",
        FurnitureType.ceilingLamp => "Hotel_text_pendent",
        FurnitureType.television => "Hotel_text_tv",
        FurnitureType.spaFunction => "Hotel_text_sauna",
        FurnitureType.gymFunction or FurnitureType.plantMachine => "Hotel_text_fitness",
        _ => null,
    };
}
