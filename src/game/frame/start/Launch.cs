namespace BrassKey.Game.Frame.Start;

/// <summary>The splash: a notice, then the logo, then the game.</summary>
public sealed class Launch : Component
{
    public static void Open() => GameManager.Open(null);
}
