/*
 * Sets up the state that the deduction tests share: the case list loaded, the lessons marked as
 * done and a record with the answers to all questions. Sort and Accuse open the two panels on that
 * state. What a test changes in Asset, Record or the tutorial flags has to be changed before it
 * calls them, as the panels receive these objects when they are shown.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.Deduction;

/// <summary>A player who has found everything in the first murder case, without its scene.</summary>
internal sealed class MurderGame : IDisposable
{
    private const string Key = "004";

    public MurderGame()
    {
        LevelListResources.LoadResources(() => LevelManager.Instance.RepairListData(LevelListResources.LevelConfigAsset!.chapters));
        // The list is handed over in a callback, so the host runs for half a second before Data or
        // Config can be asked for the case.
        Game.Host.Advance(0.5);
        var lessons = TutorialManager.TutorialData;
        lessons.decodeLevel_clueSortDetail = lessons.decodeLevel_clueSortDrag = lessons.decodeLevel_clueSortConfirm = true;
        lessons.decodeLevel_inter = lessons.decodeLevel_interClue = true;
        Asset = AssetLibrary.Current.Load<Template>($"{Key}/InterrogateAsset.asset")!.Create().Need<InterrogateAsset>();
        Record.clueItemList = [.. Asset.QADatas.SelectMany(question => question.AKeys)];
        // Step 20 stands for the first question.
        Record.clueStep = 20;
    }

    public PanelGame Game { get; } = new();

    public InterrogateAsset Asset { get; }

    public DecodeLevelSaveData Record { get; } = new();

    public static LevelListData Data => LevelManager.Instance.GetLevelData(Key)!;

    private static LevelConfigAssetData Config => LevelManager.Instance.GetLevelConfig(Key);

    public ClueSortOutPanel Sort() => Game.Show<ClueSortOutPanel>(UICommon.CLUE_SORTOUT_PANEL, Config, Record, Asset);

    public InterrogatePanel Accuse() =>
        Game.Show<InterrogatePanel>(UICommon.INTERROGATE_PANEL, new InterrogateCommand { asset = Asset, lvConfig = Config, clues = Record.ClueItemList });

    public void Tap(Component thing) => Game.Tap(thing);

    public void Dispose() => Game.Dispose();
}
