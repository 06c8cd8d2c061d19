using SkiaSharp;

namespace BrassKey.Workbench.Bench;

/// <summary>
/// Always the same work, done in turns with what is measured: a machine that has much else to do slows both. What counts is what
/// the processor did, not how long it was away.
/// </summary>
internal static class Yardstick
{
    private const int Side = 256;

    /// <summary>To draw so many takes a hundredth of a second on a machine with nothing else to do.</summary>
    private const int Pictures = 24;

    /// <summary>How much of such a machine's core something takes that lasts a second: the middle one of some rounds.</summary>
    public static double Percent(Action second, int rounds)
    {
        using var window = SKSurface.Create(new SKImageInfo(Side * 2, Side * 2));
        using var drawn = SKSurface.Create(new SKImageInfo(Side, Side));
        drawn.Canvas.Clear(new SKColor(200, 120, 40, 90));
        using var picture = drawn.Snapshot();
        var ratios = new double[rounds];
        for (var round = 0; round < rounds; round++) ratios[round] = Work(second) / Work(() => Draw(window.Canvas, picture));
        Array.Sort(ratios);
        return ratios[rounds / 2];
    }

    private static void Draw(SKCanvas canvas, SKImage picture)
    {
        for (var i = 0; i < Pictures; i++)
        {
            canvas.ResetMatrix();
            canvas.RotateDegrees(i, Side, Side);
            canvas.DrawImage(picture, Side / 2, Side / 2, new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    private static double Work(Action work)
    {
        var before = Environment.CpuUsage.TotalTime;
        work();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
