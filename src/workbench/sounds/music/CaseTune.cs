using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Music;

/// <summary>Somebody goes on tiptoe through a room that is not theirs.</summary>
internal static class CaseTune
{
    private const int Bars = 24;
    private const double Tempo = 100;

    private const string Creeping = "Dm6 | Dm6 | Gm6 | A7 | Dm6 | Bb7 | Em7b5 A7 | Dm6";
    private const string Wondering = "Gm7 | C7 | Fmaj7 | Bbmaj7 | Em7b5 | A7 | Dm6 | A7";

    private const string Steps = """
        D5'/.5 -/.5 F5'/.5 -/.5 E5/.25 F5/.25 E5/.5 C#5'/.5 -/.5 | D5'/.5 -/.5 A4'/.5 -/2.5 |
        D5'/.5 E5'/.5 F5'/.5 G5'/.5 Bb5!/1 G5'/.5 -/.5 | A5'/.5 G5'/.5 E5'/.5 C#5'/.5 -/2 |
        D5'/.5 -/.5 F5'/.5 -/.5 E5/.25 F5/.25 E5/.5 D5'/.5 -/.5 | Ab5!/1 F5'/.5 D5'/.5 Bb4'/.5 -/1.5 |
        G5'/.5 E5'/.5 Bb4'/.5 -/.5 C#5'/.5 E5'/.5 G5'/.5 -/.5 | F5'/.5 -/.5 E5'/.5 -/.5 D5/1 -/1 |
        """;

    private const string Echoes = """
        -/4 | -/2 D6'/.5 F6'/.5 E6'/.5 -/.5 | -/4 | -/2.5 E6'/.5 C#6'/.5 -/.5 |
        -/4 | -/2.5 F6'/.5 D6'/.5 -/.5 | -/4 | -/3 A5'/.5 D6'/.5 |
        """;

    private const string Thought = """
        Bb4/1.5 D5/.5 F5/1 D5/1 | E5/1.5 G5/.5 Bb5/1 G5/1 | A5!/1.5 G5/.5 E5/1 C5/1 | D5/3 -/1 |
        G4/1 Bb4/1 D5/1 E5/1 | C#5/1.5 E5/.5 G5/1 E5/1 | F5'/.5 -/.5 D5'/.5 -/.5 A4/1 -/1 |
        -/2 A4'/.5 Bb4'/.5 B4'/.5 C#5'/.5 |
        """;

    public static Tape Record()
    {
        var tape = new Tape(Bars * 4 * 60 / Tempo, loops: true);
        var band = new Band(tape, Tempo, 4, swing: 0.56, seed: 22);
        var marimba = new Seat(0.65, 0.25, 0.3);
        var clarinet = new Seat(0.31, -0.25, 0.35);
        band.Play(Mallet.Marimba, Steps, 0, marimba);
        band.Play(PluckedString.Pizzicato, Steps, 0, new Seat(0.4, -0.1, 0.3), transpose: -12);
        band.Play(new Clarinet(), Steps, 8, clarinet, transpose: -12);
        band.Play(Mallet.Celesta, Echoes, 8, new Seat(0.3, 0.5, 0.6));
        band.Play(new Clarinet(), Thought, 16, clarinet, transpose: -12);
        PlayRhythm(band);
        tape.AddRoom(new Room(1.5, 0.35));
        return tape;
    }

    private static void PlayRhythm(Band band)
    {
        var bass = new Seat(0.6, 0, 0.1);
        var strings = new Seat(0.32, -0.4, 0.3);
        string[] parts = [Creeping, Creeping, Wondering];
        for (var part = 0; part < parts.Length; part++)
        {
            var chords = Chord.Read(parts[part], 4);
            band.TwoFeel(new UprightBass(), chords, part * 8, 0.6, 0.9, bass);
            band.Comp(PluckedString.Pizzicato, chords, part * 8, "--x---x-", 62, 0.6, strings);
        }
        band.Comp(Mallet.Marimba, Chord.Read(Wondering, 4), 16, "-x-x-x-x", 66, 0.35, new Seat(0.3, 0.35, 0.3));

        var random = band.Random;
        var wood = new Seat(0.14, 0.45, 0.4);
        band.Beat(force => Percussion.Woodblock(880, force, random), "x---", 0, Bars, wood);
        band.Beat(force => Percussion.Woodblock(660, force, random), "--x-", 0, Bars, wood);
        band.Beat(force => Percussion.BrushTap(force, random), "-.-.-.-x", 8, 16, new Seat(0.2, 0.1, 0.2));
        band.Beat(force => Percussion.Shaker(force, random), ".x.x.x.x", 16, 8, new Seat(0.12, -0.5, 0.2));
    }
}
