/*
 * Answers each mono sample with a stereo pair that holds only the echo, not the sound itself. Next
 * smears the input through three diffusers, reads the oldest sample of each path, dulls it,
 * spreads it over left and right and feeds it back with the new input. The buffers live on between
 * calls, so Next must run once per frame, in order.
 */
namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Reverberation: eight echoing paths that feed one another, each darker with every round.</summary>
internal sealed class Room
{
    private static readonly double[] Paths = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0617, 0.0679, 0.0731];
    private static readonly double[] Diffusers = [0.0047, 0.0083, 0.0127];

    private readonly double[][] paths;
    private readonly double[][] diffusers;
    private readonly double[] keep = new double[8];
    private readonly double[] dark = new double[8];
    private readonly double damping;
    private readonly int[] at = new int[8];
    private readonly int[] diffuserAt = new int[3];

    /// <param name="seconds">How long a sound rings in it.</param>
    /// <param name="damping">0 tiled to 1 full of cushions.</param>
    public Room(double seconds, double damping)
    {
        var size = 0.8 + seconds * 0.2;
        paths = [.. Paths.Select(path => new double[Studio.Frames(path * size)])];
        diffusers = [.. Diffusers.Select(path => new double[Studio.Frames(path)])];
        // A round through a path must lose its share of 60 dB: at 2 seconds size is 1.2, and the
        // first path keeps 0.001 to the power 0.0178, about 0.88.
        for (var i = 0; i < 8; i++) keep[i] = Math.Pow(0.001, Paths[i] * size / seconds);
        this.damping = damping;
    }

    public (double Left, double Right) Next(double input)
    {
        for (var i = 0; i < 3; i++)
        {
            ref var stored = ref diffusers[i][diffuserAt[i]];
            var output = stored - 0.6 * input;
            stored = input + 0.6 * output;
            input = output;
            diffuserAt[i] = (diffuserAt[i] + 1) % diffusers[i].Length;
        }
        double sum = 0, left = 0, right = 0;
        for (var i = 0; i < 8; i++)
        {
            dark[i] += (paths[i][at[i]] - dark[i]) * (1 - damping);
            sum += dark[i];
            if (i % 2 == 0) left += i % 4 == 0 ? dark[i] : -dark[i];
            else right += i % 4 == 1 ? dark[i] : -dark[i];
        }
        for (var i = 0; i < 8; i++)
        {
            // Taking a quarter of the sum from each of eight values mixes them without changing
            // their energy, so the mix itself cannot make the echo grow.
            paths[i][at[i]] = input + (dark[i] - sum / 4) * keep[i];
            at[i] = (at[i] + 1) % paths[i].Length;
        }
        return (left * 0.25, right * 0.25);
    }
}
