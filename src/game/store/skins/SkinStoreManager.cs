namespace BrassKey.Game.Store.Skins;

/// <summary>Keeps the detective's outfits: which there are, which she wears, and what they are good for.</summary>
public sealed partial class SkinStoreManager : Manager
{
    public const string PREVIEW_ANIM_IDLE_NAME = "idle";

    private SkinSaveData? saved;

    public static SkinStoreManager I => GameRun.Current.Get<SkinStoreManager>();

    public SkinSaveData SkinSaveData => saved ??= FileUtils.ReadData<SkinSaveData>(Common.DetectiveSkinSaveDataPath) ?? new();

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
    }

    public void SaveData() => FileUtils.SaveData(Common.DetectiveSkinSaveDataPath, SkinSaveData);

    /// <summary>Hangs a new outfit into the wardrobe. All that hang there help, worn or not.</summary>
    public void UnlockSkin(int skinID)
    {
        var data = SkinSaveData;
        if (data.ownIDs.Contains(skinID)) return;
        data.ownIDs.Add(skinID);
        var attributes = data.ownIDs
            .Where(id => !data.isTrialing || id != SkinStoreResources.TrialID)
            .SelectMany(id => SkinStoreResources.GetSkinData(id).attributes)
            .ToLookup(attribute => attribute.type, attribute => attribute.value);
        PropertyManager.SetSkinMulti(
            attributes[SkinDataAttrType.energyLimit].Sum(),
            attributes[SkinDataAttrType.energyRecover].Sum(),
            attributes[SkinDataAttrType.offlineTime].Sum(),
            attributes[SkinDataAttrType.offlineGold].Sum() / 100f);
        if (skinID == SkinStoreResources.TrialID) data.trialComplete = true;
        SaveData();
    }

    public void ChangeSkin(int skinID)
    {
        SkinSaveData.curID = skinID;
        SkinSaveData.SetMoveSpeed(SkinStoreResources.GetSkinData(skinID).attributes);
        SaveData();
    }

    /// <summary>Shows or hides the mark on the main screen's button.</summary>
    public void MainSkinStoreRedMark(bool display)
    {
        SkinSaveData.storeRedMark = display;
        SaveData();
    }

    public SkinStatus GetSkinStatus(int skinID)
    {
        var data = SkinSaveData;
        if (data.curID == skinID) return SkinStatus.wear;
        if (data.skinStoreTrialMark && skinID == SkinStoreResources.TrialID) return SkinStatus.trial;
        if (data.ownIDs.Contains(skinID)) return SkinStatus.owned;
        return SkinStoreResources.GetSkinData(skinID).costType == SkinDataCostType.sign ? SkinStatus.sign : SkinStatus.noBuy;
    }

    /// <summary>Any of the things that a figure can do.</summary>
    public string RandomIdleAnimName(Skeleton view)
    {
        var motions = view.Data?.Motions ?? [];
        return motions.Count == 0 ? PREVIEW_ANIM_IDLE_NAME : motions[Dice.Current.Range(0, motions.Count)].Name;
    }

    /// <returns>How many things a figure can do, and the one at an index; the last one for an index beyond.</returns>
    public (int Count, string? Name) GetIdleAnimName(Skeleton view, int index)
    {
        var motions = view.Data?.Motions ?? [];
        return motions.Count == 0 ? (0, null) : (motions.Count, motions[Math.Min(index, motions.Count - 1)].Name);
    }

    /// <summary>The detective is shown on the main screen and at the hotel's desk in what she wears.</summary>
    internal static void TellOfChange()
    {
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshSkinStoreBtn);
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RefreshCashier);
    }
}
