using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>Things that stand, hang or lie in any room, for whatever case needs them.</summary>
internal static class HouseEffects
{
    /// <summary>A flat hand on the little desk bell, once.</summary>
    public static Tape DeskBell()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(900, 0.3, sketch.Random)).Play(Mallet.DeskBell, "A5!/1.2", 0.5, 0.3).Finish(1);
    }

    /// <summary>A telephone that means it: one hammer between two bowls, twice.</summary>
    public static Tape Telephone()
    {
        var sketch = new Sketch();
        for (var stroke = 0; stroke < 22; stroke++)
        {
            var pitch = stroke % 2 == 0 ? 1175 : 1397;
            var bowl = Matter.Ring(0.5, 0.35, sketch.Random, (pitch, 0.6, 0.5), (pitch * 1.004, 0.3, 0.45), (pitch * 2.71, 0.4, 0.2), (pitch * 5.2, 0.1, 0.06));
            sketch.Add(bowl, (stroke * 0.041) + (stroke < 11 ? 0 : 0.2));
        }

        return sketch.Finish(0.5);
    }

    /// <summary>The great bell, after thirty years.</summary>
    public static Tape GreatBell()
    {
        var sketch = new Sketch();
        var bell = Mallet.HouseBell.Play(Pitch.Parse("A3"), 0, 1.2, sketch.Random);
        return sketch.Add(Tone.Shape(bell, 0, 1.6, 2.6), 0, 0.5, 0.6).Add(Matter.Thud(190, 0.25, sketch.Random)).Finish(1.8);
    }

    /// <summary>The dinner gong: a soft stick, and a shimmer that comes a moment later.</summary>
    public static Tape Gong()
    {
        var sketch = new Sketch();
        var shimmer = Matter.Ring(0.9, 0, sketch.Random,
            (643, 0.7, 1.9), (797, 0.6, 1.7), (1010, 0.6, 1.5), (1287, 0.5, 1.3),
            (1622, 0.4, 1.1), (2110, 0.3, 0.9), (2790, 0.2, 0.7));
        return sketch.Add(Matter.Ring(0.9, 0.1, sketch.Random,
                (148, 0.7, 3), (149.1, 0.4, 2.6), (222, 0.6, 2.6), (305, 0.55, 2.4), (391, 0.4, 2), (497, 0.3, 1.8)), 0, 0.5, 0.4)
            .Add(Tone.Shape(shimmer, 0.14, 1.2, 0.7), 0.01, 0.5, 0.4)
            .Finish(1.8);
    }

    /// <summary>A drawer is pulled out until it stops, and what lies in it slides on.</summary>
    public static Tape Drawer()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(760, 0.4, sketch.Random))
            .Add(Matter.Rustle(0.36, 380, 760, 1.1, sketch.Random), 0.03)
            .Add(Matter.Crackle(0.3, 26, 500, 1500, 0.6, sketch.Random), 0.06)
            .Add(Matter.Thud(215, 0.9, sketch.Random), 0.37)
            .Add(Matter.Thud(330, 0.4, sketch.Random), 0.385)
            .Add(Matter.Click(1400, 0.2, sketch.Random), 0.43)
            .Finish(0.4);
    }

    /// <summary>A handle, a hinge that has something to say, and the door stands open.</summary>
    public static Tape Door()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(880, 0.8, sketch.Random))
            .Add(Matter.Thud(260, 0.5, sketch.Random), 0.07)
            .Add(Matter.Creak(0.75, 0.55, sketch.Random), 0.14, 0.5, 0.3)
            .Add(Matter.Thud(125, 0.7, sketch.Random), 0.92, 0.5, 0.3)
            .Finish(0.7);
    }

    /// <summary>A letter is unfolded.</summary>
    public static Tape Paper()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Crackle(0.22, 34, 1500, 4600, 1, sketch.Random))
            .Add(Matter.Rustle(0.2, 1500, 3200, 0.25, sketch.Random), 0.02)
            .Add(Matter.Crackle(0.2, 26, 1300, 3900, 0.8, sketch.Random), 0.27)
            .Finish(0.3);
    }

    /// <summary>A long paper runs off its roller, and the roller rattles in its holes.</summary>
    public static Tape Scroll()
    {
        var sketch = new Sketch();
        for (var turn = 0; turn < 7; turn++)
        {
            var when = (turn * 0.1) + (0.006 * turn * turn);
            sketch.Add(Matter.Rustle(0.16, 1100, 2400, 0.5 - (0.04 * turn), sketch.Random), when)
                .Add(Matter.Thud(310, 0.14, sketch.Random), when + 0.03);
        }

        return sketch.Add(Matter.Crackle(0.8, 22, 1400, 3800, 0.35, sketch.Random)).Finish(0.3);
    }

    /// <summary>A pencil draws a ring round something that matters.</summary>
    public static Tape Pencil()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1500, 0.12, sketch.Random))
            .Add(Matter.Rustle(0.24, 2300, 3500, 0.7, sketch.Random), 0.01)
            .Add(Matter.Rustle(0.26, 3300, 2100, 0.8, sketch.Random), 0.2)
            .Add(Matter.Crackle(0.4, 60, 2600, 5200, 0.25, sketch.Random), 0.02)
            .Finish(0.2);
    }

    /// <summary>A small part finds its place.</summary>
    public static Tape Click()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1350, 0.9, sketch.Random)).Add(Matter.Thud(420, 0.3, sketch.Random), 0.004).Finish(0.2);
    }

    /// <summary>A light switch of brass and china: over the top, and home.</summary>
    public static Tape Switch()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1700, 0.35, sketch.Random))
            .Add(Matter.Click(1050, 1, sketch.Random), 0.045)
            .Add(Matter.Thud(380, 0.5, sketch.Random), 0.047)
            .Finish(0.25);
    }

    /// <summary>Two glasses wish each other a good evening.</summary>
    public static Tape Glass()
    {
        var sketch = new Sketch();
        var one = Matter.Ring(0.8, 0.3, sketch.Random, (1568, 0.7, 1), (1571, 0.3, 0.9), (3610, 0.25, 0.45), (5900, 0.06, 0.15));
        var other = Matter.Ring(0.5, 0.1, sketch.Random, (1865, 0.7, 0.9), (4290, 0.2, 0.35));
        return sketch.Add(one).Add(other, 0.012).Finish(0.7);
    }

    /// <summary>A cup is put down on its saucer, which takes a moment to agree.</summary>
    public static Tape Cup()
    {
        var sketch = new Sketch();
        double[] times = [0, 0.055, 0.095, 0.122];
        for (var i = 0; i < times.Length; i++)
        {
            var force = 0.8 / (1 + i);
            var touch = Matter.Ring(force, 0.4, sketch.Random, (1240 + 30 * i, 0.5, 0.12), (2330, 0.5, 0.16), (3720, 0.2, 0.08));
            sketch.Add(touch, times[i]);
        }
        return sketch.Add(Matter.Thud(300, 0.3, sketch.Random)).Finish(0.3);
    }

    /// <summary>A handful of coins is put on the desk.</summary>
    public static Tape Coins()
    {
        var sketch = new Sketch();
        for (var coin = 0; coin < 11; coin++)
        {
            var when = 0.5 * Math.Pow(coin / 10.0, 1.4) + 0.02 * sketch.Random.NextDouble();
            var force = 0.35 + 0.4 * sketch.Random.NextDouble();
            sketch.Add(Matter.Coin(1700 + 1500 * sketch.Random.NextDouble(), force, sketch.Random), when)
                .Add(Matter.Thud(330 + 90 * sketch.Random.NextDouble(), 0.16, sketch.Random), when);
        }
        return sketch.Finish(0.4);
    }

    /// <summary>A curtain, a quilt or a dust sheet is pulled away.</summary>
    public static Tape Cloth()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.42, 420, 1500, 1.1, sketch.Random))
            .Add(Matter.Rustle(0.2, 1200, 500, 0.9, sketch.Random), 0.3)
            .Add(Matter.Thud(110, 0.3, sketch.Random), 0.4)
            .Finish(0.3);
    }

    /// <summary>A crank with a ratchet, half a turn.</summary>
    public static Tape Crank()
    {
        var sketch = new Sketch();
        for (var tooth = 0; tooth < 9; tooth++)
        {
            var when = tooth * 0.085 + 0.012 * Math.Sin(tooth * 0.8);
            sketch.Add(Matter.Click(980 + 60 * (tooth % 3), 0.7 + 0.3 * Math.Sin(tooth * 0.7), sketch.Random), when)
                .Add(Matter.Thud(285, 0.35, sketch.Random), when + 0.004);
        }
        return sketch.Add(Matter.Creak(0.7, 0.25, sketch.Random), 0.05).Finish(0.35);
    }

    /// <summary>A whole storey moves a little, sheds some plaster, and sits down again.</summary>
    public static Tape Rumble()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Rustle(1.5, 70, 130, 3.2, sketch.Random), 0, 0.5, 0.4)
            .Add(Matter.Rustle(1.5, 210, 150, 1.6, sketch.Random), 0.05, 0.3, 0.4)
            .Add(Matter.Creak(1.1, 0.35, sketch.Random), 0.25, 0.7, 0.4)
            .Add(Matter.Crackle(1.3, 44, 900, 2600, 0.45, sketch.Random), 0.4, 0.5, 0.3);
        for (var tooth = 0; tooth < 7; tooth++) sketch.Add(Matter.Thud(96 + (5 * tooth), 0.45, sketch.Random), 0.12 + (0.18 * tooth), 0.5, 0.3);
        return sketch.Add(Matter.Thud(66, 1, sketch.Random), 1.45, 0.5, 0.5).Add(Matter.Thud(104, 0.7, sketch.Random), 1.47, 0.5, 0.5).Finish(1);
    }

    /// <summary>The kitchen lift is on its way, and hums: two notes that never quite agree, and a rope over a wheel.</summary>
    public static Tape Lift()
    {
        var sketch = new Sketch();
        var sound = new float[Studio.Frames(2.2)];
        for (var i = 0; i < sound.Length; i++)
        {
            var time = 2 * Math.PI * i / Studio.Rate;
            var hum = Math.Sin(147 * time) + 0.7 * Math.Sin(149.5 * time) + 0.35 * Math.Sin(294 * time) + 0.12 * Math.Sin(441 * time);
            sound[i] = (float)(0.22 * hum * (1 + 0.2 * Math.Sin(4 * time)));
        }
        for (var knot = 0; knot < 6; knot++) sketch.Add(Matter.Thud(240, 0.2, sketch.Random), 0.25 + 0.3 * knot);
        return sketch.Add(Tone.Shape(sound, 0.35, 1.4, 0.45), 0, 0.5, 0.3).Finish(0.5);
    }

    /// <summary>Seven letters, and the little bell at the end of the line.</summary>
    public static Tape Typewriter()
    {
        var sketch = new Sketch();
        double[] keys = [0, 0.13, 0.24, 0.4, 0.5, 0.63, 0.78];
        for (var i = 0; i < keys.Length; i++)
            sketch.Add(Matter.Click(1150 + 130 * (i % 3), 0.35, sketch.Random), keys[i])
                .Add(Matter.Click(1750 - 90 * (i % 4), 0.8, sketch.Random), keys[i] + 0.022)
                .Add(Matter.Thud(350, 0.5, sketch.Random), keys[i] + 0.023);
        return sketch.Play(Mallet.DeskBell, "-/.92 E6/.6", 0.2, 0.2).Finish(0.35);
    }
}
