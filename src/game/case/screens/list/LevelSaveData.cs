namespace BrassKey.Game.Case.Screens.List;

/// <summary>How far the player has come in the case list.</summary>
public sealed class LevelSaveData
{
    /// <summary>The case that was begun last.</summary>
    public string curLevelKey = "021";
}
