namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>The bubble in which a guest shows what he wishes for.</summary>
public sealed class VisitorDemand : MonoBase;
