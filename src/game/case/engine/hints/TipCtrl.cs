using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>Chooses the next hint.</summary>
public sealed class TipCtrl(DecodeLevelSaveData record, TipAsset? asset)
{
    /// <summary>A hint for the open close-up, else one for this sub-scene, else any.</summary>
    public TipEntityAsset? PopTip(string? curFocusKey, int subIndex)
    {
        if (asset is null) return null;
        return (string.IsNullOrEmpty(curFocusKey) ? null : asset.Tips.Find(tip => tip.focusKey == curFocusKey && IsAvailable(tip)))
            ?? asset.Tips.Find(tip => tip.sceneID == subIndex && IsAvailable(tip))
            ?? asset.Tips.Find(IsAvailable);
    }

    /// <summary>Whether it still leads on. What it builds on may have been undone.</summary>
    public bool IsAvailable(TipEntityAsset tip) =>
        (tip.closeMark is null || !record.TipMarks.Contains(tip.closeMark))
        && (!tip.isLock || tip.keyMarks.All(record.TipMarks.Contains));
}
