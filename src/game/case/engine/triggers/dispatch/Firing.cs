namespace BrassKey.Game.Case.Engine.Triggers.Dispatch;

/// <summary>What came of an event.</summary>
internal enum Firing
{
    Nothing,
    Fired,

    /// <summary>Its conditions failed, and the clause gave way.</summary>
    Broken,
}
