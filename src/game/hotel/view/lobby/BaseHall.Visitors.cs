/*
 * Turns orders for visitors into walks and works the two leaves of the hotel's door. VisitorOrder
 * asks PathFor for the way, lists the visitor and sends him a command; when his walk ends the
 * callback takes him off the list. Sort, IsAtDoor and MoveDoor run from OnUpdate over that list
 * and the staff's, so whoever is missing there is neither sorted nor let through the door. Paths
 * are local positions, which takes for granted that the layers and the authored points share one
 * origin.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <content>Passers-by in the rain, and guests on their way in and out.</content>
public sealed partial class BaseHall
{
    /// <summary>How far each leaf of the door slides into the wall, and how fast.</summary>
    private const float DoorWay = 73;
    private const float DoorSpeed = 300;

    /// <summary>So near the threshold the door opens.</summary>
    private const float DoorSense = 130;

    /// <summary>
    /// Sort keeps it in drawing order, from the highest Y to the lowest. Event avatars from the
    /// street are in it too.
    /// </summary>
    private readonly List<Component> enterVisitorList = [];
    /// <summary>
    /// How far the leaves are open now, from 0 to DoorWay. It begins at 0, so the scene must have
    /// them closed.
    /// </summary>
    private float doorOpen;

    [Authored] public RectTransform VisitorContent { get; set; } = null!;

    /// <summary>The ends of the street, beyond the walls.</summary>
    [Authored] public RectTransform[] LRAnchors { get; set; } = [];

    /// <summary>The rows in which people pass by; the first one is the way home.</summary>
    [Authored] public RectTransform[] linePaths { get; set; } = [];

    /// <summary>From the street to the threshold.</summary>
    [Authored] public RectTransform[] enterPath { get; set; } = [];

    // The two leaves of the hotel's door.
    [Authored] public RectTransform doorLeft { get; set; } = null!;
    [Authored] public RectTransform doorRight { get; set; } = null!;

    /// <summary>
    /// Half the street: ends at -600 and 600 give 600. Multiplied by an order's side it leads from
    /// the middle to one end.
    /// </summary>
    private float Width => (LRAnchors[1].LocalPosition.X - LRAnchors[0].LocalPosition.X) / 2;

    [Hears(BaseHallMessage.VisitorOrder)]
    private void VisitorOrder(BaseHallVisitorCommand order)
    {
        var visitor = (Visitor)order.visitor;
        // Worked out before he changes layers, from the place he has now.
        var path = PathFor(order, visitor.Rect.LocalPosition);
        if (visitor.Object.Parent != VisitorContent.Object) visitor.Object.SetParent(VisitorContent.Object, keepPlace: false);
        visitor.Rect.Scale = Vector2.One;
        visitor.Object.Active = true;
        // A second order may reach him on his way. Listed twice, he would stay behind after the
        // single Remove in the callback.
        if (!enterVisitorList.Contains(visitor)) enterVisitorList.Add(visitor);
        // Two orders lead into the queue: a fresh wait, and going on to wait after his details
        // were closed. Both walk at the queue's speed instead of the visitor's own.
        var queues = order.type == BaseHallVisitorType.wait || (order.type == BaseHallVisitorType.close_detail_go_on && order.goOn == BaseHallVisitorGoOn.wait);
        var comesIn = queues || order.type is BaseHallVisitorType.enter or BaseHallVisitorType.close_detail_go_on;
        visitor.Invoke(new VisitorCommand
        {
            animationState = path is null ? VisitorAnimationState.pause : VisitorAnimationState.walk,
            filpX = order.type == BaseHallVisitorType.wait_to_exit ? order.side : 0,
            setDestination = true,
            resetPos = true,
            pathArray = path,
            duration = path is null ? 0 : new PathLine(path).Length / (queues ? HotelCommon.AD_VISITOR_MOVE_SPEED : visitor.Speed),
            delay = order.type is BaseHallVisitorType.enter or BaseHallVisitorType.exit ? order.delay : 0,
            multiStep = comesIn || order.type is BaseHallVisitorType.exit or BaseHallVisitorType.wait_to_enter or BaseHallVisitorType.wait_to_exit,
            showEnterIcon = comesIn,
            showNoRoomIcon = order.type == BaseHallVisitorType.wait_to_exit,
            isWait = queues,
            waitCallBack = order.waitCallBack,
            // Whoever was tapped drops his disguise at once, all others at the carpet.
            showRealStep = order.type is not (BaseHallVisitorType.enter or BaseHallVisitorType.wait) ? -1 : order.idleToEnter ? 0 : 1,
            callBack = () =>
            {
                // Before the order's callback, so that a new order given there can list him again.
                enterVisitorList.Remove(visitor);
                order.callBack?.Invoke();
            },
        });
    }

    /// <returns>Null for somebody who stops where he is.</returns>
    private Vector2[]? PathFor(BaseHallVisitorCommand order, Vector2 place)
    {
        // The order of the cases counts: those with a condition stand before the general ones that
        // catch the rest of the same type.
        var (entry, side) = (enterPath[0].LocalPosition, order.side * Width);
        switch (order.type)
        {
            case BaseHallVisitorType.idle:
                // He crosses in a row drawn by chance, from his side to the opposite one; both
                // ends lie equally far from x 0.
                var row = linePaths[Dice.Current.Range(0, linePaths.Length)].LocalPosition.Y;
                return [new Vector2(side, row), new Vector2(-side, row)];
            case BaseHallVisitorType.enter when !order.idleToEnter:
                return [entry + new Vector2(side, 0), .. enterPath.Select(step => step.LocalPosition)];
            case BaseHallVisitorType.wait:
                // Place 1 is to the left of the carpet's last point but one, the others to the
                // right, each a row lower. With offsets of 40 and 30, places 0, 1 and 2 are at
                // (40, 0), (-40, -30) and (40, -60) from it.
                var turn = QueuePlace(order);
                return [entry + new Vector2(side, 0), entry with { X = turn.X }, turn];
            case BaseHallVisitorType.close_detail_go_on when order.goOn == BaseHallVisitorGoOn.wait:
                return [place, QueuePlace(order)];
            case BaseHallVisitorType.wait_to_enter:
                // First straight up or down to the height of the last point but one, then on to
                // the threshold.
                return [place, place with { Y = enterPath[^2].LocalPosition.Y }, enterPath[^1].LocalPosition];
            case BaseHallVisitorType.wait_to_exit:
                return [place, place with { Y = entry.Y }, new Vector2(linePaths[0].LocalPosition.X + side, entry.Y)];
            case BaseHallVisitorType.enter or BaseHallVisitorType.close_detail_go_on:
                // He goes level to the carpet and then takes just the steps above him, so that he
                // doesn't turn back. With steps at heights 0, 50 and 120 and a place at 60, what
                // remains is the one at 120.
                return [place, entry with { Y = place.Y }, .. enterPath.Skip(1).Select(step => step.LocalPosition).Where(step => step.Y > place.Y)];
            case BaseHallVisitorType.exit:
                return [.. enterPath.Reverse().Select(step => step.LocalPosition), linePaths[0].LocalPosition + new Vector2(side, 0)];
            case BaseHallVisitorType.pause_to_idle:
                return [place, place with { X = -side }];
            default:
                // Without a path the command says pause and lasts no time.
                return null;
        }
    }

    /// <summary>The queue winds along the carpet, back into the rain.</summary>
    private Vector2 QueuePlace(BaseHallVisitorCommand order) => enterPath[^2].LocalPosition + new Vector2(
        order.waitIndex == 1 ? -HotelCommon.AD_VISITOR_X_OFFSET : HotelCommon.AD_VISITOR_X_OFFSET, -HotelCommon.AD_VISITOR_Y_OFFSET * order.waitIndex);

    /// <summary>Who is farther from the street is drawn behind the others.</summary>
    private static void Sort(List<Component> people)
    {
        // An insertion sort, cheap because the list is nearly in order from the last frame.
        // Heights 10, 30, 20 become 30, 20, 10. Equal heights aren't swapped, so two people in one
        // row don't flicker.
        var changed = false;
        for (var i = 1; i < people.Count; i++)
        {
            for (var k = i; k > 0 && people[k].Rect.LocalPosition.Y > people[k - 1].Rect.LocalPosition.Y; k--)
            {
                (people[k], people[k - 1]) = (people[k - 1], people[k]);
                changed = true;
            }
        }

        if (!changed) return;
        // Brought to the front in turn, the last, with the lowest Y, ends up before all others.
        foreach (var figure in people) figure.Object.ToFront();
    }

    private bool IsAtDoor(List<Component> people)
    {
        var threshold = enterPath[^1].LocalPosition;
        for (var i = 0; i < people.Count; i++)
        {
            if (Vector2.Distance(people[i].Rect.LocalPosition, threshold) < DoorSense) return true;
        }

        return false;
    }

    private void MoveDoor()
    {
        var wanted = IsAtDoor(enterVisitorList) || IsAtDoor(forwordWaiterList) ? DoorWay : 0;
        // An exact comparison is enough, because Min and Max below end on the wanted value itself.
        if (wanted == doorOpen) return;
        var before = doorOpen;
        var step = DoorSpeed * GameLoop.StepSeconds;
        // At 60 steps a second this is 5 units a step, so the full 73 take 15 steps, the last one
        // shortened.
        doorOpen = wanted > doorOpen ? Math.Min(wanted, doorOpen + step) : Math.Max(wanted, doorOpen - step);
        // The leaves move by the difference and thus keep the places they were given in the scene.
        doorLeft.AnchoredPosition -= new Vector2(doorOpen - before, 0);
        doorRight.AnchoredPosition += new Vector2(doorOpen - before, 0);
    }
}
