namespace BrassKey.Game.Store.Skins;

/// <summary>The detective's wardrobe.</summary>
public sealed class SkinSaveData(int defaultID)
{
    /// <summary>What she wears.</summary>
    public int curID = defaultID;

    /// <summary>In the order in which they came; a borrowed one is among them.</summary>
    public List<int> ownIDs = [defaultID];
    public bool isTrialing;

    /// <summary>The main screen's button bears a mark.</summary>
    public bool storeRedMark;

    /// <summary>The case list is to offer the loan.</summary>
    public bool levelListTrialMark;

    /// <summary>The wardrobe offers it.</summary>
    public bool skinStoreTrialMark;

    /// <summary>It was offered, which happens once.</summary>
    public bool openTrialMark;

    /// <summary>The case list is to tell that the loan is over.</summary>
    public bool closeTrialMark;

    /// <summary>There will be no loan any more.</summary>
    public bool trialComplete;

    /// <summary>How many won cases the loan lasts; 0 until the first of them is opened.</summary>
    public int trialEndMark;
    public int trialEndCount;

    /// <summary>Stays in the record for older saves; nothing depends on it.</summary>
    public int trialEndRewardLvs;

    /// <summary>What the detective's pace is multiplied by.</summary>
    public float moveSpeed = 1;

    public SkinSaveData()
        : this(Common.SKIN_DEFAULT_ID)
    {
    }

    public void SetMoveSpeed(SkinDataAttr[] attributes)
    {
        var faster = attributes.FirstOrDefault(attribute => attribute.type == SkinDataAttrType.moveSpeed)?.value ?? 0;
        moveSpeed = 1 + (faster / 100f);
    }
}
