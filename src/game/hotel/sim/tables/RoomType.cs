namespace BrassKey.Game.Hotel.Sim.Tables;

public enum RoomType
{
    normal = 0,
    spa = 1,

    /// <summary>A guest room on two storeys.</summary>
    plus = 2,
    gym = 3,
    plant = 4,
}
