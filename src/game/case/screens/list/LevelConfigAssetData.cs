namespace BrassKey.Game.Case.Screens.List;

/// <summary>The rules of one case.</summary>
public sealed class LevelConfigAssetData
{
    public LevelType type;

    /// <summary>Three digits; names all that belongs to the case.</summary>
    public string key = string.Empty;

    /// <summary>The case runs against a clock of <see cref="timeLimitValue"/> seconds.</summary>
    public bool timeLimit;
    public int timeLimitValue;

    /// <summary>What solving it pays, once.</summary>
    public int coin;

    /// <summary>The stamina that opens it.</summary>
    public int unlockCost;

    /// <summary>The case has several sub-scenes.</summary>
    public bool multiple;

    /// <summary>The sub-scene it starts in; below 0 the player chooses.</summary>
    public int enterSubLevel;

    /// <summary>The map of the sub-scenes is at hand from the start.</summary>
    public bool showMap;

    /// <summary>A murder case, with clues to be put in order.</summary>
    public bool clue;

    /// <summary>The case asks for a list of things.</summary>
    public bool multiTarget;

    /// <summary>The picture on its card.</summary>
    public Sprite? stamp;

    /// <summary>The picture beside its goal.</summary>
    public Sprite? targetStamp;
}
