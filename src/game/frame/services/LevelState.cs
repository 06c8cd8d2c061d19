namespace BrassKey.Game.Frame.Services;

/// <summary>What can become of a case.</summary>
public enum LevelState
{
    Started = 0,
    Lost = 1,
    Won = 2,
    Restarted = 4,
    Left = 5,
    Skipped = 6,
}
