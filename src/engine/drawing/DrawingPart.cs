using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Svg;
using Svg.Skia;
using ShimRect = ShimSkiaSharp.SKRect;

namespace BrassKey.Engine.Drawing;

/// <summary>A named group of a drawing: one picture, in the place where the whole drawing shows it.</summary>
public sealed class DrawingPart
{
    internal DrawingPart(Drawing drawing, SvgSceneNode node)
    {
        Drawing = drawing;
        Node = node;
        Id = node.ElementId!;
        Bounds = Frame(node) ?? Rect(node.TotalTransform.MapRect(Reach(node)));
        Slice = node.Element!.CustomAttributes.TryGetValue("data-slice", out var text) ? ParseSlice(text) : null;
    }

    public string Id { get; }

    /// <summary>In the units of the drawing, y down.</summary>
    public SKRect Bounds { get; }

    public Borders? Slice { get; }

    /// <summary>The group's joint, as a part of its size from the lower left corner; the middle when it has none.</summary>
    /// <exception cref="FormatException">It isn't written as two numbers.</exception>
    public Vector2 Pivot
    {
        get
        {
            if (!Joint.IsIn(Node)) return new Vector2(0.5f);
            var joint = Joint.Of(Node);
            return new Vector2((joint.X - Bounds.Left) / Bounds.Width, (Bounds.Bottom - joint.Y) / Bounds.Height);
        }
    }

    internal Drawing Drawing { get; }

    internal SvgSceneNode Node { get; }

    /// <summary>The picture in the drawing's units, so what it shows lies inside <see cref="Bounds"/>.</summary>
    public SKPicture MakePicture()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Bounds);
        // The library records a group in its parent's space, and shows nothing of a nested one unless told how far it reaches.
        var clip = Node.Transform.MapRect(Reach(Node));
        lock (Drawing)
        {
            using var picture = Drawing.Model.ToSKPicture(Drawing.Scene.CreateNodeModel(Node, clip));
            if (picture is not null)
            {
                if (Node.Parent is { } parent) canvas.Concat(Matrix(parent.TotalTransform));
                canvas.DrawPicture(picture);
            }
        }
        return recorder.EndRecording();
    }

    /// <summary>How far a node paints, outlines included: measured bounds leave them out, so a straight line would have no size.</summary>
    private static ShimRect Reach(SvgSceneNode node)
    {
        if (node.Children.Count > 0)
            return node.Children.Select(child => child.Transform.MapRect(Reach(child))).Aggregate(ShimRect.Union);
        // Not the element's own stroke: what is drawn by reference is handed another one.
        var outline = (node.Stroke?.StrokeWidth ?? 0) / 2;
        var shape = node.GeometryBounds;
        return new ShimRect(shape.Left - outline, shape.Top - outline, shape.Right + outline, shape.Bottom + outline);
    }

    /// <summary>An unpainted first rectangle says exactly how large the picture is, its outlines included.</summary>
    private static SKRect? Frame(SvgSceneNode node) =>
        node.Children is [{ Element: SvgRectangle { } frame } first, ..] && Unpainted(frame.Fill) && Unpainted(frame.Stroke)
            ? Rect(first.TotalTransform.MapRect(first.GeometryBounds))
            : null;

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

    private static bool Unpainted(SvgPaintServer? paint) => paint is null || paint == SvgPaintServer.None;

    private static SKRect Rect(ShimRect r) => new(r.Left, r.Top, r.Right, r.Bottom);

    private static SKMatrix Matrix(ShimSkiaSharp.SKMatrix m) =>
        new(m.ScaleX, m.SkewX, m.TransX, m.SkewY, m.ScaleY, m.TransY, m.Persp0, m.Persp1, m.Persp2);
}
