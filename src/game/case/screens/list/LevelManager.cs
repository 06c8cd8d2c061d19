namespace BrassKey.Game.Case.Screens.List;

/// <summary>Knows which case is being played.</summary>
public sealed class LevelManager
{
    public static LevelManager Instance => GameRun.Current.Get<LevelManager>();

    public LevelType CurLevelType { get; set; }
}
