/*
 * Records a slow looping piece in three beats, in which four parts run side by side over all 40
 * bars. Record plays each part once from bar 0, sets gusts from Wind between them and adds the
 * room last. There are no sections to line up, so each string has to fill the 120 beats by itself,
 * rests included.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>A music box that nobody has wound up, far down the corridor. It knows the tune of the house, more or less.</summary>
internal static class HorrorTune
{
    private const int Bars = 40;
    private const double Tempo = 66;

    /// <summary>
    /// In the last ten bars the notes come late or drag, yet each bar still adds up to three: a
    /// rest of .3 is followed by a note of 2.7. That keeps the box together with the other parts.
    /// </summary>
    private const string Lullaby = """
        E5/1 F5/1 A5/1 | C6/2 B5/1 | A5/1 E5/1 C5/1 | E5/2 -/1 | E5/1 F5/1 A5/1 | C6/2 B5/1 | G#5/1 E5/1 D5/1 | E5/3 | -/3 | -/3 |
        E5/1 F5/1 A5/1 | C6/2 Bb5/1 | A5/1 E5/1 C5/1 | Eb5/2 -/1 | E5/1 F5/1 A5/1 | -/3 | -/3 | -/1 E5/1 F5/1 | A5/3 | -/3 |
        -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/2 E5/1 | F5/3 | -/3 |
        E5/1 F5/1 A5/1 | C6/2 B5/1 | A5/1 E5/1.2 C5/.8 | -/.3 E5/2.7 | -/.2 E5/1.3 F5/1.5 | -/.4 A5/2.6 | -/3 | -/3 | -/3 | -/3 |
        """;

    private const string Floor = """
        -/3 | -/3 | -/3 | -/3 | F2+C3/3 | -/1 E3/2 | -/3 | -/3 | E2+B2/3 | -/1 F3/1 E3/1 |
        -/3 | -/3 | -/3 | -/3 | Eb2+Bb2/3 | -/3 | -/2 F3/1 | E3/3 | E2+B2/3 | -/1 G#3/2 |
        D3/1 A3/1 F3/1 | E3/3 | D3/1 A3/1 F3/1 | G#3/3 | C3/1 A3/1 E3/1 | D#3/3 | E2+B2/3 | -/3 | E2+B2/3 | -/1 F3/1 E3/1 |
        -/3 | -/3 | -/3 | F2+C3/3 | -/3 | -/3 | Bb2+F3/3 | -/1 A3/2 | E2+B2/3 | -/3 |
        """;

    /// <summary>
    /// The strokes here do not mark bars: a chord of 12 beats lasts for four of them. The lengths
    /// in each row add up to 30 beats, the ten bars of a row in the other parts.
    /// </summary>
    private const string Draught = """
        A2+E3/12 | F2+C3+A3/6 | E2+B2+G#3/6 | E2+B2+F3/6 |
        A2+E3+B3/12 | Eb3+Bb3+D4/6 | F3+A3+B3/6 | E3+G#3+D4/6 |
        D3+F3+A3/6 | D3+F3+G#3/6 | C3+E3+A3/6 | E3+B3/6 | E3+G#3+F4/6 |
        A2+E3+C4/9 | F2+C3+A3/9 | Bb2+F3+A3/6 | E3+B3+D4/6 |
        """;

    /// <summary>Somebody else hums it from below, and it is not the same somebody.</summary>
    private const string Call = """
        -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/1 E3/.5 F3/1.5 | E3/3 |
        -/3 | -/3 | -/3 | -/3 | -/1 Bb3/.5 A3/1.5 | Bb3/3 | -/3 | -/3 | -/3 | -/3 |
        -/1 A3/1 Bb3/1 | D4/1 F4!/2 | E4/3 | -/3 | -/1 E3/1 F3/1 | A3/1 C4!/2 | B3/3 | -/3 | -/3 | -/3 |
        -/3 | -/3 | -/3 | -/3 | -/3 | -/3 | -/1 F3/.5 E3/1.5 | F3/3 | -/3 | -/3 |
        """;

    public static Tape Record()
    {
        var tape = new Tape(Bars * 3 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 3, seed: 44);
        band.Play(Mallet.MusicBox, Lullaby, 0, new Seat(0.52, 0.35, 0.9));
        band.Play(new FeltPiano(), Floor, 0, new Seat(0.3, -0.3, 0.6));
        band.Play(Strings.Section, Draught, 0, new Seat(0.11, 0, 0.6));
        band.Play(new Clarinet(), Call, 0, new Seat(0.2, -0.5, 0.9));
        // Each of these beats is the first of a bar. Even beats get 0.6 in the seat and odd ones
        // -0.6, so 24 and 108 come from the other side than the rest.
        foreach (var beat in new[] { 9, 24, 39, 51, 81, 99, 108 })
            tape.Add(Wind(band.Random), band.Time(beat), new Seat(0.5, beat % 2 == 0 ? 0.6 : -0.6, 0.4));
        tape.AddRoom(new Room(3.4, 0.25));
        return tape;
    }

    private static float[] Wind(Random random)
    {
        var sound = new float[Studio.Frames(7)];
        Tone.AddNoise(sound, random, Filter.BandPass(430, 5), 0.9, 3, 12);
        Tone.AddNoise(sound, random, Filter.BandPass(640, 8), 0.5, 3.8, 9);
        // The two times of 3.5 add up to the seven seconds of the sound and must change with them.
        return Tone.Shape(sound, 0, 3.5, 3.5);
    }
}
