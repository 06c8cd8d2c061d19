/*
 * An immutable colour with conversion from and to hexadecimal text, and blending.
 */
using System.Globalization;

namespace BrassKey.Engine;

/// <summary>A colour of four parts from 0 to 1, not premultiplied.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Black = new(0, 0, 0);
    /// <summary>
    /// White without opacity, so a blend from here to White changes only the alpha.
    /// </summary>
    public static readonly Rgba Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParse(string? text, out Rgba colour)
    {
        colour = default;
        if (text is not { Length: 7 or 9 } || text[0] != '#') return false;
        if (!uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        // Six digits get a full alpha: 8A5435 becomes 8A5435FF, and both lengths are then split
        // alike.
        if (text.Length == 7) bits = (bits << 8) | 0xFF;
        colour = new Rgba((bits >> 24) / 255f, ((bits >> 16) & 0xFF) / 255f, ((bits >> 8) & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    public static Rgba Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is no colour; write #RRGGBB or #RRGGBBAA.");

    /// <summary>
    /// The part is not clamped: 0 gives the first colour, 1 the second, and values outside go
    /// beyond them.
    /// </summary>
    public static Rgba Lerp(Rgba from, Rgba to, float part) => new(
        from.R + ((to.R - from.R) * part),
        from.G + ((to.G - from.G) * part),
        from.B + ((to.B - from.B) * part),
        from.A + ((to.A - from.A) * part));

    public Rgba WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>The eight-digit text "#RRGGBBAA" in capitals.</summary>
    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    /// <summary>
    /// Clamps first, since a part outside 0 to 1 would not fit a byte; 0.5 gives 127.5, rounded to
    /// 128, or 80 in hexadecimal.
    /// </summary>
    private static byte Byte(float part) => (byte)Math.Round(Math.Clamp(part, 0, 1) * 255);
}
