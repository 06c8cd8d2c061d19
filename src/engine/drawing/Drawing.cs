/*
 * Load parses a vector file and builds every part at once, so Find only looks up a finished part
 * by its group's key.
 */
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>One vector file with a family of pictures. Can be loaded on any thread.</summary>
public sealed class Drawing
{
    private readonly Dictionary<string, DrawingPart> parts;

    private Drawing(ParsedDrawing parsed)
    {
        Size = parsed.Size;
        // Each part holds this drawing, so one part in use keeps all of them alive.
        parts = parsed.Groups.ToDictionary(group => group.Key, group => new DrawingPart(this, group.Key, parsed, group.Value));
    }

    /// <summary>In canvas units.</summary>
    public SKSize Size { get; }

    public IReadOnlyCollection<string> Ids => parts.Keys;

    public static Drawing Load(string path)
    {
        try
        {
            return new Drawing(ParsedDrawing.Load(path));
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            // A malformed data-slice or joint also ends here, with the path added; only running
            // out of memory passes unwrapped.
            throw new DrawingException($"The drawing \"{path}\" cannot be read: {e.Message}", e);
        }
    }

    /// <summary>
    /// Null when no group has exactly that id, case included.
    /// </summary>
    public DrawingPart? Find(string id) => parts.GetValueOrDefault(id);
}
