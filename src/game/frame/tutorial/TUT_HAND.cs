namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the pointing hand does.</summary>
public enum TUT_HAND
{
    press = 0,
    release = 1,
    click = 2,
}
