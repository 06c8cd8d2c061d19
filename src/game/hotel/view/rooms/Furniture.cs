namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>A place for furniture in a room, and the piece that stands there.</summary>
public sealed class Furniture : MonoBase;
