namespace BrassKey.Game.Hotel.View;

/// <summary>The hotel while its rooms are still closed: the player stands on the street, and sees its front.</summary>
public sealed class HotelPanel : UIPanelBase
{
    private HotelMode curMode;

    public override void OnStart()
    {
        UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
        if (HotelCrossResources.ResourceReady) PropertyManager.ShowOfflinePanel();
        else HotelCrossResources.LoadResources(Ready);
    }

    public override void Invoke(int id, params object?[] objs)
    {
        switch ((HotelPanelMessage)id)
        {
            case HotelPanelMessage.OpenServices:
                UIPanelManager._Instance.ShowPanel(UICommon.HOTEL_SERVICE_PANEL);
                break;
            case HotelPanelMessage.StartDisplay:
                ChangeMode(HotelMode.display);
                break;
            case HotelPanelMessage.EndDisplay when curMode == HotelMode.display:
                ChangeMode(HotelMode.normal);
                break;
            case HotelPanelMessage.EndGuide:
                TutorialManager.PauseVTimmer(false);
                break;
        }
    }

    private static void Ready()
    {
        UIPanelManager._Instance.PropertyRefresh();
        PropertyManager.ShowOfflinePanel();
    }

    private void ChangeMode(HotelMode mode)
    {
        curMode = mode;
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.ChangeHotelMode, mode);
    }
}
