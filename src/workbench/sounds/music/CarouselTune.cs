/*
 * Records a looping waltz of three sections, sixteen bars each, in which the first returns as the
 * last. Record makes the tape and a band on it, and one loop then lays melody, chords and bass for
 * each section. The drums run through the whole piece afterwards, and the room is added when all
 * players are on the tape.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>The organ in the middle of the carousel. Its waltz begins with the tune of the house, as whoever punched its cards had heard it.</summary>
internal static class CarouselTune
{
    private const int Bars = 48;
    private const double Tempo = 164;

    private const string Going = "F6 | F6 | C7 | C7 | C7 | C7 | F6 | F6 | F6 | F7 | Bb | Gm | F | D7 | C7 | F6";
    private const string Higher = "Bb | Bb | F | F | G7 | G7 | C7 | C7 | Bb | Bb | F | D7 | Gm | C7 | F | C7";

    /// <summary>
    /// The lengths in each bar add up to three beats, and the sixteen bars match those of Going.
    /// </summary>
    private const string Round = """
        C5/1 D5/1 F5/1 | A5!/2 G5/1 | E5/1 G5/1 Bb5/1 | G5/2 E5/1 |
        C5/1 E5/1 G5/1 | Bb5!/2 G5/1 | A5/1 F5/1 D5/1 | C5/2 -/1 |
        C5/1 D5/1 F5/1 | A5/1 C6/1 A5/1 | Bb5!/2 D6/1 | Bb5/1 G5/1 D5/1 |
        C5/1 F5/1 A5/1 | F#5/1 A5/1 C6/1 | Bb5/1 G5/1 E5/1 | F5/2 -/1 |
        """;

    private const string Waving = """
        D5'/.5 F5'/.5 Bb5/1 F5/1 | D5'/.5 F5'/.5 Bb5/2 | C5'/.5 F5'/.5 A5/1 F5/1 | C6!/2 A5/1 |
        B4'/.5 D5'/.5 G5/1 F5/1 | B5!/2 G5/1 | C6/1 Bb5/1 G5/1 | E5/2 -/1 |
        D5'/.5 F5'/.5 Bb5/1 F5/1 | D6!/2 Bb5/1 | C6/1 A5/1 F5/1 | F#5/2 A5/1 |
        G5/1 Bb5/1 D6/1 | C6/1 Bb5/1 E5/1 | F5/1 A5/1 F5/1 | C5/1 -/2 |
        """;

    public static Tape Record()
    {
        // 48 bars of three beats at 164 beats a minute make about 52.7 seconds.
        var tape = new Tape(Bars * 3 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 3, seed: 54);
        var pipes = new Seat(0.3, -0.1, 0.3);
        var chimes = new Seat(0.2, 0.4, 0.4);
        var chords = new Seat(0.16, 0.15, 0.3);
        var random = band.Random;
        // A section starts where the one before it ends, so a melody or harmony of another length
        // means moving the later bar numbers and changing Bars.
        foreach (var (melody, harmony, bar) in new[] { (Round, Going, 0), (Waving, Higher, 16), (Round, Going, 32) })
        {
            var changes = Chord.Read(harmony, 3);
            band.Play(new Accordion(), melody, bar, pipes);
            band.Play(new Accordion(), melody, bar, pipes with { Volume = 0.12 }, transpose: 12);
            // The music box stays out of the first section and joins from bar 16 on.
            if (bar > 0) band.Play(Mallet.MusicBox, melody, bar, chimes, transpose: 12);
            band.Comp(new Accordion(), changes, bar, "--x-x-", 60, 0.7, chords);
            // The chord's start counts from its section: a chord that starts at 3 in the middle
            // section lands on beat 16 * 3 + 3 = 51.
            foreach (var chord in changes) band.Play(new UprightBass(), (bar * 3) + chord.Start, 1, Chord.Near(chord.Bass, 38), 0.9, new Seat(0.5, 0, 0.1));
        }

        band.Beat(Percussion.SoftKick, "x--", 0, Bars, new Seat(0.3, 0, 0.2));
        band.Beat(force => Percussion.FootCymbal(force, random), "-..", 0, Bars, new Seat(0.14, 0.3, 0.3));
        tape.AddRoom(new Room(0.9, 0.25));
        return tape;
    }
}
