namespace BrassKey.Game.Frame.Start;

/// <summary>Brings up every service of the game in a fixed order, opens the first screen and keeps the services going.</summary>
public sealed class GameManager : Component
{
    /// <summary>The one instance; it hosts routines that outlive any screen.</summary>
    public static GameManager MonoInstance => GameRun.Current.Need<GameManager>();

    protected override void Awake() => GameRun.Current.Set(this);
}
