using System.Numerics;

namespace BrassKey.Engine.Drawing;

/// <summary>A colour for each point of a picture, whose corners are (0, 0) and (1, 1).</summary>
internal readonly record struct ColourRamp(Rgba From, Rgba To, Vector2 Direction, float Start)
{
    public static ColourRamp Plain(Rgba colour) => new(colour, colour, Vector2.Zero, 0);

    /// <summary>From one colour to the other, the ends just at the outermost corners.</summary>
    public static ColourRamp Across(Rgba from, Rgba to, float degrees)
    {
        var (y, x) = MathF.SinCos(degrees * MathF.PI / 180);
        var reach = Math.Abs(x) + Math.Abs(y);
        return new ColourRamp(from, to, new Vector2(x, y) / reach, 0.5f - ((x + y) / (2 * reach)));
    }

    public uint At(Vector2 point) => Pack(From == To ? From : Rgba.Lerp(From, To, Vector2.Dot(point, Direction) + Start));

    public static uint Pack(Rgba colour) =>
        (Byte(colour.A) << 24) | (Byte(colour.R) << 16) | (Byte(colour.G) << 8) | Byte(colour.B);

    private static uint Byte(float part) => (uint)((Math.Clamp(part, 0, 1) * 255) + 0.5f);
}
