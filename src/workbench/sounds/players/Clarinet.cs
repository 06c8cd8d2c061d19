/*
 * Blows a clarinet note from a row of overtones and a little filtered breath noise. Play keeps a
 * running phase, so pitch can waver without clicks, and works out a swell for each sample. That
 * swell sets the loudness and, passed on to Overtones, the brightness too, so a note begins dull
 * and opens up.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

internal sealed class Clarinet : IInstrument
{
    /// <summary>
    /// The odd overtones, first, third and fifth, stand far above their even neighbours, which
    /// gives the hollow sound.
    /// </summary>
    private static readonly double[] Levels = [1, 0.05, 0.52, 0.06, 0.27, 0.07, 0.13, 0.06, 0.06, 0.03, 0.03];

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(seconds + 0.09)];
        var breath = Filter.BandPass(frequency * 3, 1.2);
        var rise = Math.Min(0.06, seconds * 0.4);
        double phase = 0, drift = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            // The vibrato waits until a long note has settled.
            var vibrato = 0.0035 * Math.Clamp((time - 0.25) / 0.4, 0, 1) * Math.Sin(2 * Math.PI * 4.7 * time);
            // A random walk that is pulled back towards zero, so pitch and loudness wander but do
            // not run away.
            drift += (random.NextDouble() * 2 - 1 - drift) * 0.0004;
            phase += 2 * Math.PI * frequency * (1 + vibrato + 0.08 * drift - 0.006 * Math.Exp(-time / 0.025)) / Studio.Rate;
            var swell = Math.Min(1, time / rise) * Tone.Breath(time, seconds) * (1 + 4 * drift + 8 * vibrato);
            sound[i] = (float)(0.32 * force * swell * (Overtones(phase, frequency, swell * Math.Min(1.1, force))
                + breath.Next(random.NextDouble() * 2 - 1) * 0.06));
        }
        return Tone.Shape(sound, rise, seconds, 0.08);
    }

    /// <summary>A stronger breath brings the upper ones out.</summary>
    private static double Overtones(double phase, double frequency, double breath)
    {
        // Runs once a sample, hence the stack and no heap array. Overtones above 7500 Hz are left
        // out: at 1000 Hz seven remain of eleven.
        Span<double> levels = stackalloc double[Math.Min(Levels.Length, (int)(7500 / frequency))];
        var reach = 1.0;
        for (var i = 0; i < levels.Length; i++)
        {
            levels[i] = Levels[i] * reach;
            // The loss piles up with height. At breath 1 each step keeps 0.98, at breath 0 only
            // 0.62, so the third overtone then falls to 0.38 of its level.
            reach *= 0.62 + 0.36 * breath;
        }
        return Tone.Overtones(phase, levels);
    }
}
