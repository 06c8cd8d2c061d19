namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>Where somebody with an offer is at home.</summary>
public enum EventAvatarActionType
{
    /// <summary>Comes from the street and stands in the lobby.</summary>
    baseHall = 0,

    /// <summary>Works here, and has a place in the lobby to cheer from.</summary>
    baseHall_Stay = 1,

    /// <summary>Strolls from room to room.</summary>
    wander = 2,

    /// <summary>Cheered when the hotel closed, and still does.</summary>
    recover = 3,
}
