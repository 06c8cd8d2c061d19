namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>One step of a hint.</summary>
public sealed class TipInfo
{
    public TipType tipType;

    /// <summary>A text of the case.</summary>
    public string? textKey;

    /// <summary>What stands in the box, from top to bottom: "P-" and a picture's name, or anything else for the text.</summary>
    public string[]? contents;

    /// <summary>The key that the trigger in question bears.</summary>
    public string? tipKey;

    /// <summary>The trigger's id; found by its key where there is one.</summary>
    public int triggerID;
}
