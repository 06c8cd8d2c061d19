namespace BrassKey.Engine.Sound;

internal sealed class SilentVoice(SilentSoundDevice device) : ISoundVoice
{
    private bool _loop;
    private double _left;

    public float Gain { get; set; }
    public bool Paused { get; set; }
    public bool IsOver => !_loop && _left <= 0;

    public void Release() => device.TakeBack(this);

    internal void Begin(SoundClip clip, bool loop, float gain)
    {
        _loop = loop;
        _left = clip.Length;
        Gain = gain;
        Paused = false;
    }

    internal void Advance(float seconds)
    {
        if (!Paused) _left -= seconds;
    }
}
