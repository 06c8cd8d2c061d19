namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>One hint: it leads, step by step, to something that the player has to do.</summary>
public sealed class TipEntityAsset
{
    public string id = "";

    /// <summary>The mark that a trigger sets when it is done.</summary>
    public string? closeMark;

    /// <summary>The close-up it belongs to; none for the scene itself.</summary>
    public string? focusKey;

    /// <summary>The step to begin with when that close-up is open already.</summary>
    public int tipStep;

    /// <summary>The sub-scene it belongs to.</summary>
    public int sceneID;

    /// <summary>The hint waits until all of <see cref="keyMarks"/> are set.</summary>
    public bool isLock;
    public string[] keyMarks = [];
    public TipInfo[] tipInfos = [];

    public TipInfo? GetFirstSeatInfo() => Array.Find(tipInfos, info => info.tipType == TipType.seat);
}
