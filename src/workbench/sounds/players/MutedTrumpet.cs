/*
 * Plays a trumpet through a mute. Passed says how much of each overtone the mute lets out, and
 * Play fixes that once a note. While the note sounds, the breath scales those levels again and
 * again, so loudness and brightness rise and fall together, with a little air noise on top.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Brass with its hat on: the mute lets one region through, and the breath decides how much of it.</summary>
internal sealed class MutedTrumpet : IInstrument
{
    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        // Overtone levels are worked out anew once in 64 samples, since a power for each overtone
        // on each sample would be costly. Sample 0 is among them, so the levels are filled before
        // they are first read.
        const int Step = 64;
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(seconds + 0.09)];
        var passed = new double[Math.Clamp((int)(5500 / frequency), 1, 18)];
        for (var n = 0; n < passed.Length; n++) passed[n] = Passed((n + 1) * frequency) * Math.Pow(0.84, n);
        Tone.Even(passed);
        var levels = new double[passed.Length];
        var air = Filter.BandPass(2400, 0.8);
        var rise = Math.Min(0.045, seconds * 0.4);
        double phase = 0, drift = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            drift += (random.NextDouble() * 2 - 1 - drift) * 0.0004;
            // Takes 1.6 times the rise to fill, up to 0.072 seconds, so the brightness arrives a
            // little after the loudness.
            var breath = force * Math.Min(1, time / (rise * 1.6)) * Tone.Breath(time, seconds) * (1 + 4 * drift);
            if (i % Step == 0)
                for (var n = 0; n < levels.Length; n++) levels[n] = passed[n] * Math.Pow(0.6 + 0.4 * Math.Min(1.1, breath), n);
            var vibrato = 0.0045 * Math.Clamp((time - 0.3) / 0.4, 0, 1) * Math.Sin(2 * Math.PI * 5.1 * time);
            // The lip finds the note from a little below.
            phase += 2 * Math.PI * frequency * (1 + vibrato + 0.08 * drift - 0.012 * Math.Exp(-time / 0.03)) / Studio.Rate;
            sound[i] = (float)(0.48 * breath * (Tone.Overtones(phase, levels) + 0.03 * air.Next(random.NextDouble() * 2 - 1)));
        }
        return Tone.Shape(sound, rise, seconds, 0.08);
    }

    /// <summary>
    /// Two resonances, near 1150 and 2500 Hz, stand on a floor of 0.42.
    /// </summary>
    private static double Passed(double overtone) =>
        0.42 + 0.9 * Tone.Resonance(overtone, 1150, 2.2) + 0.3 * Tone.Resonance(overtone, 2500, 5);
}
