namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What one bubble held, on its way to the wallet.</summary>
public sealed class Flight
{
    /// <summary>The bubble's place in its room.</summary>
    public int seat;
    public BigNum coins;
    public int stars;
}
