using System.Globalization;

namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>
/// Reads a written line of music: "C5/1.5 E5'/.5 -/2 | G4+B4!/4". A note is followed by its length in beats, "-" is a
/// rest, "+" joins notes, "'" plays short, "!" plays louder, "|" ends a bar and must stand where the bar does end.
/// </summary>
internal static class Phrase
{
    public static List<Note> Read(string text, int beatsPerBar)
    {
        var notes = new List<Note>();
        var beat = 0.0;
        foreach (var word in text.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (Math.Abs(beat / beatsPerBar - Math.Round(beat / beatsPerBar)) > 1e-6)
                    throw new FormatException($"A bar ends at beat {beat} in: {text}");
                continue;
            }
            var slash = word.IndexOf('/');
            var length = double.Parse(word.AsSpan(slash + 1), CultureInfo.InvariantCulture);
            var names = word[..slash];
            if (names != "-")
            {
                var sounding = names.Contains('\'') ? length * 0.45 : length * 0.95;
                var force = names.Contains('!') ? 1.25 : 1;
                foreach (var name in names.Replace("'", "").Replace("!", "").Split('+'))
                    notes.Add(new Note(beat, sounding, Pitch.Parse(name), force));
            }
            beat += length;
        }
        return notes;
    }
}
