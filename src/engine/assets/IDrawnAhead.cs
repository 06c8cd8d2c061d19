using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Assets;

/// <summary>A thing whose pictures are drawn while it loads, so that its first frame needn't wait for them.</summary>
internal interface IDrawnAhead
{
    /// <summary>Whether it brings as many drawings as a whole screen: then the memory that reading them took is given back first.</summary>
    bool FillsScreen { get; }

    void DrawAhead(SpriteSheets sheets);
}
