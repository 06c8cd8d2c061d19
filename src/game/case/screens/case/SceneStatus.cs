namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What plays on the case screen.</summary>
public enum SceneStatus
{
    decode = 0,

    /// <summary>The film before the case; the player only watches.</summary>
    drama = 1,
}
