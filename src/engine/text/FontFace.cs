using System.Collections.Concurrent;
using SkiaSharp;

namespace BrassKey.Engine.Text;

/// <summary>One face with its weights. Files are opened when the first letter is asked for.</summary>
public sealed class FontFace
{
    // The shaper keeps every typeface for the life of the process, so a file is never opened twice.
    private static readonly ConcurrentDictionary<string, SKTypeface> Opened = new();

    private readonly string regularFile;
    private readonly string boldFile;
    private readonly (int First, int Last) except;
    private SKTypeface? regular;
    private SKTypeface? bold;
    private SKFont? probe;

    internal FontFace(string name, string folder, FontEntry entry)
    {
        Name = name;
        Scale = entry.Scale;
        except = entry.Except is [var first, var last] ? (first, last) : (-1, -1);
        regularFile = Path.GetFullPath(entry.Regular, Path.GetFullPath(folder));
        boldFile = Path.GetFullPath(entry.Bold ?? entry.Regular, Path.GetFullPath(folder));
    }

    public string Name { get; }

    internal float Scale { get; }

    public bool Has(int codePoint) =>
        (codePoint < except.First || codePoint > except.Last) && (probe ??= new SKFont(Typeface(true))).ContainsGlyph(codePoint);

    internal SKTypeface Typeface(bool heavy) =>
        heavy ? bold ??= Open(boldFile) : regular ??= Open(regularFile);

    private static SKTypeface Open(string file) => Opened.GetOrAdd(file, static path =>
        SKTypeface.FromFile(path) ?? throw new InvalidDataException($"{path} is no readable font."));
}
