using SkiaSharp;
using Svg;
using Svg.Model;
using Svg.Model.Services;
using Svg.Skia;

namespace BrassKey.Engine.Drawing;

/// <summary>One vector file with a family of pictures. Can be loaded on any thread.</summary>
public sealed class Drawing
{
    private readonly Dictionary<string, DrawingPart> parts = [];

    private Drawing(SkiaModel model, SvgSceneDocument scene)
    {
        Model = model;
        Scene = scene;
        Size = new SKSize(scene.CullRect.Width, scene.CullRect.Height);
        foreach (var node in scene.Traverse())
        {
            // What stands among the definitions is a shape to build with, not a picture.
            if (node.Element is SvgGroup { ID.Length: > 0 } group && !group.Parents.Any(parent => parent is SvgDefinitionList))
                parts.TryAdd(group.ID, new DrawingPart(this, node));
        }
    }

    /// <summary>In canvas units.</summary>
    public SKSize Size { get; }

    public IReadOnlyCollection<string> Ids => parts.Keys;

    /// <summary>Turns what the scene says into pictures.</summary>
    internal SkiaModel Model { get; }

    internal SvgSceneDocument Scene { get; }

    public static Drawing Load(string path)
    {
        try
        {
            // The library's own way to load would also record a picture of the whole file, which nobody looks at.
            var model = new SkiaModel(new SKSvgSettings());
            if (SvgService.Open(path) is { } document
                && SvgSceneRuntime.TryCompile(document, new DrawingResources(model), DrawAttributes.None, out var scene)
                && scene is { CullRect.IsEmpty: false })
                return new Drawing(model, scene);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            throw new DrawingException($"The drawing \"{path}\" cannot be read: {e.Message}", e);
        }
        throw new DrawingException($"The drawing \"{path}\" shows nothing.");
    }

    public DrawingPart? Find(string id) => parts.GetValueOrDefault(id);
}
