namespace BrassKey.Game.Hotel.Sim;

/// <content>People with an offer.</content>
public static partial class HotelCommon
{
    /// <summary>The lobby, where it is about rooms: it has a purse like them.</summary>
    public const int LOBBY_ID = 0;

    /// <summary>Nobody comes any more on a day with so many films.</summary>
    public const int EVENT_ADTIMES_LIMIT = 20;
    public const float EVENTAVATAR_MOVESPEED = 200;

    public const string EVENT_ANI_COIN = "youling_SkeletonData";
    public const string EVENT_ANI_MULTI = "nvhai_SkeletonData";
    public const string EVENT_ANI_MULTI_Performance = "changge_SkeletonData";
    public const string EVENT_ANI_STAR = "huli_SkeletonData";
    public const string EVENT_ANI_PUBLICITY = "Waiter_cheer_SkeletonData";

    // Their motions.
    public const string EVENT_ANI_COIN_IDLE1 = "daiji";
    public const string EVENT_ANI_COIN_IDLE2 = "daiji2";
    public const string EVENT_ANI_COIN_ACTION = "feibudong";
    public const string EVENT_ANI_MULTI_IDLE = "idle";
    public const string EVENT_ANI_MULTI_WALK = "walk";
    public const string EVENT_ANI_STAR_WALK1 = "zoulu2";
    public const string EVENT_ANI_STAR_WALK2 = "zoulu";
    public const string EVENT_ANI_STAR_IDLE1 = "idle";
    public const string EVENT_ANI_STAR_ACTION = "kaixin";
    public const string EVENT_ANI_PUBLICITY_IDLE = "daiji";
    public const string EVENT_ANI_PUBLICITY_WALK = "zoulu";
    public static readonly IReadOnlyList<string> EVENT_ANI_PUBLICITY_ACTIONS = ["tiaowu", "tiaowu2", "tiaowu3"];
}
