/*
 * Puts together the arguments for the deduction screens from the real configuration and assets of
 * one case, so that they can be shown without playing it. Open comes first: it readies the list of
 * cases, the case's words and the lessons, which are shared by the whole game, and then creates
 * the asset. The other methods only wrap Config and Asset, with a made-up record of clues and
 * suspects where a screen wants one.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Rooms;

/// <summary>The first murder case as the screens of the deduction know it, without its scene.</summary>
internal sealed record MurderExample(LevelConfigAssetData Config, InterrogateAsset Asset)
{
    private const string Key = "004";

    /// <summary>
    /// Looked up at each use; that it is there relies on Open having repaired the list.
    /// </summary>
    private LevelListData Data => LevelManager.Instance.GetLevelData(Key)!;

    public static MurderExample Open()
    {
        LevelManager.Instance.RepairListData(LevelListResources.LevelConfigAsset!.chapters);
        I18n.Instance.AddExt(DecodeCommon.LANGUAGE_DECODE, AssetLibrary.Current.Load<byte[]>($"LvCommon/Language/{Key}.bytes")!);
        // The lessons would lie over what is to be seen.
        var lessons = TutorialManager.TutorialData;
        lessons.decodeLevel_clueReady = lessons.decodeLevel_clueSortDetail = lessons.decodeLevel_interClue = true;
        var asset = AssetLibrary.Current.Load<Template>($"{Key}/InterrogateAsset.asset")!.Create();
        return new(LevelManager.Instance.GetLevelConfig(Key), asset.Need<InterrogateAsset>());
    }

    /// <summary>What the screens are told while clues are thought over.</summary>
    public object?[] Found(int clues = int.MaxValue, int persons = int.MaxValue) => [Config, Record(clues, persons), Asset];

    public object?[] News() => [Data, Config.stamp];

    /// <summary>
    /// Only the first question is answered, so the asset needs at least one.
    /// </summary>
    public ClueResultData Answer(ClueResult result) =>
        new() { type = result, qaData = Asset.QADatas[0], decodeLvData = Record(int.MaxValue, int.MaxValue), curConfig = Config };

    public InterrogateCommand Accusation() => new() { asset = Asset, lvConfig = Config, clues = Record(int.MaxValue, int.MaxValue).ClueItemList };

    /// <summary>
    /// Take stops at the end of a list, so int.MaxValue means all, while clues: 2 and persons: 1
    /// keep the first two keys and the first suspect. Keys are strung together question by
    /// question, and one that serves two questions counts twice.
    /// </summary>
    private DecodeLevelSaveData Record(int clues, int persons) => new()
    {
        clueStep = 20,
        clueItemList = [.. Asset.QADatas.SelectMany(question => question.AKeys).Take(clues)],
        suspectItemList = [.. Asset.datas.Select(person => person.key).Take(persons)],
    };
}
