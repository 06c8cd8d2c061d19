/*
 * Shows a guest's wish in a bubble borrowed from the display manager's pool. ShowDemand keeps the
 * command and fills the bubble, a tap on it passes that command to the hotel panel, and EndDemand
 * gives the bubble back.
 */
namespace BrassKey.Game.Hotel.View.Guests;

/// <content>The bubble with the guest's wish.</content>
public sealed partial class GuestRoomDisplay
{
    private VisitorDemand? visitorDemand;

    /// <summary>What the guest wishes for; null while he is content.</summary>
    private DemandCommand? demandCommand;
    private bool if_demandHide;

    /// <summary>
    /// Borrows a bubble on the first call and returns the same one until EndDemand. Callers without
    /// a wish should check demandCommand first, or they take a bubble for nothing.
    /// </summary>
    public override VisitorDemand GetVisitorDemand()
    {
        if (visitorDemand is not null) return visitorDemand;
        visitorDemand = HotelManagers.I.HotelDisplayManager.PopVisitorDemand();
        visitorDemand.Object.SetParent(RoomInfo.DemandCon!.Object, keepPlace: false);
        visitorDemand.Rect.Scale = Vector2.One;
        return visitorDemand;
    }

    public override void ShowDemand(DemandCommand Deommand, int funcIndex, bool sound)
    {
        demandCommand = Deommand;
        var bubble = GetVisitorDemand();
        bubble.Init(Deommand.data, -1);
        bubble.ClickCall = VisitorDemandClick;
        RefreshMark();
        if (Visitor is not null) bubble.SetPosition(Visitor.GetDemandAnchorPos());
        // HideDemand may have been called before there was a wish, so its last value is applied
        // now.
        bubble.HideDemand(if_demandHide);
        EventManager.ServiceShow(Deommand.data.ID);
        if (sound) AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_demand), AudioType.hotel);
        if (Visitor is not null && !ready) FirstGuestLesson.Begin(Visitor, bubble);
    }

    public override void HideDemand(bool hide)
    {
        // Remembered even for a content guest, but no bubble is fetched for him.
        if_demandHide = hide;
        if (demandCommand is not null) GetVisitorDemand().HideDemand(hide);
    }

    private void VisitorDemandClick() =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenServices, demandCommand);

    /// <summary>Shows whether anything is missing. While the tray is on its way, nothing is any more.</summary>
    private void RefreshMark()
    {
        if (demandCommand is not null && stay.State == RoomVisitorState.demand) GetVisitorDemand().ShowMark(!stay.CanServe);
    }

    private void EndDemand()
    {
        // Returned before the field is cleared; the next wish then borrows anew.
        if (visitorDemand is not null) HotelManagers.I.HotelDisplayManager.PushVisitorDemand(visitorDemand);
        (visitorDemand, demandCommand) = (null, null);
    }
}
