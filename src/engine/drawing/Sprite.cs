using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>A picture as the game holds it. It costs nothing until it is drawn.</summary>
public sealed class Sprite(string name, DrawingPart part)
{
    /// <summary>The drawing's key and the picture's id, as in "ui_kit#icon_coin".</summary>
    public string Name { get; } = name;

    public DrawingPart Part { get; } = part;

    /// <summary>In canvas units.</summary>
    public Vector2 Size { get; } = new(part.Bounds.Width, part.Bounds.Height);

    /// <summary>The point by which it hangs, as a part of its size from the lower left corner; the middle, unless its drawing tells.</summary>
    public Vector2 Pivot { get; } = part.Pivot;

    /// <summary>Where its drawing has it, in canvas units, y down.</summary>
    public SKRect Place => Part.Bounds;

    public Borders? Slice => Part.Slice;

    public override string ToString() => Name;
}
