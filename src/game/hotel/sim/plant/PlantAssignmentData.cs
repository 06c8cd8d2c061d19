namespace BrassKey.Game.Hotel.Sim.Plant;

/// <summary>What a room of the plant is busy with.</summary>
public sealed class PlantAssignmentData
{
    /// <summary>What is done and still lies in the room.</summary>
    public Dictionary<PlantEquipType, int>? plantProfitPair;

    /// <summary>The machines that run, in the order in which the player sees them.</summary>
    public List<PlantEquipType>? plantQueue;

    public Dictionary<PlantEquipType, int> PlantProfitPair => plantProfitPair ??= [];

    public List<PlantEquipType> PlantQueue => plantQueue ??= [];
}
