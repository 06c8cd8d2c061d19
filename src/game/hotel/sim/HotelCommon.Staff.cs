/*
 * Names the staff's motions and sets speeds and text formats, all as compile-time constants.
 */
namespace BrassKey.Game.Hotel.Sim;

/// <content>Staff.</content>
public static partial class HotelCommon
{
    // The motions of staff.
    public const string WAITER_IDLE = "daiji";
    public const string WAITER_IDLE2 = "daiji_2";
    public const string WAITER_WALK = "zoulu";
    public const string WAITER_OPEN = "dakai";
    public const string WAITER_CLOSE = "guanshang";
    public const string WAITER_WALK_SPA = "zoulu_shuazi";
    public const string WAITER_ACTION_SPA = "shua";
    public const string WAITER_ACTION_GYM = "laba";

    /// <summary>
    /// In canvas units a second: a way of 600 takes 3 seconds at 200, and 2 at the door's 300.
    /// </summary>
    public const float WAITER_MOVESPEED = 200;
    public const float DOOR_MOVESPEED = 300;
    public const string WAITER_COUNT_FORMAT = "{0}/{1}";
    public const string WAITER_COUNT_FORMAT_PANEL = "({0}/{1})";
    /// <summary>
    /// The order of the two values matters: 3 and 7 give 3_7, not 7_3.
    /// </summary>
    public const string ASSIGN_KEY_FORMAT = "{0}_{1}";
}
