namespace BrassKey.Game.Case.Engine.Triggers.Dispatch;

/// <summary>Which outcome of its conditions lets an event fire.</summary>
internal enum FireRule
{
    /// <summary>All conditions hold.</summary>
    Success,

    /// <summary>None has failed, though times may still have to pass: the player's own doings don't wait.</summary>
    NotFailed,

    /// <summary>All conditions hold; a failure never moves the logic on.</summary>
    SuccessOrStay,
}
