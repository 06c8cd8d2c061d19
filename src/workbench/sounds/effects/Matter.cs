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

    /// <summary>Wood that takes a weight: a knock, a step, a stamp on a desk. It has many notes and keeps none.</summary>
    public static float[] Thud(double frequency, double force, Random random)
    {
        var sound = new float[Studio.Frames(0.3)];
        double[] ratios = [1, 1.46, 1.93, 2.61, 3.37, 4.6, 6.1];
        for (var i = 0; i < ratios.Length; i++)
        {
            var pitch = frequency * ratios[i] * (0.98 + 0.04 * random.NextDouble());
            Tone.AddRinging(sound, pitch, 0.62 * force * Math.Pow(0.68, i), 0.03 + 22 / (pitch + 60));
        }
        Tone.AddNoise(sound, random, Filter.LowPass(Math.Min(2600, frequency * 7)), 0.8 * force, 0.001, 0.035);
        return Tone.Shape(sound, 0.001, 0.2, 0.1);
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
                    * (Wave(510) + 0.6 * Wave(930) + 0.4 * Wave(1730) + 0.2 * Wave(2570)));

                double Wave(double frequency) => Math.Sin(2 * Math.PI * frequency * time);
            }
        }
        return Tone.Shape(sound, 0.02, seconds * 0.8, seconds * 0.2);
    }

    /// <summary>A drop falls into water: the bubble that it shuts in sings for a moment, ever higher.</summary>
    public static float[] Drop(double frequency, double force)
    {
        var sound = new float[Studio.Frames(0.12)];
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            phase += 2 * Math.PI * frequency * (1 + 5 * time) / Studio.Rate;
            sound[i] = (float)(Math.Sin(phase) * Math.Exp(-time / 0.018) * 0.6 * force);
        }
        return Tone.Shape(sound, 0.002, 0.08, 0.04);
    }

    /// <summary>Paper, gravel or leaves: a crowd of tiny breaks, thick in the middle and thin at both ends.</summary>
    public static float[] Crackle(double seconds, double breaks, double from, double to, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds + 0.03)];
        for (var i = 0; i < breaks; i++)
        {
            var when = seconds * (random.NextDouble() + random.NextDouble()) / 2;
            var filter = Filter.BandPass(from * Math.Pow(to / from, random.NextDouble()), 1.1);
            var size = force * (0.2 + 0.8 * Math.Pow(random.NextDouble(), 3));
            var length = Studio.Frames(0.003 + 0.012 * random.NextDouble());
            var start = Studio.Frames(when);
            for (var j = 0; j < length; j++)
            {
                var swell = Math.Sin(Math.PI * (j + 1) / (length + 1));
                sound[start + j] += (float)(filter.Next(random.NextDouble() * 2 - 1) * size * swell);
            }
        }
        return sound;
    }

    /// <summary>Anything hard that rings.</summary>
    /// <param name="force">How hard it is struck.</param>
    /// <param name="knock">How much of the blow itself is heard.</param>
    /// <param name="random">The dice of the sketch.</param>
    /// <param name="parts">Each overtone in Hz, with its level and the seconds that it lasts.</param>
    public static float[] Ring(
        double force, double knock, Random random, params (double Pitch, double Level, double Seconds)[] parts)
    {
        var longest = parts.Max(part => part.Seconds);
        var sound = new float[Studio.Frames(longest)];
        foreach (var (pitch, level, seconds) in parts) Tone.AddRinging(sound, pitch, 0.5 * level * force, seconds);
        var touch = new float[Math.Min(sound.Length, Studio.Frames(0.02))];
        Tone.AddNoise(touch, random, Filter.BandPass(parts[0].Pitch * 1.5, 0.8), knock * force, 0.0008, 0.012);
        for (var i = 0; i < touch.Length; i++) sound[i] += touch[i];
        return Tone.Shape(sound, 0.0008, longest * 0.7, longest * 0.3);
    }
}
