using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>Heard everywhere in the game, some of them hundreds of times: short, round, never in the way.</summary>
internal static class InterfaceEffects
{
    /// <summary>A brass plate that gives a little.</summary>
    public static Tape Button()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1250, 0.7, sketch.Random))
            .Add(Percussion.Woodblock(620, 0.9, sketch.Random), 0.002)
            .Add(Matter.Click(900, 0.3, sketch.Random), 0.055)
            .Finish(0.3);
    }

    /// <summary>A purse is turned over, and nothing falls out.</summary>
    public static Tape NoCoin()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.16, 900, 2200, 0.25, sketch.Random))
            .Play(Mallet.Marimba, "-/.07 E4/.14 C4/.2", 0.5)
            .Play(PluckedString.Pizzicato, "-/.07 E3/.14 C3/.3", 0.5)
            .Finish(0.4);
    }

    public static Tape CollectCoin()
    {
        var sketch = new Sketch();
        double[] coins = [2093, 2349, 2637, 3136, 2637, 3520];
        for (var i = 0; i < coins.Length; i++)
            sketch.Add(Matter.Coin(coins[i], 0.5 + 0.08 * i, sketch.Random), i * 0.062 + 0.01 * (i % 2), 0.35, 0.25);
        return sketch.Play(Mallet.Celesta, "-/.3 G5/.07 C6/.5", 0.3).Finish();
    }

    /// <summary>A note is pushed under the door.</summary>
    public static Tape Tips()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.14, 1400, 2600, 0.2, sketch.Random))
            .Play(Mallet.Vibraphone, "-/.04 G4/.1 D5/.35", 0.5, 0.3)
            .Play(Mallet.Celesta, "-/.14 D6/.3", 0.14, 0.4)
            .Finish();
    }

    public static Tape Page()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.3, 1100, 3800, 0.6, sketch.Random))
            .Add(Matter.Rustle(0.13, 2600, 1200, 0.5, sketch.Random), 0.25)
            .Add(Matter.Thud(210, 0.12, sketch.Random), 0.33)
            .Finish(0.3);
    }
}
