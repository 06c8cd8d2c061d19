namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Brings finished recordings to one loudness.</summary>
internal static class Master
{
    private const double MusicLevel = -20;
    private const double EffectLevel = -15;
    private const double Knee = 0.6;

    /// <summary>Every step treats each moment alike or knows the end of the loop, so the seam stays closed.</summary>
    public static void Music(Tape tape)
    {
        var loudness = Math.Sqrt((Power(Clean(tape.Left, tape.Loops)) + Power(Clean(tape.Right, tape.Loops))) / 2);
        var gain = (float)(Studio.FromDecibels(MusicLevel) / loudness);
        foreach (var side in new[] { tape.Left, tape.Right })
            for (var i = 0; i < side.Length; i++) side[i] = Soften(side[i] * gain);
    }

    /// <summary>One channel, cut where it has died away. Loud for its loudest moment, peaks between -6 and -3 dB.</summary>
    public static float[] Effect(Tape tape)
    {
        var sound = new float[tape.Left.Length];
        for (var i = 0; i < sound.Length; i++) sound[i] = (tape.Left[i] + tape.Right[i]) * 0.5f;
        Clean(sound, loops: false);

        var peak = sound.Max(Math.Abs);
        var first = Array.FindIndex(sound, sample => Math.Abs(sample) > peak * 0.001f);
        var last = Array.FindLastIndex(sound, sample => Math.Abs(sample) > peak * 0.005f);
        sound = sound[first..(last + 1)];
        Tone.Shape(sound, 0.0005, sound.Length * 0.85 / Studio.Rate, sound.Length * 0.15 / Studio.Rate);

        var wanted = Studio.FromDecibels(EffectLevel) / LoudestMoment(sound) * peak;
        var gain = (float)(Math.Clamp(wanted, Studio.FromDecibels(-6), Studio.FromDecibels(-3)) / peak);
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

    private static double Power(float[] sound) => sound.Average(sample => (double)sample * sample);

    private static double LoudestMoment(float[] sound)
    {
        var window = Math.Min(sound.Length, Studio.Frames(0.1));
        double power = 0, loudest = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            power += sound[i] * (double)sound[i];
            if (i >= window) power -= sound[i - window] * (double)sound[i - window];
            loudest = Math.Max(loudest, power);
        }
        return Math.Sqrt(loudest / Studio.Frames(0.1));
    }

    private static float Soften(float sample)
    {
        var size = Math.Abs(sample);
        if (size <= Knee) return sample;
        return (float)Math.CopySign(Knee + (0.9 - Knee) * Math.Tanh((size - Knee) / (0.9 - Knee)), sample);
    }
}
