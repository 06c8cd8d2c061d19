using SkiaSharp;

namespace BrassKey.Engine.Puppets;

/// <summary>A motion as a row of pictures, for authors to look at.</summary>
public static class PuppetStrip
{
    private const float Margin = 0.2f;

    private static readonly SKColor Wall = new(0x7c, 0xbc, 0xb5);
    private static readonly SKColor Floor = new(0x37, 0x85, 0x8a);

    /// <param name="data">The puppet.</param>
    /// <param name="motion">The name of one of its motions.</param>
    /// <param name="frames">How many pictures, spread evenly over one pass.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit becomes.</param>
    /// <param name="skin">The first one when not given.</param>
    /// <exception cref="PuppetException">The puppet has no such motion.</exception>
    public static SKBitmap Draw(PuppetData data, string motion, int frames = 8, float pixelsPerUnit = 1, string skin = "")
    {
        var puppet = new Puppet { Data = data, Skin = skin };
        if (!puppet.Play(motion, loop: true)) throw new PuppetException($"The puppet \"{data.Key}\" has no motion \"{motion}\".");
        var margin = puppet.Size.Y * Margin;
        // Wide enough for one who lies down.
        var width = Math.Max(puppet.Size.X, puppet.Size.Y) + margin;
        var height = puppet.Size.Y + (2 * margin);
        var strip = new SKBitmap((int)(width * frames * pixelsPerUnit), (int)(height * pixelsPerUnit));
        using var canvas = new SKCanvas(strip);
        using var floor = new SKPaint { Color = Floor };
        canvas.Clear(Wall);
        canvas.Scale(pixelsPerUnit);
        canvas.DrawRect(0, height - margin, width * frames, margin, floor);
        for (var i = 0; i < frames; i++)
        {
            puppet.Time = puppet.LengthOf(motion) * i / frames;
            canvas.Save();
            canvas.Translate(width * (i + 0.5f), margin + puppet.Height);
            puppet.Draw(canvas, Rgba.White, pixelsPerUnit);
            canvas.Restore();
        }

        return strip;
    }

    /// <summary>Writes the row as a PNG file.</summary>
    public static void Save(
        string file, PuppetData data, string motion, int frames = 8, float pixelsPerUnit = 1, string skin = "")
    {
        using var strip = Draw(data, motion, frames, pixelsPerUnit, skin);
        using var stream = File.Create(file);
        strip.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
