namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>The ways of the staff in a room: in by the door, over the stair where they have to, and out again.</content>
public abstract partial class RoomDisplay
{
    /// <summary>So long it takes until all bubbles of a room have come to who collects them.</summary>
    private const float CollectSeconds = 1.3f;

    /// <summary>Whose coins are in the air.</summary>
    private WaiterAssignment? collecting;

    /// <summary>Leads somebody of the staff from the door to his work, and lets him begin.</summary>
    /// <param name="assignment">The job.</param>
    /// <param name="place">In the world, where he serves.</param>
    /// <param name="floor">The storey: 0 below, 1 above.</param>
    protected void LeadIn(WaiterAssignment assignment, Vector2 place, int floor)
    {
        var layer = floor == 1 ? RoomInfo.VisitorContentUp! : RoomInfo.VisitorContent;
        var waiter = (Waiter)assignment.waiter;
        waiter.Object.SetParent(layer.Object, keepPlace: false);
        waiter.Object.ToBack();
        var door = waiter.Rect.LocalPosition = layer.ToLocal(RoomInfo.Door.WorldPosition);
        var target = new Vector2(layer.ToLocal(place).X, 0);
        Lead(assignment, [door, .. floor == 1 ? StairFrom(door, 1) : [], target], () => waiter.Invoke(new WaiterCommad
        {
            animationState = WaiterAnimationState.services,
            assignType = assignment.type,
            callBack = () => CheckWaiterReady(assignment),
        }));
    }

    /// <summary>Leads him out, from wherever he is.</summary>
    public virtual void WaiterExitRoomWithFloor(WaiterAssignment assignment, Action action)
    {
        var waiter = (Waiter)assignment.waiter;
        var layer = waiter.Object.Parent == RoomInfo.VisitorContentUp?.Object ? RoomInfo.VisitorContentUp! : RoomInfo.VisitorContent;
        var (start, door) = (waiter.Rect.LocalPosition, layer.ToLocal(RoomInfo.Door.WorldPosition));
        Vector2[] way = [start, .. start.Y > door.Y + Near ? StairFrom(start, 0) : [], door];
        Lead(
            assignment,
            way,
            () =>
            {
                // He is out of the room; the lobby shows him when he comes down.
                waiter.Object.Active = false;
                action();
            },
            collecting == assignment ? CollectSeconds : 0);
        collecting = null;
    }

    private static void Lead(WaiterAssignment assignment, Vector2[] way, Action arrived, float delay = 0) => assignment.waiter.Invoke(new WaiterCommad
    {
        actionType = BaseHallWaiterType.working,
        animationState = WaiterAnimationState.walk,
        assignType = assignment.type,
        baseHallDoorCtrl = false,
        pathArray = way,
        duration = new PathLine(way).Length / HotelCommon.WAITER_MOVESPEED,
        delay = delay,
        endFilpX = 1,
        callBack = arrived,
    });
}
