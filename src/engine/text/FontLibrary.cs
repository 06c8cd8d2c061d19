using System.Globalization;
using System.Text;
using System.Text.Json;

namespace BrassKey.Engine.Text;

/// <summary>
/// The fonts that the game ships; those of the machine are never used. The language decides who is asked first, because
/// Chinese, Japanese and Korean share characters and draw them differently.
/// </summary>
public sealed class FontLibrary
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web);

    private readonly FontTable table;
    private readonly Dictionary<string, FontFace> faces;
    private readonly Dictionary<int, FontFace?> found = [];
    private FontFace[] order;

    /// <param name="folder">The folder with "fonts.json" and the files that it names.</param>
    public FontLibrary(string folder)
    {
        folder = new DirectoryInfo(folder).ResolveLinkTarget(returnFinalTarget: true)?.FullName ?? folder;
        var index = Path.Combine(folder, "fonts.json");
        table = JsonSerializer.Deserialize<FontTable>(File.ReadAllBytes(index), Options)
            ?? throw new InvalidDataException($"{index} is empty.");
        faces = table.Faces.ToDictionary(face => face.Key, face => new FontFace(face.Key, folder, face.Value));
        order = OrderFor(Language);
    }

    /// <summary>The English name of the language that texts are shown in.</summary>
    public string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            order = OrderFor(value);
            found.Clear();
            Revision++;
        }
    } = "English";

    /// <summary>Whether the language's letters come in bold alone, so that everything beside them has to be bold, too.</summary>
    internal bool OnlyBold => table.OnlyBold.Contains(Language);

    /// <summary>Changes with the language: a layout made before must be made again.</summary>
    internal int Revision { get; private set; }

    /// <summary>The face that draws characters which no font has.</summary>
    internal FontFace Fallback => order[0];

    /// <summary>
    /// Does what the first text of a process has to wait for, on another thread: Skia looks through the machine's fonts, though
    /// nobody asks for them, and the layouter unpacks its tables.
    /// </summary>
    public static Task WarmUp(string folder) => Task.Run(() =>
    {
        using var text = new TextBlock(new FontLibrary(folder)) { Text = "Brass Key Hotel" };
        return text.PreferredWidth;
    });

    /// <summary>The first face of the language's order that has the character.</summary>
    public FontFace? FaceFor(int codePoint)
    {
        if (found.TryGetValue(codePoint, out var face)) return face;
        face = Array.Find(order, candidate => candidate.Has(codePoint));
        found.Add(codePoint, face);
        return face;
    }

    /// <summary>The characters of a text that no font can draw, each once.</summary>
    public string Missing(string text)
    {
        var missing = new StringBuilder();
        foreach (var rune in text.EnumerateRunes().Distinct())
            if (!IsInvisible(rune) && FaceFor(rune.Value) is null) missing.Append(rune);
        return missing.ToString();
    }

    /// <summary>Controls, joiners and marks of direction steer the layout and need no glyph.</summary>
    internal static bool IsInvisible(Rune rune) =>
        Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
        || rune.Value is >= 0xFE00 and <= 0xFE0F;

    private FontFace[] OrderFor(string language) =>
        [.. table.First.GetValueOrDefault(language, []).Concat(table.Order).Distinct().Select(name => faces[name])];
}
