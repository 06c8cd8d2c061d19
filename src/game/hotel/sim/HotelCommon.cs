namespace BrassKey.Game.Hotel.Sim;

/// <summary>Numbers, names and formats that the whole hotel shares. Times are seconds, lengths canvas units.</summary>
public static partial class HotelCommon
{
    public const string ADDRESS_CONFIG_A = "Assets/ArtResources/config/";
    public const string ADDRESS_CONFIG_B = "Assets/ArtResources/configB/";

    /// <summary>The first room, in which the player learns how the hotel works.</summary>
    public const int ROOM_BEGIN_ID = 100001;

    // Where the player can be led, beside the rooms.
    public const int PLACE_LOBBY = -1;
    public const int PLACE_ROOF = -2;

    // What a finger can touch in the hotel.
    public const string TAG_VISITOR = "Visitor";
    public const string TAG_FURNITURE = "Furniture";
    public const string TAG_FURNITURE_CTRL = "FurnitureCtrl";
    public const string TAG_PLANT_CTRL = "PlantCtrl";
    public const string TAG_COIN = "Coin";

    /// <summary>The text for what the player doesn't know yet.</summary>
    public const string NAME_LOCK = "? ? ? ?";

    public const int OFFLINE_MAX_HOUR = 2;
    public const string OFFLINE_MAX_HOUR_FORMAT = "Max {0}H";
    public const float SecondPerMinute = 60;
    public const float SecondPerHour = 3600;

    /// <summary>What all places in a gym are for.</summary>
    public const string DEMAND_GYM = "operation_demand_4";

    public static readonly Rgba OPTION_FOCUS_COLOR = Rgba.Parse("#8C8C8C");
    public static readonly Rgba COLOR_NORMAL = Rgba.Parse("#288743");
    public static readonly Rgba COLOR_LOCK = new(0, 0, 0, 0.76f);

    public static readonly TimeSpan OFFLINE_MAX = TimeSpan.FromHours(OFFLINE_MAX_HOUR);

    /// <summary>How long the player must have been away to be shown what the hotel earned.</summary>
    public static readonly TimeSpan OFFLINE_MIN = TimeSpan.FromMinutes(10);

    /// <summary>Services that everybody knows from the start.</summary>
    public static readonly IReadOnlyList<string> SERVICE_DEFAULT_UNLOCK = ["xq_sw_hanbao"];

    /// <summary>What a place in a spa is for, by <see cref="SpaEquipType"/>.</summary>
    public static readonly IReadOnlyList<string> DEMAND_BY_SPATYPE = ["operation_demand_1", "operation_demand_3", "operation_demand_2"];

    /// <summary>Where the tables lie: the house with the plant has its own.</summary>
    public static string ADDRESS_CONFIG_PATH => (ABTestManager.PlantMode ? ADDRESS_CONFIG_B : ADDRESS_CONFIG_A) + "{0}";

    public static PlantEquipType ToPlantType(int equipment) => (PlantEquipType)equipment;

    public static SpaEquipType ToSpaType(int equipment) => (SpaEquipType)equipment;

    public static GymEquipType ToGymType(int equipment) => (GymEquipType)equipment;

    /// <summary>Whether such a room holds guests in seats of their own, rather than one guest in all of it.</summary>
    public static bool HasSeats(RoomType room) => room is RoomType.spa or RoomType.gym;
}
