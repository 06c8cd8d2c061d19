/*
 * Records a looping piece of seven sections, eight bars each, for a small band with a light swing.
 * Record makes the tape and the band and hands the band first to PlayMelody, then to PlayRhythm,
 * and adds the room at the end. The two methods share nothing but the band and the bar numbers:
 * the melodies are placed by hand, the chords by their position in a list. A section that moves in
 * one must move in the other.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>Somebody goes on tiptoe through a room that is not theirs, stops to listen, and finds something.</summary>
internal static class CaseTune
{
    private const int Bars = 56;
    private const double Tempo = 100;

    private const string Creeping = "Dm6 | Dm6 | Gm6 | A7 | Dm6 | Bb7 | Em7b5 A7 | Dm6";
    private const string Wondering = "Gm7 | C7 | Fmaj7 | Bbmaj7 | Em7b5 | A7 | Dm6 | A7";
    private const string Listening = "Dm | DmM7 | Dm7 | Dm6 | Gm6 | Gm6 | A7 | A7";
    private const string Finding = "Fmaj7 | C7 | Dm7 | A7 | Bbmaj7 | Gm7 | Em7b5 | A7";

    private const string Steps = """
        D5'/.5 -/.5 F5'/.5 -/.5 E5/.25 F5/.25 E5/.5 C#5'/.5 -/.5 | D5'/.5 -/.5 A4'/.5 -/2.5 |
        D5'/.5 E5'/.5 F5'/.5 G5'/.5 Bb5!/1 G5'/.5 -/.5 | A5'/.5 G5'/.5 E5'/.5 C#5'/.5 -/2 |
        D5'/.5 -/.5 F5'/.5 -/.5 E5/.25 F5/.25 E5/.5 D5'/.5 -/.5 | Ab5!/1 F5'/.5 D5'/.5 Bb4'/.5 -/1.5 |
        G5'/.5 E5'/.5 Bb4'/.5 -/.5 C#5'/.5 E5'/.5 G5'/.5 -/.5 | F5'/.5 -/.5 E5'/.5 -/.5 D5/1 -/1 |
        """;

    /// <summary>
    /// Sounds only where Steps is silent. In the second bar Steps rests from beat 1.5 and this
    /// enters at 2; in the last bar both the rest and the entry fall on beat 3. A change to the
    /// rhythm of Steps can therefore make the two collide.
    /// </summary>
    private const string Echoes = """
        -/4 | -/2 D6'/.5 F6'/.5 E6'/.5 -/.5 | -/4 | -/2.5 E6'/.5 C#6'/.5 -/.5 |
        -/4 | -/2.5 F6'/.5 D6'/.5 -/.5 | -/4 | -/3 A5'/.5 D6'/.5 |
        """;

    private const string Thought = """
        Bb4/1.5 D5/.5 F5/1 D5/1 | E5/1.5 G5/.5 Bb5/1 G5/1 | A5!/1.5 G5/.5 E5/1 C5/1 | D5/3 -/1 |
        G4/1 Bb4/1 D5/1 E5/1 | C#5/1.5 E5/.5 G5/1 E5/1 | F5'/.5 -/.5 D5'/.5 -/.5 A4/1 -/1 |
        -/2 A4'/.5 Bb4'/.5 B4'/.5 C#5'/.5 |
        """;

    /// <summary>
    /// Long notes under Thought. In the last bar it holds for two beats while Thought rests, and
    /// falls silent as Thought begins its run upwards.
    /// </summary>
    private const string Doubt = """
        D4/4 | C4/4 | C4/2 E4/2 | D4/3 -/1 | Bb3/4 | C#4/4 | D4/2 F4/2 | E4/2 -/2 |
        """;

    /// <summary>The tune of the house by itself in the dark.</summary>
    private const string Ear = """
        -/.5 A4/.5 Bb4/.5 D5/.5 F5!/1.5 E5/.5 | C#5/1 E5/.5 C#5/.5 A4/1.5 -/.5 |
        -/.5 A4/.5 C5/.5 D5/.5 F5!/1.5 D5/.5 | B4/1 D5/.5 B4/.5 F4/1 -/1 |
        -/.5 G4/.5 Bb4/.5 D5/.5 E5/1.5 D5/.5 | -/.5 G4/.5 Bb4/.5 D5/.5 -/2 |
        -/.5 A4/.5 C#5/.5 E5/.5 G5!/1.5 F5/.5 | E5/1 C#5/1 -/2 |
        """;

    /// <summary>Something in the wall goes down by half tones.</summary>
    private const string Pipe = """
        D5/2 -/2 | C#5/2 -/2 | C5/2 -/2 | B4/2 -/2 | Bb4/2 -/2 | -/2 Bb4/2 | A4/2 -/2 | -/2 C#5/2 |
        """;

    private const string Find = """
        -/.5 C5/.5 D5/.5 F5/.5 A5!/1.5 G5/.5 | E5/1 G5/.5 E5/.5 C5/1.5 -/.5 |
        -/.5 A4/.5 C5/.5 D5/.5 F5!/1.5 E5/.5 | C#5/1 E5/.5 C#5/.5 A4/1 -/1 |
        -/.5 F4/.5 A4/.5 Bb4/.5 D5/1.5 C5/.5 | Bb4/1 D5/.5 Bb4/.5 G4/1 -/1 |
        -/.5 G4/.5 Bb4/.5 D5/.5 -/2 | -/.5 A4'/.5 C#5'/.5 E5'/.5 A5'/1 -/1 |
        """;

    public static Tape Record()
    {
        // 56 bars of four beats at 100 beats a minute make 134.4 seconds.
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, swing: 0.56, seed: 22);
        PlayMelody(band);
        PlayRhythm(band);
        tape.AddRoom(new Room(1.9, 0.35));
        return tape;
    }

    private static void PlayMelody(Band band)
    {
        var marimba = new Seat(0.44, 0.25, 0.45);
        var clarinet = new Seat(0.29, -0.25, 0.45);
        var vibraphone = new Seat(0.36, 0.3, 0.5);
        var pizzicato = new Seat(0.3, -0.1, 0.45);
        band.Play(Mallet.Marimba, Steps, 0, marimba);
        band.Play(PluckedString.Pizzicato, Steps, 0, pizzicato, transpose: -12);
        band.Play(new Clarinet(), Steps, 8, clarinet, transpose: -12);
        band.Play(Mallet.Celesta, Echoes, 8, new Seat(0.3, 0.5, 0.6));
        band.Play(new Clarinet(), Thought, 16, clarinet, transpose: -12);

        // A copy of the seat with another room; the clarinet's later entry at bar 40 starts again
        // from the unchanged seat.
        band.Play(new Clarinet(), Ear, 24, clarinet with { Room = 0.6 }, transpose: -12);
        band.Play(Mallet.Vibraphone, Pipe, 24, vibraphone with { Volume = 0.26 });
        // The tune of the opening returns here, with the trumpet in the place of the plucked
        // strings and the marimba softer than before.
        band.Play(new MutedTrumpet(), Steps, 32, new Seat(0.17, 0.1, 0.5), transpose: -12);
        band.Play(Mallet.Marimba, Steps, 32, marimba with { Volume = 0.36 });
        band.Play(Mallet.Vibraphone, Thought, 40, vibraphone);
        band.Play(new Clarinet(), Doubt, 40, clarinet with { Volume = 0.2 });
        band.Play(Mallet.Marimba, Find, 48, marimba);
        band.Play(Mallet.Celesta, Find, 48, new Seat(0.14, 0.5, 0.6), transpose: 12);
    }

    private static void PlayRhythm(Band band)
    {
        var bass = new Seat(0.5, 0, 0.2);
        var plucked = new Seat(0.32, -0.4, 0.45);
        var held = new Seat(0.07, -0.2, 0.7);
        // The position in this list is the place in the piece: entry 3, Listening, covers bars 24
        // to 31, where PlayMelody has Ear and Pipe. Seven entries of eight bars fill the 56 bars
        // of the tape.
        string[] parts = [Creeping, Creeping, Wondering, Listening, Creeping, Wondering, Finding];
        for (var part = 0; part < parts.Length; part++)
        {
            var chords = Chord.Read(parts[part], 4);
            band.Hold(Strings.Section, chords, part * 8, 57, part is 2 or 3 or 5 ? 1 : 0.7, held);
            band.TwoFeel(new UprightBass(), chords, part * 8, part == 3 ? 1.8 : 1, 0.9, bass);
            // Under Ear the plucked chords are left out, so only the held strings and the bass
            // carry the harmony there.
            if (part != 3) band.Comp(PluckedString.Pizzicato, chords, part * 8, "--x---x-", 62, 0.6, plucked);
        }
        // These are the two places where Wondering stands in the list above; if it moves there,
        // these bar numbers must follow.
        foreach (var bar in new[] { 16, 40 })
            band.Comp(Mallet.Marimba, Chord.Read(Wondering, 4), bar, "-x-x-x-x", 66, 0.35, new Seat(0.3, 0.35, 0.3));

        // The drum sounds draw from the band's own generator, so adding or moving a call that
        // draws from it changes the noises that come after.
        var random = band.Random;
        var wood = new Seat(0.3, 0.45, 0.5);
        // The higher and the lower block take different places in the pattern and so answer each
        // other. Between bars 24 and 32 they are the only percussion.
        foreach (var bar in new[] { 0, 24, 32 })
        {
            band.Beat(force => Percussion.Woodblock(880, force, random), "x---", bar, 8, wood);
            band.Beat(force => Percussion.Woodblock(660, force, random), "--x-", bar, 8, wood);
        }
        foreach (var bar in new[] { 8, 16, 32, 40, 48 })
            band.Beat(force => Percussion.BrushTap(force, random), "-.-.-.-x", bar, 8, new Seat(0.4, 0.1, 0.3));
        foreach (var bar in new[] { 16, 48 })
            band.Beat(force => Percussion.Shaker(force, random), ".x.x.x.x", bar, 8, new Seat(0.2, -0.5, 0.3));
    }
}
