using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>The piano on the stage, key by key.</summary>
internal static class PianoEffects
{
    /// <summary>One key, held until it has nothing more to say.</summary>
    public static Func<Tape> Key(string note) => () => new Sketch().Play(new FeltPiano(), $"{note}!/1.1", 0.6, 0.35).Finish(1.1);

    /// <summary>All of them, the way a forehead plays: a little later in the middle.</summary>
    public static Tape Forehead()
    {
        var sketch = new Sketch();
        var piano = new FeltPiano();
        for (var pitch = Pitch.Parse("C3"); pitch <= Pitch.Parse("B4"); pitch++)
        {
            var late = 0.03 * sketch.Random.NextDouble();
            sketch.Add(piano.Play(pitch, 1.3, 0.9, sketch.Random), late, 0.4, 0.35);
        }

        return sketch.Add(Matter.Thud(170, 0.7, sketch.Random)).Finish(1.2);
    }
}
