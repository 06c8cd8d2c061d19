using System.Xml.Linq;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Workbench.Drafts;

/// <summary>
/// A group of a case's drawing, or an empty rectangle that marks a place. Counted from the upper left corner of its room or
/// close-up.
/// </summary>
internal sealed record DrawnPart(string Id, SKRect Area, bool IsPlace, IReadOnlyList<DrawnPart> Inside)
{
    private static readonly char[] Digits = [.. "0123456789"];

    /// <summary>What lies flat on the floor, so that she steps on it.</summary>
    private static readonly string[] FlatThings = ["rug", "carpet", "light", "glow", "pool", "puddle", "shade", "shadow", "trail"];

    /// <summary>These lie behind or before a thing, and show with it.</summary>
    private static readonly string[] Layers = ["back", "front", "behind", "glow", "shadow"];

    private const int RoomHeight = 926;

    /// <summary>Close-ups are drawn below the room.</summary>
    private const int ViewTop = 938;

    private static readonly SKPoint Corner = new(49, 155);

    public string View => Id["view_".Length..];

    /// <summary>What is nearly as wide as the room belongs to the room.</summary>
    public bool IsWide => Area.Width > 780;

    public bool IsFlat => Array.Exists(FlatThings, name => Id.Split('_').Contains(name));

    public bool IsView => Id.StartsWith("view_", StringComparison.Ordinal);

    /// <summary>A place for remarks says that a group is a room.</summary>
    public bool IsRoom => !IsView && Inside.Any(part => part.Id.StartsWith("place_talk", StringComparison.Ordinal));

    public static IReadOnlyList<DrawnPart> Read(string file)
    {
        var drawing = Drawing.Load(file);
        return [.. Parts(XDocument.Load(file).Root!, drawing)];
    }

    /// <summary>Another state of the same thing: in the same place, and named like it.</summary>
    public bool IsStateOf(DrawnPart other)
    {
        if (Layers.Contains(Id.Split('_')[^1]) || Layers.Contains(other.Id.Split('_')[^1])) return false;
        var both = SKRect.Intersect(Area, other.Area);
        var isSamePlace = both.Width * both.Height * 2 > Math.Max(Area.Width * Area.Height, other.Area.Width * other.Area.Height);
        return isSamePlace && (IsNamedAfter(Id, other.Id) || IsNamedAfter(other.Id, Id) || (char.IsDigit(Id[^1]) && Id.TrimEnd(Digits) == other.Id.TrimEnd(Digits)));
    }

    /// <summary>Two states that are named beside each other, like "tray_black" and "tray_bright", have exactly one size.</summary>
    public bool IsTwinOf(DrawnPart other) => Area == other.Area && !IsWide && Id.Split('_')[0] == other.Id.Split('_')[0];

    /// <summary>Whether it stands or lies on a piece of furniture that is drawn behind it.</summary>
    public bool LiesOn(DrawnPart other) =>
        Area.MidX > other.Area.Left && Area.MidX < other.Area.Right && Area.Bottom <= other.Area.Bottom + 5 && Area.Bottom > other.Area.Top - 10
        && Area.Width * Area.Height < other.Area.Width * other.Area.Height;

    private static bool IsNamedAfter(string id, string other) => id.StartsWith(other + "_", StringComparison.Ordinal);

    private static IEnumerable<DrawnPart> Parts(XElement parent, Drawing drawing)
    {
        foreach (var element in parent.Elements())
        {
            if (element.Attribute("id")?.Value is not { } id || element.Name.LocalName is not ("g" or "rect")) continue;
            var isPlace = element.Name.LocalName == "rect";
            var area = isPlace ? Place(element) : drawing.Find(id)?.Bounds ?? SKRect.Empty;
            if (!isPlace) area.Offset(-Corner.X, -Corner.Y);
            if (area.MidY > RoomHeight) area.Offset(0, -ViewTop);
            yield return new DrawnPart(id, area, isPlace, isPlace ? [] : [.. Parts(element, drawing)]);
        }
    }

    private static SKRect Place(XElement rect)
    {
        float Number(string name) => float.Parse(rect.Attribute(name)?.Value ?? "0", System.Globalization.CultureInfo.InvariantCulture);
        return SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height"));
    }
}
