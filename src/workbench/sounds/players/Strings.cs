/*
 * Layers several bowed players into one mono note. Levels works out the overtones once from the
 * written pitch, and the players share them; Play gives each player a slightly different tuning,
 * vibrato and starting phase, and adds them up. A trace of bow noise goes over the whole, and the
 * slow rise and fall are shaped last.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Bowed with mutes on; those behind the leader are never quite in tune nor in step, which makes it soft.</summary>
internal sealed class Strings : IInstrument
{
    private readonly int players;
    private readonly double rise;
    private readonly double reach;

    private Strings(int players, double rise, double reach) => (this.players, this.rise, this.reach) = (players, rise, reach);

    /// <summary>
    /// A rise of 0.55 seconds suits held chords; the cello below speaks in 0.14 and can carry a
    /// tune.
    /// </summary>
    public static Strings Section { get; } = new(5, 0.55, 2000);

    public static Strings Cello { get; } = new(3, 0.14, 2400);

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds + rise)];
        var levels = Levels(Pitch.Frequency(pitch));
        var hair = Filter.BandPass(3000, 0.5);
        for (var player = 0; player < players; player++)
        {
            var isLeader = player == 0;
            // Voices out of step add up by power, so dividing by the root keeps those behind the
            // leader at 0.66 together, however many they are. In the section each of the four gets
            // 0.33.
            var level = 0.36 * force * (isLeader ? 0.75 : 0.66 / Math.Sqrt(players - 1));
            // In half tones: the leader strays by at most 0.02, the others by 0.08.
            var frequency = Pitch.Frequency(pitch + (random.NextDouble() - 0.5) * (isLeader ? 0.04 : 0.16));
            var rate = 4.4 + random.NextDouble() * 1.2;
            var phase = random.NextDouble() * 2 * Math.PI;
            var turn = random.NextDouble() * 2 * Math.PI;
            for (var i = 0; i < sound.Length; i++)
            {
                var time = (double)i / Studio.Rate;
                var vibrato = 0.003 * Math.Min(1, time / 0.5) * Math.Sin(2 * Math.PI * rate * time + turn);
                phase += 2 * Math.PI * frequency * (1 + vibrato) / Studio.Rate;
                sound[i] += (float)(Tone.Overtones(phase, levels) * level);
            }
        }
        for (var i = 0; i < sound.Length; i++) sound[i] += (float)(hair.Next(random.NextDouble() * 2 - 1) * 0.007 * force);
        // The buffer is longer than the note by one rise, and the fade fills it. A short note
        // spends at most half its length rising: one second of the section gives 0.5.
        return Tone.Shape(sound, Math.Min(rise, seconds * 0.5), seconds, rise);
    }

    /// <summary>The belly of the instrument helps some overtones, the mute swallows the high ones.</summary>
    private double[] Levels(double frequency)
    {
        var levels = new double[Math.Clamp((int)(6000 / frequency), 1, 26)];
        for (var i = 0; i < levels.Length; i++)
        {
            var overtone = (i + 1) * frequency;
            var belly = 1 + 0.7 * Tone.Resonance(overtone, 480, 6) + 0.9 * Tone.Resonance(overtone, 1250, 5);
            // The mute leaves the first overtone alone, since i is 0. For a section note of 500 Hz
            // the fifth is cut to about 0.37, before the division by five.
            levels[i] = belly * Math.Exp(-i * frequency / reach) / (i + 1);
        }
        return Tone.Even(levels);
    }
}
