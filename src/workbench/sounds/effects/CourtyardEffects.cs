using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>What is heard behind the hotel.</summary>
internal static class CourtyardEffects
{
    /// <summary>A cushion meets a mole, and he hears birds.</summary>
    public static Tape Bonk()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Thud(150, 1, sketch.Random), 0, 0.7)
            .Add(Matter.Rustle(0.16, 1400, 500, 0.7, sketch.Random), 0.01)
            .Play(PluckedString.Pizzicato, "-/.09 E5/.07 C6/.07 E5/.07 C6/.14", 0.35)
            .Finish(0.4);
    }

    /// <summary>Somebody small laughs behind his paw.</summary>
    public static Tape Snigger()
    {
        var sketch = new Sketch();
        return sketch.Play(new Clarinet(), "B4/.07 -/.03 A4/.07 -/.03 B4/.07 -/.03 G4/.1", 0.4).Finish(0.3);
    }

    /// <summary>One stroke of a broom through loose earth.</summary>
    public static Tape Sweep()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Rustle(0.34, 1100, 3600, 0.8, sketch.Random), 0, 0.6);
        for (var crumb = 0; crumb < 6; crumb++)
            sketch.Add(Matter.Click(700 + (500 * sketch.Random.NextDouble()), 0.25, sketch.Random), 0.12 + (crumb * 0.04));
        return sketch.Finish(0.3);
    }

    /// <summary>Ivy lets go of something that it has held for thirty years.</summary>
    public static Tape Ivy()
    {
        var sketch = new Sketch();
        for (var leaf = 0; leaf < 7; leaf++)
            sketch.Add(Matter.Rustle(0.3, 1800 + (900 * sketch.Random.NextDouble()), 4200, 0.5, sketch.Random), leaf * 0.09);
        return sketch.Add(Matter.Creak(0.7, 0.5, sketch.Random), 0.35).Finish(0.6);
    }
}
