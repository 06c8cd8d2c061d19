namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What the accusation begins with.</summary>
public sealed class InterrogateCommand
{
    public required InterrogateAsset asset;
    public required LevelConfigAssetData lvConfig;

    /// <summary>The found clues, as the case's record has them.</summary>
    public required List<string> clues;
    public List<string>? suspects;
}
