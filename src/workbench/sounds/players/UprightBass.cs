/*
 * Adds up ten ringing overtones and a brief noise of the finger, then fades the note just after
 * its written length.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Round and woody; its second and third overtones carry it over small speakers.</summary>
internal sealed class UprightBass : IInstrument
{
    private static readonly double[] Levels = [0.8, 1, 0.62, 0.4, 0.2, 0.14, 0.09, 0.06, 0.04, 0.025];

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(seconds + 0.12)];
        for (var n = 1; n <= Levels.Length; n++)
        {
            // Upper overtones answer more to force: at 0.5 the first keeps about 0.47, the tenth
            // 0.25.
            var level = 0.42 * Levels[n - 1] * Math.Pow(force, 1 + n * 0.1);
            // Stiffness stretches them, so the tenth lies near 10.1 times the note, and higher
            // ones die sooner.
            Tone.AddRinging(sound, n * frequency * Math.Sqrt(1 + 0.0002 * n * n), level, 2.6 / (1 + 0.45 * (n - 1)));
        }
        var finger = new float[Math.Min(sound.Length, Studio.Frames(0.06))];
        Tone.AddNoise(finger, random, Filter.BandPass(700, 0.7), 0.22 * force, 0.002, 0.03);
        for (var i = 0; i < finger.Length; i++) sound[i] += finger[i];
        return Tone.Shape(sound, 0.009, seconds, 0.11);
    }
}
