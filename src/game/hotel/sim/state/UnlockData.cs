namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What the player has unlocked in the hotel.</summary>
public sealed class UnlockData
{
    public List<string> ServiceIDS = [];
    public List<string> FurnitureIDS = [];

    /// <summary>The guests that were met.</summary>
    public List<int> VisitorIDS = [];
}
