/*
 * Records a fast looping piece of five sections, eight bars each, without swing. Record places the
 * melodies by bar number on a new band, then calls PlayRhythm for bass, chords and drums, and adds
 * the room last. Both sides must agree on the order of the sections: Legs runs over Running,
 * Breath over Gaining and Corner over Hiding. The fourth section thins out, and the last brings
 * the opening back with one more voice above it.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>Up the stairs, down the stairs, and who holds the door?</summary>
internal static class ChaseTune
{
    /// <summary>
    /// Five sections of eight bars. The list in PlayRhythm must have as many entries, or the end of
    /// the loop has no chords.
    /// </summary>
    private const int Bars = 40;
    private const double Tempo = 164;

    private const string Running = "Am | Am | Dm | E7 | Am | F7 | Bm7b5 E7 | Am";
    private const string Gaining = "Dm7 | G7 | C6 | Fmaj7 | Bm7b5 | E7 | Am | E7";
    private const string Hiding = "F7 | F7 | E7 | E7 | F7 | F7 | E7 | E7";

    private const string Legs = """
        A4/.5 C5/.5 E5/.5 A5!/.5 G#5/.5 A5/.5 E5'/1 | C5/.5 E5/.5 D5/.5 C5/.5 B4/.5 C5/.5 A4'/1 |
        D5/.5 F5/.5 A5/.5 F5/.5 D5/.5 F5/.5 A5!'/1 | G#5/.5 F5/.5 E5/.5 D5/.5 B4/.5 G#4/.5 E4'/1 |
        A4/.5 C5/.5 E5/.5 A5!/.5 B5/.5 C6/.5 A5'/1 | A5/.5 G5/.5 F5/.5 Eb5/.5 C5/.5 Eb5/.5 F5'/1 |
        D5/.5 F5/.5 A5/.5 F5/.5 E5/.5 D5/.5 B4/.5 G#4/.5 | A4'/1 E5'/1 A5!'/1 -/1 |
        """;

    private const string Breath = """
        F5/1.5 E5/.5 D5/1 A4/1 | B4/1 D5/1 F5/1.5 E5/.5 | E5/1.5 D5/.5 C5/1 G4/1 | A4/1 C5/1 F5/2 |
        D5/.5 E5/.5 F5/.5 D5/.5 A5!/1 F5/1 | E5/.5 D5/.5 B4/.5 D5/.5 G#4/1 B4/1 | A4/1 C5/1 E5/1 A5/1 |
        G#5/.5 A5/.5 G#5/.5 F5/.5 E5/1 -/1 |
        """;

    /// <summary>
    /// The first six bars break off into rests. The last two climb without a gap by half tones from
    /// E4 to E5, which leads back into the A minor of the next section.
    /// </summary>
    private const string Corner = """
        F4'/.5 A4'/.5 C5'/.5 Eb5'/.5 -/1 F5'!/1 | Eb5'/.5 C5'/.5 A4'/.5 F4'/.5 -/2 |
        E4'/.5 G#4'/.5 B4'/.5 D5'/.5 -/1 E5'!/1 | D5'/.5 B4'/.5 G#4'/.5 E4'/.5 -/2 |
        F4'/.5 A4'/.5 C5'/.5 Eb5'/.5 -/1 F5'!/1 | Eb5'/.5 F5'/.5 Eb5'/.5 C5'/.5 A4'/1 -/1 |
        E4/.5 F4/.5 F#4/.5 G4/.5 G#4/.5 A4/.5 A#4/.5 B4/.5 | C5/.5 C#5/.5 D5/.5 D#5/.5 E5!/1 -/1 |
        """;

    /// <summary>Above all the running somebody calls the tune of the house down the stairwell.</summary>
    private const string Call = """
        -/2 E4/1 F4/1 | A4/2 C5!/2 | A4/3 F4/1 | B4/2 G#4/2 | -/2 E4/1 F4/1 | A4/2 C5!/2 | B4/2 G#4/2 | A4/2 -/2 |
        """;

    public static Tape Record()
    {
        // 40 bars of four beats at 164 beats a minute make about 58.5 seconds.
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, seed: 55);
        var marimba = new Seat(0.5, 0.25, 0.25);
        var clarinet = new Seat(0.36, -0.3, 0.3);
        band.Play(Mallet.Marimba, Legs, 0, marimba);
        // The clarinet takes over the tune that the marimba has just played, and the marimba goes
        // on beneath it at 0.35 instead of 0.5.
        band.Play(new Clarinet(), Legs, 8, clarinet, transpose: -12);
        band.Play(Mallet.Marimba, Legs, 8, marimba with { Volume = 0.35 });
        band.Play(new Clarinet(), Breath, 16, clarinet, transpose: -12);
        band.Play(Mallet.Celesta, Breath, 16, new Seat(0.14, 0.5, 0.5));
        band.Play(PluckedString.Pizzicato, Corner, 24, new Seat(0.5, -0.1, 0.3));
        band.Play(Mallet.Marimba, Corner, 24, marimba with { Volume = 0.3 }, transpose: 12);
        band.Play(Mallet.Marimba, Legs, 32, marimba);
        // Here the roles are turned round: the marimba is back at its full volume and the clarinet
        // steps down to 0.28, which leaves room for the trumpet's call.
        band.Play(new Clarinet(), Legs, 32, clarinet with { Volume = 0.28 }, transpose: -12);
        band.Play(new MutedTrumpet(), Call, 32, new Seat(0.18, 0.1, 0.5));
        PlayRhythm(band);
        tape.AddRoom(new Room(1.3, 0.4));
        return tape;
    }

    private static void PlayRhythm(Band band)
    {
        var bass = new Seat(0.55, 0, 0.05);
        (string Chords, bool Walks)[] parts =
            [(Running, false), (Running, false), (Gaining, true), (Hiding, false), (Running, true)];
        for (var part = 0; part < parts.Length; part++)
        {
            var chords = Chord.Read(parts[part].Chords, 4);
            if (parts[part].Walks) band.Walk(new UprightBass(), chords, part * 8, 0.9, bass);
            else band.TwoFeel(new UprightBass(), chords, part * 8, 0.9, 0.9, bass);
            band.Comp(PluckedString.Guitar, chords, part * 8, "--x---x-", 58, 0.8, new Seat(0.3, 0.4, 0.2));
            // Guitar and piano strike the same pattern from seats on opposite sides, so a change
            // to one pattern alone pulls the pair apart.
            band.Comp(new FeltPiano(), chords, part * 8, "--x---x-", 62, 0.6, new Seat(0.24, -0.35, 0.2));
        }
        // Only the third section gets the accordion. It stands outside the loop, so its bar 16
        // must follow if Gaining moves in the list.
        band.Comp(new Accordion(), Chord.Read(Gaining, 4), 16, "--x---x-", 64, 0.8, new Seat(0.14, -0.5, 0.4));

        var random = band.Random;
        var drums = new Seat(0.26, 0.1, 0.15);
        // Brushes like the wheels of a train, which hold their breath behind the corner.
        band.Beat(force => Percussion.BrushTap(force, random), ".-X..-X.", 0, 24, drums);
        band.Beat(force => Percussion.BrushTap(force, random), "..x...x.", 0, 24, drums);
        // From bar 24 to 31 the woodblock is alone: brushes and kick both stop after 24 bars and
        // come back at 32.
        band.Beat(force => Percussion.Woodblock(760, force, random), "x-.-x-.-", 24, 8, new Seat(0.12, 0.4, 0.3));
        band.Beat(force => Percussion.BrushTap(force, random), ".-X..-X.", 32, 8, drums);
        band.Beat(force => Percussion.Shaker(force, random), "x.x.x.x.", 16, 8, new Seat(0.1, -0.4, 0.2));
        band.Beat(Percussion.SoftKick, "X-X-", 0, 24, drums with { Volume = 0.34 });
        band.Beat(Percussion.SoftKick, "X-X-", 32, 8, drums with { Volume = 0.34 });
    }
}
