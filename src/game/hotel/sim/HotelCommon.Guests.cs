namespace BrassKey.Game.Hotel.Sim;

/// <content>Guests.</content>
public static partial class HotelCommon
{
    /// <summary>Whom the player serves first.</summary>
    public const int VISITOR_BEGIN_ID = 300001;

    /// <summary>Services after which a guest leaves, in a room and on a seat.</summary>
    public const int VISITOR_SERVICE_COUNT = 5;
    public const int VISITOR_SERVICE_COUNT_EQUIP = 5;

    /// <summary>So many wishes of a guest who knows what he wants are his hobbies.</summary>
    public const int VISITOR_SERVICE_HOBBY_LIMIT = 3;
    public const float VISITOR_MOVESPEED = 200;

    /// <summary>How long a guest in a room pauses.</summary>
    public const float VISITOR_TIMECOLD_MIN = 2;
    public const float VISITOR_TIMECOLD_MAX = 3;

    /// <summary>The pause between two passers-by, and how many people the street holds.</summary>
    public const float BASEHALL_SPAWN_VISITOR_TIMECOLD_MIN = 1.5f;
    public const float BASEHALL_SPAWN_VISITOR_TIMECOLD_MAX = 3;
    public const int MAX_IDLE_VISITOR = 4;
    public const int MAX_IDLE_VISITOR_AD = 7;

    public const string UNKNOWN_VISITOR_CARPET_SK_DATA = "guest_carpet_SkeletonData";

    /// <summary>Taps that make somebody in disguise come in.</summary>
    public const int UNKNOWN_VISITOR_CLICK_COUNT = 3;
    public const float UNKNOWN_VISITOR_PAUSE_TIME = 1;

    // People whom an advertisement brings come in groups.
    public const int VISITOR_SPAWN_BY_AD = 3;
    public const float AD_VISITOR_MOVE_SPEED = 200;
    public const float AD_VISITOR_X_OFFSET = 40;
    public const float AD_VISITOR_Y_OFFSET = 100;
    public const float AD_VISITOR_WAIT_DUA = 2;
    public const float AD_VISITOR_WAIT_INTERVAL = 10;

    public const string VISITOR_JOINT_BIKE = "dao";
    public const string VISITOR_ANIM_PARAM_SPEED_GYM = "Speed";

    // The motions of guests.
    public const string VISITOR_ACTION_DANCE = "tiaowu";
    public const string VISITOR_ACTION_THINK = "sikao";
    public const string VISITOR_ACTION_THINK_SIT = "zuozhe";
    public const string VISITOR_ACTION_THINK_SITDOWN = "zuodishang";
    public const string VISITOR_ACTION_EAT = "chifan";
    public const string VISITOR_ACTION_IDLE = "daiji";
    public const string VISITOR_ACTION_DRINK = "heshui";
    public const string VISITOR_ACTION_WALK = "zoulu";
    public const string VISITOR_ACTION_SLEEP = "shuijiao";
    public const string VISITOR_ACTION_READ = "kanshu";
    public const string VISITOR_ACTION_TOY = "kanshu_muma";
    public const string VISITOR_ACTION_NSWITCH = "kanshu_youxiji";
    public const string VISITOR_ACTION_MASSAGE_READY = "spa2";
    public const string VISITOR_ACTION_MASSAGE = "spa";
    public const string VISITOR_ACTION_SAUNA_READY = "sangna2";
    public const string VISITOR_ACTION_SAUNA = "sangna";
    public const string VISITOR_ACTION_BATHE_READY = "xizao2";
    public const string VISITOR_ACTION_BATHE = "xizao";
    public const string VISITOR_ACTION_BIKE_FULL = "donggandanche_kuaile";
    public const string VISITOR_ACTION_BIKE_TIRED = "donggandanche_jiannan";
    public const string VISITOR_ACTION_DUMBBELL_FULL = "juyaling_kaixin";
    public const string VISITOR_ACTION_DUMBBELL_TIRED = "juyaling_jiannan";
    public const string VISITOR_ACTION_TREADMILL_FULL = "paobu_kuaile";
    public const string VISITOR_ACTION_TREADMILL_TIRED = "paobu_jiannan";
    public const string VISITOR_ACTION_YOGA_FULL = "yujia_kuaile";
    public const string VISITOR_ACTION_YOGA_TIRED = "yujia_jiannan";
    public const string VISITOR_ACTION_HOTWHEELS_FULL = "paobu_kuaile";
    public const string VISITOR_ACTION_HOTWHEELS_TIRED = "paobu_jiannan";

