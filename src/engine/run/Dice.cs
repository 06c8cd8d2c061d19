namespace BrassKey.Engine.Run;

/// <summary>All chance of a game. The same seed gives the same game.</summary>
public sealed class Dice(int seed)
{
    private readonly Random random = new(seed);

    /// <summary>The running game's dice.</summary>
    public static Dice Current => GameRun.Current.Dice;

    /// <summary>A whole number from <paramref name="min"/> up to, but without, <paramref name="max"/>; equal bounds give that bound.</summary>
    public int Range(int min, int max) => min == max ? min : random.Next(Math.Min(min, max), Math.Max(min, max));

    /// <summary>A number between the bounds, both included.</summary>
    public float Range(float min, float max) => min + ((max - min) * (random.Next(0x1000001) / (float)0x1000000));

    /// <summary>A number from 0 up to, but without, 1.</summary>
    public double Next() => random.NextDouble();
}
