namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>A place in a spa or gym. It shows whatever its record has, so nothing has to be told when that changes.</summary>
internal sealed class FunctionSeat(RoomSaveData room, int index, Furniture place)
{
    private (int Guest, RoomVisitorState State, string? Machine) shown = (-1, RoomVisitorState.none, null);
    private Equipment? equipment;

    public int Index => index;

    public Furniture Place => place;

    public GuestStay Stay { get; } = new(room, room.GetRSSDBySeat(index));

    public VisitorDemand? Demand { get; set; }

    /// <summary>The player serves it by hand, and sees the machine instead of the wish.</summary>
    public bool IsFocused { get; set; }

    public void Refresh(bool showGuests)
    {
        if (Demand is not null)
        {
            Demand.Object.Active = !IsFocused;
            Demand.ShowMark(!Stay.TimeColdReady);
        }

        // Whoever is still on the way isn't seen here.
        var guest = showGuests && Stay.State != RoomVisitorState.none ? Stay.VisitorID : -1;
        var now = (Guest: guest, Stay.State, Machine: room.CurFuncFurnSaveData[index].ID);
        if (now == shown) return;
        var pools = HotelManagers.I.HotelDisplayManager;
        if (equipment is not null && (now.Guest < 0 || now.Machine != shown.Machine))
        {
            pools.PushEquipment(equipment);
            equipment = null;
        }

        shown = now;
        place.IsCovered = now.Guest > 0;
        if (now.Guest <= 0) return;
        var (resources, isGym) = (HotelManagers.I.HotelResources, room.RoomType == RoomType.gym);
        if (equipment is null)
        {
            equipment = pools.PopEquipment(isGym, room.CurFuncFurnSaveData[index].EquipType);
            equipment.Object.SetParent(place.Object, keepPlace: false);
        }

        var figure = resources.GetVisitorDisplayData(now.Guest)?.aniName is { } name ? resources.GetVisitorSkeletonAsset(name) : null;
        // In the gym everybody does well until he needs help; in the spa everybody waits until he is served.
        equipment.Show(figure, now.State == RoomVisitorState.action || (isGym && now.State != RoomVisitorState.demand));
    }
}
