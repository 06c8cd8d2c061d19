/*
 * Tells how far the running search has come with a cell.
 */
namespace BrassKey.Game.Case.Engine.Paths;

public enum NodeStatus
{
    Untest = 0,
    Open = 1,
    Close = 2,
}
