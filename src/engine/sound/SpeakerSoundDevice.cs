namespace BrassKey.Engine.Sound;

/// <summary>
/// The machine's sound. What plays it may come and go, such as a headset or the desktop's sound server. While there is
/// nothing, all sounds go on unheard by the game's clock, so that music comes back at the right place.
/// </summary>
public sealed class SpeakerSoundDevice : ISoundDevice
{
    /// <summary>What most of the game's sounds are recorded at. Whatever plays the mix turns it into what it needs.</summary>
    internal const int Rate = 32000;

    /// <summary>So many milliseconds after anybody last asked for samples nobody hears the game any more.</summary>
    private const int SilentAfter = 500;

    private const float Knee = 0.8f;

    private readonly Lock gate = new();
    private readonly List<SpeakerVoice> voices = [];
    private readonly Action<string> log;
    private readonly Speakers speakers;
    private long lastMix = Environment.TickCount64;
    private bool isHeard = true;

    /// <param name="log">Hears on the game's thread why nothing is heard.</param>
    public SpeakerSoundDevice(Action<string> log)
    {
        this.log = log;
        speakers = new Speakers(Mix);
    }

    public bool Paused { get; set; }

    public ISoundVoice Start(SoundClip clip, bool loop, float gain)
    {
        clip = clip.ToPlay();
        if (isHeard) clip.DecodeAhead();
        var voice = SpareVoice();
        voice.Begin(clip, loop, gain);
        return voice;
    }

    public void Advance(float seconds)
    {
        if (speakers.TakeProblem() is { } problem)
        {
            log($"The game stays silent until a sound device opens: {problem}");
            Volatile.Write(ref lastMix, 0);
        }

        var wasHeard = isHeard;
        isHeard = Environment.TickCount64 < Volatile.Read(ref lastMix) + SilentAfter;
        if (isHeard && wasHeard) return;
        foreach (var voice in voices)
        {
            if (isHeard) voice.DecodeAhead();
            else if (!Paused) voice.Skip(seconds);
        }
    }

    public void Dispose() => speakers.Dispose();

    private SpeakerVoice SpareVoice()
    {
        foreach (var voice in voices)
            if (voice.IsSpare) return voice;
        var added = new SpeakerVoice(gate);
        lock (gate) voices.Add(added);
        return added;
    }

    /// <summary>Called by whatever plays the sound, on its own thread, so that a loop goes on however long a frame of the game takes.</summary>
    private void Mix(Span<float> samples)
    {
        samples.Clear();
        Volatile.Write(ref lastMix, Environment.TickCount64);
        if (Paused) return;
        lock (gate)
        {
            foreach (var voice in voices) voice.AddTo(samples);
        }

        Soften(samples);
    }

    /// <summary>Many coins at once would tear the sound at full scale; here they only press against it.</summary>
    private static void Soften(Span<float> samples)
    {
        foreach (ref var sample in samples)
        {
            var size = Math.Abs(sample);
            if (size > Knee) sample = MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((size - Knee) / (1 - Knee)), sample);
        }
    }
}
