namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>One chord of a tune. Start and length are in beats, tones in half tones above the root.</summary>
internal sealed record Chord(double Start, double Length, int Root, int Bass, int[] Tones)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["6"] = [0, 4, 7, 9], ["maj7"] = [0, 4, 7, 11], ["7"] = [0, 4, 7, 10], ["7b9"] = [0, 4, 7, 10, 13],
        ["m"] = [0, 3, 7], ["m6"] = [0, 3, 7, 9], ["m7"] = [0, 3, 7, 10], ["mM7"] = [0, 3, 7, 11],
        ["m7b5"] = [0, 3, 6, 10], ["o7"] = [0, 3, 6, 9], ["sus4"] = [0, 5, 7], ["madd9"] = [0, 2, 3, 7],
    };

    /// <summary>Reads "F6 | Am7 Abo7 | Cm7/Bb": the chords of a bar share it evenly.</summary>
    public static List<Chord> Read(string text, int beatsPerBar)
    {
        var chords = new List<Chord>();
        var beat = 0.0;
        foreach (var bar in text.Split('|'))
        {
            var names = bar.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
            foreach (var name in names)
            {
                var length = (double)beatsPerBar / names.Length;
                chords.Add(Read(name, beat, length));
                beat += length;
            }
        }
        return chords;
    }

    /// <summary>All tones within the octave round the centre, so that neighbours move by small steps.</summary>
    public IEnumerable<int> Voicing(int centre)
    {
        // The bass has the root already; without it four-note chords sound lighter.
        foreach (var tone in Tones.Length > 3 ? Tones[1..] : Tones) yield return Near(Root + tone, centre);
    }

    public static int Near(int pitch, int centre) => centre - 6 + ((pitch - centre + 6) % 12 + 12) % 12;

    private static Chord Read(string name, double start, double length)
    {
        var parts = name.Split('/');
        var root = Pitch.ParseClass(parts[0], out var used);
        var bass = parts.Length > 1 ? Pitch.ParseClass(parts[1], out _) : root;
        return new Chord(start, length, root, bass, Kinds[parts[0][used..]]);
    }
}
