namespace BrassKey.Game.Hotel.Sim;

/// <summary>A piece of furniture as its room saves it.</summary>
public sealed class FurnitureSaveData
{
    public FurnitureType FurnitureType;

    /// <summary>It was bought, so the player may choose its look.</summary>
    public bool openDisplay;
}
