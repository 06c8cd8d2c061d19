namespace BrassKey.Game.Hotel.Sim;

/// <summary>A room as it is saved.</summary>
public sealed class RoomSaveData
{
    public int ID;
    public Dictionary<FurnitureType, FurnitureSaveData> CurFurnitureSaveData = [];
}
