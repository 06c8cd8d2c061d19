namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>How it stands with the offer that came last.</summary>
public enum HotelEventStatus
{
    none = 0,

    /// <summary>Somebody waits for the player's answer.</summary>
    idle = 1,

    /// <summary>The player has accepted, and it lasts.</summary>
    action = 2,

    /// <summary>It is over; the next one comes after a pause.</summary>
    timeCold = 3,
}
