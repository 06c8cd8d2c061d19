/*
 * Gathers record keys, balance numbers, text formats and shop ids, together with views of the
 * goods table. Constants are fixed at compile time, and the readonly lists are built once, from
 * top to bottom, when the class initialises. The stamina limit and the lists drawn from GoodsTable
 * are worked out again at each read, so they follow PropertyManager and ABTestManager as they
 * stand then. Utils.GetCount picks amounts from here by position, which ties the table's row order
 * to the goods enum.
 */
namespace BrassKey.Game.Frame.Shared;

/// <summary>Numbers, names and formats that the whole game shares.</summary>
public static class Common
{
    // Save records, in the keys' own spelling.
    public const string UserDataPath = "UserSettingData";
    public const string PropertySaveDataPath = "PropertySaveData";
    public const string EventDataPath = "EventData";
    public const string TutorialDataPath = "TutorialData";
    public const string LevelSaveDataPath = "LevelSaveData";
    /// <summary>
    /// A pattern rather than a finished key: the slot must be filled first, so 7 gives
    /// LevelProcessData_7.
    /// </summary>
    public const string LevelProcessDataPath = "LevelProcessData_{0}";
    public const string RoomSaveDataPath = "RoomSaveData2";
    public const string RoomSaveDataPath_old = "RoomSaveData";
    public const string FurnitureSaveDataPath = "FurnitureSaveData";
    public const string VisitorSaveDataPath = "VisitorSaveData2";
    public const string ServiceSaveDataPath = "ServiceSaveData";
    public const string UnlockDataPath = "UnlockData";
    public const string ProfitSaveDataPath = "ProfitSaveData";
    public const string WaiterSaveDataPath = "WaiterSaveData";
    public const string DemandSaveDataPath = "DemandSaveData";
    public const string HotelEventSaveDataPath = "HotelEventSaveData";
    public const string HotelPlantSaveDataPath = "HotelPlantSaveData";
    public const string PlantVariantPath = "ABType_plant";
    public const string TaskSaveDataPath = "TaskSaveData";
    public const string PurchasesTokenDataPath = "PurchasesTokenData";
    public const string SignInDataPath = "SignInData";
    public const string DetectiveSkinSaveDataPath = "DetectiveSkinSaveData";

    public const string VERSION_CLEAR_HOTEL = "0.9.9.2";
    public const string VERSION_BOXREWARD = "0.9.9.10";
    public const string VERSION_CLEAR_HOTEL_2 = "0.9.9.30";
    public const string VERSION_CURRENT = "0.9.9.30";

    public const int REWARD_TIPS = 1;
    public const int REWARD_AP = 30;
    public const int AP_RECOVE_COUNT = 1;
    /// <summary>
    /// Only the base of the limit: REAL_AP_RECOVER_LIMIT adds apMax, so an apMax of 20 makes it
    /// 100. At one point in 120 seconds, going from 0 to 80 takes 9600 seconds, or 2 hours 40
    /// minutes.
    /// </summary>
    public const int AP_RECOVER_LIMIT = 80;

    /// <summary>Seconds in which one point of stamina comes back.</summary>
    public const int AP_RECOVER_TIMECOLD = 120;
    public const int AP_ACTION_COST = 3;
    public const int PROPERTY_INIT_AP = 80;
    public const int PROPERTY_INIT_TIPS = 1;
    public const int SECONDS_PER_HOUR = 3600;
    public const int ROOM_REWARD_MIN = 11;
    public const float EVENT_COIN_SPAWN_SPEED = 0.5f;
    public const int GIFT_OFF_VALUE = 50;
    public const int GIFT_DIAMOND = 50;
    public const int GIFT_TIPS = 3;
    public const int GIFT_COINS = 2000;
    public const int GIFT_AP = 20;
    public const int ADTIMES_PER_DAY = 10;
    public const int CHECKIN_RESET_HOUR = 0;
    public const int DIAMOND_PER_VIDEO = 15;
    public const int DIAMOND_PER_FURNITURE = 15;
    public const int GOODS_VALUE_DIAMOND_DAILY = 10;
    public const int GOODS_VALUE_APGIFT = 9999;
    public const int OFF_MIN = 15;
    public const int OFF_MID = 20;
    public const int OFF_MAX = 25;
    public const int SKIN_TRIAL_BEGIN_LEVEL_COUNT = 5;
    public const int SKIN_DEFAULT_ID = 10001;
    public const string CycleOffset = "CycleOffset";

    public const string FORMAT_PERCENT = "{0}%";
    public const string DIAMOND_TEXT_FORMAT_SIZE = "{0}";
    public const string AP_REDUCE_TEXT_FORMAT = "<sprite=0>-{0}";
    public const string COIN_TEXT_FORMAT = "<sprite=0>{0}";
    public const string STAR_TEXT_FORMAT = "<sprite=0>+{0}";
    public const string TEXT_FORMAT_SINGLE_SPRITE = "<sprite=0>{0}";
    public const string DIAMOND_TEXT_FORMAT = "<sprite=0>{0}";
    public const string AP_FORMAT = "-{0}";
    public const string STORE_OFF_FORMAT = "-{0}%";
    public const string STORE_ADD_FORMAT = "+{0}";
    public const string STORE_ABOUT_FORMAT = "≈{0}";
    /// <summary>
    /// Takes the same three arguments in the same order as the variant below, so a caller can swap
    /// the two freely; 3 and 10 end the text in (3/10) here.
    /// </summary>
    public const string ADTIMES_PER_DAY_FORMAT = "{0}({1}/{2})";
    public const string ADTIMES_PER_DAY_FORMAT_AR = "{0} {1}/{2}";
    public const string SKELETONDATA_NAME = "{0}_SkeletonData";
    /// <summary>
    /// Utils.ToStringFormat compares with this very text to decide whether it may use its cache of
    /// clock texts. The minutes are those within the hour, so 75 minutes read 15:00; longer spans
    /// need the format with hours, which in turn drops whole days.
    /// </summary>
    public const string DT_FORMAT_MINUTE = @"mm\:ss";
    public const string DT_FORMAT_HOUR = @"hh\:mm\:ss";

