/*
 * Records a looping swing piece of eight sections, eight bars each, and holds the tunes and chords
 * that FinaleTune borrows. Record makes the tape and the band, lets PlayMelody place the tunes by
 * bar and PlayRhythm the accompaniment by section, and adds the room last. The first four sections
 * set out the tune; the second four begin with a quieter variant and then return to it. The two
 * methods meet only in their bar numbers, so sections have to be moved in both.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>
/// Evening in the lobby: a small swing band that does not want to wake anybody. Its tune climbs four notes and steps down
/// again, "Ring, and I will come down"; all pieces of the house know these notes. The top one belongs to the great bell.
/// </summary>
internal static class HotelTune
{
    private const int Bars = 64;
    private const double Tempo = 112;

    /// <summary>
    /// First ends with chords that lead back to F, and Second with F7, which leads into the Bb that
    /// opens Bridge. Swapping the two would break the way into the next section.
    /// </summary>
    internal const string First = "F6 | F#o7 | Gm7 | C7 | Am7 Abo7 | Gm7 C7 | F6 D7 | Gm7 C7";
    internal const string Second = "F6 | F#o7 | Gm7 | C7 | Am7 Abo7 | Gm7 C7 | F6 | F7";
    internal const string Bridge = "Bbmaj7 | Bo7 | F6 | D7 | G7 | G7 | Gm7 | C7";
    internal const string Late = "Bbmaj7 | Am7 | Gm7 | C7 | Fmaj7 | Dm7 | G7 | Gm7 C7";

    internal const string Melody = """
        -/.5 C5/.5 D5/.5 F5/.5 A5!/1.5 G5/.5 | F#5/1 A5/.5 F#5/.5 Eb5/1.5 -/.5 |
        -/.5 D5/.5 F5/.5 G5/.5 Bb5!/1.5 A5/.5 | G5/1 E5/.5 C5/.5 Bb4/1 -/1 |
        C5/.5 E5/.5 G5/1 D5/.5 F5/.5 Ab5/1 | G5/.5 F5/.5 D5/1 E5/.5 D5/.5 Bb4/1 |
        A4/.5 C5/.5 D5/1 C5/1 -/1 | -/2 -/.5 G4/.5 A4/.5 Bb4/.5 |
        """;

    /// <summary>
    /// The last bar climbs through C, Eb, F and A, the notes of the F7 that ends Second, so it
    /// belongs over that row and not over First.
    /// </summary>
    internal const string MelodyTurningUp = """
        C5/1 D5/.5 F5/.5 A5!/1.5 G5/.5 | F#5/1 A5/.5 F#5/.5 Eb5/1.5 -/.5 |
        D5/1 F5/.5 G5/.5 Bb5!/1.5 A5/.5 | G5/1 E5/.5 C5/.5 Bb4/1 -/1 |
        C5/.5 E5/.5 G5/1 D5/.5 F5/.5 Ab5/1 | G5/.5 F5/.5 D5/1 E5/.5 G5/.5 E5/1 |
        F5/3 -/1 | -/1.5 C5/.5 Eb5/.5 F5/.5 A5/1 |
        """;

    internal const string BridgeMelody = """
        D5/1.5 F5/.5 A5/1 F5/1 | Ab5!/1.5 F5/.5 D5/2 | C5/1 D5/.5 F5/.5 A5/1 C6/1 | A5/.5 F#5/2.5 -/1 |
        -/.5 B4/.5 D5/.5 F5/.5 A5!/1 G5/1 | F5/.5 D5/.5 B4/1 -/2 | Bb4/.5 D5/.5 F5/.5 A5/.5 G5/2 |
        E5/.5 G5/.5 E5/.5 D5/.5 C5/1 -/1 |
        """;

    private const string BridgeAnswer = """
        D4/4 | D4/4 | C4/4 | C4/3 -/1 | B3/4 | F4/2 D4/2 | D4/2 F4/2 | E4/3 -/1 |
        """;

    /// <summary>Twice it climbs and finds nothing at the top.</summary>
    internal const string LateMelody = """
        -/.5 F4/.5 G4/.5 Bb4/.5 D5!/1.5 C5/.5 | C5/1 E5/.5 C5/.5 A4/1.5 -/.5 |
        -/.5 D4/.5 F4/.5 G4/.5 Bb4!/1.5 A4/.5 | G4/1 Bb4/.5 G4/.5 E4/1 -/1 |
        -/.5 C4/.5 D4/.5 F4/.5 -/2 | -/.5 C4/.5 D4/.5 F4/.5 -/2 |
        B4/1 D5/.5 F5/.5 E5/1 D5/1 | D5/1 Bb4/.5 G4/.5 E4/1 -/1 |
        """;

    /// <summary>There the band holds its breath too.</summary>
    private const string LateBass = """
        Bb1/2 F2/2 | A1/2 E2/2 | G1/2 D2/2 | C2/2 G1/2 | F2/1.8 -/2.2 | D2/1.8 -/2.2 | G1/2 B1/1 D2/1 | G1/2 C2/2 |
        """;

    /// <summary>
    /// There are eight signs for each of the eight bars. The fifth and sixth groups have a single
    /// stroke at the start, to match the rests in LateMelody.
    /// </summary>
    private const string LateRhythm = "o--x------o-----o--x------o-----o-------o-------o--x------o-----";

    private const string Stroll = """
        A5/.5 F5/.5 D5/.5 C5/.5 -/.5 A4/.5 C5/.5 D5/.5 | Eb5/.5 C5/.5 A4/.5 F#4/.5 -/1 A4/.5 C5/.5 |
        D5/1 Bb4/.5 G4/.5 -/.5 D5/.5 F5/.5 G5/.5 | E5/1.5 C5/.5 Bb4/1 -/1 |
        C5/.5 E5/.5 G5/.5 E5/.5 F5/.5 D5/.5 B4/.5 Ab4/.5 | G4/.5 Bb4/.5 D5/.5 F5/.5 E5/1 C5/.5 Bb4/.5 |
        A4/.5 C5/.5 F5/1 D5/.5 C5/.5 A4/1 | -/1.5 C5/.5 Eb5/.5 F5/.5 A5/1 |
        """;

    /// <summary>
    /// Speaks where the tunes it goes with hold a long note or rest: its C6 at the start of the
    /// last bar falls into the 1.5 beats of rest that open the last bar of both MelodyTurningUp and
    /// Stroll.
    /// </summary>
    private const string Answers = """
        -/4 | -/4 | -/4 | -/2 -/.5 E6'/.5 G6'/.5 -/.5 | -/4 | -/4 | -/2 -/.5 A5'/.5 C6'/.5 D6'/.5 | C6/1 -/3 |
        """;

    /// <summary>The piano talks into the rest before the tune comes round again.</summary>
    private const string Fill = """
        -/4 | -/4 | -/4 | -/4 | -/4 | -/4 | -/2.5 F5/.5 E5/.5 Eb5/.5 | D5/.5 F5/.5 Bb4/1 -/2 |
        """;

    public static Tape Record()
    {
        // 64 bars of four beats at 112 beats a minute make about 137.1 seconds.
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, swing: 0.64, seed: 11);
        PlayMelody(band);
        PlayRhythm(band);
        tape.AddRoom(new Room(1.6, 0.35));
        return tape;
    }

    private static void PlayMelody(Band band)
    {
        var vibraphone = new Seat(0.5, 0.25, 0.4);
        var clarinet = new Seat(0.36, -0.3, 0.45);
        var trumpet = new Seat(0.25, 0.1, 0.6);
        var celesta = new Seat(0.2, 0.5, 0.6);
        band.Play(Mallet.Vibraphone, Melody, 0, vibraphone);
        band.Play(new Clarinet(), MelodyTurningUp, 8, clarinet, transpose: -12);
        band.Play(Mallet.Celesta, Answers, 8, celesta);
        band.Play(Mallet.Vibraphone, BridgeMelody, 16, vibraphone);
        band.Play(new Clarinet(), BridgeAnswer, 16, clarinet with { Volume = 0.2 });
        // The vibraphone steps back from 0.5 to 0.4 because the clarinet now plays the same tune
        // with it.
        band.Play(Mallet.Vibraphone, Melody, 24, vibraphone with { Volume = 0.4 });
        band.Play(new Clarinet(), Melody, 24, clarinet with { Volume = 0.24 }, transpose: -12);

        band.Play(new MutedTrumpet(), LateMelody, 32, trumpet);
        band.Play(new FeltPiano(), Stroll, 40, new Seat(0.36, -0.15, 0.35));
        band.Play(Mallet.Celesta, Answers, 40, celesta);
        // The second bridge changes its players: the clarinet takes the tune from the vibraphone,
        // and the trumpet takes the answer from the clarinet.
        band.Play(new Clarinet(), BridgeMelody, 48, clarinet, transpose: -12);
        band.Play(new MutedTrumpet(), BridgeAnswer, 48, trumpet with { Volume = 0.16 });
        band.Play(Mallet.Vibraphone, Melody, 56, vibraphone with { Volume = 0.4 });
        band.Play(new MutedTrumpet(), Melody, 56, trumpet with { Volume = 0.18 }, transpose: -12);
    }

    private static void PlayRhythm(Band band)
    {
        var piano = new Seat(0.3, -0.15, 0.35);
        var bass = new Seat(0.55, 0, 0.08);
        var guitar = new Seat(0.22, 0.4, 0.25);
        (string Chords, bool Walks)[] parts =
        [
            (First, false), (Second, false), (Bridge, true), (First, true),
            (Late, false), (Second, false), (Bridge, true), (First, true),
        ];
        for (var part = 0; part < parts.Length; part++)
        {
            var chords = Chord.Read(parts[part].Chords, 4);
            // Late is known by its chord text. Walks is asked first in both choices below, so a
            // Late entry with Walks set would get neither LateRhythm nor LateBass.
            var isLate = parts[part].Chords == Late;
            var rhythm = parts[part].Walks ? "---o----o--x----" : isLate ? LateRhythm : "o--x------o-----";
            band.Comp(new FeltPiano(), chords, part * 8, rhythm, 60, 0.7, piano);
            if (parts[part].Walks)
            {
                band.Walk(new UprightBass(), chords, part * 8, 0.9, bass);
                band.Comp(PluckedString.Guitar, chords, part * 8, "x-x-x-x-", 57, 0.7, guitar);
            }
            else if (isLate) band.Play(new UprightBass(), LateBass, part * 8, bass);
            else band.TwoFeel(new UprightBass(), chords, part * 8, 1.9, 0.9, bass);
        }

        var held = new Seat(0.06, -0.45, 0.6);
        // Chords and bars repeat entries 0, 1, 5 and 7 of the list above and must be kept equal to
        // them; otherwise the accordion holds one harmony against another.
        foreach (var (chords, bar) in new[] { (First, 0), (Second, 8), (Second, 40), (First, 56) })
            band.Hold(new Accordion(), Chord.Read(chords, 4), bar, 62, 0.7, held);
        // Fill belongs to Melody, but is left out at bar 56, where the piece ends and the loop
        // begins again.
        foreach (var bar in new[] { 0, 24 }) band.Play(new FeltPiano(), Fill, bar, piano with { Volume = 0.4 });

        var drums = new Seat(0.3, 0.1, 0.25);
        var random = band.Random;
        band.Beat(force => Percussion.Swish(0.5, force, random), ".-.-", 0, Bars, drums);
        // Each half has 16 bars of the lighter brush pattern and 16 of the fuller one. The fuller
        // one starts at bars 16 and 48, together with the walking bass.
        foreach (var half in new[] { 0, 32 })
        {
            band.Beat(force => Percussion.BrushTap(force, random), "--x--.x-", half, 16, drums);
            band.Beat(force => Percussion.BrushTap(force, random), "x-x.x-x.", half + 16, 16, drums);
        }
        // Cymbal, swish and kick run through all 64 bars, so the drums go on even where the rest
        // of the band leaves its gaps.
        band.Beat(force => Percussion.FootCymbal(force, random), "-x-x", 0, Bars, drums with { Volume = 0.16 });
        band.Beat(Percussion.SoftKick, "x-.-", 0, Bars, drums);
    }
}
