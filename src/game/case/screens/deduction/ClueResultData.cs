using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>How the player answered a question.</summary>
public readonly record struct ClueResultData
{
    public required ClueResult type { get; init; }

    public required QAAssetData qaData { get; init; }

    public DecodeLevelSaveData? decodeLvData { get; init; }

    public LevelConfigAssetData? curConfig { get; init; }

    /// <summary>What the accusation begins with, after the last question.</summary>
    public InterrogateCommand? interrogateCommand { get; init; }
}
