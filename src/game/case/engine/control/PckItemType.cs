namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What the player can collect.</summary>
public enum PckItemType
{
    /// <summary>Can be carried to a place in the scene.</summary>
    usable = 0,
    clue = 1,
    suspect = 2,
}
