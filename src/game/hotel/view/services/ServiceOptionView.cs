/*
 * Fills a shelf with the cards of one service type and decides what a tap on a card does. Fill
 * takes cards from a pool and gives each of them OptionClick. A tap looks for the waiting room,
 * then checks in turn whether the service is available, wished for, has its furniture and has
 * rested, before the demand is invoked. Outside plant mode, cooling calls reach the cards through
 * TimeColdAction from Init until OnHide.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>A shelf with all services of one kind, and what becomes of a touch on them.</summary>
public sealed class ServiceOptionView : MonoBase
{
    private PooledList<ShelfOption> options = null!;

    [Authored] public ScrollView ScrollRectPro { get; set; } = null!;
    [Authored] public LayoutGroup optionLayout { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>The same in a house with a plant.</summary>
    [Authored] public SceneObject plantTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    /// <summary>The room whose guest is served; null when the player only looks around.</summary>
    public RoomSaveData? CurRoomSaveData { get; set; }

    private static HotelManagers Hotel => HotelManagers.I;

    public void Init()
    {
        // Who was served last time has what he wanted.
        CurRoomSaveData = null;
        if (!ABTestManager.PlantMode) Hotel.HotelDataManager.AddServicesTimeColdCall(TimeColdAction);
    }

    public override void OnHide() => Hotel.HotelDataManager.RemoveServicesTimeColdCall(TimeColdAction);

    public override void OnRefreshText()
    {
        foreach (var option in options) option.OnRefreshText();
    }

    /// <summary>
    /// Searches only the shelf that was filled last, so null may just mean that the service belongs
    /// to another one.
    /// </summary>
    public ShelfOption? GetOption(string id)
    {
        foreach (var option in options)
        {
            if (option.ServiceData.ID == id) return option;
        }

        return null;
    }

    public void Fill(ServiceType type)
    {
        options.Clear();
        // A type without services gives an empty shelf instead of an error.
        foreach (var service in Hotel.HotelResources.GetServiceDatasWithType(type) ?? [])
        {
            var option = options.Add(optionLayout.Object);
            option.BtnClickCall = OptionClick;
            option.Init(service);
        }

        optionLayout.Rebuild();
        // A shelf that still glides from the last touch would carry the new cards away from the
        // position set next, so it is stopped first.
        ScrollRectPro.StopMoving();
        ScrollRectPro.VerticalPosition = 1;
    }

    /// <summary>
    /// The pool has to exist before Fill, GetOption or a text refresh uses it. Its template is
    /// chosen here, once for all shelves.
    /// </summary>
    protected override void Awake() => options = new(ABTestManager.PlantMode ? plantTemplate : optionTemplate, tempTran);

    private static string TextFor(FurnitureType place) => place switch
    {
        FurnitureType.bed => "Hotel_text_bedbuy",
        FurnitureType.nightstool => "Hotel_text_toiletbuy",
        FurnitureType.washbasin => "Hotel_text_washbasinbuy",
        FurnitureType.sofa => "Hotel_text_sofabuy",
        _ => "Hotel_text_tablebuy",
    };

    /// <returns>False when it has to be made or learned first; the player sees how.</returns>
    private static bool CanServe(ServiceData service)
    {
        if (ABTestManager.PlantMode)
        {
            // With a plant, stock decides alone; whether the service was learned isn't asked.
            if (Hotel.HotelPlantManager.HasStock(service)) return true;
            EmptyShelf.Tell(service);
            return false;
        }

        if (Hotel.HotelDataManager.ServiceIsUnlock(service.ID)) return true;
        UIPanelManager._Instance.ShowPanel(UICommon.SERVICES_UNLOCK_PANEL, service);
        return false;
    }

    private void OptionClick(ShelfOption option)
    {
        var (service, panels) = (option.ServiceData, UIPanelManager._Instance);
        // A room chosen beforehand goes first. Otherwise the hotel panel is asked who wishes for
        // this service, and an answer that isn't a room counts as nobody.
        var waiting = CurRoomSaveData ?? panels.NotificationFunc(UICommon.HOTEL_PANEL, HotelPanelMessage.WhoWishesFor, service.ID) as RoomSaveData;
        // Whoever taps three times in a row has served with the first one.
        if (CurRoomSaveData is null && Fingers.Current.IsRepeated && (waiting is null || Hotel.HotelDataManager.ServicesTimeCold(service.ID))) return;
        // Asked before the missing room is reported, so a locked or sold-out service explains
        // itself even when nobody waits for it.
        if (!CanServe(service)) return;
        if (waiting is not { } room)
        {
            Refusal.Tell(I18n.GetText("Hotel_text_nochoice"));
            return;
        }

        var stay = new GuestStay(room);
        // The player hears only the first obstacle: with a wrong wish and furniture that isn't
        // ready, just the mismatch is told.
        if (room.CurDemand != service.ID)
        {
            Refusal.Tell(I18n.GetText("Hotel_text_notmatch"));
        }
        else if (!stay.FurnitureReady)
        {
            var place = HotelCommon.FurnitureFor(service.actionType);
            panels.ShowTips(I18n.GetText(TextFor(place)), TipsMode.service);
            panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.PointAtFurniture, room.ID, place);
        }
        else if (!stay.TimeColdReady)
        {
            Refusal.Tell(I18n.GetFormattedText("Hotel_text_cooling", I18n.GetText(service.nameKey!)));
        }
        else
        {
            // Cleared before the demand is invoked, so that the next tap looks for a room anew
            // instead of serving this one again.
            CurRoomSaveData = null;
            Hotel.HotelLogicManager.InvokeVisitorDemand(room, option.Rect);
            panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Served);
        }
    }

    /// <summary>
    /// Calls for a service on another shelf find no card and are dropped. With 4.2 of 20 seconds
    /// left the fill is 0.21 and the number 5; rounding up keeps 0 from showing before the end.
    /// </summary>
    private void TimeColdAction(string sID, float second, float cd) => (GetOption(sID) as ServiceOption)?.SetProcess(second / cd, (int)MathF.Ceiling(second));
}
