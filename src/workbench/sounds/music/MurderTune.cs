/*
 * Records a looping piece of 32 bars onto a Tape, in two halves of 16 bars with chords of their
 * own. Record reads both chord rows and lays strings under them. It gives the first half to piano
 * figures, cello, celesta, a soft kick and a clock, and the second to clarinet, a lower cello and
 * a fuller piano. Positions are handed to the band either as a bar or as a beat, four beats to a
 * bar, so the two helpers turn chords into beats themselves.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>
/// A slow piano, muted strings, a clock and a heart. The bass goes down one half tone at a time; then somebody remembers
/// better days, and the clock waits.
/// </summary>
internal static class MurderTune
{
    private const int Bars = 32;
    private const double Tempo = 63;

    /// <summary>
    /// Sixteen chords, one a bar. The second half enters at bar 16, so a chord more or less here
    /// would run into it or leave a hole.
    /// </summary>
    private const string Night = """
        Cm | CmM7/B | Cm7/Bb | Am7b5 | Abmaj7 | Fm7 | Dm7b5 | G7 |
        Cm | Gm/Bb | Abmaj7 | Dbmaj7 | Cm/G | Am7b5 | Dm7b5 | G7b9
        """;

    private const string Memory = """
        Abmaj7 | Bb7/Ab | Gm7 | Cm7 | Fm7 | Bb7 | Ebmaj7 | Ebmaj7 |
        Abmaj7 | Bb7/Ab | G7/B | Cm | Fm6 | Dm7b5 | G7 | G7b9
        """;

    private const string Melody = """
        -/1 G4/1 Ab4/1 C5/1 | Eb5!/2 D5/2 | -/1 Eb4/1 F4/1 G4/1 | Eb4/3 -/1 |
        -/1 C5!/2 Bb4/1 | Ab4/2 G4/1 F4/1 | Ab4/1 F4/1 D4/2 | B3/3 -/1 |
        -/1 C5/2 Eb5!/1 | D5/3 Bb4/1 | C5/2 Ab4/1 Eb4/1 | F4/3 -/1 |
        -/1 Eb4/1 G4/1 C5/1 | Eb5!/2 C5/1 A4/1 | Ab4/2 F4/1 D4/1 | B3/2 D4/1 -/1 |
        """;

    private const string Drops = """
        -/4 | -/3 Eb6/1 | -/4 | -/2 G5/.5 A5/1.5 | -/4 | -/3 C6/1 | -/4 | -/2 F5/.5 Ab5/1.5 |
        -/4 | -/3 D6/1 | -/4 | -/2 C6/.5 Ab5/1.5 | -/4 | -/3 Eb6/1 | -/4 | -/2 Ab5/.5 B5/1.5 |
        """;

    private const string Better = """
        -/1 Bb4/1 C5/1 Eb5/1 | G5!/2 F5/2 | -/1 Bb4/1 D5/1 F5/1 | Eb5/3 -/1 |
        -/1 Ab4/1 C5/1 Eb5/1 | D5/2 C5/1 Bb4/1 | G4/1 Bb4/1 D5/2 | Bb4/3 -/1 |
        -/1 Bb4/1 C5/1 Eb5/1 | Ab5!/2 G5/1 F5/1 | F5/1 D5/1 B4/2 | C5/3 -/1 |
        -/1 Ab4/1 C5/1 D5/1 | F5!/2 Eb5/1 D5/1 | B4/2 G4/2 | -/4 |
        """;

    /// <summary>The other one remembers it too, a little lower.</summary>
    private const string Too = """
        -/4 | -/4 | -/4 | -/1 G4/1 Bb4/1 C5/1 | Ab4/3 -/1 | -/4 | -/4 | -/1 G4/1 Bb4/1 D5/1 |
        C5/2 G4/2 | F4/3 -/1 | -/4 | -/1 Eb4/1 G4/1 Bb4/1 | Ab4/3 -/1 | -/4 | -/1 B3/1 D4/1 F4/1 | -/4 |
        """;

    public static Tape Record()
    {
        // Beats times seconds a beat: 32 * 4 * 60 / 63 is about 121.9 seconds, the point where the
        // loop closes.
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, seed: 33);
        var piano = new Seat(0.5, -0.2, 0.4);
        var night = Chord.Read(Night, 4);
        var memory = Chord.Read(Memory, 4);
        PlayStrings(band, night, 0, 1);
        PlayStrings(band, memory, 16, 0.8);
        // PlayPiano takes chord.Start as it stands, without adding a bar, which fits because these
        // chords begin at bar 0.
        foreach (var chord in night) PlayPiano(band, chord, piano);
        band.Comp(new FeltPiano(), memory, 16, "o---o-o-", 58, 0.75, piano with { Volume = 0.3 });
        band.TwoFeel(new FeltPiano(), memory, 16, 2.2, 0.7, piano with { Volume = 0.3 });

        band.Play(Strings.Cello, Melody, 0, new Seat(0.3, 0.25, 0.5));
        band.Play(Mallet.Celesta, Drops, 0, new Seat(0.3, 0.5, 0.9));
        band.Play(new Clarinet(), Better, 16, new Seat(0.28, 0.2, 0.6), transpose: -12);
        // Its phrases move where the clarinet holds a long note, as in the fourth, eighth and
        // twelfth bars of the half.
        band.Play(Strings.Cello, Too, 16, new Seat(0.18, -0.3, 0.6), transpose: -12);

        var random = band.Random;
        var clock = new Seat(0.12, -0.5, 0.5);
        band.Beat(Percussion.SoftKick, "x.--------------", 0, 16, new Seat(0.4, 0, 0.3));
        band.Beat(force => Percussion.Woodblock(1150, force, random), "x.x.", 0, 16, clock);
        // The clock is back for the last two bars, 30 and 31, so it is already going when the loop
        // returns to bar 0.
        band.Beat(force => Percussion.Woodblock(1150, force, random), "x.x.", 30, 2, clock);
        tape.AddRoom(new Room(2.6, 0.3));
        return tape;
    }

    private static void PlayStrings(Band band, List<Chord> chords, int bar, double force)
    {
        band.Hold(Strings.Section, chords, bar, 58, 0.6 * force, new Seat(0.16, -0.1, 0.5));
        foreach (var chord in chords)
        {
            var low = Chord.Near(chord.Bass, 42);
            // Held for 0.97 of the chord, so four beats become 3.88 and the next bass note gets a
            // fresh start.
            band.Play(Strings.Section, bar * 4 + chord.Start, chord.Length * 0.97, low, 0.7 * force, new Seat(0.18, 0, 0.3));
        }
    }

    /// <summary>Up and back in eighths, stopping short of the end of the bar.</summary>
    private static void PlayPiano(Band band, Chord chord, Seat seat)
    {
        var bass = Chord.Near(chord.Bass, 42);
        var tones = chord.Voicing(55).Order().ToArray();
        // Needs a voicing of at least three tones, sorted upwards. The last of the six strokes
        // falls 2.5 beats in and lasts 1.4, so it ends at 3.9.
        int[] figure = [bass, tones[0], tones[1], tones[2], tones[1], tones[0]];
        for (var i = 0; i < figure.Length; i++)
            band.Play(new FeltPiano(), chord.Start + i * 0.5, 2.4 - i * 0.2, figure[i], i == 0 ? 0.9 : 0.55, seat);
    }
}
