namespace BrassKey.Game.Hotel.Sim.Events;

public enum EventAvatarAnimationState
{
    none = 0,
    idle = 1,
    walk = 2,

    /// <summary>Shows what the offer was about.</summary>
    action = 3,
}
