namespace BrassKey.Game.Hotel.Sim;

/// <summary>Numbers that the whole hotel shares.</summary>
public static class HotelCommon
{
    /// <summary>How long the player must have been away to be shown what the hotel earned.</summary>
    public static readonly TimeSpan OFFLINE_MIN = TimeSpan.FromMinutes(10);
}
