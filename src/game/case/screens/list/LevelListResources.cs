using System.Text;
using System.Text.Json;

namespace BrassKey.Game.Case.Screens.List;

/// <summary>The files that the case list is made of. They are loaded once and stay.</summary>
public static class LevelListResources
{
    /// <summary>The name of the list's own texts.</summary>
    public const string Texts = "LevelList";

    private const string ConfigKey = "LevelList/LevelConfigAsset.asset";
    private const string TextKey = "LevelList/LevelList.bytes";

    /// <summary>Null until it was loaded.</summary>
    public static LevelConfigAsset? LevelConfigAsset => Held.Config;

    /// <summary>The boxes, each with the number of solved cases that earns it; the nearest comes first.</summary>
    public static IReadOnlyList<KeyValuePair<int, LevelRewardData>> RewardPairWithLevelIndex => Held.Boxes;

    private static Files Held => GameRun.Current.Get<Files>();

    /// <param name="call">Runs when everything is there.</param>
    public static void LoadResources(Action? call)
    {
        var held = Held;
        var missing = 4;
        SkinStoreResources.LoadResources(Arrived);
        LoadTexts(Arrived);
        AsyncAssetUtils.LoadAssetAsync<Template>(ResourcesType.levelList, ConfigKey, asset =>
        {
            held.Config = asset?.Create().Need<LevelConfigAsset>();
            Arrived();
        });
        AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.levelList, LevelRewardData.Key, text =>
        {
            held.Boxes = ReadBoxes(text);
            Arrived();
        });

        void Arrived()
        {
            if (--missing == 0) call?.Invoke();
        }
    }

    /// <summary>Loads the texts alone, which the comics need too.</summary>
    public static void LoadTexts(Action call) => AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.levelList, TextKey, table =>
    {
        if (table is not null) I18n.Instance.AddExt(Texts, table);
        call();
    });

    /// <summary>Puts each box behind the ones before it.</summary>
    public static List<KeyValuePair<int, LevelRewardData>> KeyBoxes(IEnumerable<LevelRewardData> boxes)
    {
        var solved = 0;
        return [.. boxes.Select(box => KeyValuePair.Create(solved += box.levelNum, box))];
    }

    private static List<KeyValuePair<int, LevelRewardData>> ReadBoxes(byte[]? text)
    {
        if (text is null) return [];
        try
        {
            return KeyBoxes(JsonUtils.ToObject<List<LevelRewardData>>(Encoding.UTF8.GetString(text)) ?? []);
        }
        catch (JsonException exception)
        {
            // The cases can be played without boxes.
            Log.Exception(exception, $"Reading \"{LevelRewardData.Key}\"");
            return [];
        }
    }

    private sealed class Files
    {
        public LevelConfigAsset? Config { get; set; }

        public List<KeyValuePair<int, LevelRewardData>> Boxes { get; set; } = [];
    }
}
