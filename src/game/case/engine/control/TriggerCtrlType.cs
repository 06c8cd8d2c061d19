namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What kind of panel triggers drive.</summary>
public enum TriggerCtrlType
{
    /// <summary>The scene of a case, the only kind that is saved.</summary>
    decode = 0,

    /// <summary>The film before a case.</summary>
    drama = 1,

    /// <summary>A page of a comic.</summary>
    comic = 2,
}
