namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>A story that is told by notes.</summary>
public sealed class TAVGData
{
    /// <summary>The role whose notes the player writes.</summary>
    public int protagonist;

    /// <summary>The picture of each other role.</summary>
    public Dictionary<int, string> headPair = [];

    /// <summary>The text with the name of each role.</summary>
    public Dictionary<int, string> namePair = [];
    public List<TAVGNode> nodes = [];
}
