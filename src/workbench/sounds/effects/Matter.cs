using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>Things of the house that make a sound when they are touched.</summary>
internal static class Matter
{
    /// <summary>A coin: thin metal, whose overtones lie far apart.</summary>
    public static float[] Coin(double frequency, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.5)];
        Tone.AddRinging(sound, frequency, 0.4 * force, 0.34);
        Tone.AddRinging(sound, frequency * 1.006, 0.2 * force, 0.3);
        Tone.AddRinging(sound, frequency * 1.59, 0.3 * force, 0.2);
        Tone.AddRinging(sound, frequency * 2.41, 0.14 * force, 0.1);
        Tone.AddNoise(sound, random, Filter.BandPass(frequency * 1.3, 1.2), 0.4 * force, 0.001, 0.012);
        return Tone.Shape(sound, 0.001, 0.3, 0.2);
    }

    /// <summary>A small part of a lock or a switch.</summary>
    public static float[] Click(double frequency, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.09)];
        Tone.AddRinging(sound, frequency, 0.35 * force, 0.035);
        Tone.AddRinging(sound, frequency * 2.7, 0.12 * force, 0.02);
        Tone.AddNoise(sound, random, Filter.BandPass(frequency * 1.8, 0.8), 0.9 * force, 0.001, 0.014);
        return Tone.Shape(sound, 0.0008, 0.05, 0.04);
    }

    /// <summary>Wood that takes a weight: a knock, a step, a stamp on a desk.</summary>
    public static float[] Thud(double frequency, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.3)];
        Tone.AddRinging(sound, frequency, 0.7 * force, 0.16);
        Tone.AddRinging(sound, frequency * 1.72, 0.35 * force, 0.09);
        Tone.AddRinging(sound, frequency * 3.1, 0.14 * force, 0.05);
        Tone.AddNoise(sound, random, Filter.LowPass(900), 0.9 * force, 0.002, 0.05);
        return Tone.Shape(sound, 0.002, 0.2, 0.1);
    }

    /// <summary>Air, paper or cloth that passes by: noise whose colour moves from one pitch to another.</summary>
    public static float[] Rustle(double seconds, double from, double to, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds)];
        double low = 0, band = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            var cut = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, part) / Studio.Rate);
            low += cut * band;
            band += cut * (random.NextDouble() * 2 - 1 - low - 0.8 * band);
            sound[i] = (float)(band * force * Math.Pow(Math.Sin(Math.PI * Math.Sqrt(part)), 1.5));
        }
        return sound;
    }

    /// <summary>A hinge or a floor board, sticking and slipping ever faster.</summary>
    public static float[] Creak(double seconds, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds)];
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            phase += (38 + 60 * part * part + 6 * Math.Sin(part * 23)) / Studio.Rate;
            if (phase < 1) continue;
            phase -= 1;
            var slip = (0.6 + 0.4 * random.NextDouble()) * force * Math.Sin(Math.PI * part);
            for (var j = 0; j < Studio.Frames(0.02) && i + j < sound.Length; j++)
            {
                var time = (double)j / Studio.Rate;
                sound[i + j] += (float)(slip * 0.5 * Math.Exp(-time / 0.004)
                    * (Math.Sin(2 * Math.PI * 510 * time) + 0.6 * Math.Sin(2 * Math.PI * 930 * time)));
            }
        }
        return Tone.Shape(sound, 0.02, seconds * 0.8, seconds * 0.2);
    }
}
