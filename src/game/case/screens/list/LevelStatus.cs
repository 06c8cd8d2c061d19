namespace BrassKey.Game.Case.Screens.List;

/// <summary>How a case stands in the list.</summary>
public enum LevelStatus
{
    @lock = 0,

    /// <summary>Within reach, but still to be opened by the player.</summary>
    waitUnlock = 1,
    open = 2,

    /// <summary>Lost, and closed for a while.</summary>
    freeze = 3,
}
