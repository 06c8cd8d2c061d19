/*
 * Makes single strokes, each in a fresh buffer with a filter of its own, so nothing is carried
 * from one stroke to the next. Most are filtered noise, some with a few ringing tones added; the
 * kick is a falling sine. Those with noise draw from the caller's Random, so the same seed and the
 * same order of calls give the same strokes.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Brushes, sticks and small wood, each a single stroke.</summary>
internal static class Percussion
{
    /// <summary>A brush drawn in a half circle over the drum.</summary>
    public static float[] Swish(double seconds, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds)];
        Tone.AddNoise(sound, random, Filter.BandPass(3200, 0.6), 1.1 * force, seconds * 0.55, seconds * 0.9);
        // Hold and fade, 0.7 and 0.3 of the length, add up to the whole, so the brush ends in
        // silence however long it is.
        return Tone.Shape(sound, 0, seconds * 0.7, seconds * 0.3);
    }

    /// <summary>A brush let fall on the drum.</summary>
    public static float[] BrushTap(double force, Random random)
    {
        var sound = new float[Studio.Frames(0.22)];
        Tone.AddNoise(sound, random, Filter.BandPass(2600, 0.5), 1.3 * force, 0.002, 0.11);
        Tone.AddRinging(sound, 196, 0.22 * force, 0.12);
        Tone.AddRinging(sound, 331, 0.1 * force, 0.08);
        return sound;
    }

    /// <summary>
    /// Draws nothing at random, so equal force gives an equal sound, and it can be handed to a beat
    /// without a lambda.
    /// </summary>
    public static float[] SoftKick(double force)
    {
        var sound = new float[Studio.Frames(0.4)];
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            // The pitch falls from 102 Hz towards 52 and is near 70 after 0.03 seconds. The phase
            // is summed step by step because the frequency changes all the while.
            phase += 2 * Math.PI * (52 + 50 * Math.Exp(-time / 0.03)) / Studio.Rate;
            sound[i] = (float)(Math.Sin(phase) * Math.Exp(-time / 0.09) * 0.9 * force);
        }
        return Tone.Shape(sound, 0.004, 0.3, 0.1);
    }

    /// <summary>Two cymbals closed by the foot.</summary>
    public static float[] FootCymbal(double force, Random random)
    {
        var sound = new float[Studio.Frames(0.12)];
        Tone.AddNoise(sound, random, Filter.BandPass(6200, 0.8), 1.3 * force, 0.002, 0.07);
        return sound;
    }

    /// <summary>
    /// The second tone, at 1.63 times the first, is no whole multiple, which makes it sound like
    /// wood and not like a string: 1150 Hz gets a partner near 1875.
    /// </summary>
    public static float[] Woodblock(double frequency, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.2)];
        Tone.AddRinging(sound, frequency, 0.6 * force, 0.11);
        Tone.AddRinging(sound, frequency * 1.63, 0.25 * force, 0.06);
        Tone.AddNoise(sound, random, Filter.BandPass(frequency * 2, 1), 0.25 * force, 0.001, 0.015);
        return Tone.Shape(sound, 0.001, 0.15, 0.05);
    }

    public static float[] Shaker(double force, Random random)
    {
        var sound = new float[Studio.Frames(0.14)];
        // The noise swells over 0.03 seconds where the struck sounds take 0.002, as there is no
        // blow to hear.
        Tone.AddNoise(sound, random, Filter.BandPass(4800, 0.9), 1.3 * force, 0.03, 0.08);
        return sound;
    }
}
