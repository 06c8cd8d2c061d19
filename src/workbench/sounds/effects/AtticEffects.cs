using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>What is heard in the pantry under the roof.</summary>
internal static class AtticEffects
{
    /// <summary>A brass knob goes down on its spring, and comes up again.</summary>
    public static Tape Knob()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1250, 1, sketch.Random))
            .Add(Matter.Thud(310, 0.4, sketch.Random), 0.01)
            .Add(Matter.Click(1750, 0.4, sketch.Random), 0.16)
            .Finish(0.3);
    }

    /// <summary>A small house of tin coughs twice, politely.</summary>
    public static Tape Cough()
    {
        var sketch = new Sketch();
        for (var cough = 0; cough < 2; cough++)
        {
            var when = cough * 0.26;
            sketch.Add(Matter.Thud(270 - (50 * cough), 0.6, sketch.Random), when)
                .Add(Matter.Rustle(0.2, 1500, 500, 0.9, sketch.Random), when + 0.01)
                .Add(Matter.Click(820, 0.35, sketch.Random), when + 0.03);
        }

        return sketch.Finish(0.5);
    }

    /// <summary>A clay pot slides over wood and is set down on its plate.</summary>
    public static Tape Pot()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.14, 700, 1300, 0.5, sketch.Random))
            .Add(Matter.Thud(420, 0.7, sketch.Random), 0.12)
            .Add(Matter.Coin(1480, 0.14, sketch.Random), 0.125)
            .Finish(0.4);
    }

    /// <summary>Two wings of a shutter swing open and knock against the wall.</summary>
    public static Tape Shutter()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1050, 0.9, sketch.Random))
            .Add(Matter.Creak(0.6, 0.5, sketch.Random), 0.08)
            .Add(Matter.Thud(180, 0.8, sketch.Random), 0.66)
            .Add(Matter.Thud(205, 0.5, sketch.Random), 0.74)
            .Finish(0.5);
    }

    /// <summary>A cat who agrees with the evening: one breath out, one breath in.</summary>
    public static Tape Purr()
    {
        var sketch = new Sketch();
        for (var beat = 0; beat < 34; beat++)
        {
            var isOut = beat < 18;
            var swell = Math.Sin(Math.PI * (isOut ? (beat + 0.5) / 18 : (beat - 17.5) / 16));
            sketch.Add(Matter.Thud(isOut ? 150 : 185, 0.3 * swell, sketch.Random), beat * 0.042)
                .Add(Matter.Rustle(0.036, isOut ? 520 : 700, 300, 0.9 * swell, sketch.Random), beat * 0.042);
        }

        return sketch.Finish(0.4);
    }

    /// <summary>Paper grows warm on iron.</summary>
    public static Tape Sizzle()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Rustle(1.5, 2600, 4400, 0.35, sketch.Random));
        for (var crackle = 0; crackle < 14; crackle++)
            sketch.Add(Matter.Click(1900 + (1500 * sketch.Random.NextDouble()), 0.12 + (0.16 * sketch.Random.NextDouble()), sketch.Random), 0.1 + (1.2 * sketch.Random.NextDouble()));
        return sketch.Finish(0.3);
    }
}
