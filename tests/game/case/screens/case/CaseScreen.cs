using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Game.Tests.Case.Screens.Case;

/// <summary>The practice case on the real case screen. The game can be closed in its middle and started again.</summary>
internal sealed class CaseScreen : RealGame
{
    private const string Key = "practice";

    /// <param name="film">The template of a film with which the case opens.</param>
    public CaseScreen(string? film = null)
    {
        if (film is not null) AddFilm(film);
        Start();
    }

    private string Extras => Path.Combine(Folder, "content");

    public DecodePanel Panel { get; private set; } = null!;

    public LevelConfigAssetData Config { get; } = new() { key = Key, multiple = true };

    public LevelListData ListData { get; private set; } = null!;

    public static DecodeLevelSaveData Record => LevelManager.Instance.GetDecodeLevelSaveData(Key);

    public DecodeCtrl Scene => Panel.Object.GetBelow<DecodeCtrl>()!;

    public SceneObject Bag => Panel.Object.Find("bag")!;

    /// <summary>What lies in the bag, in its order; an empty place is a dash.</summary>
    public string Places =>
        string.Join(' ', Bag.Find("scroll/grid")!.Children.Select(cell => cell.Need<PckGridOption>().Value is { Length: > 0 } tag ? tag : "-"));

    /// <param name="killed">The game can't say goodbye.</param>
    public void CloseGameAndReturn(bool killed = false)
    {
        var saves = Path.Combine(Folder, "store.json");
        Host.Session.Store.Write();
        var saved = File.ReadAllText(saves);
        Host.Dispose();
        if (killed) File.WriteAllText(saves, saved);
        Start();
    }

    /// <returns>The scene that was left.</returns>
    public WeakReference LeaveCaseAndReturn()
    {
        var left = new WeakReference(Scene);
        Panels.HidePanel(UICommon.DECODE_PANEL);
        Host.Advance(1);
        OpenCase();
        return left;
    }

    public Vector2 Middle(int trigger) => Scene.GetVoTriggerByID(trigger)!.GetPicCenterWorldPosition();

    /// <summary>Sends the detective to a thing and lets her arrive.</summary>
    public void WalkTo(int trigger)
    {
        Host.Tap(Middle(trigger));
        Host.Advance(7);
    }

    private void AddFilm(string film)
    {
        var content = Directory.CreateDirectory(Extras).FullName;
        File.WriteAllText(Path.Combine(content, "film.json"), film);
        File.WriteAllText(Path.Combine(content, "assets.json"), $$"""{"assets": [{"key": "{{Key}}/DramaPanel", "file": "film.json"}]}""");
    }

    private void Start()
    {
        var content = ContentFolder.Find();
        if (Directory.Exists(Extras)) content.Include(Extras);
        Open(() => { }, content: content);
        Host.Step();
        OpenCase();
    }

    private void OpenCase()
    {
        ListData = new LevelListData(Key, 0);
        Record.showGuide = true;
        Panel = (DecodePanel)Panels.ShowPanel(UICommon.DECODE_PANEL, new DecodeLevelCommand
        {
            curLvConfigAsset = Config, LevelListData = ListData,
        });
        Host.Advance(2);
    }
}
