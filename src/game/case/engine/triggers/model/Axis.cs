namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>A direction of space; turns are about Z.</summary>
public enum Axis
{
    X = 0,
    Y = 1,
    Z = 2,
}
