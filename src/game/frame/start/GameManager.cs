namespace BrassKey.Game.Frame.Start;

/// <summary>Brings up every service of the game in a fixed order, opens the first screen and keeps the services going.</summary>
public sealed class GameManager : Component
{
    [ThreadStatic]
    private static bool forwarding;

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
        GameRun.Current.Need<LogHub>().Listen(ForwardError);
        StoreManager.Init();
        ABTestManager.Init();
        PropertyManager.Init();
        AudioManager.Init();
        CurvesManager.Init();
        TutorialManager.Init();
        EventManager.Init();
        EventManager.EnterGame();
        WarnOfLosses();
        (firstScreen ?? PlayGame)();
        update = true;
        UnstableTimeManager.Instance.ActualListeners += state =>
        {
            if (state == UnstableTimeManager.State.Nice) EventManager.ActualTime(UnstableTimeManager.Instance.NowDateTime());
        };
        UnstableTimeManager.Instance.RequestTime();
    }

    /// <summary>Nobody plays a whole evening that the game will have forgotten the next day.</summary>
    private static void WarnOfLosses()
    {
        var mainThread = GameRun.Current.Need<MainThread>();
        GameRun.Current.Need<KeyValueStore>().Failed += () =>
            mainThread.Post(static _ => UIPanelManager._Instance.ShowTips(I18n.GetText("Main_text_notsaved")), null);
    }

    /// <summary>A new player begins with the cases, an old one where the house is.</summary>
    private static void PlayGame()
    {
        var lessons = TutorialManager.TutorialData;
        if (ABTestManager.ABType_Hotel == ABType_hotel.hotelFirst)
        {
            if (!lessons.hotel_enter)
            {
                lessons.hotel_enter = true;
                TutorialManager.SaveData();
            }

            UIPanelManager._Instance.ShowPanel(UICommon.MAIN_PANEL);
            return;
        }

        if (!lessons.decode_Open)
        {
            lessons.decode_Open = true;
            TutorialManager.SaveData();
        }

        if (lessons is { decodeLevel_1: true, hotel_enter: true } && !LevelManager.Instance.FirstComicIsOwed) UIPanelManager._Instance.ShowPanel(UICommon.MAIN_PANEL);
        else UIPanelManager._Instance.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.decodeLevel);
    }

    /// <summary>Errors of any thread reach the native side, but one that arises on the way there must not set out again.</summary>
    private static void ForwardError(LogEntry entry)
    {
        if (entry.Kind != LogKind.Error || forwarding) return;
        forwarding = true;
        try
        {
            SDKManager.LogException(entry.Trace);
        }
        finally
        {
            forwarding = false;
        }
    }
}
