using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>An old upright with a strip of felt before the strings: soft hammers, few overtones, warm bottom.</summary>
internal sealed class FeltPiano : IInstrument
{
    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(seconds + 0.35)];
        var ringing = 5 * Math.Pow(220 / frequency, 0.45);
        var reach = 500 + 900 * force + frequency * 0.8;
        var evenness = Math.Pow(frequency / 260, 0.3);
        for (var n = 1; n <= 24; n++)
        {
            var partial = n * frequency * Math.Sqrt(1 + 0.0004 * n * n);
            if (partial > 7000) break;
            // Low strings have more overtones; turned about, these do not all pull the same way.
            var turn = n % 4 < 2 ? 1 : -1;
            var level = turn * evenness * 0.34 * force * Math.Pow(n, -0.7)
                * Math.Exp(-partial / reach) * Math.Exp(frequency / reach)
                * Math.Abs(Math.Sin(Math.PI * n / 7.4)) / Math.Sin(Math.PI / 7.4);
            var time = ringing / (1 + 0.35 * (n - 1));
            // Two strings a note, a hair apart, the second one dying away later.
            Tone.AddRinging(sound, partial * 0.99985, level * 0.7, time * 0.5);
            Tone.AddRinging(sound, partial * 1.00025, level * 0.35, time * 1.3);
        }
        var hammer = new float[Studio.Frames(0.05)];
        Tone.AddNoise(hammer, random, Filter.BandPass(260, 0.9), 0.16 * force, 0.002, 0.04);
        for (var i = 0; i < hammer.Length; i++) sound[i] += hammer[i];
        return Tone.Shape(sound, 0.004, seconds, 0.3);
    }
}