    /// <summary>Right of it a bubble with a wish is mirrored.</summary>
    public const float DEMADND_RIGHT_MAX = 340;

    /// <summary>The pause between two guests who come by themselves.</summary>
    public static readonly TimeSpan VISITOR_SPREAD_INTERVAL = TimeSpan.FromMinutes(5);

    public static readonly IReadOnlyList<string> UNKNOWN_VISITOR_SK_NAMES =
    [
        "guest_red_SkeletonData", "guest_blue_SkeletonData", "guest_green_SkeletonData", "guest_purple_SkeletonData",
        "guest_yellow_SkeletonData", UNKNOWN_VISITOR_CARPET_SK_DATA,
    ];

    /// <summary>What a seat is for. It depends on the machine that stands there now.</summary>
    public static string ServiceAt(RoomSaveData room, int seat) =>
        room.RoomType == RoomType.gym ? DEMAND_GYM : DEMAND_BY_SPATYPE[room.CurFuncFurnSaveData[seat].EquipType];

    /// <summary>What a guest on a seat is seen doing.</summary>
    public static VisitorAnimationState AnimationAt(RoomSaveData room, int seat) =>
        (room.RoomType == RoomType.gym ? VisitorAnimationState.bike : VisitorAnimationState.massage) + room.CurFuncFurnSaveData[seat].EquipType;

    /// <summary>What a guest in his room is seen doing.</summary>
    public static VisitorAnimationState AnimationFor(VisitorActionType action) => action switch
    {
        VisitorActionType.dance => VisitorAnimationState.dance,
        VisitorActionType.sleep => VisitorAnimationState.sleep,
        VisitorActionType.toilet => VisitorAnimationState.toilet,
        VisitorActionType.wash => VisitorAnimationState.wash,
        VisitorActionType.eat => VisitorAnimationState.eat,
        VisitorActionType.drink => VisitorAnimationState.drink,
        VisitorActionType.read => VisitorAnimationState.read,
        VisitorActionType.nswitch => VisitorAnimationState.nswitch,
        VisitorActionType.toy => VisitorAnimationState.toy,
        _ => VisitorAnimationState.none,
    };

    /// <summary>The motion that shows what a guest in his room or the lobby does.</summary>
    public static string MotionFor(VisitorAnimationState state) => state switch
    {
        VisitorAnimationState.walk or VisitorAnimationState.idle_go_on => VISITOR_ACTION_WALK,
        VisitorAnimationState.dance => VISITOR_ACTION_DANCE,
        VisitorAnimationState.sleep => VISITOR_ACTION_SLEEP,
        VisitorAnimationState.eat => VISITOR_ACTION_EAT,
        VisitorAnimationState.drink => VISITOR_ACTION_DRINK,
        VisitorAnimationState.read => VISITOR_ACTION_READ,
        VisitorAnimationState.think => VISITOR_ACTION_THINK,
        VisitorAnimationState.think_sit => VISITOR_ACTION_THINK_SIT,
        VisitorAnimationState.think_sitDown => VISITOR_ACTION_THINK_SITDOWN,
        VisitorAnimationState.nswitch => VISITOR_ACTION_NSWITCH,
        VisitorAnimationState.toy => VISITOR_ACTION_TOY,
        _ => VISITOR_ACTION_IDLE,
    };
}
