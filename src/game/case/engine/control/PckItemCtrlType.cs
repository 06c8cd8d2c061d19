namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What happens to a collected item.</summary>
public enum PckItemCtrlType
{
    remove = 0,
    add = 1,
}
