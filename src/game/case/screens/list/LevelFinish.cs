namespace BrassKey.Game.Case.Screens.List;

/// <summary>How an attempt at a case ended, as analytics count it.</summary>
public enum LevelFinish
{
    None = 0,
    SolvedAlone = 1,
    Left = 2,
    Skipped = 3,
    SolvedWithHints = 4,
    Lost = 5,
    Restarted = 6,
}
