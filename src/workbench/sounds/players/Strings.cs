using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Bowed with mutes on; a desk of players is never quite in tune nor in step, which makes it soft.</summary>
internal sealed class Strings : IInstrument
{
    private readonly int players;
    private readonly double rise;
    private readonly double reach;

    private Strings(int players, double rise, double reach) => (this.players, this.rise, this.reach) = (players, rise, reach);

    public static Strings Section { get; } = new(5, 0.7, 900);

    public static Strings Cello { get; } = new(3, 0.16, 1300);

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var sound = new float[Studio.Frames(seconds + rise)];
        for (var player = 0; player < players; player++)
        {
            var frequency = Pitch.Frequency(pitch + (random.NextDouble() - 0.5) * 0.14);
            var rate = 4.4 + random.NextDouble() * 1.2;
            var phase = random.NextDouble() * 2 * Math.PI;
            var turn = random.NextDouble() * 2 * Math.PI;
            for (var i = 0; i < sound.Length; i++)
            {
                var time = (double)i / Studio.Rate;
                var vibrato = 0.003 * Math.Min(1, time / 0.5) * Math.Sin(2 * Math.PI * rate * time + turn);
                phase += 2 * Math.PI * frequency * (1 + vibrato) / Studio.Rate;
                sound[i] += (float)(Bowed(phase, frequency) * 0.3 * force / Math.Sqrt(players));
            }
        }
        return Tone.Shape(sound, Math.Min(rise, seconds * 0.5), seconds, rise);
    }

    private double Bowed(double phase, double frequency)
    {
        var turn = 2 * Math.Cos(phase);
        double before = 0, now = Math.Sin(phase), sum = 0;
        for (var n = 1; n <= 14 && n * frequency < 5000; n++)
        {
            sum += now / n * Math.Exp(-(n - 1) * frequency / reach);
            (before, now) = (now, turn * now - before);
        }
        return sum;
    }
}
