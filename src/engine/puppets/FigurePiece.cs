using System.Numerics;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Puppets;

/// <summary>What a bone shows between two of its child bones.</summary>
internal sealed class FigurePiece
{
    /// <summary>Recorded at once: a whole drawing is thirty times its file, and nobody else needs it.</summary>
    private readonly SKPicture[] pictures;
    private readonly Vector2 shift;

    /// <param name="bone">The bone that carries it.</param>
    /// <param name="outfit">The figure that it is borrowed from; null for the figure's own.</param>
    /// <param name="parts">Its shapes, back to front.</param>
    /// <param name="shift">From the drawing's units to those of the figure.</param>
    public FigurePiece(int bone, string? outfit, IReadOnlyList<DrawingPart> parts, Vector2 shift)
    {
        Bone = bone;
        Outfit = outfit;
        pictures = [.. parts.Select(part => part.MakePicture())];
        this.shift = shift;
        var box = parts.Select(part => part.Bounds).Aggregate(SKRect.Union);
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
