namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How a state value changes.</summary>
public enum OperationType
{
    Minus = 0,
    Add = 1,
    Set = 2,
}
