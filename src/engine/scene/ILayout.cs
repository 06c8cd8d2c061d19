namespace BrassKey.Engine.Scene;

/// <summary>A component that places its object's children.</summary>
internal interface ILayout
{
    /// <summary>Something changed that may move the children; they are placed anew before the next picture.</summary>
    void Invalidate();

    /// <summary>Places the children now.</summary>
    void Rebuild();
}
