/*
 * Sells the furniture for one place of a room, named by room, type and seat. Show stores these
 * three before base.Show, since the place, its price and the texts are all looked up from them.
 * BuyPanel supplies the frame: Buy makes the trade through HotelTrade, and Bought carries the
 * tutorial on. In the lesson of the first table, UpdatePanel also points at the button and pauses
 * the visitor timer, which Bought sets going again.
 */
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

    /// <summary>What guests do with it. Each machine of a spa or gym has a line of its own.</summary>
    [Authored] public TextBlend guideText { get; set; } = null!;

    /// <summary>
    /// Looked up at each read; null if the room or the place has no data. Then there is no lesson,
    /// and UpdateText sets no offer.
    /// </summary>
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
        if (!IsLesson) return;
        Teacher.Ask(TutMode.hotel_unlockFurniture2, okBtn.Rect);
        // Whoever came before the table would take the room of the guest who teaches to serve.
        TutorialManager.PauseVTimmer(true);
    }

    public override void UpdateText()
    {
        base.UpdateText();
        var resources = HotelManagers.I.HotelResources;
        // The guide is null for spa and gym machines, and the look's own detail text takes its
        // place.
        var (title, guide) = TextsOf(fType);
        // A place without a look ID asks with an empty one. If no look is found, the title is
        // formatted with the text of an empty key.
        var look = resources.GetFurnitureDisplayData(rsd.GetFurnitureSaveData(fType, funcIndex).ID ?? string.Empty);
        (titleText.text, guideText.text) = (I18n.GetFormattedText(title, I18n.GetText(look?.nameKey ?? string.Empty)), I18n.GetText(guide ?? look?.detailKey ?? string.Empty));
        if (Place is not { } place) return;
        Offer(look?.stamp is { } stamp ? resources.GetStampSpriteFurniture(stamp) : null, place.FStarReward, place.FCoinCost);
    }

    public override void OnHide() => Panels.HidePanel(UICommon.TUTORIAL_PANEL);

    /// <summary>
    /// During the lesson this is true at once and the base isn't asked. With 499 coins for a place
    /// that costs 500, IsLesson is false and the base decides.
    /// </summary>
    public override bool Escape() => IsLesson || base.Escape();

    protected override bool Buy() => HotelTrade.BuyPlace(rsd.ID, fType, funcIndex);

    protected override void Bought()
    {
        // Runs after every purchase, not only in the lesson, so both calls have to bear being made
        // when nothing was asked or paused.
        TutorialPanel.GoOn(TutMode.hotel_unlockFurniture2);
        TutorialManager.PauseVTimmer(false);
        // The teaching guest is put into this very room, so it must also be free. hotel_demand is
        // set once his first coin lies there, and after that he isn't sent again.
        var isFirstTable = rsd.ID == HotelCommon.ROOM_BEGIN_ID && fType == FurnitureType.diningTable;
        if (isFirstTable && TutorialManager.ShowTutorial && !TutorialManager.TutorialData.hotel_demand && rsd.CurRoomState == RoomState.free)
        {
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Scroll, false);
            HotelManagers.I.HotelLogicManager.SetTutorialRoomVisitor(rsd.ID);
        }

        TutorialManager.CheckOpenDisplay();
    }

    /// <summary>
    /// A type not listed, the bed among them, gets the texts of the bed.
    /// </summary>
    private static (string Title, string? Guide) TextsOf(FurnitureType place) => place switch
    {
        FurnitureType.nightstool => ("Hotel_text_toiletupdate", "Hotel_desc_toilet"),
        FurnitureType.washbasin => ("Hotel_text_washbasinupdate", "Hotel_desc_washbasin"),
        FurnitureType.diningTable => ("Hotel_text_tableupdate", "Hotel_desc_table"),
        FurnitureType.sofa => ("Hotel_text_sofaupdate", "Hotel_desc_sofa"),
        FurnitureType.wallLamp => ("Hotel_text_lampupdate", "Hotel_desc_lamp"),
        FurnitureType.painting => ("Hotel_text_picupdate", "Hotel_desc_pic"),
        FurnitureType.ceilingLamp => ("Hotel_text_pendent", "Hotel_desc_pendent"),
        FurnitureType.television => ("Hotel_text_tv", "Hotel_desc_tv"),
        FurnitureType.spaFunction => ("Hotel_text_sauna", null),
        FurnitureType.gymFunction => ("Hotel_text_fitness", null),
        FurnitureType.plantMachine => ("Hotel_plant_text_machine", "Hotel_desc_plantmachine"),
        _ => ("Hotel_text_bedupdate", "Hotel_desc_bed"),
    };
}
