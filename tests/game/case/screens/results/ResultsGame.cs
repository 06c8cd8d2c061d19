/*
 * Sets up a running game for the tests of the result screens and wraps the calls they share. The
 * constructor loads the case list and wins the first cases in order; after that a test calls Win
 * to show the end of a case, uses Tap, Back and Wait to act, and reads the outcome through Find,
 * IsUp and Cases. The static members reach the game's global managers, so they make sense just
 * while an instance is alive, and the test must dispose of it.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.Results;

/// <summary>The real game with its case list, for a player who has won some cases.</summary>
public sealed class ResultsGame : IDisposable
{
    private readonly PanelGame game = new();

    public ResultsGame(int solved)
    {
        TutorialManager.TutorialData.decodeLevel_1 = true;
        UserManager.UserData.boxReward = true;
        LevelListResources.LoadResources(() => Cases.RepairListData(LevelListResources.LevelConfigAsset!.chapters));
        // The list is repaired in a callback of the loading, so the clock has to move before
        // GetLevelData can find anything.
        Wait(0.5);
        for (var place = 0; place < solved; place++)
        {
            var data = Cases.GetLevelData(place)!;
            (data.status, data.sucessTime) = (LevelStatus.open, 60);
            // Goes from the first place upwards, because winning one case is what prepares the
            // next; solved: 3 opens places 0, 1 and 2.
            Cases.NextLevelWaitUnlock(data);
        }
    }

    public static LevelManager Cases => LevelManager.Instance;

    public static bool IsUp(string panel) => PanelGame.Panels.CheckPanelShow(panel);

    public static T Find<T>()
        where T : Component => PanelGame.Find<T>();

    public static void Show(string panel) => PanelGame.Panels.ShowPanel(panel);

    public void Wait(double seconds) => game.Host.Advance(seconds);

    public void Back() => game.Host.Back();

    public void Tap(Component button) => game.Tap(button);

    /// <summary>Shows the end of a case that was just won.</summary>
    public void Win(string key, double time = 4)
    {
        // The key is set before the panel is shown, so that the saved current case and the command
        // handed to the panel name the same case.
        Cases.SetCurLvKey(key);
        PanelGame.Panels.ShowPanel(
            UICommon.WIN_PANEL, new DecodeLevelCommand { curLvConfigAsset = Cases.GetLevelConfig(key), LevelListData = Cases.GetLevelData(key)! });
        Wait(time);
    }

    public void Dispose() => game.Dispose();
}
