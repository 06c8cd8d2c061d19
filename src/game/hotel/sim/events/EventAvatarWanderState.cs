namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>What becomes of the way that somebody with an offer is on.</summary>
public enum EventAvatarWanderState
{
    /// <summary>Forgets it for another.</summary>
    none = 0,
    pause = 1,
    @continue = 2,
}
