namespace BrassKey.Game.Case.Engine.Record;

/// <summary>An object that was following the finger, at each drag until a result lets it go.</summary>
public sealed class DragInfo
{
    public int voID;

    /// <summary>Lines of its parent that hold it; 0 leaves it free.</summary>
    public float limitX;
    public float limitY;
    public bool staysPut;
}
