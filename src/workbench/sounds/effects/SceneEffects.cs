using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>What things do in the scenes of single cases.</summary>
internal static class SceneEffects
{
    /// <summary>One spoon touches china.</summary>
    public static Tape Spoon()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Coin(2960, 0.5, sketch.Random))
            .Add(Matter.Coin(3520, 0.3, sketch.Random), 0.09)
            .Finish(0.4);
    }

    /// <summary>Forty-seven of them leave a coat.</summary>
    public static Tape Spoons()
    {
        var sketch = new Sketch();
        for (var spoon = 0; spoon < 47; spoon++)
        {
            // Most fall at once; the last few have to be persuaded.
            var when = 0.25 + (1.3 * Math.Pow(spoon / 46.0, 1.7));
            sketch.Add(Matter.Coin(1900 + (2200 * sketch.Random.NextDouble()), 0.3 + (0.4 * sketch.Random.NextDouble()), sketch.Random), when);
        }

        return sketch.Finish(0.8);
    }

    /// <summary>Hot water fills a cup, and its note rises.</summary>
    public static Tape Pour()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Rustle(0.8, 700, 1900, 0.5, sketch.Random));
        for (var bubble = 0; bubble < 9; bubble++)
            sketch.Add(Matter.Thud(330 + (40 * bubble), 0.16, sketch.Random), 0.05 + (bubble * 0.075));
        return sketch.Finish(0.4);
    }

    /// <summary>Somebody tastes, and gives it back.</summary>
    public static Tape Spit()
    {
        var sketch = new Sketch();
        return sketch.Play(new Clarinet(), "C4/.08 G3/.1", 0.3)
            .Add(Matter.Rustle(0.45, 3200, 700, 0.8, sketch.Random), 0.1)
            .Add(Matter.Thud(210, 0.4, sketch.Random), 0.5)
            .Finish(0.5);
    }

    /// <summary>A supper goes down a long throat.</summary>
    public static Tape Gulp()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Thud(240, 0.6, sketch.Random))
            .Play(PluckedString.Pizzicato, "-/.1 E3/.09 C3/.09 G2/.3", 0.6)
            .Add(Matter.Thud(130, 0.8, sketch.Random), 0.3)
            .Finish(0.5);
    }

    /// <summary>A bath runs out and complains at the end.</summary>
    public static Tape Drain()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Click(900, 0.8, sketch.Random)).Add(Matter.Rustle(1.2, 1500, 420, 0.6, sketch.Random), 0.05);
        for (var gurgle = 0; gurgle < 7; gurgle++)
            sketch.Add(Matter.Thud(260 - (18 * gurgle), 0.4, sketch.Random), 0.75 + (gurgle * 0.09));
        return sketch.Finish(0.5);
    }

    /// <summary>A rubber duck is pressed, and breathes in again.</summary>
    public static Tape Squeak()
    {
        var sketch = new Sketch();
        return sketch.Play(new Clarinet(), "E6/.05 G6/.07 -/.07 D6/.05 B5/.06", 0.3)
            .Add(Matter.Rustle(0.16, 2600, 4200, 0.25, sketch.Random))
            .Finish(0.3);
    }
}
