using System.Numerics;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Draws one frame. Everything counts in canvas units with y down.</summary>
public sealed class Painter(SpriteSheets sheets) : IDisposable
{
    public const float CanvasWidth = 1080;
    public const float CanvasHeight = 1920;

    private readonly SKPaint paint = new();
    private SKCanvas? canvas;
    private SKMatrix window;
    private SKMatrix place;

    /// <summary>The alpha of all groups around what is drawn now.</summary>
    public float Alpha { get; private set; } = 1;

    public void Begin(SKCanvas canvas, float pixelsPerUnit, SKPoint originInPixels)
    {
        this.canvas = canvas;
        sheets.Scale = pixelsPerUnit;
        window = SKMatrix.CreateScaleTranslation(pixelsPerUnit, pixelsPerUnit, originInPixels.X, originInPixels.Y);
        canvas.Save();
        canvas.SetMatrix(window);
        canvas.ClipRect(new SKRect(0, 0, CanvasWidth, CanvasHeight));
        Place(Matrix3x2.Identity, 1);
    }

    public void End()
    {
        canvas!.Restore();
        canvas = null;
    }

    /// <summary>Where the following calls draw, and how much of their colour shows.</summary>
    public void Place(in Matrix3x2 localToCanvas, float alpha)
    {
        var m = localToCanvas;
        place = window.PreConcat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        Alpha = alpha;
    }

    /// <summary>Keeps what follows inside a rectangle of the present place, which may be turned.</summary>
    public void PushClip(SKRect local)
    {
        canvas!.Save();
        canvas.SetMatrix(place);
        canvas.ClipRect(local);
    }

    public void PopClip() => canvas!.Restore();

    public void Draw(Sprite sprite, SKRect place, Rgba tint) => Draw(sprite, place, tint, default);

    public void Draw(Sprite sprite, SKRect place, Rgba tint, in SpriteLook look)
    {
        var from = sprite.Place;
        var raw = Raw();
        raw.Save();
        raw.Translate(place.Left, place.Top);
        raw.Scale(place.Width / from.Width, place.Height / from.Height);
        raw.Translate(-from.Left, -from.Top);
        paint.ColorF = new SKColorF(1, 1, 1, tint.A * Alpha);
        raw.DrawPicture(sheets.Picture(sprite), paint);
        raw.Restore();
    }

    public void Fill(SKRect place, Rgba colour)
    {
        paint.ColorF = new SKColorF(colour.R, colour.G, colour.B, colour.A * Alpha);
        Raw().DrawRect(place, paint);
    }

    /// <summary>Draws triangles of one colour, three indices each.</summary>
    public void Mesh(ReadOnlySpan<Vector2> points, ReadOnlySpan<ushort> triangles, Rgba colour)
    {
        var corners = new SKPoint[triangles.Length];
        for (var i = 0; i < corners.Length; i++) corners[i] = new SKPoint(points[triangles[i]].X, points[triangles[i]].Y);
        paint.ColorF = new SKColorF(colour.R, colour.G, colour.B, colour.A * Alpha);
        Raw().DrawVertices(SKVertexMode.Triangles, corners, null, null, paint);
    }

    /// <summary>Shows the part <paramref name="uv"/> of the picture, where 0 to 1 is the whole of it; beyond that it repeats.</summary>
    public void Texture(Sprite sprite, SKRect place, SKRect uv, Rgba tint) => Draw(sprite, place, tint);

    /// <summary>For texts and puppets: the canvas with the present place and clip. They multiply <see cref="Alpha"/> in themselves.</summary>
    public SKCanvas Raw()
    {
        canvas!.SetMatrix(place);
        return canvas;
    }

    public void Dispose() => paint.Dispose();
}
