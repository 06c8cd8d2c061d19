namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Which of a result's parameters the case script is called with.</summary>
public enum ActionParamType
{
    @void = 0,
    @bool = 1,
    @int = 2,
    @float = 3,
    @string = 4,

    /// <summary>Objects, pictures and sounds.</summary>
    Object = 5,

    /// <summary>All lists that aren't empty.</summary>
    objectArray = 6,
}
