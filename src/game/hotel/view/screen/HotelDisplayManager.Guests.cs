/*
 * Lends guests, their wishes and service handles by template path and takes them back; only a
 * guest is filled with data before he is handed out.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <content>Guests and their wishes.</content>
public sealed partial class HotelDisplayManager
{
    /// <returns>Null when there is no such guest.</returns>
    public Visitor? PopVisitor(int vID, bool isUnknown, bool canClick)
    {
        // Looked up before anything is borrowed, so an unknown number leaves the pool untouched.
        if (HotelManagers.I.HotelResources.GetVisitorDisplayData(vID) is not { } data) return null;
        var visitor = Pop<Visitor>(HotelCommon.ADDRESS_VISITOR_PATH);
        // Needed at every loan, as he may have been another guest before he came back.
        visitor.Init(data, isUnknown, canClick);
        return visitor;
    }

    public void PushVisitor(Visitor visitor) => Push(HotelCommon.ADDRESS_VISITOR_PATH, visitor);

    public VisitorDemand PopVisitorDemand() => Pop<VisitorDemand>(HotelCommon.ADDRESS_VISITOR_DEMAND_PATH);

    public void PushVisitorDemand(VisitorDemand demand) => Push(HotelCommon.ADDRESS_VISITOR_DEMAND_PATH, demand);

    public ServiceHandle PopServiceHandle() => Pop<ServiceHandle>(HotelCommon.ADDRESS_SERVICE_HANDLE_PATH);

    public void PushServiceHandle(ServiceHandle handle) => Push(HotelCommon.ADDRESS_SERVICE_HANDLE_PATH, handle);
}
