using System.Globalization;
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Scripts.Stories;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Play;

/// <summary>Opens a case straight away, whether or not it stands on the game's list.</summary>
public static class CaseDoor
{
    /// <exception cref="PlayFailure">There is no such case.</exception>
    public static void Open(string key)
    {
        if (Rules(key) is not { } rules) throw new PlayFailure($"there is no case \"{key}\".");
        // A case that is open already is left as its own door leaves it, or half of it is remembered.
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.SaveProgress);
        var levels = LevelManager.Instance;
        if (levels.GetLevelData(key) is { } listed) levels.DecodeEnter(listed, levels.GetLevelConfig(key));
        else levels.DecodeEnter(new LevelListData { ID = key, status = LevelStatus.open }, rules);
    }

    /// <summary>Opens a case before the game has shown its list, and without the first lesson over it.</summary>
    /// <returns>Whether there is such a case.</returns>
    public static bool OpenFromOutside(string key)
    {
        if (Rules(key) is null) return false;
        TutorialManager.TutorialData.decodeLevel_1 = true;
        LevelListResources.LoadResources(() => Open(key));
        return true;
    }

    /// <summary>Taps the case's goal away, which covers its first picture.</summary>
    /// <param name="host">The game.</param>
    /// <param name="marks">Whether to cover the scene with its floor and the names of its triggers.</param>
    public static void Begin(HeadlessHost host, bool marks)
    {
        for (var taps = 0; taps < 10 && UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_TARGET_DETAIL_PANEL); taps++)
        {
            host.Tap(new Vector2(Stage.Width, Stage.Height) / 2);
            host.Advance(1);
        }

        host.Advance(1);
        if (!marks || host.Stage.Root.GetBelow<DecodeCtrl>() is not { PathFinder: not null } scene) return;
        SceneMarks.Cover(scene);
        host.Step();
    }

    /// <summary>What is plain from the files of a case that isn't on the list.</summary>
    private static LevelConfigAssetData? Rules(string key)
    {
        var assets = AssetLibrary.Current;
        var story = string.Format(CultureInfo.InvariantCulture, TAVGCommon.ADDRES_CONFIG, key);
        if (assets.Exists<byte[]>(story)) return new() { key = key, type = LevelType.TAVG };
        if (assets.Load<Template>($"{key}/CtrlPanel") is not { } scene) return null;
        return new() { key = key, multiple = HasSeveralRooms(scene), clue = assets.Exists<Template>($"{key}/InterrogateAsset.asset") };
    }

    private static bool HasSeveralRooms(Template scene)
    {
        var made = scene.Create();
        var rooms = made.Children[0].Children.Count;
        made.Destroy();
        return rooms > 1;
    }
}
