namespace BrassKey.Game.Frame.Start;

/// <summary>The splash: a notice, then the sign of the house, then the game. It takes its time whatever the player taps.</summary>
public sealed class Launch : Component
{
    private const string Scene = "splash";
    private const string ANI = "animation";

    /// <summary>Seconds for which the sign swings before the game opens.</summary>
    private const float DELAY2 = 2.667f;

    /// <summary>What the first screens will need is read while the player looks at the sign.</summary>
    private AssetHandle? ahead;

    [Authored] public SceneObject chinaGroup { get; set; } = null!;
    [Authored] public TextBlend noticeText { get; set; } = null!;
    [Authored] public Skeleton skeleton { get; set; } = null!;

    public static void Open() =>
        (AssetLibrary.Current.Load<Template>(Scene) ?? throw new InvalidOperationException("The splash is missing.")).Create(Stage.Current.Root);

    protected override void Start()
    {
        EventManager.Init();
        EventManager.SplashOpen();
        ahead = AssetLibrary.Current.LoadAsync<Template>(UIPanelManager.TemplateOf(UICommon.MAIN_PANEL), null);
        // The game itself starts later, but the player's language counts from the first word on.
        I18n.Init(UserManager.UserData.curLanguage);
        // Whoever finds the house empty shall know why.
        noticeText.text = I18n.GetText(GameRun.Current.Need<KeyValueStore>().IsLost ? "Main_text_savelost" : "Main_text_notice");
        skeleton.Object.Active = false;
        chinaGroup.Active = true;
        chinaGroup.Alpha = 0;
        Sequence.Create(Object)
            .Insert(0, chinaGroup.TweenAlpha(1, 1))
            .Insert(3.5f, chinaGroup.TweenAlpha(0, 0.5f))
            .InsertCall(4, ShowLogo);
    }

    private void ShowLogo()
    {
        chinaGroup.Active = false;
        skeleton.Object.Active = true;
        skeleton.Puppet.Play(ANI, loop: false);
        Tween.Wait(Object, DELAY2, () =>
        {
            EventManager.SplashFinish();
            GameManager.Open(null);
            ahead?.Release();
            Object.Destroy();
        });
    }
}
