using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>What plays by itself behind the boards: always the tune of the house, and never its highest note.</summary>
internal static class ClockworkEffects
{
    private const double Step = 0.3;

    /// <summary>A music drum as high as a room, with all its pins.</summary>
    public static Tape Drum()
    {
        var sketch = Ratchet(13);
        return sketch.Play(Mallet.Vibraphone, "C4/.3 D4/.3 F4/.3 -/.9 G4/.3 F4/.3 D4/1.2", 0.45, 0.4)
            .Play(Mallet.MusicBox, "C5/.3 D5/.3 F5/.3 -/.9 G5/.3 F5/.3 D5/1.2", 0.4, 0.4)
            .Finish(1.3);
    }

    /// <summary>The same without three of them: it stumbles, and gives up.</summary>
    public static Tape DrumWithGaps()
    {
        var sketch = Ratchet(7);
        return sketch.Play(Mallet.Vibraphone, "C4/.3 -/.3 F4/.7", 0.45, 0.4)
            .Play(Mallet.MusicBox, "C5/.3 -/.3 F5/.7", 0.4, 0.4)
            .Add(Matter.Thud(120, 0.8, sketch.Random), 7 * Step, 0.5, 0.4)
            .Finish(1.1);
    }

    /// <summary>An old record through a horn, whose spring gets tired on the way up.</summary>
    public static Tape Gramophone()
    {
        var sketch = new Sketch();
        var horn = Filter.BandPass(1250, 0.9);
        var player = new Clarinet();
        foreach (var note in Phrase.Read("C5/.34 D5/.34 F5/.8 -/.3 C5/.4 D5/.46 F5/1.1", 1))
        {
            var sound = player.Play(note.Pitch, note.Length, note.Force, sketch.Random);
            for (var i = 0; i < sound.Length; i++) sound[i] = (float)horn.Next(sound[i]);
            sketch.Add(sound, 0.25 + note.Start, 0.9, 0.15);
        }

        // The groove is heard before the tune begins, and as long as it takes the needle to get out of it.
        return sketch.Add(Matter.Crackle(3.9, 110, 1800, 4200, 0.35, sketch.Random)).Add(Matter.Click(700, 0.5, sketch.Random), 4)
            .Add(Matter.Rustle(4.8, 2600, 2600, 0.12, sketch.Random)).Finish(0.4);
    }

    /// <summary>The drum's teeth, one for each note and each gap.</summary>
    private static Sketch Ratchet(int teeth)
    {
        var sketch = new Sketch();
        for (var tooth = 0; tooth < teeth; tooth++) sketch.Add(Matter.Click(420, 0.35, sketch.Random), Step * tooth, 0.4, 0.3);
        return sketch;
    }
}
