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
        Vector2[] way = [start, .. StairFrom(start, floor)];
        visitor.Invoke(new VisitorCommand
        {
            animationState = VisitorAnimationState.walk,
            pathArray = way,
            multiStep = true,
            setDestination = true,
            duration = new PathLine(way).Length / visitor.Speed,
            callBack = () =>
            {
                visitor.Floor = floor;
                visitor.Object.SetParent((floor == 1 ? above : below).Object);
                action();
            },
        });
    }

    /// <summary>Lets a guest go straight to a place on his storey.</summary>
    protected static void Walk(Visitor guest, Vector2 target, Action? arrived)
    {
        Vector2[] way = [guest.Rect.LocalPosition, target];
        guest.Invoke(new VisitorCommand
        {
            animationState = VisitorAnimationState.walk,
            pathArray = way,
            setDestination = true,
            duration = new PathLine(way).Length / guest.Speed,
            callBack = arrived,
        });
    }

    /// <summary>Whoever decorates, or looks at another tab, sees nobody leave and isn't told of it.</summary>
    protected void TellOfFarewell()
    {
        for (var above = RoomInfo.VisitorContent.Object; above is not null; above = above.Parent)
        {
            if (!above.Active || above.Alpha <= 0) return;
        }

        UIPanelManager._Instance.ShowNews(I18n.GetText("Hotel_text_guestleaving"));
    }

    /// <summary>Shows a guest to the door, and to the lobby.</summary>
    protected void LeadOut(Visitor guest)
    {
        // From now on only the layer hides him, while the player decorates.
        guest.Object.Active = true;
        DoFloorAction(guest, 0, () => Walk(guest, RoomInfo.VisitorContent.ToLocal(RoomInfo.Door.WorldPosition), () =>
        {
            // He is out of the room; the lobby shows him when he comes down.
            guest.Object.Active = false;
            HotelManagers.I.HotelLogicManager.SpawnVisitorExit(guest);
        }));
    }

    /// <summary>
    /// The way over the stair to a storey, in places of the upper one. What lies behind somebody already he doesn't walk again.
    /// </summary>
    private IEnumerable<Vector2> StairFrom(Vector2 start, int floor)
    {
        var above = RoomInfo.VisitorContentUp!;
        var stair = RoomInfo.furniturePair[FurnitureType.stair].anchors!.Select(anchor => above.ToLocal(anchor.WorldPosition)).ToArray();
        return floor == 1
            ? stair.Where(step => step.Y > start.Y - Near).Append(above.ToLocal(RoomInfo.anchorsUp[1].WorldPosition))
            : stair.Reverse().Where(step => step.Y < start.Y + Near).Append(stair[0] with { Y = above.ToLocal(RoomInfo.VisitorContent.WorldPosition).Y });
    }
}
