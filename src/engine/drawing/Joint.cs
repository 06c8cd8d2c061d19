using System.Globalization;
using System.Numerics;
using ShimSkiaSharp;
using Svg.Skia;

namespace BrassKey.Engine.Drawing;

/// <summary>The point by which a group of a drawing hangs, and around which it turns.</summary>
internal static class Joint
{
    private const string Mark = "data-pivot";

    public static bool IsIn(SvgSceneNode node) => node.Element?.CustomAttributes.ContainsKey(Mark) == true;

    /// <summary>Where it is, in the units of the drawing.</summary>
    /// <exception cref="FormatException">It isn't written as two numbers.</exception>
    public static Vector2 Of(SvgSceneNode node)
    {
        var text = node.Element!.CustomAttributes[Mark];
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 2 || !float.TryParse(words[0], CultureInfo.InvariantCulture, out var x)
            || !float.TryParse(words[1], CultureInfo.InvariantCulture, out var y))
            throw new FormatException($"The joint of \"{node.ElementId}\" is \"{text}\"; it takes two numbers.");
        var place = node.TotalTransform.MapPoint(new SKPoint(x, y));
        return new Vector2(place.X, place.Y);
    }
}
