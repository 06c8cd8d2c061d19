namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the player has been shown.</summary>
public sealed class TutorialData
{
    /// <summary>What the hotel earns while the player is away.</summary>
    public bool hotel_offline;
}
