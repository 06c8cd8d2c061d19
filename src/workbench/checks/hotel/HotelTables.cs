/*
 * Loads the hotel tables of one folder into arrays while the object is being made, so a missing or
 * unreadable table already fails the constructor. Each table goes through Read, which finds its
 * content entry by the folder and the file name in the row type's HotelTableAttribute, then parses
 * that file as JSON. Nothing is read again later: the query members work on the arrays in memory.
 */
using System.Reflection;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Storage;
using BrassKey.Game.Hotel.Sim.Tables;

namespace BrassKey.Workbench.Checks.Hotel;

/// <summary>The tables of one of the two houses, as the check compares them with each other.</summary>
/// <exception cref="JsonException">One of them can't be read.</exception>
internal sealed class HotelTables(AssetLibrary library, string folder)
{
    /// <summary>Where they lie.</summary>
    public string Home { get; } = Path.GetDirectoryName(library.Content.Shown(Entry<RoomData>(library, folder)))!;

    public RoomData[] Rooms { get; } = Rows<RoomData>(library, folder);

    public StarData[] Stars { get; } = Rows<StarData>(library, folder);

    public ServiceData[] Services { get; } = Rows<ServiceData>(library, folder);

    public VisitorData[] Visitors { get; } = Rows<VisitorData>(library, folder);

    public VisitorDisplayData[] Faces { get; } = Rows<VisitorDisplayData>(library, folder);

    public VisitorPoolData[] Pools { get; } = Rows<VisitorPoolData>(library, folder);

    public WaiterData[] Waiters { get; } = Rows<WaiterData>(library, folder);

    public TaskData[] Tasks { get; } = Rows<TaskData>(library, folder);

    public FurnitureUnLockData[] Looks { get; } = Rows<FurnitureUnLockData>(library, folder);

    public RoomDisplayData[] Pictures { get; } = Rows<RoomDisplayData>(library, folder);

    public NPCDisplayData[] Workers { get; } = Rows<NPCDisplayData>(library, folder);

    public HotelEventData[] Offers { get; } = Rows<HotelEventData>(library, folder);

    /// <summary>The shortest time between two wishes.</summary>
    public int WishSeconds { get; } = Read<MiscellaneousData>(library, folder)?.demand.timeCold.LastOrDefault() ?? 0;

    public FurnitureDisplayData[] Pieces { get; } = Rows<FurnitureDisplayData>(library, folder);

    public bool IsDescribed(string piece) => Array.Exists(Pieces, known => known.ID == piece);

    public bool HasPlant => Rooms.Any(room => room.roomType == RoomType.plant);

    /// <summary>What guests wish for at a star level.</summary>
    public IEnumerable<ServiceData> Wishes(int level) =>
        Services.Where(service => service.type != ServiceType.none && service.unlockLevel >= 0 && service.unlockLevel <= level);

    /// <summary>Who can come at a star level.</summary>
    public IEnumerable<int> Guests(int level)
    {
        // Pools form a chain through tarID, and this set ends a chain that loops; an id without a
        // pool ends it as well. If pool 3 leads to 2 and 2 back to 3, the guests of 3 and 2 are
        // given and the walk stops. A guest listed in two pools comes twice. The level is an index
        // into Stars, and a wrong one throws when the result is enumerated, not at the call.
        var seen = new HashSet<int>();
        for (var id = Stars[level].visitorPool; seen.Add(id) && Array.Find(Pools, pool => pool.id == id) is { } pool; id = pool.tarID)
        {
            foreach (var guest in pool.visitors) yield return guest;
        }
    }

    /// <summary>
    /// A null from the parser becomes an empty array, so callers can loop without asking.
    /// </summary>
    private static T[] Rows<T>(AssetLibrary library, string folder) => Read<T, T[]>(library, folder) ?? [];

    private static T? Read<T>(AssetLibrary library, string folder) => Read<T, T>(library, folder);

    private static TTable? Read<T, TTable>(AssetLibrary library, string folder) => Json.Read<TTable>(File.ReadAllText(Entry<T>(library, folder).File));

    private static ContentEntry Entry<T>(AssetLibrary library, string folder)
    {
        // Folder and file name are joined with nothing between them, and the entry's key has to
        // match exactly. A missing entry throws the same exception type as malformed JSON, so
        // callers handle one kind of failure.
        var key = folder + typeof(T).GetCustomAttribute<HotelTableAttribute>()!.File;
        return library.Content.Entries.FirstOrDefault(entry => entry.Key == key) ?? throw new JsonException($"{key} isn't there.");
    }
}
