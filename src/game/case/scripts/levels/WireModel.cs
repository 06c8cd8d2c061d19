namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A wire between two round switches, or from one to a lamp or a motor.</summary>
/// <param name="btns">The switches at its ends.</param>
internal sealed class WireModel(params int[] btns)
{
    /// <returns>The switch at the other end, -1 for none.</returns>
    public int GetBtnIndex(int enterBtnIndex)
    {
        var other = Array.FindIndex(btns, btn => btn != enterBtnIndex);
        return other < 0 ? -1 : btns[other];
    }
}
