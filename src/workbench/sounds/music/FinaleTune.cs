/*
 * Records the closing piece: eight bars of its own, then four sections that borrow tunes and
 * chords from HotelTune. Record makes the band and calls PlayBell, PlaySisters and PlayHouse,
 * which lay bell, melodies and accompaniment over the same 40 bars, and then adds the room. The
 * three agree only through bar and beat numbers written out in each of them. A change to the
 * borrowed strings in HotelTune is heard here as well, and may need new bell strokes.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>
/// The great bell rings at last, on the note that all other pieces leave to it, and the hotel is open. The two sisters are
/// a clarinet and a muted trumpet: first one after the other, then together.
/// </summary>
internal static class FinaleTune
{
    private const int Bars = 40;
    private const double Tempo = 104;
    private const string BellNote = "A3";

    /// <summary>The bell's note is at home in every one of these chords.</summary>
    private const string Ringing = "F6 | Fmaj7 | Dm7 | Bbmaj7 | Gm7 | A7 | Dm7 G7 | Gm7 C7";

    /// <summary>
    /// Elder and Younger take turns for four bars, each resting for two while the other plays. From
    /// the fifth bar on they sound together, so from there their notes must fit each other as well
    /// as the chords.
    /// </summary>
    private const string Elder = """
        -/1 C5/1 D5/1 F5/1 | A5!/2 G5/1 F5/1 | -/4 | -/4 | -/1 D5/1 F5/1 G5/1 | A5!/2 G5/1 E5/1 |
        F5/1 A5/1 D5/1 B4/1 | Bb4/1 D5/1 E5/1 -/1 |
        """;

    private const string Younger = """
        -/4 | -/4 | -/1 C5/1 D5/1 F5/1 | A5!/2 G5/1 F5/1 | -/1 Bb4/1 D5/1 E5/1 | C#5/2 E5/1 C#5/1 |
        D5/1 F5/1 B4/1 G4/1 | G4/1 Bb4/1 C5/1 -/1 |
        """;

    /// <summary>The tune once more, with a second voice that never leaves its side.</summary>
    private const string Beside = """
        -/.5 A4/.5 Bb4/.5 D5/.5 F5!/1.5 E5/.5 | Eb5/1 F#5/.5 Eb5/.5 C5/1.5 -/.5 |
        -/.5 Bb4/.5 D5/.5 E5/.5 G5!/1.5 F5/.5 | E5/1 C5/.5 G4/.5 G4/1 -/1 |
        A4/.5 C5/.5 E5/1 B4/.5 D5/.5 F5/1 | D5/.5 D5/.5 Bb4/1 C5/.5 Bb4/.5 G4/1 |
        F4/.5 F4/.5 A4/1 F4/1 -/1 | -/4 |
        """;

    /// <summary>Every lamp in the house goes on.</summary>
    private const string Lamps = """
        -/4 | -/.5 F4/.25 A4/.25 C5/.25 E5/.25 F5/.25 A5/.25 C6/.25 E6/.25 F6/1.5 |
        """;

    public static Tape Record()
    {
        // 40 bars of four beats at 104 beats a minute make about 92.3 seconds.
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, swing: 0.6, seed: 66);
        PlayBell(band);
        PlaySisters(band);
        PlayHouse(band);
        tape.AddRoom(new Room(2, 0.35));
        return tape;
    }

    /// <summary>Always where the tune arrives at the top.</summary>
    private static void PlayBell(Band band)
    {
        var bell = new Seat(0.48, 0, 0.7);
        (double Beat, double Force)[] strokes =
            [(4, 1.2), (12, 0.9), (20, 0.7), (34, 0.9), (98, 1), (146, 0.8), (150, 0.8)];
        foreach (var (beat, force) in strokes) band.Play(Mallet.HouseBell, beat, 4, Pitch.Parse(BellNote), force, bell);
    }

    private static void PlaySisters(Band band)
    {
        var clarinet = new Seat(0.32, -0.35, 0.5);
        var trumpet = new Seat(0.26, 0.35, 0.55);
        var vibraphone = new Seat(0.36, 0.1, 0.5);
        band.Play(new Clarinet(), Elder, 0, clarinet, transpose: -12);
        band.Play(new MutedTrumpet(), Younger, 0, trumpet, transpose: -12);
        band.Play(Mallet.Celesta, Elder, 0, new Seat(0.16, -0.2, 0.7));
        band.Play(PluckedString.Harp, Lamps, 0, new Seat(0.3, 0.4, 0.6));

        band.Play(new Clarinet(), HotelTune.MelodyTurningUp, 8, clarinet, transpose: -12);
        band.Play(new MutedTrumpet(), HotelTune.BridgeMelody, 16, trumpet, transpose: -12);
        band.Play(new Clarinet(), HotelTune.Melody, 24, clarinet, transpose: -12);
        // The second voice is softer than the trumpet was in the bridge, so that the clarinet and
        // the vibraphone keep the tune in front.
        band.Play(new MutedTrumpet(), Beside, 24, trumpet with { Volume = 0.2 }, transpose: -12);
        band.Play(Mallet.Vibraphone, HotelTune.Melody, 24, vibraphone);
        band.Play(new FeltPiano(), HotelTune.LateMelody, 32, new Seat(0.34, -0.15, 0.5), transpose: 12);
        band.Play(new MutedTrumpet(), HotelTune.LateMelody, 32, trumpet with { Volume = 0.18 });
    }

    private static void PlayHouse(Band band)
    {
        var bass = new Seat(0.55, 0, 0.1);
        var piano = new Seat(0.3, -0.15, 0.35);
        var strings = new Seat(0.13, -0.1, 0.6);
        (string Chords, bool Walks)[] parts =
        [
            (Ringing, false), (HotelTune.Second, false), (HotelTune.Bridge, true), (HotelTune.First, true),
            (HotelTune.Late, false),
        ];
        for (var part = 0; part < parts.Length; part++)
        {
            var chords = Chord.Read(parts[part].Chords, 4);
            band.Hold(Strings.Section, chords, part * 8, 60, part == 1 ? 0.45 : 0.7, strings);
            if (parts[part].Walks) band.Walk(new UprightBass(), chords, part * 8, 0.9, bass);
            else band.TwoFeel(new UprightBass(), chords, part * 8, 1.9, 0.9, bass);
            // The piano is silent under the opening and plays a thinner pattern in the last
            // section.
            if (part > 0) band.Comp(new FeltPiano(), chords, part * 8, part < 4 ? "o--x--o-" : "o-------", 60, 0.7, piano);
            // The same two sections in which the bass walks; accordion and guitar fill the band up
            // there and drop out for the end.
            if (part is 2 or 3)
            {
                band.Comp(new Accordion(), chords, part * 8, "--x---x-", 64, 0.8, new Seat(0.1, -0.5, 0.4));
                band.Comp(PluckedString.Guitar, chords, part * 8, "x-x-x-x-", 57, 0.7, new Seat(0.22, 0.45, 0.25));
            }
        }

        var random = band.Random;
        var drums = new Seat(0.3, 0.1, 0.25);
        // The swish goes on to bar 40, while the other drums stop after 24 bars and leave it alone
        // under the last section.
        band.Beat(force => Percussion.Swish(0.5, force, random), ".-.-", 8, 32, drums);
        band.Beat(force => Percussion.BrushTap(force, random), "x-x.x-x.", 8, 24, drums);
        band.Beat(force => Percussion.FootCymbal(force, random), "-x-x", 8, 24, drums with { Volume = 0.16 });
        band.Beat(Percussion.SoftKick, "x-.-", 8, 24, drums);
    }
}
