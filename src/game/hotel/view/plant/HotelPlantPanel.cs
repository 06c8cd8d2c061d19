/*
 * Lists the machines of one room and opens the order panel for the one that is tapped. Show picks
 * the room, UpdatePanel rebuilds the list through Reload, and RefreshQueue then brings the queues
 * and the film button up to date. While the panel is open, messages reach single options by their
 * product. The panel also passes its own start, update, text refresh and hiding on to ADButton.
 */
namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>The machines of a plant room, from which the player orders. The room stays in sight above.</summary>
public sealed class HotelPlantPanel : ClosablePanel
{
    private const float T_POSY = 430;

    private static readonly VideoOffer Offer = new("ad_hotel_moreReward", "累积双倍");

    /// <summary>
    /// Made in Initialized, and refilled from the room's record at every Reload.
    /// </summary>
    private PooledList<PlanterOption> options = null!;
    private RoomSaveData room = null!;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>Ends all orders of the room for a film.</summary>
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ScrollView scrollRect { get; set; } = null!;
    [Authored] public LayoutGroup list { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void Initialized() => options = new(optionTemplate, tempTran);

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        ADButton.OnStart();
    }

    [Shown]
    public void Show(int roomID)
    {
        // Asking for the room already on view changes nothing, while another room replaces it.
        // isShow comes first because room is null before the first call.
        if (isShow && room.ID == roomID) return;
        room = HotelManagers.I.HotelDataManager.GetRoomSaveData(roomID);
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        ADButton.Init("Case_button_adskip", "Case_text_adloading", FinishOrders, withKey: true);
        Reload();
        // Done here and not in Reload, so that a reload by message doesn't itself reset the
        // scrolling.
        scrollRect.StopMoving();
        scrollRect.VerticalPosition = 1;
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText(HotelCrossResources.GetRoomData(room.ID)!.NameKey);
        ADButton.OnRefreshText();
        foreach (var option in options) option.OnRefreshText();
    }

    public override void EnterAnimation() => SlideIn(T_POSY);

    public override void OnUpdate() => ADButton.OnUpdate();

    public override void OnHide()
    {
        ADButton.OnHide();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndPlant);
    }

    /// <summary>Lists the machines that can work before those that are still for sale.</summary>
    [Hears(HotelPlantPanelMessage.Reload)]
    private void Reload()
    {
        options.Clear();
        // True sorts before false, and equals keep their order: closed, open, closed, open gives
        // the second, fourth, first, third.
        foreach (var machine in room.CurFuncFurnSaveData.OrderByDescending(machine => machine.openDisplay))
        {
            // A machine whose product has no service data gets no entry.
            if (HotelManagers.I.HotelResources.GetServiceDataByPlantType(HotelCommon.ToPlantType(machine.EquipType)) is not { } service) continue;
            var option = options.Add(list.Object);
            option.ClickCall = OptionClick;
            option.Init(machine.openDisplay, service);
        }

        list.Rebuild();
        // The new options need their queues, and the film button depends on their states.
        RefreshQueue();
    }

    [Hears(HotelPlantPanelMessage.RefreshQueue)]
    private void RefreshQueue()
    {
        var works = false;
        foreach (var option in options)
        {
            option.RefreshQueue();
            // Read after the option's own refresh, so that the state belongs to the present queue.
            // One working machine is enough for the button.
            works |= option.CurState == PlanterState.work;
        }

        // Must stand before the next line, as it compares with the button's old state. The offer
        // is thus announced when the button appears, and not again at each refresh while it stays.
        if (works && !ADButton.Object.Active) Offer.Show();
        ADButton.Object.Active = works;
    }

    [Hears(HotelPlantPanelMessage.Working)]
    private void Working(PlantEquipType product, bool working) => OptionOf(product)?.WorkState(working);

    [Hears(HotelPlantPanelMessage.Countdown)]
    private void Countdown(PlantEquipType product, float seconds) => OptionOf(product)?.TimeCold(seconds);

    /// <summary>
    /// Null if no option here makes the product; the callers then let the message drop.
    /// </summary>
    private PlanterOption? OptionOf(PlantEquipType product) => options.FirstOrDefault(option => option.ServiceData.plantType == product);

    private void OptionClick(PlanterOption option)
    {
        var service = option.ServiceData;
        // Refusals come first: a locked machine, then a full queue. With a limit of 10, a queue of
        // 9 still opens the order panel and one of 10 doesn't.
        if (option.CurState == PlanterState.@lock) Refusal.Tell(I18n.GetText("Hotel_plant_text_locked"));
        else if (HotelPlantManager.I.HotelPlantSaveData.GetOperateData(service.plantType).queue >= service.queueLimit) Refusal.Tell(I18n.GetText("Hotel_plant_text_full"));
        else Panels.ShowPanel(UICommon.PLANT_OPERATE_PANEL, service, room.ID);
    }

    private void FinishOrders()
    {
        // Kept apart from the field, because the panel may show another room by the time the film
        // ends. The orders finished are those of the room it was watched for.
        var watchedFor = room.ID;
        Offer.Watch(() =>
        {
            HotelPlantManager.I.CompletedPlantAssign(watchedFor);
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("plant_finish"));
        });
    }
}