    public const string CURVES = "Utils/Curves";
    public const string AP_EFFECT = "Utils/APEffect";
    public const string HOTEL_COIN_EFFECT = "Utils/HotelCoinEffect";

    public const string GOODS_GIFT = "inapp_giftfreshmen";
    public const string GOODS_NOADS = "noads";
    public const string GOODS_DIAMOND_2 = "inapp_diamond_2";
    public const string GOODS_DIAMOND_3 = "inapp_diamond_3";
    public const string GOODS_DIAMOND_4 = "inapp_diamond_4";
    public const string GOODS_AP_GIFT = "inapp_staminagift";
    public const string GOODS_TIPS_2 = "inapp_hint_2";
    public const string GOODS_TIPS_3 = "inapp_hint_3";
    public const string GOODS_TIPS_4 = "inapp_hint_4";
    public const string GOODS_DIAMOND_DAILY = "diamond_daily";

    public static readonly BigNum PROPERTY_INIT_COIN = new(200, 0);
    public static readonly TimeSpan DIAMOND_VIDEO_INTERVAL = TimeSpan.FromDays(1);
    public static readonly TimeSpan DIAMOND_VIDEO_INTERVAL_PER = TimeSpan.FromMinutes(2);

    /// <summary>What is sold for real money.</summary>
    public static readonly IReadOnlyList<string> GOODS_IDS =
    [
        GOODS_GIFT, GOODS_NOADS, GOODS_DIAMOND_2, GOODS_DIAMOND_3, GOODS_DIAMOND_4, GOODS_AP_GIFT, GOODS_TIPS_2, GOODS_TIPS_3, GOODS_TIPS_4,
    ];

    /// <summary>Sets of furniture, each with the ids of its seven pieces.</summary>
    public static readonly IReadOnlyDictionary<string, IReadOnlyList<string>> FURNITURE_SUITS =
        new[] { "xy", "aj", "xk", "bj", "lg" }.ToDictionary(suit => $"inapp_fur_{suit}", SuitPieces);

    /// <summary>
    /// Must stay below FURNITURE_SUITS: static fields are filled in the order they are written, and
    /// further up this would read null and keep the whole class from initialising.
    /// </summary>
    public static readonly IReadOnlyList<string> GOODS_FURNITURES = [.. FURNITURE_SUITS.Keys];

    /// <summary>The colours of the murder cases' screens.</summary>
    public static readonly IReadOnlyList<string> MURDER_COLS = ["#99694A", "#245B87", "#7F181D", "#73441B", "#405F34"];

    /// <summary>
    /// Looks like a suit's id but is no key of FURNITURE_SUITS, so no pieces can be looked up by
    /// it.
    /// </summary>
    private const string FurnitureGift = "inapp_fur_gift";

    /// <summary>How far stamina comes back by itself; outfits raise it.</summary>
    public static int REAL_AP_RECOVER_LIMIT => AP_RECOVER_LIMIT + PropertyManager.PropertySaveData.apMax;

    /// <summary>
    /// Follows the table's row order, with the furniture gift added last. That last id has no
    /// partner in GOODS_VALUES, GOODS_COST or GOODS_OFF, which are one entry shorter, so its index
    /// is out of range there.
    /// </summary>
    public static IReadOnlyList<string> GOODS_IDS_DIAMOND =>
        [.. GoodsTable.Rows.Select(row => ABTestManager.CoinFlag ? row.HourId : row.Id), FurnitureGift];

    /// <summary>
    /// Each read builds a new list, so a loop should take it once. Utils.Index gives the position:
    /// enum values 100 to 116 become rows 8 to 24, and moving a row changes what GetCount returns.
    /// </summary>
    public static IReadOnlyList<int> GOODS_VALUES => [.. GoodsTable.Rows.Select(row => ABTestManager.CoinFlag ? row.HourValue : row.Value)];

    public static IReadOnlyList<int> GOODS_COST => [.. GoodsTable.Rows.Select(row => ABTestManager.CoinFlag ? row.HourCost : row.Cost)];

    public static IReadOnlyList<int> GOODS_OFF => [.. GoodsTable.Rows.Select(row => row.Off)];

    /// <summary>
    /// Runs while FURNITURE_SUITS is being filled, once for each suit: xy gives ft_xy_chuang,
    /// ft_xy_zhuoyi and so on.
    /// </summary>
    private static IReadOnlyList<string> SuitPieces(string suit) =>
        [.. new[] { "chuang", "zhuoyi", "shafa", "hua", "deng", "shuichi", "matong" }.Select(piece => $"ft_{suit}_{piece}")];
}
