namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A round switch on a board of wires.</summary>
/// <param name="infos">The wires that it joins in each of its four places.</param>
internal sealed class WireBtnModel(params int[][] infos)
{
    /// <param name="stateValue">Its place.</param>
    /// <param name="enterWireIndex">The wire by which the current comes, -1 for none.</param>
    /// <returns>The wires by which it goes on.</returns>
    public IEnumerable<int> GetReferenceWireIndexs(int stateValue, int enterWireIndex) =>
        enterWireIndex == -1 || infos[stateValue].Contains(enterWireIndex) ? infos[stateValue].Where(wire => wire != enterWireIndex) : [];
}
