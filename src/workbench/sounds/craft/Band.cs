using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Plays written music onto a tape, a little unevenly, as people do.</summary>
internal sealed class Band(Tape tape, double tempo, int beatsPerBar, double swing = 0.5, int seed = 1)
{
    public Random Random { get; } = new(seed);

    /// <summary>Where a beat falls, in seconds. With swing the second half of a beat comes late.</summary>
    public double Time(double beat)
    {
        var whole = Math.Floor(beat);
        var part = beat - whole;
        part = part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing);
        return (whole + part) * 60 / tempo;
    }

    /// <summary>A written line, see <see cref="Phrase"/>, from the given bar on.</summary>
    public void Play(IInstrument instrument, string phrase, int bar, Seat seat, int transpose = 0)
    {
        var notes = Phrase.Read(phrase, beatsPerBar);
        var middle = notes.Average(note => note.Pitch);
        foreach (var note in notes)
        {
            // A line grows as it rises and breathes between the beats.
            var force = note.Force * (1 + 0.018 * (note.Pitch - middle)) * (note.Start % 1 == 0 ? 1 : 0.92);
            Play(instrument, bar * beatsPerBar + note.Start, note.Length, note.Pitch + transpose, force, seat);
        }
    }

    public void Play(IInstrument instrument, double beat, double length, int pitch, double force, Seat seat)
    {
        var start = Time(beat);
        var sound = instrument.Play(pitch, Time(beat + length) - start, Uneven(force), Random);
        tape.Add(sound, start + Late(), seat);
    }

    /// <summary>Chords in a rhythm that repeats: each character is half a beat, "x" a short stroke, "o" one that rings.</summary>
    public void Comp(IInstrument instrument, List<Chord> chords, int bar, string rhythm, int centre, double force, Seat seat)
    {
        var end = chords[^1].Start + chords[^1].Length;
        for (var half = 0; half < end * 2; half++)
        {
            var stroke = rhythm[half % rhythm.Length];
            if (stroke is not ('x' or 'o')) continue;
            var beat = half / 2.0;
            // A stroke just before a change already plays the new chord.
            var chord = ChordAt(chords, stroke == 'o' && half % 2 == 1 ? (beat + 0.5) % end : beat);
            var late = 0.0;
            foreach (var pitch in chord.Voicing(centre).Order())
            {
                Play(instrument, bar * beatsPerBar + beat + late, stroke == 'x' ? 0.3 : 1.4, pitch, force, seat);
                late += 0.012;
            }
        }
    }

    /// <summary>Chords held for as long as they last, under everything else.</summary>
    public void Hold(IInstrument instrument, List<Chord> chords, int bar, int centre, double force, Seat seat)
    {
        foreach (var chord in chords)
            foreach (var pitch in chord.Voicing(centre))
                Play(instrument, bar * beatsPerBar + chord.Start, chord.Length * 0.97, pitch, force, seat);
    }

    /// <summary>A bass line that steps through each chord and leans on the next root from a half tone away.</summary>
    public void Walk(IInstrument instrument, List<Chord> chords, int bar, double force, Seat seat)
    {
        var at = Chord.Near(chords[0].Bass, 36);
        for (var i = 0; i < chords.Count; i++)
        {
            var chord = chords[i];
            var next = Chord.Near(chords[(i + 1) % chords.Count].Bass, 36);
            for (var beat = 0; beat < chord.Length; beat++)
            {
                var pitch = beat == 0 ? Chord.Near(chord.Bass, 36)
                    : beat == (int)chord.Length - 1 ? next + (next > at ? -1 : 1)
                    : Chord.Near(chord.Root + chord.Tones[beat == 1 ? 1 : 2], at + 2);
                Play(instrument, bar * beatsPerBar + chord.Start + beat, 0.9, pitch, force * (beat % 2 == 0 ? 1 : 0.9), seat);
                at = pitch;
            }
        }
    }

    /// <summary>Root and fifth, turn about, every second beat.</summary>
    public void TwoFeel(IInstrument instrument, List<Chord> chords, int bar, double length, double force, Seat seat)
    {
        foreach (var chord in chords)
        {
            var root = Chord.Near(chord.Bass, 36);
            for (var beat = 0; beat < chord.Length; beat += 2)
            {
                var pitch = beat % 4 == 0 ? root : Chord.Near(chord.Root + chord.Tones[2], root - 3);
                Play(instrument, bar * beatsPerBar + chord.Start + beat, length, pitch, force, seat);
            }
        }
    }

    /// <summary>Strokes of a drum: each character is a part of a bar, "X" strong, "x" normal, "." soft, "-" none.</summary>
    public void Beat(Func<double, float[]> drum, string rhythm, int bar, int bars, Seat seat)
    {
        for (var i = 0; i < bars * rhythm.Length; i++)
        {
            var force = rhythm[i % rhythm.Length] switch { 'X' => 1, 'x' => 0.7, '.' => 0.4, _ => 0 };
            if (force == 0) continue;
            var beat = (bar + (double)i / rhythm.Length) * beatsPerBar;
            tape.Add(drum(Uneven(force)), Time(beat) + Late(), seat);
        }
    }

    private static Chord ChordAt(List<Chord> chords, double beat) => chords.Last(chord => chord.Start <= beat + 1e-6);

    private double Uneven(double force) => force * (0.92 + 0.16 * Random.NextDouble());

    private double Late() => 0.008 * Random.NextDouble();
}
