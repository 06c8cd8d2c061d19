namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>The stair of rooms with two storeys. Each figure knows where on it he is, so he can turn round at any step.</content>
public abstract partial class RoomDisplay
{
    private const float Near = 1;

    /// <summary>Brings a guest to a storey.</summary>
    /// <param name="visitor">The guest, who stands on a storey or somewhere on the stair.</param>
    /// <param name="floor">0 below, 1 above.</param>
    /// <param name="action">Runs when he is there, which may be at once.</param>
    protected void DoFloorAction(Visitor visitor, int floor, Action action)
    {
        if (visitor.Floor == floor || RoomInfo.VisitorContentUp is not { } above)
        {
            action();
            return;
        }

        var below = RoomInfo.VisitorContent;
        visitor.Floor = Visitor.OnStair;
        // The whole way is told in places of the upper storey, which is drawn over the stair.
        visitor.Object.SetParent(above.Object);
        var start = visitor.Rect.LocalPosition;
        var stair = RoomInfo.furniturePair[FurnitureType.stair].anchors!.Select(anchor => above.ToLocal(anchor.WorldPosition));
        var end = above.ToLocal(RoomInfo.anchorsUp[1].WorldPosition);
        if (floor == 0)
        {
            stair = stair.Reverse();
            end = stair.Last() with { Y = above.ToLocal(below.WorldPosition).Y };
        }

        // What lies behind him already he doesn't walk again.
        Vector2[] way = [start, .. stair.Where(step => floor == 1 ? step.Y > start.Y - Near : step.Y < start.Y + Near), end];
        visitor.Invoke(new VisitorCommand
        {
            animationState = VisitorAnimationState.walk,
            pathArray = way,
            multiStep = true,
            setDestination = true,
            duration = LengthOf(way) / visitor.Speed,
            callBack = () =>
            {
                visitor.Floor = floor;
                visitor.Object.SetParent((floor == 1 ? above : below).Object);
                action();
            },
        });
    }

    protected static float LengthOf(Vector2[] way)
    {
        var length = 0f;
        for (var i = 1; i < way.Length; i++) length += Vector2.Distance(way[i - 1], way[i]);
        return length;
    }
}
