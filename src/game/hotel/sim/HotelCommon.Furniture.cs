namespace BrassKey.Game.Hotel.Sim;

/// <content>Furniture.</content>
public static partial class HotelCommon
{
    public const int FURNITURE_DISPLAY_LIMIT = 3;
    public const float FURNITURE_HIGHLIGHT_EXPAND = 30;
    public const float FURNITURE_HOVER_LIMIT = 1;
    public const char FURNITURE_POOL_SPLIT = ',';
    public const int WEIGHT_MAX = 9999;
    public const int WEIGHT_DEFAULT = 9980;

    // The motions of furniture.
    public const string FURNITURE_bathCurtain_ACTION_1 = "lianzi1";
    public const string FURNITURE_bathCurtain_ACTION_2 = "lianzi2";
    public const string FURNITURE_bathCurtain_ACTION_1_ROOM_PLUS = "lianzi1_duan";
    public const string FURNITURE_bathCurtain_ACTION_2_ROOM_PLUS = "lianzi2_duan";
    public const string FURNITURE_nightstool_ACTION = "zhengqi";
    public const string FURNITURE_washbasin_ACTION = "paopao";
    public const string FURNITURE_bed_ACTION = "gaibei";
    public const string FURNITURE_diningTable_ACTION = "yinyue";
    public const string FURNITURE_MASSAGE_ACTION = "chui";
    public const string FURNITURE_SAUNA_IDLE_ACTION = "heitan";
    public const string FURNITURE_SAUNA_UP_ACTION = "heibianhong";
    public const string FURNITURE_SAUNA_WORKING_ACTION = "hongtan";
    public const string FURNITURE_SAUNA_DOWN_ACTION = "hongbianhei";
    public const string FURNITURE_BATHE_ACTION = "paopao";

    /// <summary>Taps or strokes that complete a service in the spa or gym.</summary>
    public const float FUNC_OPERATE_COUNT = 5;
    public const float FUNC_RECEIVER_OFF_HEIGHT = 100;
    public const float POS_Y_OFF_CTRLSLIDER = 200;

    /// <summary>Furniture that everybody has from the start; the place in the list is the <see cref="FurnitureType"/>.</summary>
    public static readonly IReadOnlyList<string> FURNITURE_DEFAULT_UNLOCK =
    [
        "ft_fg_lianzi", "ft_fg_matong", "ft_fg_shuichi", "ft_fg_chuang", "ft_fg_zhuoyi", "ft_fg_shafa", "ft_fg_deng", "ft_fg_hua",
        "ft_bj_diaodeng", "ft_bj_dianshi", "function_spa", "gym_bike", "gym_treadmill",
    ];

    /// <summary>What older saves may lack of it.</summary>
    public static readonly IReadOnlyList<string> FURNITURE_DEFAULT_UNLOCK_NEW =
        ["ft_bj_diaodeng", "ft_bj_dianshi", "function_spa", "gym_bike", "gym_treadmill"];

    /// <summary>By <see cref="SpaEquipType"/>.</summary>
    public static readonly IReadOnlyList<string> EQUIP_DEFAULT_UNLOCK_SPA = ["function_spa", "function_sauna", "function_bathe"];

    /// <summary>By <see cref="GymEquipType"/>.</summary>
    public static readonly IReadOnlyList<string> EQUIP_DEFAULT_UNLOCK_GYM =
        ["gym_bike", "gym_yoga", "gym_dumbbell", "gym_treadmill", "gym_hotWheels"];

    /// <summary>Whether the player can buy it and choose its look. Curtains and stairs come with the room.</summary>
    public static bool CanDisplay(FurnitureType type) => type is not (FurnitureType.bathCurtain or FurnitureType.stair);

    /// <summary>Whether a place is found by its seat rather than by its kind.</summary>
    public static bool IsSeat(RoomType room, FurnitureType type) =>
        room is RoomType.spa or RoomType.plant || (room is RoomType.gym && type != FurnitureType.stair);

    /// <summary>The furniture without which a guest can't use what he wishes for.</summary>
    public static FurnitureType FurnitureFor(VisitorActionType action) => action switch
    {
        VisitorActionType.sleep => FurnitureType.bed,
        VisitorActionType.toilet => FurnitureType.nightstool,
        VisitorActionType.wash => FurnitureType.washbasin,
        VisitorActionType.dance or VisitorActionType.eat or VisitorActionType.drink => FurnitureType.diningTable,
        VisitorActionType.read or VisitorActionType.nswitch or VisitorActionType.toy => FurnitureType.sofa,
        _ => FurnitureType.none,
    };

    /// <summary>The text with the name of a set of furniture.</summary>
    public static string GetFurnitureSuitKey(GoodsEnum suit) => suit switch
    {
        GoodsEnum.fur_xy => "Shop_text_furXY",
        GoodsEnum.fur_aj => "Shop_text_furAJ",
        GoodsEnum.fur_xk => "Shop_text_furXK",
        GoodsEnum.fur_bj => "Shop_text_furBJ",
        _ => "Shop_text_furLG",
    };
}
