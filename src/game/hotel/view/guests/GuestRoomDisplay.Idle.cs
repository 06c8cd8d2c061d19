/*
 * Fills a guest's waiting time by turns of walking and resting. PassTime counts the seconds of the
 * present turn; when they are up, a standing guest paces again and a walking one rests, unless an
 * obstacle is near. Rest draws between two ways of thinking and a seat. Sitting runs on the
 * furniture's own timer instead, and StopIdleAction can break it off.
 */
namespace BrassKey.Game.Hotel.View.Guests;

/// <content>How a guest passes the time while nobody serves him: he paces, thinks, and sits down here and there.</content>
public sealed partial class GuestRoomDisplay
{
    /// <summary>
    /// The value none means that no seat has to be freed.
    /// </summary>
    private FurnitureType curIdleActionFurniture = FurnitureType.none;

    /// <summary>Seconds of what he does at present, and how many there will be.</summary>
    private float timmer;
    private float timeCold;

    private void StopIdleAction()
    {
        // Without a seat in use nothing happens, so the guest isn't made to get up from where he
        // stands.
        if (curIdleActionFurniture == FurnitureType.none) return;
        RoomInfo.furniturePair[curIdleActionFurniture].StopAction();
        curIdleActionFurniture = FurnitureType.none;
        GetUp();
    }

    private static float SecondsOf(VisitorAnimationState state) => HotelManagers.I.HotelResources.DrawSeconds(state);

    private void PassTime()
    {
        // Other states, sitting among them, don't count here.
        if (visitorState is not (VisitorState.idle_walk or VisitorState.idle_idle)) return;
        timmer += GameLoop.StepSeconds;
        if (timmer < timeCold) return;
        timmer = 0;
        // Near the obstacle he only gets a new span and walks on. With a width of 200 that is less
        // than 100 to either side, on floor 0 alone.
        if (visitorState == VisitorState.idle_idle) Pace(0);
        else if (IsBeforeObstacle()) timeCold = Dice.Current.Range(HotelCommon.VISITOR_TIMECOLD_MIN, HotelCommon.VISITOR_TIMECOLD_MAX);
        else Rest();
    }

    /// <summary>There he would hide behind something, or hide it.</summary>
    private bool IsBeforeObstacle() =>
        Visitor!.Floor == 0 && Math.Abs(Visitor.Rect.LocalPosition.X - At(RoomInfo.Obstacle).X) < RoomInfo.Obstacle.Width / 2;

    private void Rest()
    {
        var seats = curRoomSaveData.GetThinkSeat(Visitor!.Floor);
        // Relies on an upper bound that is never drawn: 0 to 2 with seats, 0 or 1 without, so a
        // missing list is never used below.
        var choice = Dice.Current.Range(0, seats is { Count: > 0 } ? 3 : 2);
        if (choice == 2)
        {
            // Of several seats he takes the one nearest to him.
            Sit(seats!.MinBy(seat => Vector2.Distance(RoomInfo.furniturePair[seat].GetManSitAnchorPos(), Visitor.Rect.WorldPosition)));
            return;
        }

        var state = choice == 0 ? VisitorAnimationState.think : VisitorAnimationState.think_sitDown;
        Visitor.Invoke(new VisitorCommand { animationState = state, walkState = WalkState.pause });
        (visitorState, timeCold) = (VisitorState.idle_idle, SecondsOf(state));
    }

    private void Sit(FurnitureType seat) => VisitorDoAction(
        seat,
        () =>
        {
            var place = RoomInfo.furniturePair[seat];
            Visitor!.Invoke(new VisitorCommand { animationState = VisitorAnimationState.think_sit, walkState = WalkState.pause, filpX = 1 });
            SettleOn(place.manSitAnchor);
            place.WaitTimmer(
                () =>
                {
                    // Cleared before he gets up, so that a later StopIdleAction doesn't end the
                    // same rest twice.
                    curIdleActionFurniture = FurnitureType.none;
                    GetUp();
                    Pace(0);
                },
                SecondsOf(VisitorAnimationState.think_sit));
        },
        true,
        VisitorState.idle_action);

    /// <summary>Becomes a part of the furniture, between its back and its front.</summary>
    private void SettleOn(RectTransform? anchor)
    {
        // Furniture without an anchor leaves him under his present parent.
        if (anchor is null) return;
        Visitor!.Object.SetParent(anchor.Object, keepPlace: false);
        // Zero is measured from the new parent, so this must follow SetParent.
        Visitor.Rect.LocalPosition = Vector2.Zero;
        Visitor.Object.Active = if_showOthers;
    }
}
