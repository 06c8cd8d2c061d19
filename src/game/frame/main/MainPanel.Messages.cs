/*
 * Receives the messages that other screens send to the main screen, each method tied to its
 * MainPanelMessage by the Hears attribute. Some pass the call on to DemandOptionView or
 * EventDetail, some switch a mark or button off, and some return a RectTransform to whoever asked.
 * DeliverToHotel and HideScreen depend on curSubPanel, the open tab, which the tab code keeps.
 * Parameters have to agree with what the sender passes for that message.
 */
namespace BrassKey.Game.Frame.Main;

/// <content>What others tell and ask the main screen.</content>
public sealed partial class MainPanel
{
    [Hears(MainPanelMessage.ClearDemands)]
    private void ClearDemands() => DemandOptionView.Init();

    [Hears(MainPanelMessage.AddDemand)]
    private void AddDemand(DemandCommand demand) => DemandOptionView.Add(demand);

    [Hears(MainPanelMessage.RemoveDemand)]
    private void RemoveDemand(int room, int seat) => DemandOptionView.Remove(room, seat);

    [Hears(MainPanelMessage.RefreshDemand)]
    private void RefreshDemand(int room, int seat, ServiceData service) => DemandOptionView.Refresh(room, seat, service);

    /// <summary>
    /// Only the surroundings change here; the open tab stays the hotel. Mode service, for example,
    /// leaves the top bar, the right side, stars and diamonds, and sends the tabs below away.
    /// </summary>
    [Hears(MainPanelMessage.ChangeHotelMode)]
    private void ChangeHotelMode(HotelMode mode) => HideBtnsWithPanel(PanelOf(mode));

    [Hears(MainPanelMessage.HideStoreMark)]
    private void HideStoreMark() => storeRedMark.Active = false;

    [Hears(MainPanelMessage.HideQuestionButton)]
    private void HideQuestionButton() => questionBtn.Object.Active = false;

    [Hears(MainPanelMessage.CloseStarDetail)]
    private void CloseStarDetail() => StarDetail.Show(true);

    [Hears(MainPanelMessage.StartEvents)]
    private void StartEvents() => EventDetail.OnStart();

    [Hears(MainPanelMessage.PointAtEvent)]
    private void PointAtEvent(bool stop = false)
    {
        if (stop) EventDetail.GuideHide();
        else EventDetail.GuideBtnClick();
    }

    [Hears(MainPanelMessage.DeliverToHotel)]
    private void DeliverToHotel()
    {
        // Away from the hotel's tab the message is dropped, not kept for later, so it has to be
        // sent again once the hotel is open.
        if (curSubPanel != MainSubPanel.hotel) return;
        StoreManager.DealFurnitureSuitReady();
        PropertyManager.DealStar();
    }

    [Hears(MainPanelMessage.HotelTab)]
    private RectTransform HotelTab() => hotelBtn.Rect;

    /// <summary>
    /// The place is returned whether or not the button is slid in at the moment.
    /// </summary>
    [Hears(MainPanelMessage.MurderButton)]
    private RectTransform MurderButton() => listBtn_murder.Rect;

    [Hears(MainPanelMessage.ServiceButton)]
    private RectTransform ServiceButton() => serviceBtn.Rect;

    /// <summary>Makes room for a screen that needs all of the canvas, with the screen of the open tab.</summary>
    [Hears(MainPanelMessage.Hide)]
    private void HideScreen(bool hide)
    {
        // Unlike OnHide this leaves curSubPanel alone, so the call with false still knows which
        // screen to bring back.
        Object.Active = !hide;
        Panels.Notification(UICommon.TUTORIAL_PANEL, TutorialPanelMessage.Hide, hide);
        switch (curSubPanel)
        {
            case MainSubPanel.store:
                Panels.Notification(UICommon.STORE_PANEL, StorePanelMessage.Hide, hide);
                break;
            // The hotel's Hide message carries no flag, so hiding and coming back take different
            // ways: a message to hide, ShowPanel to return.
            case MainSubPanel.hotel when hide:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Hide);
                break;
            case MainSubPanel.hotel:
                Panels.ShowPanel(UICommon.HOTEL_PANEL);
                break;
            case MainSubPanel.decodeLevel:
                Panels.Notification(UICommon.LEVEL_PANEL, LevelPanelMessage.Hide, hide);
                break;
            case MainSubPanel.Illustrated:
                Panels.Notification(UICommon.ILLUSTTRATED_PANEL, IllustratedPanelMessage.Hide, hide);
                break;
        }
    }
}
