namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>One floor of the house, with all that stands in it.</summary>
public class Room : MonoBase
{
    public int ID { get; set; }
}
