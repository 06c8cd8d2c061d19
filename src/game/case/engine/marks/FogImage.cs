using SkiaSharp;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>Covers its rectangle but for two soft holes.</summary>
public sealed class FogImage : Graphic
{
    private static readonly float[] Edge = [0.55f, 1];

    private readonly SKPaint fog = new();
    private readonly SKPaint hole = new() { IsAntialias = true, BlendMode = SKBlendMode.DstOut };

    public FogImage() => hole.Shader = SKShader.CreateRadialGradient(
        SKPoint.Empty, 1, [SKColors.Black, SKColors.Transparent], Edge, SKShaderTileMode.Clamp);

    [Authored] public float Radius { get; set; } = 150;

    /// <summary>The middles of the holes (x, y, x, y), from 0 to 1, y up. At first they are far outside.</summary>
    public Vector4 Target { get; set; } = new(-10);

    protected override void Draw(Painter painter)
    {
        var canvas = painter.Raw();
        var area = Area;
        fog.ColorF = new SKColorF(Color.R, Color.G, Color.B, Color.A * painter.Alpha);
        // The holes are cut into the fog alone, not into the scene below.
        canvas.SaveLayer(area, null);
        canvas.DrawRect(area, fog);
        Cut(canvas, area, Target.X, Target.Y);
        Cut(canvas, area, Target.Z, Target.W);
        canvas.Restore();
        painter.Tell(new Trace(HashCode.Combine(fog.ColorF, Radius, Target), area));
    }

    protected override void Destroyed()
    {
        fog.Dispose();
        hole.Shader?.Dispose();
        hole.Dispose();
    }

    private void Cut(SKCanvas canvas, SKRect area, float x, float y)
    {
        canvas.Save();
        canvas.Translate(area.Left + (x * area.Width), area.Bottom - (y * area.Height));
        canvas.Scale(Radius);
        canvas.DrawCircle(0, 0, 1, hole);
        canvas.Restore();
    }
}
