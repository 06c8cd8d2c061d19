namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Brings finished recordings to one loudness.</summary>
internal static class Master
{
    private const double MusicLevel = -18;
    private const double EffectLevel = -16;
    private const double LoudestPeak = -3;
    private const double Knee = 0.6;

    /// <summary>Every step treats each moment alike or knows the end of the loop, so the seam stays closed.</summary>
    public static void Music(Tape tape)
    {
        Clean(tape.Left, tape.Loops);
        Clean(tape.Right, tape.Loops);
        var loudness = Math.Sqrt(Power(Heard(tape.Left)) + Power(Heard(tape.Right)));
        var gain = (float)(Studio.FromDecibels(MusicLevel) / loudness);
        foreach (var side in new[] { tape.Left, tape.Right })
            for (var i = 0; i < side.Length; i++) side[i] = Soften(side[i] * gain);
    }

    /// <summary>One channel, cut where it has died away, its loudest moment as loud as that of all others.</summary>
    /// <param name="tape">What was recorded.</param>
    /// <param name="softer">By how many decibels it stays behind the others.</param>
    public static float[] Effect(Tape tape, double softer)
    {
        var sound = new float[tape.Left.Length];
        for (var i = 0; i < sound.Length; i++) sound[i] = (tape.Left[i] + tape.Right[i]) * 0.5f;
        Clean(sound, loops: false);

        var peak = sound.Max(Math.Abs);
        var first = Array.FindIndex(sound, sample => Math.Abs(sample) > peak * 0.001f);
        var last = Array.FindLastIndex(sound, sample => Math.Abs(sample) > peak * 0.005f);
        sound = sound[first..(last + 1)];
        Tone.Shape(sound, 0.0005, sound.Length * 0.85 / Studio.Rate, sound.Length * 0.15 / Studio.Rate);

        var wanted = Studio.FromDecibels(EffectLevel) / LoudestMoment(Heard(sound));
        var possible = Studio.FromDecibels(LoudestPeak) / sound.Max(Math.Abs);
        var gain = (float)(Math.Min(wanted, possible) * Studio.FromDecibels(-softer));
        for (var i = 0; i < sound.Length; i++) sound[i] *= gain;
        return sound;
    }

    /// <summary>Takes away rumble that no small speaker plays, and the sharp edge on top.</summary>
    private static float[] Clean(float[] sound, bool loops)
    {
        foreach (var filter in new[] { Filter.HighPass(38), Filter.LowPass(10500, 0.6) })
        {
            if (loops)
                foreach (var sample in sound.AsSpan(sound.Length - Studio.Rate)) filter.Next(sample);
            filter.Run(sound);
        }
        return sound;
    }

    /// <summary>The sound as ears weigh it: low notes count for less, bright ones for more.</summary>
    private static float[] Heard(float[] sound)
    {
        var heard = (float[])sound.Clone();
        var low = Filter.HighPass(60, 0.5);
        var high = Filter.HighPass(1500, 0.5);
        for (var i = 0; i < heard.Length; i++)
        {
            var sample = low.Next(heard[i]);
            heard[i] = (float)(sample + 0.58 * high.Next(sample));
        }
        return heard;
    }

    private static double Power(float[] sound) => sound.Average(sample => (double)sample * sample);

    private static double LoudestMoment(float[] sound)
    {
        var window = Studio.Frames(0.2);
        double power = 0, loudest = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            power += sound[i] * (double)sound[i];
            if (i >= window) power -= sound[i - window] * (double)sound[i - window];
            loudest = Math.Max(loudest, power);
        }
        return Math.Sqrt(loudest / window);
    }

    private static float Soften(float sample)
    {
        var size = Math.Abs(sample);
        if (size <= Knee) return sample;
        return (float)Math.CopySign(Knee + (0.9 - Knee) * Math.Tanh((size - Knee) / (0.9 - Knee)), sample);
    }
}
