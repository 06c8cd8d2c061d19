namespace BrassKey.Engine.Sound;

/// <summary>One playing of one clip. Whoever started it holds it until it calls <see cref="Release"/>.</summary>
public interface ISoundVoice
{
    float Gain { get; set; }
    bool Paused { get; set; }

    /// <summary>The clip has been heard to its end; a looping one never is.</summary>
    bool IsOver { get; }

    /// <summary>Ends the sound if it still plays. The device uses the voice again, so nobody may touch it afterwards.</summary>
    void Release();
}
