namespace BrassKey.Game.Hotel.View.Guests;

/// <content>The bubble with the guest's wish.</content>
public sealed partial class GuestRoomDisplay
{
    private VisitorDemand? visitorDemand;

    /// <summary>What the guest wishes for; null while he is content.</summary>
    private DemandCommand? demandCommand;
    private bool if_demandHide;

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
        RefreshDemandMark_Furniture(false);
        RefreshDemandMark_ServiceUnlock(false);
        RefreshDemandMark_ServicesTimeCold(true);
        if (Visitor is not null) bubble.SetPosition(Visitor.GetDemandAnchorPos());
        bubble.HideDemand(if_demandHide);
        HotelManagers.I.HotelLogicManager.AddRoomDisplayWithService(Deommand.data.ID, this);
        EventManager.ServiceShow(Deommand.data.ID);
        if (sound) AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_demand), AudioType.hotel);
        if (Visitor is not null && !ready) FirstGuestLesson.Begin(Visitor, bubble);
    }

    public override void HideDemand(bool hide)
    {
        if_demandHide = hide;
        if (demandCommand is not null) GetVisitorDemand().HideDemand(hide);
    }

    public override void VisitorDemandClick() =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenServices, demandCommand);

    public override void RefreshDemandMark_Furniture(bool refreshMark)
    {
        DemandReady_furniture = stay.FurnitureReady;
        if (refreshMark) RefreshMark();
    }

    public override void RefreshDemandMark_ServiceUnlock(bool refreshMark)
    {
        DemandReady_service = stay.ServiceReady;
        if (refreshMark) RefreshMark();
    }

    public override void RefreshDemandMark_ServicesTimeCold(bool refreshMark)
    {
        DemandReady_timeCold = stay.TimeColdReady;
        if (refreshMark) RefreshMark();
    }

    private void RefreshMark()
    {
        // While the tray is on its way, nothing is missing any more.
        if (demandCommand is null || stay.State != RoomVisitorState.demand) return;
        GetVisitorDemand().ShowMark(!(DemandReady_furniture && DemandReady_service && DemandReady_timeCold));
    }

    private void EndDemand(ServiceData wish)
    {
        HotelManagers.I.HotelLogicManager.RemoveRoomDisplayWithService(wish.ID, this);
        if (visitorDemand is not null) HotelManagers.I.HotelDisplayManager.PushVisitorDemand(visitorDemand);
        (visitorDemand, demandCommand) = (null, null);
    }
}
