namespace BrassKey.Game.Hotel.Sim.Plant;

/// <summary>The house's own plant. Where there is none, its record waits until there is one again.</summary>
public sealed class HotelPlantSaveData
{
    /// <summary>The products whose machines were bought.</summary>
    public List<PlantEquipType>? unlockPlantTypes;

    public Dictionary<int, PlantAssignmentData>? plantAssignWithRoom;

    public Dictionary<PlantEquipType, PlantOperateData>? operateDataPairs;

    public List<PlantEquipType> UnlockPlantTypes => unlockPlantTypes ??= [];

    public Dictionary<int, PlantAssignmentData> PlantAssignWithRoom => plantAssignWithRoom ??= [];

    public Dictionary<PlantEquipType, PlantOperateData> OperateDataPairs => operateDataPairs ??= [];

    /// <summary>How it stands with a product; a new one has some in store.</summary>
    public PlantOperateData GetOperateData(PlantEquipType type) =>
        OperateDataPairs.GetValueOrDefault(type) ?? (OperateDataPairs[type] = new PlantOperateData(type));

    public PlantAssignmentData GetAssignmentDataByRoom(int roomID) =>
        PlantAssignWithRoom.GetValueOrDefault(roomID) ?? (PlantAssignWithRoom[roomID] = new PlantAssignmentData());
}
