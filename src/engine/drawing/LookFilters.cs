using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Keeps the colour changes that looks ask for, so that a fading grey makes no garbage.</summary>
internal sealed class LookFilters : IDisposable
{
    private const int Steps = 32;
    private const int Enough = 256;

    private readonly Dictionary<(int Grey, int Solid, uint Colour), SKColorFilter> filters = [];

    public SKColorFilter? Find(in SpriteLook look)
    {
        var (grey, solid) = (Step(look.Grey), Step(look.Solid));
        if (grey == 0 && solid == 0) return null;
        var key = (grey, solid, solid == 0 ? 0 : ColourRamp.Pack(look.SolidColour));
        if (filters.TryGetValue(key, out var filter)) return filter;
        // What was gathered with one of them is still to be drawn, so they go when nobody holds them.
        if (filters.Count >= Enough) filters.Clear();
        return filters[key] = Make(grey / (float)Steps, solid / (float)Steps, look.SolidColour);
    }

    public void Dispose()
    {
        foreach (var filter in filters.Values) filter.Dispose();
        filters.Clear();
    }

    private static int Step(float factor) => (int)MathF.Round(Math.Clamp(factor, 0, 1) * Steps);

    private static SKColorFilter Make(float grey, float solid, Rgba colour)
    {
        // How bright red, green and blue look to the eye.
        var (own, r, g, b) = (1 - solid, 0.213f * grey * (1 - solid), 0.715f * grey * (1 - solid), 0.072f * grey * (1 - solid));
        var rest = own * (1 - grey);
        return SKColorFilter.CreateColorMatrix(
        [
            r + rest, g, b, 0, colour.R * solid,
            r, g + rest, b, 0, colour.G * solid,
            r, g, b + rest, 0, colour.B * solid,
            0, 0, 0, 1, 0,
        ]);
    }
}
