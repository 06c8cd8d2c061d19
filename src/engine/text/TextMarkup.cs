/*
 * Turns a written string into the flat list of letters that gets laid out, each carrying its
 * finished look. The public Read walks the text once and hands whatever stands between angle
 * brackets to the private Read, which yields a Tag or null. Tags still open are kept in a list,
 * from which the current look is worked out after each change.
 */
using System.Globalization;
using System.Text;

namespace BrassKey.Engine.Text;

/// <summary>Takes the tags out of a text: size, color, b, i and sprite. Unknown tags stay as text.</summary>
internal static class TextMarkup
{
    public const int IconCharacter = 0xFFFC;

    private static readonly Dictionary<string, Rgba> Colours = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Rgba.White,
        ["black"] = Rgba.Black,
        ["red"] = Rgba.Parse("#FF0000"),
        ["green"] = Rgba.Parse("#008000"),
        ["blue"] = Rgba.Parse("#0000FF"),
        ["yellow"] = Rgba.Parse("#FFFF00"),
        ["orange"] = Rgba.Parse("#FFA500"),
        ["grey"] = Rgba.Parse("#808080"),
    };

    public static List<TextLetter> Read(string text, bool obeyTags, bool bold, bool italic)
    {
        var letters = new List<TextLetter>(text.Length);
        var open = new List<Tag>();
        var plain = new TextSpan(null, null, bold, italic);
        var span = plain;
        for (var at = 0; at < text.Length;)
        {
            // The order matters: RemoveLast changes the list, so it runs only for a tag that
            // parsed. A closing tag without an open partner stays as text, as does the first
            // bracket of "a < b <b>", while the tag after it still counts.
            if (obeyTags && text[at] == '<' && text.IndexOf('>', at) is > 0 and var end
                && Read(text.AsSpan(at + 1, end - at - 1)) is { } tag
                && (!tag.Closes || open.RemoveLast(other => other.Name == tag.Name)))
            {
                at = end + 1;
                if (tag.Icon is { } icon)
                {
                    // The end lies behind the whole tag, so typing shows the picture only once all
                    // of its tag is counted.
                    letters.Add(new TextLetter(IconCharacter, at, span with { Icon = icon }));
                    continue;
                }
                if (!tag.Closes) open.Add(tag);
                // Folding anew from the plain look lets tags close out of order: "<b><i></b>"
                // leaves italic alone. The innermost size or colour wins.
                span = open.Aggregate(plain, (look, outer) => outer.Apply(look));
                continue;
            }
            // A lone surrogate decodes to U+FFFD with length 1, so the loop still advances.
            Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out var length);
            at += length;
            if (rune.Value != '\r') letters.Add(new TextLetter(rune.Value, at, span));
        }
        return letters;
    }

    private static Tag? Read(ReadOnlySpan<char> tag)
    {
        var equals = tag.IndexOf('=');
        if (equals < 0)
            return tag switch
            {
                "b" or "i" => new Tag(tag.ToString()),
                "/b" or "/i" or "/size" or "/color" => new Tag(tag[1..].ToString(), Closes: true),
                _ => null,
            };
        var value = tag[(equals + 1)..].Trim('"').ToString();
        // A value that fails its guard falls through to null. Sprite numbers take digits only,
        // hence are never negative, which TextBlock relies on to tell pictures from letters.
        return tag[..equals] switch
        {
            "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size)
                && size is > 0 and < 1000 => new Tag("size", Size: size),
            "color" when Rgba.TryParse(value, out var colour) || Colours.TryGetValue(value, out colour)
                => new Tag("color", Colour: colour),
            "sprite" when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var icon)
                => new Tag("sprite", Icon: icon),
            _ => null,
        };
    }

    private static bool RemoveLast(this List<Tag> open, Predicate<Tag> match)
    {
        var index = open.FindLastIndex(match);
        if (index >= 0) open.RemoveAt(index);
        return index >= 0;
    }

    private sealed record Tag(string Name, float? Size = null, Rgba? Colour = null, int? Icon = null, bool Closes = false)
    {
        public TextSpan Apply(TextSpan span) => new(
            Size ?? span.Size, Colour ?? span.Colour, span.Bold || Name == "b", span.Italic || Name == "i");
    }
}
