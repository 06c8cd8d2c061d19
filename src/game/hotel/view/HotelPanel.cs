/*
 * Starts the hotel screen and answers the messages that reach it. OnStart shows the popups at once
 * if the resources are there, or else after loading them. The handlers open the services, end the
 * pause of the tutorial's timer or change the mode, which ChangeMode stores and passes on to the
 * main panel.
 */
namespace BrassKey.Game.Hotel.View;

/// <summary>The hotel while its rooms are still closed: the player stands on the street, and sees its front.</summary>
public sealed class HotelPanel : UIPanelBase
{
    private HotelMode curMode;

    public override void OnStart()
    {
        UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
        if (HotelCrossResources.ResourceReady) ShowPopups();
        else HotelCrossResources.LoadResources(Ready);
    }

    [Hears(HotelPanelMessage.OpenServices)]
    private void OpenServices(DemandCommand? wish = null) => UIPanelManager._Instance.ShowPanel(UICommon.HOTEL_SERVICE_PANEL);

    [Hears(HotelPanelMessage.StartDisplay)]
    private void StartDisplay() => ChangeMode(HotelMode.display);

    [Hears(HotelPanelMessage.EndDisplay)]
    private void EndDisplay()
    {
        // Only decorating is ended here; a message that comes in any other mode changes nothing.
        if (curMode == HotelMode.display) ChangeMode(HotelMode.normal);
    }

    [Hears(HotelPanelMessage.EndGuide)]
    private void EndGuide() => TutorialManager.PauseVTimmer(false);

    private static void Ready()
    {
        UIPanelManager._Instance.PropertyRefresh();
        ShowPopups();
    }

    private static void ShowPopups()
    {
        PropertyManager.ShowOfflinePanel();
        var lessons = TutorialManager.TutorialData;
        // The sign-in panel waits until both lessons are marked as done.
        if (lessons.hotel_unlockRoom && lessons.hotel_offline) SignInPanel.PopOnce();
    }

    private void ChangeMode(HotelMode mode)
    {
        curMode = mode;
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.ChangeHotelMode, mode);
    }
}
