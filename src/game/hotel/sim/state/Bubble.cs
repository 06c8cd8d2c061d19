namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A part of what a guest has paid.</summary>
/// <param name="Type">Coins or stars.</param>
/// <param name="Seat">The bubble in which it lies.</param>
public readonly record struct Bubble(OP_Type Type, int Seat);
