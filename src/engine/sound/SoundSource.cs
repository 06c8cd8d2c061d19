namespace BrassKey.Engine.Sound;

/// <summary>
/// A player with one clip of its own, which can loop, fade, pause and stop, and any number of overlapping one-shots,
/// which have their own loudness and only follow the mute.
/// </summary>
public sealed class SoundSource(ISoundDevice device) : IDisposable
{
    private readonly List<(ISoundVoice Voice, float Volume)> _oneShots = [];
    private ISoundVoice? _voice;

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
            if (_voice is not null) _voice.Gain = Heard(field);
        }
    } = 1;

    public bool Mute
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (_voice is not null) _voice.Gain = Heard(Volume);
            foreach (var (voice, volume) in _oneShots) voice.Gain = Heard(volume);
        }
    }

    /// <summary>Whether the source's own clip is moving on; false while it is paused.</summary>
    public bool IsPlaying => _voice is { IsOver: false, Paused: false };

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not null) _voice = device.Start(Clip, Loop, Heard(Volume));
    }

    public void Stop()
    {
        _voice?.Release();
        _voice = null;
    }

    public void Pause()
    {
        if (_voice is not null) _voice.Paused = true;
    }

    public void Resume()
    {
        if (_voice is not null) _voice.Paused = false;
    }

    public void PlayOneShot(SoundClip clip, float volume = 1)
    {
        ReleaseOneShots(onlyOver: true);
        volume = Math.Clamp(volume, 0, 1);
        _oneShots.Add((device.Start(clip, loop: false, Heard(volume)), volume));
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
        for (var i = _oneShots.Count - 1; i >= 0; i--)
        {
            if (onlyOver && !_oneShots[i].Voice.IsOver) continue;
            _oneShots[i].Voice.Release();
            _oneShots.RemoveAt(i);
        }
    }
}
