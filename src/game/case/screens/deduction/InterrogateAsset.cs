namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What a murder case asks, and whom it is about.</summary>
public sealed class InterrogateAsset : Component
{
    /// <summary>The culprits.</summary>
    [Authored] public List<string> targetKey = [];

    /// <summary>How many clues there are to find.</summary>
    [Authored] public int clues;

    /// <summary>Everybody whom the player can note down.</summary>
    [Authored] public List<InterrogateAssetData> datas = [];

    /// <summary>Those who are noted down, but never accused.</summary>
    [Authored] public List<string> passerbyKeys = [];

    /// <summary>The questions, in the order in which they are asked.</summary>
    [Authored] public List<QAAssetData> QADatas = [];
}
