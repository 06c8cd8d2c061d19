namespace BrassKey.Engine.Sound;

/// <summary>
/// One place in the mix, used for one sound after another. Changes of loudness, pauses and ends are spread over a few
/// milliseconds: a sudden one clicks.
/// </summary>
/// <param name="gate">Held by whoever mixes.</param>
internal sealed class SpeakerVoice(Lock gate) : ISoundVoice
{
    private enum State { Spare, Playing, Over, Leaving }

    private volatile State state;
    private volatile float gain;
    private volatile bool paused;
    private SoundClip? clip;
    private bool loop;
    private double position;
    private float heardGain;

    public bool IsSpare => state == State.Spare;
    public bool IsOver => state == State.Over;

    public float Gain
    {
        get => gain;
        set => gain = value;
    }

    public bool Paused
    {
        get => paused;
        set => paused = value;
    }

    public void Begin(SoundClip clip, bool loop, float gain)
    {
        lock (gate)
        {
            this.clip = clip;
            this.loop = loop && clip.Frames > 0;
            position = 0;
            this.gain = heardGain = gain;
            paused = false;
            state = State.Playing;
        }
    }

    public void Release()
    {
        lock (gate) state = state == State.Playing ? State.Leaving : State.Spare;
    }

    /// <summary>Somebody hears the sound again.</summary>
    public void DecodeAhead() => clip?.DecodeAhead();

    /// <summary>Goes on unheard.</summary>
    public void Skip(float seconds)
    {
        lock (gate)
        {
            if (clip is null) return;
            heardGain = 0;
            if (state == State.Playing && !paused) position += seconds * clip.SampleRate;
            Settle();
        }
    }

    /// <param name="mix">A few milliseconds for both ears, to which this sound is added.</param>
    public void AddTo(Span<float> mix)
    {
        if (clip is null) return;
        var isHeld = paused || state == State.Leaving;
        var target = isHeld ? 0 : gain;
        // What is held fades out first, if anything of it was heard.
        if (!isHeld || (heardGain > 0 && position > 0)) Add(mix, target);
        heardGain = target;
        Settle();
    }

    private void Add(Span<float> mix, float target)
    {
        // What is ready has to be known first: the decoder goes on.
        var (ready, channels) = (clip!.ReadyFrames, clip.Channels);
        var samples = clip.Samples;
        var step = (double)clip.SampleRate / SpeakerSoundDevice.Rate;
        var fade = (target - heardGain) / (mix.Length / 2);
        for (var i = 0; i < mix.Length; i += 2)
        {
            if (loop && position >= clip.Frames) position -= clip.Frames;
            var frame = (int)position;
            // Either it is over, or the decoder has only just begun.
            if (frame >= ready) return;
            var next = frame + 1 < ready ? frame + 1 : loop && ready == clip.Frames ? 0 : frame;
            heardGain += fade;
            var (part, loudness) = ((float)(position - frame), heardGain / 32768);
            for (var ear = 0; ear < 2; ear++)
            {
                var channel = Math.Min(ear, channels - 1);
                mix[i + ear] += float.Lerp(samples[(frame * channels) + channel], samples[(next * channels) + channel], part) * loudness;
            }

            position += step;
        }
    }

    private void Settle()
    {
        if (loop) position %= clip!.Frames;
        if (state == State.Leaving) End(State.Spare);
        else if (!loop && position >= clip!.Frames) End(State.Over);
    }

    private void End(State state)
    {
        clip = null;
        this.state = state;
    }
}
