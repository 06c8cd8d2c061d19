namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Notes as half tones, 69 being the A of 440 Hz.</summary>
internal static class Pitch
{
    private const string Steps = "C D EF G A B";

    public static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>Reads names such as "A4", "F#5" and "Bb3".</summary>
    public static int Parse(string name)
    {
        var step = ParseClass(name, out var used);
        return step + 12 * (int.Parse(name.AsSpan(used)) + 1);
    }

    /// <summary>Reads the letter and its sign alone: 0 is C. A flat C is -1, so that it keeps its octave.</summary>
    public static int ParseClass(string name, out int used)
    {
        var step = Steps.IndexOf(name[0]);
        if (step < 0) throw new FormatException($"'{name}' is no note");
        used = 1;
        if (name.Length > 1 && name[1] is ('#' or 'b'))
        {
            step += name[1] == '#' ? 1 : -1;
            used = 2;
        }
        return step;
    }
}
