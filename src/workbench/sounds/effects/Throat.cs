/*
 * Builds the samples of one cry by adding up the overtones of a gliding pitch. Cry goes through
 * the sound frame by frame; Glide gives the pitch, mouth and level of that moment, and Passed
 * weighs an overtone by how near it lies to the two hollows. Shapes must come in order of time, at
 * least two of them, and the last one sets the length.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>The voice of an animal: a row of overtones, of which the mouth lets those near its two hollows through.</summary>
internal static class Throat
{
    /// <summary>One moment of a cry; between two of them everything glides.</summary>
    internal readonly record struct Shape(double At, double Pitch, double Hollow, double Palate, double Level);

    public static float[] Cry(double roughness, Random random, params Shape[] shapes)
    {
        const int Step = 32;
        var sound = new float[Studio.Frames(shapes[^1].At)];
        var levels = new double[40];
        var breath = Filter.BandPass(2200, 0.7);
        double phase = 0, shake = 0;
        var count = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var now = Glide(shapes, (double)i / Studio.Rate);
            if (i % Step == 0)
            {
                // Overtones end near 7000: a pitch of 500 gets 14 of them, while a pitch of 100
                // would get 70 and is held at 40.
                count = Math.Min(levels.Length, (int)(7000 / now.Pitch));
                for (var n = 0; n < count; n++) levels[n] = Passed((n + 1) * now.Pitch, now) / Math.Pow(n + 1, 0.6);
            }
            shake += (random.NextDouble() * 2 - 1 - shake) * 0.01;
            // The phase is summed up and not computed from the time, so a change of pitch cannot
            // make the wave jump.
            phase += 2 * Math.PI * now.Pitch * (1 + roughness * shake) / Studio.Rate;
            var voice = Tone.Overtones(phase, levels.AsSpan(0, count)) + 0.12 * breath.Next(random.NextDouble() * 2 - 1);
            sound[i] = (float)(0.4 * now.Level * voice);
        }
        return sound;
    }

    private static double Passed(double frequency, Shape mouth) =>
        0.04 + Tone.Resonance(frequency, mouth.Hollow, 6) + 1.1 * Tone.Resonance(frequency, mouth.Palate, 9);

    private static Shape Glide(Shape[] shapes, double time)
    {
        var next = Math.Clamp(Array.FindIndex(shapes, shape => shape.At > time), 1, shapes.Length - 1);
        var (from, to) = (shapes[next - 1], shapes[next]);
        var part = Math.Clamp((time - from.At) / (to.At - from.At), 0, 1);
        // A quarter of the way becomes 0.156: the glide leaves one shape gently and comes to rest
        // on the next.
        part = part * part * (3 - 2 * part);
        return new Shape(time, Mix(from.Pitch, to.Pitch), Mix(from.Hollow, to.Hollow), Mix(from.Palate, to.Palate),
            Mix(from.Level, to.Level));

        double Mix(double a, double b) => double.Lerp(a, b, part);
    }
}
