using System.Numerics;
using BrassKey.Engine.Drawing;
using SkiaSharp;
using Svg.Skia;

namespace BrassKey.Engine.Puppets;

/// <summary>What a bone shows between two of its child bones.</summary>
internal sealed class FigurePiece
{
    private readonly SKPicture[] pictures;
    private readonly Vector2 shift;

    /// <param name="bone">The bone that carries it.</param>
    /// <param name="outfit">The figure that it is borrowed from; null for the figure's own.</param>
    /// <param name="drawing">Where it is drawn.</param>
    /// <param name="shapes">Its shapes, back to front.</param>
    /// <param name="shift">From the drawing's units to those of the figure.</param>
    public FigurePiece(int bone, string? outfit, ParsedDrawing drawing, IReadOnlyList<SvgSceneNode> shapes, Vector2 shift)
    {
        Bone = bone;
        Outfit = outfit;
        pictures = [.. shapes.Select(drawing.Record)];
        this.shift = shift;
        var box = shapes.Select(ParsedDrawing.Bounds).Aggregate(SKRect.Union);
        box.Offset(shift.X, shift.Y);
        Box = box;
    }

    public int Bone { get; }

    public string? Outfit { get; }

    /// <summary>In the pose as drawn, seen from the ground below the figure, y down.</summary>
    public SKRect Box { get; }

    public void Draw(SKCanvas canvas)
    {
        foreach (var picture in pictures) canvas.DrawPicture(picture, shift.X, shift.Y);
    }
}
