namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>A door that leads to another sub-scene.</summary>
public sealed class ExitDoorInfo
{
    /// <summary>The key that the door's trigger bears.</summary>
    public string key = "";

    /// <summary>The trigger's id, found by the key.</summary>
    public int triggerID;
}
