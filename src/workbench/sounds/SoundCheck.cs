using BrassKey.Engine.Sound;

namespace BrassKey.Workbench.Sounds;

/// <summary>Hears what is wrong with sound files, for those who cannot listen to each of them.</summary>
public static class SoundCheck
{
    private const int FullScale = 32700;
    private const int Silence = 33; // -60 dB
    private const double LongestTail = 0.7;
    private const double SeamWindow = 1.5;
    private const double SeamLoudness = 10;

    /// <summary>One sentence for each problem of the Ogg files in the folder; none when all is well.</summary>
    public static List<string> Folder(string folder)
    {
        var music = Catalogue.Recordings.Where(recording => recording.IsMusic).Select(recording => recording.File).ToHashSet();
        var problems = new List<string>();
        foreach (var path in Directory.GetFiles(folder, "*.ogg").Order(StringComparer.Ordinal))
        {
            var file = Path.GetFileName(path);
            try
            {
                var clip = SoundClip.FromOgg(file, () => File.ReadAllBytes(path), problems.Add);
                problems.AddRange(Clip(clip, music.Contains(file)));
            }
            catch (InvalidDataException fault)
            {
                problems.Add(fault.Message);
            }
        }
        return problems;
    }

    /// <summary>One sentence for each problem of the clip, which is named like its file.</summary>
    public static IEnumerable<string> Clip(SoundClip clip, bool loops)
    {
        clip.DecodeAhead().Wait();
        var loudestAt = new int[clip.Frames];
        for (var i = 0; i < clip.Samples.Length; i++)
            loudestAt[i / clip.Channels] = Math.Max(loudestAt[i / clip.Channels], Math.Abs((int)clip.Samples[i]));

        var last = Array.FindLastIndex(loudestAt, size => size > Silence);
        if (last < 0)
        {
            yield return $"{clip.Name} is silent.";
            yield break;
        }
        var tail = (double)(clip.Frames - 1 - last) / clip.SampleRate;
        if (tail > LongestTail) yield return FormattableString.Invariant($"{clip.Name} ends with {tail:0.0} seconds of silence.");
        if (ClippedAt(clip) is { } seconds)
            yield return FormattableString.Invariant($"{clip.Name} is clipped, first at {seconds:0.00} seconds.");
        if (!loops) yield break;
        if (JumpsAtSeam(clip)) yield return $"{clip.Name} clicks where its end meets its beginning.";
        var change = Loudness(clip, 0) - Loudness(clip, Math.Max(0, clip.Frames - Window(clip)));
        if (Math.Abs(change) <= SeamLoudness) yield break;
        var way = change > 0 ? "louder" : "softer";
        yield return FormattableString.Invariant($"{clip.Name} gets {Math.Abs(change):0} dB {way} where it begins anew.");
    }

    /// <summary>A single full sample is a peak; three in a row are a peak cut off.</summary>
    private static double? ClippedAt(SoundClip clip)
    {
        for (var channel = 0; channel < clip.Channels; channel++)
        {
            var run = 0;
            for (var frame = 0; frame < clip.Frames; frame++)
            {
                run = Math.Abs((int)clip.Samples[frame * clip.Channels + channel]) >= FullScale ? run + 1 : 0;
                if (run == 3) return (frame - 2.0) / clip.SampleRate;
            }
        }
        return null;
    }

    /// <summary>The step over the seam is compared with the steps that the sound makes anyway just before and after it.</summary>
    private static bool JumpsAtSeam(SoundClip clip)
    {
        var near = Math.Min(clip.Frames / 2, clip.SampleRate / 100);
        for (var channel = 0; channel < clip.Channels; channel++)
        {
            var usual = 0;
            for (var i = 1; i < near; i++)
                usual = Math.Max(usual, Math.Max(Step(i), Step(clip.Frames - i)));
            if (Step(0) > 200 + 2 * usual) return true;

            int Step(int frame) => Math.Abs(At(frame) - At((frame + clip.Frames - 1) % clip.Frames));
            int At(int frame) => clip.Samples[frame * clip.Channels + channel];
        }
        return false;
    }

    private static double Loudness(SoundClip clip, int from)
    {
        double power = 1;
        foreach (var sample in clip.Samples.Slice(from * clip.Channels, Window(clip) * clip.Channels))
            power += (double)sample * sample;
        return 10 * Math.Log10(power);
    }

    private static int Window(SoundClip clip) => Math.Min(clip.Frames, (int)(SeamWindow * clip.SampleRate));
}
