namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What a murder case asks, and whom it is about.</summary>
public sealed class InterrogateAsset : Component
{
    /// <summary>The culprits.</summary>
    [Authored] public List<string> targetKey { get; set; } = [];

    /// <summary>How many clues there are to find.</summary>
    [Authored] public int clues { get; set; }

    /// <summary>Everybody whom the player can note down.</summary>
    [Authored] public List<InterrogateAssetData> datas { get; set; } = [];

    /// <summary>Those who are noted down, but never accused.</summary>
    [Authored] public List<string> passerbyKeys { get; set; } = [];

    /// <summary>The questions, in the order in which they are asked.</summary>
    [Authored] public List<QAAssetData> QADatas { get; set; } = [];
}
