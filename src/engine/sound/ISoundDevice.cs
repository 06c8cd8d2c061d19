namespace BrassKey.Engine.Sound;

/// <summary>Where sounds are heard, or at least take their time.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>Holds everything back while the game itself rests, for example in a minimised window.</summary>
    bool Paused { get; set; }

    ISoundVoice Start(SoundClip clip, bool loop, float gain);

    /// <summary>Called by the frame loop with the game's own time.</summary>
    void Advance(float seconds);
}
