namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How a value has to stand to the authored one.</summary>
public enum CompareType
{
    Less = 0,
    Greater = 1,
    Equals = 2,
    LessEquals = 3,
    GreaterEquals = 4,
    NoEquals = 5,
}
