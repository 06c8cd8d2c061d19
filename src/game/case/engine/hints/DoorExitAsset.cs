namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>All doors that lead to one sub-scene.</summary>
public sealed class DoorExitAsset
{
    /// <summary>The author's note.</summary>
    public string? sceneName;
    public List<ExitDoorInfo> infos = [];
}
