namespace BrassKey.Game.Case.Screens.List;

/// <summary>The rules of one case.</summary>
public sealed class LevelConfigAssetData
{
    /// <summary>Three digits; names all that belongs to the case.</summary>
    public string key = "";

    /// <summary>The case has several sub-scenes.</summary>
    public bool multiple;

    /// <summary>The sub-scene it starts in; below 0 the player chooses.</summary>
    public int enterSubLevel;
}
