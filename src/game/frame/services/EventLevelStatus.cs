namespace BrassKey.Game.Frame.Services;

/// <summary>What became of a case, as analytics read it.</summary>
public sealed class EventLevelStatus(LevelState state, string level)
{
    public LevelState state = state;
    public string level = level;
}
