namespace BrassKey.Game.Frame.Audio;

/// <summary>Which of the three fixed sources plays a sound.</summary>
public enum AudioType
{
    master = 0,
    hotel = 1,
    decode = 2,
}
