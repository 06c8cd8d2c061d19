namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>The hotel's tables that the cases need too. Whoever comes first loads them; they stay for the whole run.</summary>
public static class HotelCrossResources
{
    public static bool ResourceReady => Held.Ready;

    /// <summary>One row for each star level; null until loaded.</summary>
    public static StarData[]? StarDatas => Held.StarDatas;

    /// <summary>The rooms from the street up; null until loaded.</summary>
    public static IReadOnlyList<RoomData>? RoomDataList => Held.RoomDataList;

    private static Tables Held => GameRun.Current.Get<Tables>();

    /// <summary>Loads what is missing. A table that can't be read is logged, and the next caller tries again.</summary>
    /// <param name="call">Runs when that is over, whatever came of it.</param>
    public static void LoadResources(Action? call)
    {
        var held = Held;
        // They belong to nobody who could let go of them while somebody else waits.
        var loads = new TableLoads(ResourcesType.common, complete =>
        {
            held.Ready = complete;
            call?.Invoke();
        });
        if (held.StarDatas is null) loads.Rows<StarData>(rows => held.StarDatas = [.. rows]);
        if (held.RoomDataList is null) loads.Rows<RoomData>(held.TakeRooms);
        loads.Arrived();
    }

    public static RoomData? GetRoomData(int id) => Held.RoomDataPair.GetValueOrDefault(id);

    private sealed class Tables
    {
        public bool Ready { get; set; }

        public StarData[]? StarDatas { get; set; }

        public List<RoomData>? RoomDataList { get; private set; }

        public Dictionary<int, RoomData> RoomDataPair { get; private set; } = [];

        public void TakeRooms(List<RoomData> rooms)
        {
            RoomDataPair = rooms.ToDictionary(room => room.ID);
            RoomDataList = rooms;
        }
    }
}
