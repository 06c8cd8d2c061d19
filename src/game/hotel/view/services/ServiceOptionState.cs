namespace BrassKey.Game.Hotel.View.Services;

/// <summary>Whether the player can serve something now.</summary>
public enum ServiceOptionState
{
    /// <summary>It has to be learned first.</summary>
    @lock = 1,
    unlock = 2,

    /// <summary>It has to rest.</summary>
    timecold = 3,
}
