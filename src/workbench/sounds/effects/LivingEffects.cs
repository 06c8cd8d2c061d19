using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>Whoever walks, claps or has an opinion.</summary>
internal static class LivingEffects
{
    /// <summary>Nero would like it to be known that he is here.</summary>
    public static Tape Cat()
    {
        var sketch = new Sketch();
        return sketch.Add(Throat.Cry(0.02, sketch.Random,
                new(0, 430, 350, 1000, 0), new(0.07, 500, 380, 1900, 0.5), new(0.22, 640, 800, 2200, 1),
                new(0.42, 610, 1000, 1600, 0.9), new(0.62, 470, 560, 1000, 0.45), new(0.78, 390, 400, 800, 0)), 0, 0.5, 0.2)
            .Finish(0.4);
    }

    /// <summary>A rooster, as proud as if he had made the morning: three short calls and a long one that sinks.</summary>
    public static Tape Rooster()
    {
        var sketch = new Sketch();
        return sketch.Add(Throat.Cry(0.12, sketch.Random,
                new(0, 430, 700, 1700, 0), new(0.03, 520, 900, 2000, 0.8), new(0.12, 500, 800, 1800, 0.5), new(0.16, 480, 700, 1600, 0),
                new(0.2, 560, 900, 2000, 0.8), new(0.27, 540, 800, 1900, 0.4), new(0.3, 560, 800, 1900, 0),
                new(0.34, 640, 1000, 2200, 0.9), new(0.5, 860, 1200, 2600, 1), new(0.56, 800, 1000, 2200, 0.2),
                new(0.62, 900, 1300, 2700, 1), new(0.85, 880, 1300, 2600, 0.95), new(1.1, 700, 1000, 2100, 0.6), new(1.3, 470, 700, 1500, 0)), 0, 0.5, 0.2)
            .Finish(0.4);
    }

    /// <summary>Pica the magpie has seen something that shines.</summary>
    public static Tape Magpie()
    {
        var sketch = new Sketch();
        for (var i = 0; i < 6; i++)
        {
            var force = i == 0 ? 0.6 : 1 - 0.08 * i;
            sketch.Add(Throat.Cry(0.5, sketch.Random, new(0, 560, 1500, 2700, 0), new(0.012, 760, 1900, 3100, force),
                    new(0.04, 690, 1700, 2900, 0.8 * force), new(0.062, 520, 1400, 2500, 0)), i * 0.085)
                .Add(Matter.Rustle(0.055, 2600, 1900, 0.7 * force, sketch.Random), i * 0.085);
        }
        return sketch.Finish(0.35);
    }

    /// <summary>Somebody sleeps well: a rattle on the way in, a puff on the way out, and just enough air between to begin anew.</summary>
    public static Tape Snore()
    {
        var sketch = new Sketch();
        return sketch.Add(Throat.Cry(0.9, sketch.Random,
                new(0, 52, 260, 800, 0), new(0.2, 58, 300, 950, 0.5), new(0.75, 66, 420, 1250, 1),
                new(1.1, 60, 360, 1050, 0.7), new(1.3, 48, 260, 800, 0)), 0.05)
            .Add(Matter.Rustle(1.25, 500, 1100, 0.5, sketch.Random), 0.05)
            .Add(Matter.Rustle(0.16, 500, 260, 0.9, sketch.Random), 2.5)
            .Add(Matter.Rustle(1.4, 1300, 600, 0.35, sketch.Random), 2.55)
            .Add(Matter.Rustle(4.8, 420, 420, 0.08, sketch.Random))
            .Finish(0.3);
    }

    /// <summary>The same sole as on the boards, on stone: harder, and the walls hear it.</summary>
    public static Tape StoneStep()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(640, 0.9, sketch.Random), 0, 0.5, 0.35)
            .Add(Matter.Crackle(0.04, 7, 700, 2400, 0.9, sketch.Random), 0, 0.5, 0.35)
            .Add(Matter.Thud(310, 0.3, sketch.Random), 0.002)
            .Add(Matter.Click(820, 0.35, sketch.Random), 0.08, 0.5, 0.35)
            .Add(Matter.Crackle(0.05, 9, 900, 2600, 0.6, sketch.Random), 0.075)
            .Finish(0.6);
    }

    /// <summary>A full row of guests, each with a rhythm of their own. None claps much harder than the others, or he alone would be heard.</summary>
    public static Tape Applause()
    {
        var sketch = new Sketch();
        for (var guest = 0; guest < 40; guest++)
        {
            var hands = 700 + 900 * sketch.Random.NextDouble();
            var pace = 0.2 + 0.07 * sketch.Random.NextDouble();
            var last = 1.4 + 0.5 * sketch.Random.NextDouble();
            var when = 0.3 * sketch.Random.NextDouble();
            while (when < last)
            {
                sketch.Add(Clap(hands, 0.5 + 0.2 * sketch.Random.NextDouble(), sketch.Random), when, 0.4, 0.4);
                when += pace * (0.9 + 0.2 * sketch.Random.NextDouble());
            }
        }
        return sketch.Finish(0.8);
    }

    /// <summary>Somebody claps, once, in an empty theatre.</summary>
    public static Tape OneClap()
    {
        var sketch = new Sketch();
        sketch.Add(Clap(950, 1, sketch.Random), 0, 0.8, 0.6);
        sketch.Add(Clap(700, 0.35, sketch.Random), 0.13, 0.3, 0.6);
        sketch.Add(Clap(600, 0.15, sketch.Random), 0.29, 0.2, 0.6);
        return sketch.Finish(0.8);
    }

    private static float[] Clap(double hands, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.05)];
        Tone.AddNoise(sound, random, Filter.BandPass(hands, 1.6), 1.4 * force, 0.001, 0.04);
        Tone.AddNoise(sound, random, Filter.BandPass(hands * 2.3, 1), 0.5 * force, 0.001, 0.015);
        return sound;
    }
}
