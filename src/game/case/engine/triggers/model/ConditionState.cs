namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How a check ended, the worse the higher.</summary>
public enum ConditionState
{
    Success = 0,

    /// <summary>A time has still to pass.</summary>
    Runing = 1,
    Fail = 2,
}
