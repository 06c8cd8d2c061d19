/*
 * Fits a visit by staff into the guest's stay. SetWaiter sends the waiter in and, for a wish, also
 * walks the guest to the meeting place. CheckWaiterReady counts these steps in stepCount and, at
 * BothReady, serves a wish and sends the waiter out.
 */
namespace BrassKey.Game.Hotel.View.Guests;

/// <content>Visits of the staff, who serve the guest or collect the coins.</content>
public sealed partial class GuestRoomDisplay
{
    /// <summary>So much has to have happened: the guest is there, and somebody has lifted the lid.</summary>
    private const int BothReady = 2;

    public override (bool Ready, WaiterAssignmentType Type) GetAssignTypeWithSeat(int seatIndex) => (stay.CanServe, WaiterAssignmentType.demand);

    public override void SetWaiter(WaiterAssignment assignment)
    {
        // A visit for coins begins at 1, so a single CheckWaiterReady call reaches 2; a wish
        // begins at 0 and needs two.
        assignment.stepCount = 1;
        if (assignment.type == WaiterAssignmentType.demand)
        {
            assignment.stepCount = 0;
            UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RemoveDemand, ID, -1);
            GetVisitorDemand().UserCtrl(false);
            VisitorDoAction(
                FurnitureType.none,
                () =>
                {
                    Visitor!.Invoke(new VisitorCommand { animationState = VisitorAnimationState.idle, walkState = WalkState.pause, filpX = -1 });
                    CheckWaiterReady(assignment);
                },
                true,
                VisitorState.demand);
        }

        LeadIn(assignment, RoomInfo.ServingPlace.WorldPosition, 0);
    }

    public override void CheckWaiterReady(WaiterAssignment assignment)
    {
        if (assignment.isOver || ++assignment.stepCount < BothReady) return;
        var isWish = assignment.type == WaiterAssignmentType.demand;
        // Begin may give null; then nothing is served or paid, yet the waiter still leaves.
        if (isWish && stay.Begin(SecondsOf(stay.Animation), byStaff: true) is { } paid) Serve(paid);
        WaiterExit(assignment, !isWish);
    }
}
