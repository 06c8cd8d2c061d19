namespace BrassKey.Engine.Sound;

/// <summary>Nothing is heard, yet every sound lasts as long as it should, by the game's clock.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    private readonly List<SilentVoice> _playing = [];
    private readonly Stack<SilentVoice> _spare = [];

    public bool Paused { get; set; }

    public ISoundVoice Start(SoundClip clip, bool loop, float gain)
    {
        var voice = _spare.Count > 0 ? _spare.Pop() : new SilentVoice(this);
        voice.Begin(clip, loop, gain);
        _playing.Add(voice);
        return voice;
    }

    public void Advance(float seconds)
    {
        if (Paused) return;
        foreach (var voice in _playing) voice.Advance(seconds);
    }

    public void Dispose() => _playing.Clear();

    internal void TakeBack(SilentVoice voice)
    {
        if (_playing.Remove(voice)) _spare.Push(voice);
    }
}
