/*
 * Shows one shelf of services at a time and links it with the hotel panel. Show resets the shelf
 * view and fills the first shelf; the tab buttons and the ShowShelf message use the same method,
 * which sets the masks and refills the view. Messages also choose the room to serve, refresh a
 * service or ask where its picture is. On hiding, the panel reports that the focus has ended, and
 * that serving has ended too unless GiveWay came first.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>The shelves from which the player serves. The sheet lies below the room with the guest who is served.</summary>
public sealed class HotelServicesPanel : ClosablePanel
{
    private const float T_POSY = 355.5f;

    /// <summary>It only makes room for a seat: the player goes on serving.</summary>
    private bool fakeHide;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro cookBtn { get; set; } = null!;
    [Authored] public ButtonPro disportBtn { get; set; } = null!;
    [Authored] public ButtonPro washBtn { get; set; } = null!;

    /// <summary>Baths and gym, for which only the plant makes something.</summary>
    [Authored] public ButtonPro otherBtn { get; set; } = null!;

    // They mark the shelf that shows.
    [Authored] public SceneObject cookMask { get; set; } = null!;
    [Authored] public SceneObject disportMask { get; set; } = null!;
    [Authored] public SceneObject washMask { get; set; } = null!;
    [Authored] public SceneObject otherMask { get; set; } = null!;
    [Authored] public ServiceOptionView ServiceOptionView { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        cookBtn.AddListener(() => ShowShelf(ServiceType.cook));
        disportBtn.AddListener(() => ShowShelf(ServiceType.disport));
        washBtn.AddListener(() => ShowShelf(ServiceType.daily));
        otherBtn.AddListener(() => ShowShelf(ServiceType.other));
        otherBtn.Object.Active = ABTestManager.PlantMode;
    }

    [Shown]
    public void Show(ServiceType shelf)
    {
        base.Show();
        // GiveWay counts for one hiding only. If the flag stayed set from last time, closing the
        // panel for good wouldn't send EndService.
        fakeHide = false;
        // Init clears the chosen room, so a Serve message has to come after Show; a room set
        // earlier would be lost.
        ServiceOptionView.Init();
        ShowShelf(shelf);
    }

    public override void EnterAnimation() => SlideIn(T_POSY);

    public override void OnAnimationCompleted(PanelActionType panelAction, bool destroy)
    {
        base.OnAnimationCompleted(panelAction, destroy);
        // The lesson waits until the panel has finished entering, because the place it points at
        // moves with the sheet. It is left out once hotel_demand is set.
        if (panelAction != PanelActionType.enter || !TutorialManager.ShowTutorial || TutorialManager.TutorialData.hotel_demand) return;
        // The first default service is found only when its own shelf is showing; on another shelf
        // the lesson doesn't start.
        if (PlaceOf(HotelCommon.SERVICE_DEFAULT_UNLOCK[0]) is { } place)
            TutorialPanel.GoOn(TutMode.hotel_demand, place);
    }

    public override void UpdateText() => ServiceOptionView.OnRefreshText();

    public override void OnHide()
    {
        // The view lets go of its cooling calls here, whether the panel closes or only gives way.
        ServiceOptionView.OnHide();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndServiceFocus);
        if (!fakeHide) Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndService);
    }

    [Hears(HotelServicesPanelMessage.ShowShelf)]
    private void ShowShelf(ServiceType type)
    {
        cookMask.Active = type == ServiceType.cook;
        disportMask.Active = type == ServiceType.disport;
        washMask.Active = type == ServiceType.daily;
        otherMask.Active = type == ServiceType.other;
        ServiceOptionView.Fill(type);
    }

    [Hears(HotelServicesPanelMessage.Serve)]
    private void Serve(RoomSaveData? room) => ServiceOptionView.CurRoomSaveData = room;

    [Hears(HotelServicesPanelMessage.ServiceUnlocked)]
    private void ServiceUnlocked(string id) => ServiceOptionView.GetOption(id)?.Refresh();

    [Hears(HotelServicesPanelMessage.GiveWay)]
    private void GiveWay() => fakeHide = true;

    /// <summary>
    /// Only the shelf that was filled last has options, so the ID of a service from another shelf
    /// gives null and the caller must manage without a place.
    /// </summary>
    [Hears(HotelServicesPanelMessage.PlaceOf)]
    private RectTransform? PlaceOf(string id) => ServiceOptionView.GetOption(id)?.detailImg.Rect;
}
