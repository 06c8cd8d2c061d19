namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>The raw matter that instruments are made of.</summary>
internal static class Tone
{
    /// <summary>Adds a sine that dies away by 60 dB in the given time.</summary>
    public static void AddRinging(float[] sound, double frequency, double level, double seconds)
    {
        if (frequency > Studio.Rate * 0.4) return;
        var decay = Math.Pow(0.001, 1 / (seconds * Studio.Rate));
        var (sin, cos) = Math.SinCos(2 * Math.PI * frequency / Studio.Rate);
        double x = level, y = 0;
        var end = Math.Min(sound.Length, Studio.Frames(seconds * 1.5));
        for (var i = 0; i < end; i++)
        {
            sound[i] += (float)y;
            (x, y) = ((x * cos - y * sin) * decay, (x * sin + y * cos) * decay);
        }
    }

    /// <summary>One moment of a tone with overtones: the first level is that of the note itself.</summary>
    public static double Overtones(double phase, ReadOnlySpan<double> levels)
    {
        var turn = 2 * Math.Cos(phase);
        double before = 0, now = Math.Sin(phase), sum = 0;
        foreach (var level in levels)
        {
            sum += now * level;
            (before, now) = (now, turn * now - before);
        }
        return sum;
    }

    /// <summary>How a player breathes into a note: a long one grows a little and is let go again.</summary>
    public static double Breath(double time, double seconds) =>
        seconds < 0.3 ? 1 : 0.78 + 0.22 * Math.Sin(Math.PI * Math.Pow(Math.Clamp(time / seconds, 0, 1), 0.75));

    /// <summary>1 at the centre of a resonance and less on both sides, the sooner the narrower it is.</summary>
    public static double Resonance(double frequency, double centre, double narrowness) =>
        Math.Exp(-Math.Pow(Math.Log2(frequency / centre), 2) * narrowness);

    /// <summary>Gives overtones the loudness of a single one of level 1, so that no note of an instrument sticks out.</summary>
    public static double[] Even(double[] levels)
    {
        double power = 0;
        foreach (var level in levels) power += level * level;
        for (var i = 0; i < levels.Length; i++) levels[i] /= Math.Sqrt(power);
        return levels;
    }

    /// <summary>Adds noise through a filter, rising and dying away within the given times.</summary>
    public static void AddNoise(float[] sound, Random random, Filter filter, double level, double rise, double fall)
    {
        var riseFrames = Math.Max(1, Studio.Frames(rise));
        var decay = Math.Pow(0.001, 1 / (fall * Studio.Rate));
        var size = level;
        for (var i = 0; i < sound.Length; i++)
        {
            var grown = i < riseFrames ? 0.5 - 0.5 * Math.Cos(Math.PI * i / riseFrames) : 1;
            sound[i] += (float)(filter.Next(random.NextDouble() * 2 - 1) * size * grown);
            if (i >= riseFrames) size *= decay;
        }
    }

    /// <summary>Lets a sound begin softly and end with a damper at the given moment.</summary>
    public static float[] Shape(float[] sound, double rise, double hold, double fall)
    {
        var riseFrames = Studio.Frames(rise);
        var holdFrames = Studio.Frames(hold);
        var fallFrames = Math.Max(1, Studio.Frames(fall));
        for (var i = 0; i < sound.Length; i++)
        {
            if (i < riseFrames) sound[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / riseFrames));
            if (i < holdFrames) continue;
            var gone = (double)(i - holdFrames) / fallFrames;
            sound[i] *= gone >= 1 ? 0 : (float)(0.5 + 0.5 * Math.Cos(Math.PI * gone));
        }
        return sound;
    }
}
