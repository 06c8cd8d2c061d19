/*
 * Sends staff to a seat or to the coins and completes their task there. SetWaiter picks the
 * destination and, for a seat, first takes the wish out of the player's control. CheckWaiterReady
 * then serves that seat through the same Serve the player's own service uses, and lets the helper
 * go.
 */
namespace BrassKey.Game.Hotel.View.Baths;

/// <content>Visits of the staff, who help at a machine or collect the coins.</content>
public sealed partial class FunctionRoomDisplay
{
    /// <summary>So far before a machine somebody can help there.</summary>
    private const float HelperDistance = 100;

    public override (bool Ready, WaiterAssignmentType Type) GetAssignTypeWithSeat(int seatIndex) =>
        (Seat(seatIndex).Stay.TimeColdReady, curRoomData.roomType == RoomType.gym ? WaiterAssignmentType.gym : WaiterAssignmentType.spa);

    public override void SetWaiter(WaiterAssignment assignment)
    {
        if (assignment.type == WaiterAssignmentType.coin)
        {
            LeadIn(assignment, RoomInfo.ServingPlace.WorldPosition, 0);
            return;
        }

        var seat = Seat(assignment.seatIndex);
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RemoveDemand, ID, seat.Index);
        seat.Demand?.UserCtrl(false);
        LeadIn(assignment, seat.Place.Rect.ToWorld(new Vector2(-HelperDistance, 0)), FloorOf(seat.Index));
    }

    public override void CheckWaiterReady(WaiterAssignment assignment)
    {
        // An assignment that is over must neither serve the seat nor dismiss the helper again.
        if (assignment.isOver) return;
        var isCoin = assignment.type == WaiterAssignmentType.coin;
        if (!isCoin) Serve(Seat(assignment.seatIndex), true);
        WaiterExit(assignment, isCoin);
    }
}
