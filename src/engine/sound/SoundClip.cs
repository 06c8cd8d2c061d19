using NVorbis;

namespace BrassKey.Engine.Sound;

/// <summary>
/// One sound of the game. Its length is known at once; the samples are decoded on a worker when it is first heard, so a run
/// without a sound device never decodes anything and long music never holds up a frame.
/// </summary>
public sealed class SoundClip
{
    private const int BlockSize = 8192;

    /// <summary>Seconds. What is longer is music, whose samples take 10 MB a minute.</summary>
    private const float LongestKept = 10;

    private readonly Func<byte[]>? file;
    private readonly Action<string>? log;
    private readonly int frames;
    private short[] samples = [];
    private volatile int readyFrames;
    private Task? decoding;

    private SoundClip(string name, int sampleRate, int channels, int frames)
    {
        Name = name;
        SampleRate = sampleRate;
        Channels = channels;
        this.frames = frames;
    }

    private SoundClip(string name, int sampleRate, int channels, int frames, Func<byte[]> file, Action<string>? log)
        : this(name, sampleRate, channels, frames)
    {
        this.file = file;
        this.log = log;
    }

    /// <summary>A clip of samples that are already there, interleaved by channel.</summary>
    public SoundClip(string name, short[] samples, int sampleRate, int channels)
        : this(name, sampleRate, channels, samples.Length / channels)
    {
        this.samples = samples;
        readyFrames = frames;
        decoding = Task.CompletedTask;
    }

    public string Name { get; }
    public int SampleRate { get; }
    public int Channels { get; }

    /// <summary>The number of moments in the clip; each has one sample a channel.</summary>
    public int Frames => frames;

    /// <summary>Seconds.</summary>
    public float Length => (float)frames / SampleRate;

    /// <summary>How many frames of <see cref="Samples"/> can be played by now.</summary>
    public int ReadyFrames => readyFrames;

    /// <summary>Interleaved by channel, filled from the front up to <see cref="ReadyFrames"/>.</summary>
    public ReadOnlySpan<short> Samples => samples;

    /// <param name="name">What the sound is called where something is wrong with it.</param>
    /// <param name="file">Reads the file: now for its length, and again when the sound is first heard.</param>
    /// <param name="log">Hears of damages.</param>
    /// <exception cref="InvalidDataException">The file is no Ogg Vorbis sound.</exception>
    public static SoundClip FromOgg(string name, Func<byte[]> file, Action<string>? log = null)
    {
        var header = OggHeader.Read(file()) ?? throw new InvalidDataException($"Sound '{name}' is no Ogg Vorbis file.");
        return new(name, header.SampleRate, header.Channels, header.Frames, file, log);
    }

    /// <summary>The clip for somebody who plays it now: music as a copy that nobody else holds, so that its samples go when it ends.</summary>
    internal SoundClip ToPlay() => file is null || Length <= LongestKept ? this : new(Name, SampleRate, Channels, frames, file, log);

    /// <summary>
    /// Begins to decode if nobody has yet, far faster than the sound plays: players may read behind it at once, others wait
    /// for the task.
    /// </summary>
    public Task DecodeAhead()
    {
        if (decoding is not null) return decoding;
        samples = new short[frames * Channels];
        return decoding = Task.Run(Decode);
    }

    private void Decode()
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file!()));
            var block = new float[BlockSize * Channels];
            var done = 0;
            while (done < samples.Length)
            {
                var count = reader.ReadSamples(block, 0, Math.Min(block.Length, samples.Length - done));
                if (count == 0) break;
                for (var i = 0; i < count; i++) samples[done + i] = (short)MathF.Round(block[i] * short.MaxValue);
                done += count;
                readyFrames = done / Channels;
            }
        }
        catch (Exception fault)
        {
            log?.Invoke($"Sound '{Name}' breaks off after {(float)readyFrames / SampleRate:0.0} s: {fault.Message}");
        }
        // What a damaged file does not hold stays silent, and its players still come to an end.
        readyFrames = frames;
    }
}
