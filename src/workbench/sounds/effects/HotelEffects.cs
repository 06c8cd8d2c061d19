/*
 * Layers noises from Matter and short phrases for instruments on a Sketch, whose Finish gives the
 * Tape. Each effect starts a Sketch of its own, kept in a variable where Matter needs its Random.
 * Layers are timed by hand: a leading rest in a phrase holds an instrument back until its entry.
 */
using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

internal static class HotelEffects
{
    /// <summary>Boards creak, a door gives way, and the lamps go on one after the other.</summary>
    public static Tape FloorOpen()
    {
        var sketch = new Sketch();
        // The harp's rest of .6 and six notes of .08 make 1.08, the vibraphone's rest, so its
        // chord meets the harp's last note; change one and the other must follow.
        return sketch.Add(Matter.Creak(0.6, 0.6, sketch.Random), 0, 0.5, 0.4)
            .Add(Matter.Thud(130, 0.9, sketch.Random), 0.55, 0.5, 0.4)
            .Play(PluckedString.Harp, "-/.6 F4/.08 A4/.08 C5/.08 E5/.08 G5/.08 A5/.08 C6/.9", 0.4, 0.5)
            .Play(Mallet.Vibraphone, "-/1.08 F4+A4+C5+E5/1.1", 0.22, 0.5)
            .Finish(1.4);
    }

    /// <summary>The little bell on the front desk.</summary>
    public static Tape GuestComing()
    {
        var sketch = new Sketch();
        return sketch.Play(Mallet.DeskBell, "A5/.17 A5!/1", 0.45, 0.3)
            .Add(Matter.Click(700, 0.25, sketch.Random))
            .Finish(1);
    }

    public static Tape Coin()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Coin(2489, 0.9, sketch.Random))
            .Add(Matter.Coin(2794, 0.45, sketch.Random), 0.075)
            .Add(Matter.Thud(320, 0.2, sketch.Random))
            .Finish(0.4);
    }

    /// <summary>A wish pops up over somebody's head.</summary>
    public static Tape Demand() => new Sketch()
        .Play(Mallet.Marimba, "G4/.07 C5/.07 E5/.2", 0.5)
        .Play(PluckedString.Pizzicato, "-/.14 C5+E5/.2", 0.25)
        .Finish(0.5);

    /// <summary>
    /// Five harp notes of .07 make the .35 that the other two rest.
    /// </summary>
    public static Tape LevelUp() => new Sketch()
        .Play(PluckedString.Harp, "C4/.07 G4/.07 C5/.07 E5/.07 G5/.07 C6/1", 0.4, 0.4)
        .Play(Mallet.Vibraphone, "-/.35 E4+G4+C5/1.2", 0.28, 0.4)
        .Play(Mallet.Celesta, "-/.35 G5/.09 C6/.09 E6/.09 G6/.8", 0.24, 0.6)
        .Finish(1.2);
}
