namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A piece of furniture as its room saves it.</summary>
public sealed class FurnitureSaveData
{
    /// <summary>The look that the player chose.</summary>
    public string? ID;
    public FurnitureType FurnitureType;

    /// <summary>Tells the machines of a spa, gym or plant apart.</summary>
    public int EquipType;

    /// <summary>It was bought, so the player may choose its look.</summary>
    public bool openDisplay;
}
