/*
 * Builds an accordion note by adding up two reeds, one a little flat and one a little sharp, over
 * a shared set of overtone levels. The levels are worked out once a note; the loop then moves both
 * phases on sample by sample and lets the bellows sway the loudness.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Two reeds a note that are not quite of one mind, and a bellows that never holds still.</summary>
internal sealed class Accordion : IInstrument
{
    /// <summary>
    /// In hertz, taken from one reed and added to the other, so the two beat against each other 2.6
    /// times a second.
    /// </summary>
    private const double Beats = 1.3;

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(seconds + 0.1)];
        // Overtones stop near 5200 Hz: a note of 440 Hz gets 11, a very low one no more than 22.
        var levels = new double[Math.Clamp((int)(5200 / frequency), 1, 22)];
        for (var i = 0; i < levels.Length; i++)
        {
            var overtone = (i + 1) * frequency;
            levels[i] = Math.Pow(i + 1, -0.75) / (1 + Math.Pow(overtone / (900 + 700 * force), 2));
        }
        Tone.Even(levels);
        double first = 0, second = random.NextDouble() * 6;
        var turn = random.NextDouble() * 6;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            first += 2 * Math.PI * (frequency - Beats) / Studio.Rate;
            second += 2 * Math.PI * (frequency + Beats) / Studio.Rate;
            var bellows = 0.9 + 0.1 * Math.Sin(2 * Math.PI * 0.9 * time + turn);
            sound[i] = (float)(0.28 * force * bellows * (Tone.Overtones(first, levels) + 0.5 * Tone.Overtones(second, levels)));
        }
        return Tone.Shape(sound, Math.Min(0.05, seconds * 0.4), seconds, 0.09);
    }
}
