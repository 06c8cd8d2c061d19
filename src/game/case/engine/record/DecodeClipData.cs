namespace BrassKey.Game.Case.Engine.Record;

/// <summary>How one trigger's object stood when the case was left.</summary>
public sealed class DecodeClipData
{
    public int voID;
    public int logicID;
    public int stateValue;
    public bool active;

    /// <summary>Whether it takes touches; absent where nothing has changed that, so that a scene that is written anew counts.</summary>
    public bool? imgRaycast;

    /// <summary>Absent for an object that shows nothing.</summary>
    public string? color;
    public List<double>? pos;
    public List<double>? rot;
    public List<double>? scale;
    public List<AnimationInfo>? animInfos;

    /// <summary>The player has taken the item; absent in older saves.</summary>
    public bool found;

    /// <summary>The place among the siblings, back to front; absent in older saves, and where no result has changed it.</summary>
    public int? sibing;

    /// <summary>How far each of the trigger's gestures has led, so that their limits still hold; absent in older saves.</summary>
    public List<List<double>>? ways;

    /// <summary>What follows a finger that drags the object; absent in older saves, and where nothing does.</summary>
    public DragInfo? drag;
}
