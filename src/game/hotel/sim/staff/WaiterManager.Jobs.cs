namespace BrassKey.Game.Hotel.Sim.Staff;

/// <content>Jobs. Each of the staff has one at a time, and so has each room and seat.</content>
public sealed partial class WaiterManager
{
    private const float MaxDelay = 0.8f;

    private readonly Dictionary<int, WaiterAssignment> assignmentPairWithWaiter = [];
    private readonly Dictionary<(int Room, int Seat), WaiterAssignment> assignmentPairWithRoom = [];

    /// <summary>Figures on their way back. Whoever is needed again turns round.</summary>
    private readonly List<IFigure<WaiterCommad>> waiterQueues = [];

    /// <summary>Where the player serves with her own hands.</summary>
    private (int Room, int Seat)? focus;

    public bool WaiterHasAssignment(int wID) => assignmentPairWithWaiter.ContainsKey(wID);

    /// <summary>Whether nobody needs to be sent there: somebody is on the way, or the player is there herself.</summary>
    public bool RoomHasAssignment(int rID, int seatIndex) => focus == (rID, seatIndex) || assignmentPairWithRoom.ContainsKey((rID, seatIndex));

    /// <param name="wID">Who is needed.</param>
    /// <param name="newWaiter">The figure begins in the staff's room.</param>
    /// <returns>Null when nobody can be shown.</returns>
    public IFigure<WaiterCommad>? PopWaiterWithID(int wID, out bool newWaiter)
    {
        var known = waiterQueues.Find(figure => figure.ID == wID);
        newWaiter = known is null;
        if (known is null) return Hotel.Stage.PopWaiter(wID);
        waiterQueues.Remove(known);
        return known;
    }

    /// <summary>Sends somebody on his way.</summary>
    public void AssignTask(WaiterAssignment assignment)
    {
        waiterList.Remove(assignment.waiter.ID);
        assignmentPairWithWaiter.Add(assignment.waiter.ID, assignment);
        assignmentPairWithRoom.Add((assignment.roomDisplay.ID, assignment.seatIndex), assignment);
        Walk(assignment, BaseHallWaiterType.forward, () => Arrive(assignment));
    }

    /// <summary>The player begins to serve somewhere, or has done. Whoever was sent there comes back.</summary>
    public void UserFocusRoom(int roomID, int seatIndex, bool isFocused)
    {
        focus = isFocused ? (roomID, seatIndex) : null;
        if (isFocused && assignmentPairWithRoom.GetValueOrDefault((roomID, seatIndex)) is { } assignment) Release(assignment);
    }

    /// <summary>The player has served a guest without looking at him first. Whoever was sent to do it would wait for ever.</summary>
    public void ServedByUser(int roomID, int seatIndex)
    {
        if (assignmentPairWithRoom.GetValueOrDefault((roomID, seatIndex)) is { type: not WaiterAssignmentType.coin } assignment) Release(assignment);
    }

    /// <summary>There are no coins left to fetch.</summary>
    public void FreeWaiterWithRoomID(int roomID, int seatIndex)
    {
        if (assignmentPairWithRoom.GetValueOrDefault((roomID, seatIndex)) is { type: WaiterAssignmentType.coin } assignment) Release(assignment);
    }

    /// <summary>The job is done.</summary>
    public void FreeWaiter(int wId)
    {
        if (assignmentPairWithWaiter.GetValueOrDefault(wId) is { } assignment) Release(assignment);
    }

    private static void Walk(WaiterAssignment assignment, BaseHallWaiterType type, Action arrived) => Hotel.Stage.Lobby(new BaseHallWaiterCommand
    {
        waiter = assignment.waiter,
        type = type,
        assignType = assignment.type,
        resetPos = assignment.resetPos,
        delay = assignment.resetPos ? Dice.Current.Range(0, MaxDelay) : 0,
        callBack = arrived,
    });

    private static void Arrive(WaiterAssignment assignment)
    {
        assignment.site = WaiterSite.room;
        var room = assignment.roomDisplay;
        // Where coins lie, the guest may have a new wish by now.
        if (assignment.type == WaiterAssignmentType.coin && !HotelCommon.HasSeats(room.curRoomSaveData.RoomType)
            && Hotel.HotelDataManager.DemandRoom.Contains(room.ID) && room.GetAssignTypeWithSeat(-1) is (true, var wish)) assignment.type = wish;
        room.SetWaiter(assignment);
    }

    private void Release(WaiterAssignment assignment)
    {
        if (assignment.isOver) return;
        assignment.isOver = true;
        assignment.resetPos = assignment.site == WaiterSite.room;
        if (assignment.site == WaiterSite.room) assignment.roomDisplay.WaiterExitRoomWithFloor(assignment, () => GoHome(assignment));
        else GoHome(assignment);
    }

    /// <summary>From here on they can be sent again.</summary>
    private void GoHome(WaiterAssignment assignment)
    {
        var waiter = assignment.waiter;
        assignmentPairWithWaiter.Remove(waiter.ID);
        assignmentPairWithRoom.Remove((assignment.roomDisplay.ID, assignment.seatIndex));
        waiterQueues.Add(waiter);
        Walk(assignment, BaseHallWaiterType.back, () =>
        {
            if (waiterQueues.Remove(waiter)) Hotel.Stage.PushWaiter(waiter);
        });
    }
}
