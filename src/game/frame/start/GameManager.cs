namespace BrassKey.Game.Frame.Start;

/// <summary>Brings up every service of the game in a fixed order, opens the first screen and keeps the services going.</summary>
public sealed class GameManager : Component
{
    private Action? firstScreen;
    private bool update;

    /// <summary>The one instance; it hosts routines that outlive any screen.</summary>
    public static GameManager MonoInstance => GameRun.Current.Need<GameManager>();

    /// <param name="firstScreen">Opens another first screen than the game's own.</param>
    public static void Open(Action? firstScreen) =>
        new SceneObject("GameManager", Stage.Current.Root).Add<GameManager>().firstScreen = firstScreen;

    protected override void Start() => GameStart();

    protected override void Update()
    {
        if (!update) return;
        UIPanelManager._Instance.OnUpdate();
        PropertyManager.OnUpdate();
        SDKManager.OnUpdate();
        StoreManager.OnUpdate();
    }

    private void GameStart()
    {
        GameRun.Current.Set(this);
        UserManager.Init();
        I18n.Init(UserManager.UserData.curLanguage);
        var canvas = new SceneObject("UICanvas", Stage.Current.Root);
        canvas.Rect.Stretch();
        UIPanelManager._Instance.Init(canvas.Rect);
        SDKManager.Init();
        StoreManager.Init();
        ABTestManager.Init(ABType_plant.A);
        PropertyManager.Init();
        AudioManager.Init();
        CurvesManager.Init();
        TutorialManager.Init();
        EventManager.Init();
        EventManager.EnterGame();
        (firstScreen ?? PlayGame)();
        update = true;
        UnstableTimeManager.Instance.ActualListeners += _ => EventManager.ActualTime(UnstableTimeManager.Instance.NowDateTime());
        UnstableTimeManager.Instance.RequestTime();
    }

    private static void PlayGame() => UIPanelManager._Instance.ShowPanel(UICommon.MAIN_PANEL);
}
