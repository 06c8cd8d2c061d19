using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Screens.List;

namespace BrassKey.Workbench.Play;

/// <summary>Opens a case straight away, whether or not it stands on the game's list.</summary>
public static class CaseDoor
{
    /// <exception cref="PlayFailure">There is no such case.</exception>
    public static void Open(string key)
    {
        if (AssetLibrary.Current.Load<Template>($"{key}/CtrlPanel") is not { } scene) throw new PlayFailure($"there is no case \"{key}\".");
        var levels = LevelManager.Instance;
        if (levels.GetLevelData(key) is { } listed) levels.DecodeEnter(listed, levels.GetLevelConfig(key));
        else levels.DecodeEnter(new LevelListData { ID = key, status = LevelStatus.open }, new LevelConfigAssetData { key = key, multiple = HasSeveralRooms(scene) });
    }

    private static bool HasSeveralRooms(Template scene)
    {
        var made = scene.Create();
        var rooms = made.Children[0].Children.Count;
        made.Destroy();
        return rooms > 1;
    }
}
