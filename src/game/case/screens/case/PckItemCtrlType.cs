namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What happens to a collected item.</summary>
public enum PckItemCtrlType
{
    remove = 0,
    add = 1,
}
