namespace BrassKey.Engine.Sound;

/// <summary>
/// A player with one clip of its own, which can loop, fade, pause and stop, and any number of overlapping one-shots,
/// which have their own loudness and only follow the mute.
/// </summary>
public sealed class SoundSource(ISoundDevice device) : IDisposable
{
    private readonly List<(ISoundVoice Voice, float Volume)> oneShots = [];
    private ISoundVoice? voice;

    /// <summary>Another clip ends the one that plays.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            Stop();
            field = value;
        }
    }

    /// <summary>Taken over at the next <see cref="Play"/>.</summary>
    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            if (voice is not null) voice.Gain = Heard(field);
        }
    } = 1;

    public bool Mute
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (voice is not null) voice.Gain = Heard(Volume);
            foreach (var (oneShot, volume) in oneShots) oneShot.Gain = Heard(volume);
        }
    }

    /// <summary>Whether the source's own clip is moving on; false while it is paused.</summary>
    public bool IsPlaying => voice is { IsOver: false, Paused: false };

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not null) voice = device.Start(Clip, Loop, Heard(Volume));
    }

    public void Stop()
    {
        voice?.Release();
        voice = null;
    }

    public void Pause()
    {
        if (voice is not null) voice.Paused = true;
    }

    public void Resume()
    {
        if (voice is not null) voice.Paused = false;
    }

    public void PlayOneShot(SoundClip clip, float volume = 1)
    {
        ReleaseOneShots(onlyOver: true);
        volume = Math.Clamp(volume, 0, 1);
        oneShots.Add((device.Start(clip, loop: false, Heard(volume)), volume));
    }

    /// <summary>Ends everything that this source plays.</summary>
    public void Dispose()
    {
        Stop();
        ReleaseOneShots(onlyOver: false);
    }

    private float Heard(float volume) => Mute ? 0 : volume;

    private void ReleaseOneShots(bool onlyOver)
    {
        for (var i = oneShots.Count - 1; i >= 0; i--)
        {
            if (onlyOver && !oneShots[i].Voice.IsOver) continue;
            oneShots[i].Voice.Release();
            oneShots.RemoveAt(i);
        }
    }
}
