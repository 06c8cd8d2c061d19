/*
 * Filters samples one at a time. LowPass, HighPass and BandPass work out the coefficients from
 * Angle, and the constructor divides them by a0 so that Next need not. Next keeps what the past
 * still adds in z1 and z2, so samples must come in order, and a Filter used again goes on from
 * where the last sound left it.
 */
namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>A second-order filter.</summary>
internal sealed class Filter
{
    private readonly double b0, b1, b2, a1, a2;
    private double z1, z2;

    private Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter LowPass(double frequency, double quality = 0.7)
    {
        var (cos, alpha) = Angle(frequency, quality);
        return new Filter((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double frequency, double quality = 0.7)
    {
        var (cos, alpha) = Angle(frequency, quality);
        return new Filter((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter BandPass(double frequency, double quality)
    {
        var (cos, alpha) = Angle(frequency, quality);
        return new Filter(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public double Next(double input)
    {
        var output = b0 * input + z1;
        z1 = b1 * input - a1 * output + z2;
        z2 = b2 * input - a2 * output;
        return output;
    }

    public void Run(float[] sound)
    {
        for (var i = 0; i < sound.Length; i++) sound[i] = (float)Next(sound[i]);
    }

    private static (double Cos, double Alpha) Angle(double frequency, double quality)
    {
        // The cap at 0.45 of the rate, 14400 Hz at 32000, keeps the angle below half a turn, so
        // the sine stays above zero for higher frequencies too.
        var (sin, cos) = Math.SinCos(2 * Math.PI * Math.Min(frequency, Studio.Rate * 0.45) / Studio.Rate);
        return (cos, sin / (2 * quality));
    }
}
