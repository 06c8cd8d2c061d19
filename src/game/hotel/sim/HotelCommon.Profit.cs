namespace BrassKey.Game.Hotel.Sim;

/// <content>Coins and stars.</content>
public static partial class HotelCommon
{
    /// <summary>How many bubbles of a kind hang in a room.</summary>
    public const int COIN_COUNT_MAX = 10;

    /// <summary>Bubbles that one service brings.</summary>
    public const int COIN_COUNT_MAX_SERVICE = 5;
    public const int STAR_COUNT_MAX_SERVICE = 1;
    public const int COIN_COUNT_MAX_EVENT = 10;
    public const float COIN_SPAWN_TIMECOLD = 10;

    /// <summary>The pause between two neighbours when bubbles fly to the counter.</summary>
    public const float COIN_SELECT_INTERVAL = 0.08f;
    public const float COIN_FLOW_OFFX = 0.05f;
    public const float COIN_RANDOM_Y = -60;
    public const float STAR_RANDOM_Y = -90;
    public const float COIN_BURST_Y = 100;
    public const float COIN_BURST_HEIGHT = -200;
    public const float COIN_POS_X_OFF = 150;
    public const float COIN_POS_Y_OFF = 150;
    public const float COIN_POS_BOW = 200;
    public const float STAR_POS_X_OFF = 200;
    public const float STAR_POS_Y_OFF = 70;
    public const string PROFIT_SPEED_FORMAT = "{0}%";
    public const string PROFIT_SPEED_ADD_FORMAT = "+{0}%";
    public const string PROFIT_SCORE_ADD_FORMAT = "+{0}";
}
