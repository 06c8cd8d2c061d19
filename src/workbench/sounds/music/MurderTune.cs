using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>A slow piano, muted strings, a clock and a heart. The bass goes down one half tone at a time.</summary>
internal static class MurderTune
{
    private const int Bars = 16;
    private const double Tempo = 63;

    private const string Chords = """
        Cm | CmM7/B | Cm7/Bb | Am7b5 | Abmaj7 | Fm7 | Dm7b5 | G7 |
        Cm | Gm/Bb | Abmaj7 | Dbmaj7 | Cm/G | Am7b5 | Dm7b5 | G7b9
        """;

    private const string Melody = """
        -/2 G4/1 Ab4/1 | G4/3 -/1 | -/1 Eb4/1 F4/1 G4/1 | Eb4/3 -/1 |
        -/1 C5!/2 Bb4/1 | Ab4/2 G4/1 F4/1 | Ab4/1 F4/1 D4/2 | B3/3 -/1 |
        -/1 C5/2 Eb5!/1 | D5/3 Bb4/1 | C5/2 Ab4/1 Eb4/1 | F4/3 -/1 |
        -/1 Eb4/1 G4/1 C5/1 | Eb5!/2 C5/1 A4/1 | Ab4/2 F4/1 D4/1 | B3/2 D4/1 -/1 |
        """;

    private const string Drops = """
        -/4 | -/3 Eb6/1 | -/4 | -/2 G5/.5 A5/1.5 | -/4 | -/3 C6/1 | -/4 | -/2 F5/.5 Ab5/1.5 |
        -/4 | -/3 D6/1 | -/4 | -/2 C6/.5 Ab5/1.5 | -/4 | -/3 Eb6/1 | -/4 | -/2 Ab5/.5 B5/1.5 |
        """;

    public static Tape Record()
    {
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, seed: 33);
        var chords = Chord.Read(Chords, 4);
        var piano = new Seat(0.5, -0.2, 0.4);
        foreach (var chord in chords)
        {
            PlayPiano(band, chord, piano);
            foreach (var pitch in chord.Voicing(58))
                band.Play(Strings.Section, chord.Start, chord.Length * 0.97, pitch, 0.6, new Seat(0.22, -0.1, 0.5));
            band.Play(Strings.Section, chord.Start, chord.Length * 0.97, Chord.Near(chord.Bass, 42), 0.7, new Seat(0.22, 0, 0.3));
        }
        band.Play(Strings.Cello, Melody, 0, new Seat(0.3, 0.25, 0.5));
        band.Play(Mallet.Celesta, Drops, 0, new Seat(0.24, 0.5, 0.9));

        var random = band.Random;
        band.Beat(Percussion.SoftKick, "x.--------------", 0, Bars, new Seat(0.4, 0, 0.3));
        band.Beat(force => Percussion.Woodblock(1150, force, random), "x.x.", 0, Bars, new Seat(0.09, -0.5, 0.5));
        tape.AddRoom(new Room(2.6, 0.3));
        return tape;
    }

    /// <summary>Up and back in eighths, stopping short of the end of the bar.</summary>
    private static void PlayPiano(Band band, Chord chord, Seat seat)
    {
        var bass = Chord.Near(chord.Bass, 42);
        var tones = chord.Voicing(55).Order().ToArray();
        int[] figure = [bass, tones[0], tones[1], tones[2], tones[1], tones[0]];
        for (var i = 0; i < figure.Length; i++)
            band.Play(new FeltPiano(), chord.Start + i * 0.5, 2.4 - i * 0.2, figure[i], i == 0 ? 0.9 : 0.55, seat);
    }
}
