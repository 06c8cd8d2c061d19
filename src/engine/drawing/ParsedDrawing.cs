using SkiaSharp;
using Svg;
using Svg.Model;
using Svg.Model.Services;
using Svg.Skia;
using ShimMatrix = ShimSkiaSharp.SKMatrix;
using ShimRect = ShimSkiaSharp.SKRect;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// A vector file as it was understood. That takes thirty times the memory of the file, so it is held only while pictures are
/// recorded from it. Can be used on any thread.
/// </summary>
internal sealed class ParsedDrawing
{
    private readonly SkiaModel model;
    private readonly SvgSceneDocument scene;
    private readonly Dictionary<string, SvgSceneNode> groups = [];

    private ParsedDrawing(SkiaModel model, SvgSceneDocument scene)
    {
        this.model = model;
        this.scene = scene;
        foreach (var node in scene.Traverse())
        {
            // What stands among the definitions is a shape to build with, not a picture.
            if (node.Element is SvgGroup { ID.Length: > 0 } group && !group.Parents.Any(parent => parent is SvgDefinitionList))
                groups.TryAdd(group.ID, node);
        }
    }

    /// <summary>In canvas units.</summary>
    public SKSize Size => new(scene.CullRect.Width, scene.CullRect.Height);

    /// <summary>The groups that have a name.</summary>
    public IReadOnlyDictionary<string, SvgSceneNode> Groups => groups;

    public static ParsedDrawing Load(string path)
    {
        // The library's own way to load would also record a picture of the whole file, which nobody looks at.
        var model = new SkiaModel(new SKSvgSettings());
        return SvgService.Open(path) is { } document
            && SvgSceneRuntime.TryCompile(document, new DrawingResources(model), DrawAttributes.None, out var scene)
            && scene is { CullRect.IsEmpty: false }
                ? new ParsedDrawing(model, scene)
                : throw new DrawingException("It shows nothing.");
    }

    /// <summary>In the units of the drawing, y down.</summary>
    public static SKRect Bounds(SvgSceneNode node) => Frame(node) ?? Rect(node.TotalTransform.MapRect(Reach(node)));

    /// <summary>The picture in the drawing's units, so what it shows lies inside <see cref="Bounds"/>.</summary>
    public SKPicture Record(SvgSceneNode node)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Bounds(node));
        // The library records a group in its parent's space, and shows nothing of a nested one unless told how far it reaches.
        var clip = node.Transform.MapRect(Reach(node));
        lock (scene)
        {
            using var picture = model.ToSKPicture(scene.CreateNodeModel(node, clip));
            if (picture is not null)
            {
                if (node.Parent is { } parent) canvas.Concat(Matrix(parent.TotalTransform));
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

    private static bool Unpainted(SvgPaintServer? paint) => paint is null || paint == SvgPaintServer.None;

    private static SKRect Rect(ShimRect r) => new(r.Left, r.Top, r.Right, r.Bottom);

    private static SKMatrix Matrix(ShimMatrix m) =>
        new(m.ScaleX, m.SkewX, m.TransX, m.SkewY, m.ScaleY, m.TransY, m.Persp0, m.Persp1, m.Persp2);
}
