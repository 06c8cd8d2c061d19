/*
 * Counts a clip's length down by the game's clock and returns to its device's spares when
 * released.
 */
namespace BrassKey.Engine.Sound;

internal sealed class SilentVoice(SilentSoundDevice device) : ISoundVoice
{
    private bool loop;
    private double left;

    public float Gain { get; set; }
    public bool Paused { get; set; }
    /// <summary>
    /// A loop is never over, however far left falls below 0.
    /// </summary>
    public bool IsOver => !loop && left <= 0;

    public void Release() => device.TakeBack(this);

    internal void Begin(SoundClip clip, bool loop, float gain)
    {
        this.loop = loop;
        left = clip.Length;
        Gain = gain;
        Paused = false;
    }

    internal void Advance(float seconds)
    {
        if (!Paused) left -= seconds;
    }
}
