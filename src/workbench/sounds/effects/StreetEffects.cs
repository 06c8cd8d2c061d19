/*
 * Builds street and weather sounds from noise, swept tones and the ready-made knocks and drops of
 * Matter. Each public method starts its own Sketch, lays sample buffers on it at times in seconds,
 * and lets Finish add the room and hand back the tape. The dice of a Sketch start from a fixed
 * seed, so a call repeats the draws of the last one; adding, removing or reordering a draw changes
 * those that follow it.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>Weather, water and machines. What goes on for a while begins and ends softly, so that a case may repeat it.</summary>
internal static class StreetEffects
{
    /// <summary>Rain on a window, with single drops on the sill.</summary>
    public static Tape Rain()
    {
        var sketch = new Sketch();
        // Hiss takes one draw per sample before the drops take theirs, so another length here also
        // moves and retunes the drops.
        sketch.Add(Swell(Hiss(2, 1500, 0.5, sketch.Random), 0.35), 0, 0.14);
        for (var drop = 0; drop < 70; drop++)
        {
            var when = 1.9 * sketch.Random.NextDouble();
            var size = 0.15 + 0.5 * Math.Pow(sketch.Random.NextDouble(), 2);
            // The sine follows the two seconds of hiss: a drop at 0 or 1.9 keeps about 0.08 of its
            // size, one at 0.95 all of it.
            sketch.Add(Matter.Drop(900 + 1600 * sketch.Random.NextDouble(), size * Math.Sin(Math.PI * (when + 0.05) / 2)), when);
        }
        return sketch.Finish(0.3);
    }

    /// <summary>Wind finds the gap under a door.</summary>
    public static Tape Wind()
    {
        var sketch = new Sketch();
        var sound = new float[Studio.Frames(2)];
        double low = 0, band = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            var gust = Math.Sin(Math.PI * part);
            // The centre climbs from about 330 Hz at the ends to 590 in mid-gust, with a wobble of
            // 30 either way.
            var cut = 2 * Math.Sin(Math.PI * (330 + 260 * gust * gust + 30 * Math.Sin(part * 17)) / Studio.Rate);
            low += cut * band;
            // low and band carry the filter from sample to sample. The small damping of 0.14 makes
            // it ring near its centre, so the noise howls; Matter.Rustle uses 0.8 and only rushes.
            band += cut * (sketch.Random.NextDouble() * 2 - 1 - low - 0.14 * band);
            sound[i] = (float)(0.3 * band * Math.Pow(gust, 1.3));
        }
        return sketch.Add(sound, 0, 0.5, 0.4).Finish(0.8);
    }

    /// <summary>Something falls into a bath, and the bath answers.</summary>
    public static Tape Splash()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Thud(170, 0.6, sketch.Random))
            .Add(Matter.Drop(310, 0.9), 0.03)
            .Add(Matter.Rustle(0.5, 2300, 800, 1, sketch.Random), 0.01);
        for (var drop = 0; drop < 26; drop++)
        {
            // The power crowds the drops towards the start: a draw of 0.5 lands at 0.39, not at
            // 0.49.
            var when = 0.16 + 0.66 * Math.Pow(sketch.Random.NextDouble(), 1.5);
            var force = (0.1 + 0.4 * sketch.Random.NextDouble()) * (1 - 0.6 * when);
            sketch.Add(Matter.Drop(500 + 1700 * sketch.Random.NextDouble(), force), when);
        }
        return sketch.Finish(0.5);
    }

    /// <summary>The fair's engine, eight strokes, of which every second is the stronger.</summary>
    public static Tape Engine()
    {
        var sketch = new Sketch();
        for (var stroke = 0; stroke < 8; stroke++)
        {
            var when = stroke * 0.16;
            var force = stroke % 2 == 0 ? 1 : 0.7;
            sketch.Add(Matter.Thud(135, force, sketch.Random), when)
                .Add(Matter.Rustle(0.13, 520, 1100, 1.3 * force, sketch.Random), when + 0.015)
                .Add(Matter.Click(820, 0.25, sketch.Random), when + 0.08);
        }
        return sketch.Finish(0.3);
    }

    /// <summary>A valve lets go.</summary>
    public static Tape Steam()
    {
        var sketch = new Sketch();
        var sound = Hiss(1.1, 2600, 0.7, sketch.Random);
        // Pressure falls with time: after one second about a ninth is left.
        for (var i = 0; i < sound.Length; i++) sound[i] *= (float)Math.Exp(-2.2 * i / Studio.Rate);
        return sketch.Add(Matter.Click(950, 0.6, sketch.Random)).Add(Tone.Shape(sound, 0.05, 0.6, 0.5), 0.02, 0.2).Finish(0.4);
    }

    /// <summary>Flash powder, more than one spoon of it. What is left falls down as sparks.</summary>
    public static Tape Flash()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Thud(72, 1, sketch.Random), 0, 0.9)
            .Add(Matter.Thud(118, 0.8, sketch.Random), 0.02)
            .Add(Matter.Rustle(0.9, 3600, 420, 1.8, sketch.Random), 0, 0.6, 0.2)
            .Add(Matter.Crackle(1, 40, 3200, 1200, 0.5, sketch.Random), 0.25, 0.35, 0.4)
            .Finish(0.6);
    }

    /// <summary>A pipe, or a kettle, that wants somebody to come.</summary>
    public static Tape Whistle()
    {
        var sketch = new Sketch();
        var sound = new float[Studio.Frames(1.2)];
        var breath = Filter.BandPass(1500, 1.5);
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            // Phase is summed because the pitch moves, from 845 Hz up towards 1175. Don't wrap it
            // at a full turn: the tone at 1.26 times the phase would jump.
            phase += 2 * Math.PI * (1175 - 330 * Math.Exp(-time / 0.09) + 9 * Math.Sin(2 * Math.PI * 6.5 * time)) / Studio.Rate;
            sound[i] = (float)(0.3 * (Math.Sin(phase) + 0.12 * Math.Sin(2 * phase) + 0.45 * Math.Sin(phase * 1.26)
                + 0.5 * breath.Next(sketch.Random.NextDouble() * 2 - 1)));
        }
        return sketch.Add(Tone.Shape(sound, 0.08, 0.85, 0.35), 0, 0.4, 0.4).Finish(0.7);
    }

    private static float[] Hiss(double seconds, double centre, double quality, Random random)
    {
        var sound = new float[Studio.Frames(seconds)];
        var filter = Filter.BandPass(centre, quality);
        for (var i = 0; i < sound.Length; i++) sound[i] = (float)filter.Next(random.NextDouble() * 2 - 1);
        return sound;
    }

    private static float[] Swell(float[] sound, double seconds)
    {
        var length = (double)sound.Length / Studio.Rate;
        // The fade-out starts its own length before the end, so the sound must last longer than
        // the fade: 2 seconds with 0.35 gives 1.65.
        return Tone.Shape(sound, seconds, length - seconds, seconds);
    }
}
