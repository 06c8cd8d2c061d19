using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace BrassKey.Engine.Drawing;

/// <summary>A named group of a drawing: one picture, in the place where the whole drawing shows it.</summary>
public sealed class DrawingPart
{
    /// <exception cref="FormatException">Its borders or its joint aren't written as numbers.</exception>
    internal DrawingPart(Drawing drawing, string id, ParsedDrawing parsed, SvgSceneNode node)
    {
        Drawing = drawing;
        Id = id;
        Bounds = ParsedDrawing.Bounds(node);
        Slice = node.Element!.CustomAttributes.TryGetValue("data-slice", out var text) ? ParseSlice(text) : null;
        Pivot = Joint.IsIn(node) ? PartOf(Bounds, Joint.Of(node)) : new Vector2(0.5f);
        Picture = parsed.Record(node);
    }

    public string Id { get; }

    /// <summary>In the units of the drawing, y down.</summary>
    public SKRect Bounds { get; }

    public Borders? Slice { get; }

    /// <summary>The group's joint, as a part of its size from the lower left corner; the middle when it has none.</summary>
    public Vector2 Pivot { get; }

    /// <summary>In the drawing's units, so what it shows lies inside <see cref="Bounds"/>.</summary>
    public SKPicture Picture { get; }

    /// <summary>Lives as long as one of its pictures, so that all that are in use belong to the same one.</summary>
    internal Drawing Drawing { get; }

    private static Vector2 PartOf(SKRect bounds, Vector2 point) =>
        new((point.X - bounds.Left) / bounds.Width, (bounds.Bottom - point.Y) / bounds.Height);

    /// <summary>Reads "left top right bottom".</summary>
    private static Borders ParseSlice(string text)
    {
        var sides = new float[4];
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < 4; i++)
        {
            if (words.Length != 4 || !float.TryParse(words[i], CultureInfo.InvariantCulture, out sides[i]) || !(sides[i] >= 0))
                throw new FormatException($"data-slice=\"{text}\" names no borders; write four numbers: left top right bottom.");
        }

        return new Borders(sides[0], sides[1], sides[2], sides[3]);
    }
}
