namespace BrassKey.Game.Hotel.Sim.Figures;

/// <summary>What becomes of a guest's way up and down the room.</summary>
public enum WalkState
{
    none = 0,
    pause = 1,

    /// <summary>Begins it anew.</summary>
    reset = 3,
}
