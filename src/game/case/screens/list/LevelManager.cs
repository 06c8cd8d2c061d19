namespace BrassKey.Game.Case.Screens.List;

/// <summary>Knows which case is being played.</summary>
public sealed class LevelManager
{
    private LevelSaveData? saved;

    public static LevelManager Instance => GameRun.Current.Get<LevelManager>();

    public LevelType CurLevelType { get; set; }

    public LevelSaveData LevelSaveData => saved ??= FileUtils.ReadData<LevelSaveData>(Common.LevelSaveDataPath) ?? new();

    /// <summary>How many cases there are; 0 until the list was made.</summary>
    public int MaxLevel { get; set; }

    /// <summary>How the murder cases stand, in the order in which they open.</summary>
    public List<LevelStatus> MurderCases { get; } = [];

    /// <summary>Whether the player has reached any murder case, and whether one waits to be opened.</summary>
    public (bool Open, bool Waiting) MurderRedMark() =>
        (MurderCases.Any(status => status > LevelStatus.@lock), MurderCases.Contains(LevelStatus.waitUnlock));
}
