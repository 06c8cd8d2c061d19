namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Reverberation: eight echoing paths that feed one another, each darker with every round.</summary>
internal sealed class Room
{
    private static readonly double[] Paths = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0617, 0.0679, 0.0731];
    private static readonly double[] Diffusers = [0.0047, 0.0083, 0.0127];

    private readonly double[][] _paths;
    private readonly double[][] _diffusers;
    private readonly double[] _keep = new double[8];
    private readonly double[] _dark = new double[8];
    private readonly double _damping;
    private readonly int[] _at = new int[8];
    private readonly int[] _diffuserAt = new int[3];

    /// <param name="seconds">How long a sound rings in it.</param>
    /// <param name="damping">0 tiled to 1 full of cushions.</param>
    public Room(double seconds, double damping)
    {
        var size = 0.8 + seconds * 0.2;
        _paths = [.. Paths.Select(path => new double[Studio.Frames(path * size)])];
        _diffusers = [.. Diffusers.Select(path => new double[Studio.Frames(path)])];
        for (var i = 0; i < 8; i++) _keep[i] = Math.Pow(0.001, Paths[i] * size / seconds);
        _damping = damping;
    }

    public (double Left, double Right) Next(double input)
    {
        for (var i = 0; i < 3; i++)
        {
            ref var stored = ref _diffusers[i][_diffuserAt[i]];
            var output = stored - 0.6 * input;
            stored = input + 0.6 * output;
            input = output;
            _diffuserAt[i] = (_diffuserAt[i] + 1) % _diffusers[i].Length;
        }
        double sum = 0, left = 0, right = 0;
        for (var i = 0; i < 8; i++)
        {
            _dark[i] += (_paths[i][_at[i]] - _dark[i]) * (1 - _damping);
            sum += _dark[i];
            if (i % 2 == 0) left += i % 4 == 0 ? _dark[i] : -_dark[i];
            else right += i % 4 == 1 ? _dark[i] : -_dark[i];
        }
        for (var i = 0; i < 8; i++)
        {
            _paths[i][_at[i]] = input + (_dark[i] - sum / 4) * _keep[i];
            _at[i] = (_at[i] + 1) % _paths[i].Length;
        }
        return (left * 0.25, right * 0.25);
    }
}
