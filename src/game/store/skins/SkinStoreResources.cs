using System.Text;
using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Store.Skins;

/// <summary>The table of outfits, and what shows them. All of it is loaded once and stays.</summary>
public static class SkinStoreResources
{
    private const string PreviewLabel = "SkinPreview";
    private const string DetectiveKey = "Detective/Animation/{0}.asset";
    private const string AtlasKey = "SkinResources/Illustrated/{0}.spriteatlas";

    public static bool Ready => Held.Ready;

    /// <summary>The outfit that is lent; 0 until the table is loaded.</summary>
    public static int TrialID => Held.TrialID;

    /// <summary>In the table's order.</summary>
    public static IReadOnlyList<SkinData> SkinDataList => Held.Skins;

    private static Wardrobe Held => GameRun.Current.Get<Wardrobe>();

    /// <param name="completed">Runs when everything is there.</param>
    public static void LoadResources(Action? completed)
    {
        var held = Held;
        if (held.Ready)
        {
            completed?.Invoke();
            return;
        }

        // The case list and the hotel may both ask before anything has come.
        held.Completed += completed;
        if (held.Missing > 0) return;
        held.Missing = 6;
        AsyncAssetUtils.LoadAssetsAsync<PuppetData>(ResourcesType.skinStore, PreviewLabel, figures =>
        {
            foreach (var figure in figures) held.Figures[figure.Key] = figure;
            Arrived();
        });
        held.Attributes.Load(ResourcesType.skinStore, Arrived);
        held.Previews.Load(ResourcesType.skinStore, Arrived);
        // The main screen and the dialogues show these after the hotel has let go of its own.
        held.Buttons.Load(ResourcesType.common, Arrived);
        held.Heads.Load(ResourcesType.common, Arrived);
        AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.common, SkinData.Key, text =>
        {
            if (text is not null) held.Take(JsonUtils.ToObject<SkinData[]>(Encoding.UTF8.GetString(text)) ?? []);
            Arrived();
        });
    }

    /// <summary>Loads the detective as cases and comics show her, in the outfit that she wears.</summary>
    public static void LoadDetective(Action<PuppetData?> call) => LoadResources(() =>
        AsyncAssetUtils.LoadAssetAsync(
            ResourcesType.decode, string.Format(CultureInfo.InvariantCulture, DetectiveKey, GetCurSkinData().levelAssetName), call));

    /// <returns>The usual outfit for one that isn't in the table, as a save of another version may name it.</returns>
    public static SkinData GetSkinData(int id) => Held.ById.GetValueOrDefault(id) ?? Held.ById[Common.SKIN_DEFAULT_ID];

    public static SkinData GetCurSkinData() => GetSkinData(SkinStoreManager.I.SkinSaveData.curID);

    public static SkinData GetTrialSkinData() => GetSkinData(TrialID);

    public static PuppetData GetSkeletonDataAsset(int skinID) => GetSkeletonDataAsset(GetSkinData(skinID).storeAssetName);

    public static PuppetData GetSkeletonDataAsset(string name) => Held.Figures[name];

    public static Sprite? GetSkinPreviewSprite(string name) => Held.Previews.Get(name);

    public static Sprite? GetAttributeIconSprite(SkinDataAttrType type) => Held.Attributes.Get(GetAttributeIconName(type));

    public static Sprite? GetSkinStoreBtnSprite(int skinID) => Ready ? Held.Buttons.Get(GetSkinData(skinID).settingIcon) : null;

    public static Sprite? GetCurSkinLevelHeadSprite() => Ready ? Held.Heads.Get(GetCurSkinData().levelHeadName) : null;

    public static string GetAttributeIconName(SkinDataAttrType type) => type switch
    {
        SkinDataAttrType.energyLimit => "details_num3",
        SkinDataAttrType.energyRecover => "details_num1",
        SkinDataAttrType.offlineTime => "details_num5",
        SkinDataAttrType.offlineGold => "details_num2",
        _ => "details_num4",
    };

    private static void Arrived()
    {
        var held = Held;
        if (--held.Missing > 0) return;
        var completed = held.Completed;
        held.Completed = null;
        held.Ready = true;
        completed?.Invoke();
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshSkinStoreBtn);
    }

    private sealed class Wardrobe
    {
        public bool Ready { get; set; }

        public int Missing { get; set; }

        public Action? Completed { get; set; }

        public Dictionary<string, PuppetData> Figures { get; } = [];

        public SpriteAtlas Attributes { get; } = Atlas("SkinAttribute");

        public SpriteAtlas Previews { get; } = Atlas("SkinPreview");

        public SpriteAtlas Buttons { get; } = Atlas("SkinStoreBtn");

        public SpriteAtlas Heads { get; } = Atlas("SkinLevelHead");

        public IReadOnlyList<SkinData> Skins { get; private set; } = [];

        public Dictionary<int, SkinData> ById { get; private set; } = [];

        public int TrialID { get; private set; }

        public void Take(SkinData[] skins)
        {
            Skins = skins;
            ById = skins.ToDictionary(skin => skin.ID);
            TrialID = skins.LastOrDefault(skin => skin.isTrial)?.ID ?? 0;
        }

        private static SpriteAtlas Atlas(string name) => new(string.Format(CultureInfo.InvariantCulture, AtlasKey, name));
    }
}
