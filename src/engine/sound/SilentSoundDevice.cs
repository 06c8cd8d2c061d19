namespace BrassKey.Engine.Sound;

/// <summary>Nothing is heard, yet every sound lasts as long as it should, by the game's clock.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    private readonly List<SilentVoice> playing = [];
    private readonly Stack<SilentVoice> spare = [];

    public bool Paused { get; set; }

    public ISoundVoice Start(SoundClip clip, bool loop, float gain)
    {
        var voice = spare.Count > 0 ? spare.Pop() : new SilentVoice(this);
        voice.Begin(clip, loop, gain);
        playing.Add(voice);
        return voice;
    }

    public void Advance(float seconds)
    {
        if (Paused) return;
        foreach (var voice in playing) voice.Advance(seconds);
    }

    public void Dispose() => playing.Clear();

    internal void TakeBack(SilentVoice voice)
    {
        if (playing.Remove(voice)) spare.Push(voice);
    }
}
