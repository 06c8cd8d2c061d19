namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>What every part of the studio agrees on.</summary>
internal static class Studio
{
    public const int Rate = 32000;

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    public static double FromDecibels(double decibels) => Math.Pow(10, decibels / 20);
}
