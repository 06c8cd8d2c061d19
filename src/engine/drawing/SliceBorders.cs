using System.Globalization;

namespace BrassKey.Engine.Drawing;

/// <summary>What keeps its size at the four sides when a picture is drawn larger or smaller, in the drawing's units.</summary>
public readonly record struct SliceBorders(float Left, float Top, float Right, float Bottom)
{
    /// <summary>Reads "left top right bottom".</summary>
    public static SliceBorders Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var sides = new float[4];
        for (var i = 0; i < 4; i++)
        {
            if (words.Length != 4 || !float.TryParse(words[i], CultureInfo.InvariantCulture, out sides[i]) || !(sides[i] >= 0))
                throw new FormatException($"\"{text}\" names no borders; write four numbers: left top right bottom.");
        }
        return new SliceBorders(sides[0], sides[1], sides[2], sides[3]);
    }
}
