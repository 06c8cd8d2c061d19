namespace BrassKey.Game.Case.Screens.Case;

/// <summary>The map of a case's rooms.</summary>
public sealed class SubLevelAsset : Component
{
    [Authored] public List<SubLevelAssetData> subLvDatas { get; set; } = [];
}
