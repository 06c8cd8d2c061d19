namespace BrassKey.Game.Hotel.Sim;

/// <summary>When guests come and ask for something, and what the player hasn't seen of it.</summary>
public sealed class DemandSaveData
{
    /// <summary>The album has new entries.</summary>
    public bool illustrationsNewMark;
}
