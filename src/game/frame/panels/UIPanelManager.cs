namespace BrassKey.Game.Frame.Panels;

/// <summary>
/// The one owner of all panels. Everybody opens, hides and messages screens by name through it; a panel is made from its
/// template at first use and kept until it is hidden for good.
/// </summary>
public sealed partial class UIPanelManager : Manager
{
    /// <summary>What the top bars' own drawing already leaves free.</summary>
    private const float TopMargin = 28;

    private readonly Dictionary<string, UIPanelBase> panelPair = [];
    private readonly List<string> panelStack = [];
    private RectTransform[] layers = [];
    private SaveArea? saveAreaData;
    private float tempTOP = -1;
    private float tempBottom = -1;

    public static UIPanelManager _Instance => GameRun.Current.Get<UIPanelManager>();

    /// <summary>A lesson keeps the player's fingers to itself.</summary>
    private bool IsMasked => panelPair.GetValueOrDefault(UICommon.TUTORIAL_PANEL) is TutorialPanel { HoldsBackKey: true };

    public RectTransform CanvasRoot { get; private set; } = null!;

    public Vector2 CanvasScale { get; private set; }

    public Vector2 RealCanvasSize { get; private set; }

    public static Vector2 StandardSize { get; } = new(Stage.Width, Stage.Height);

    public override void Init()
    {
    }

    public override void Disposeable(bool disposing)
    {
    }

    /// <summary>The key of the template that a panel is made from.</summary>
    public static string TemplateOf(string panelName) => string.Format(CultureInfo.InvariantCulture, UICommon.PANEL_PATH, panelName);

    /// <summary>Lays the four layers over the canvas.</summary>
    public void Init(RectTransform canvas)
    {
        saveAreaData = KilnAgent.CallNativeReturn<SaveArea>(GameKey.SafeArea);
        CanvasRoot = canvas;
        CanvasScale = canvas.Scale;
        layers = [.. Enum.GetValues<PanelLayer>().Select(MakeLayer)];
        RealCanvasSize = canvas.Size;
        I18n.Instance.OnLanguageChanged = OnLanguageChanged;
    }

    /// <summary>How far the top bars keep from the screen's edge.</summary>
    public float GetSafeAreaTop() =>
        saveAreaData is null ? tempTOP : tempTOP = (saveAreaData.top / CanvasRoot.Scale.Y) - TopMargin;

    public float GetSafeAreaBottom() => saveAreaData is null ? tempBottom : tempBottom = saveAreaData.bottom / CanvasRoot.Scale.Y;

    public override void OnUpdate()
    {
        GoBack();
        DequeueRewardPop();
        DequeuePanelPop();
    }

    /// <param name="panelName">The panel.</param>
    /// <param name="data">What its <see cref="ShownAttribute"/> method takes.</param>
    /// <exception cref="NotImplementedException">There is no such panel.</exception>
    public UIPanelBase ShowPanel(string panelName, params object?[] data)
    {
        if (panelName is UICommon.DECODE_PANEL or UICommon.MAIN_PANEL)
        {
            // A popup that stays up over the new screen still comes before it.
            panelStack.RemoveAll(open => !IsPopupUp(open));
            panelStack.Insert(0, panelName);
        }
        else
        {
            panelStack.Add(panelName);
        }

        if (!panelPair.TryGetValue(panelName, out var panel))
        {
            panel = MakePanel(panelName);
            panel.Initialized();
            panel.InitLayout();
            panelPair.Add(panelName, panel);
        }
        else
        {
            panel.InitLayout();
        }

        if (isNews && panel.PanelLayer == PanelLayer.top) HidePanel(UICommon.TIPS_PANEL);
        var isNew = !panel.isShow;
        Hearing.Show(panel, data);
        if (isNew && IsPopupUp(panelName)) Fingers.Current.TakeAway();
        else if (isNew) Fingers.Current.ChangeScreen();
        return panel;
    }

    /// <param name="panelName">A panel that may or may not be there.</param>
    /// <param name="destroy">Whether to throw it away.</param>
    /// <param name="force">Whether to skip its way out.</param>
    public void HidePanel(string panelName, bool destroy = false, bool force = false)
    {
        if (!panelPair.TryGetValue(panelName, out var panel)) return;
        if (panel.isShow) Fingers.Current.ChangeScreen();
        panel.Hide(destroy, force);
        if (destroy) panelPair.Remove(panelName);
        panelStack.Remove(panelName);
    }

    /// <summary>Sends a message to a panel, shown or hidden. One that isn't there gets none.</summary>
    /// <param name="panelName">The receiver.</param>
    /// <param name="id">One of the receiver's own message ids.</param>
    /// <param name="datas">What the message needs, by position.</param>
    public void Notification(string panelName, Enum id, params object?[] datas) =>
        panelPair.GetValueOrDefault(panelName)?.Invoke(Convert.ToInt32(id, CultureInfo.InvariantCulture), datas);

    public object? NotificationFunc(string panelName, Enum id, params object?[] datas) =>
        panelPair.GetValueOrDefault(panelName)?.InvokeFunc(Convert.ToInt32(id, CultureInfo.InvariantCulture), datas);

    public bool CheckPanelShow(string panelName) => panelPair.TryGetValue(panelName, out var panel) && panel.Object.Active;

    /// <summary>Hands the back key, when it went down, to the newest panel that wants it.</summary>
    private void GoBack()
    {
        if (!Fingers.Current.BackPressed || IsMasked) return;
        while (panelStack.Count > 0)
        {
            var newest = panelStack[^1];
            // Whoever was opened twice and closed once is still in the stack, and must not swallow the key.
            if (panelPair.TryGetValue(newest, out var panel) && panel.isShow && panel.Escape()) return;
            panelStack.Remove(newest);
        }
    }

    private RectTransform MakeLayer(PanelLayer layer)
    {
        var name = layer.ToString();
        var made = new SceneObject($"layer{char.ToUpperInvariant(name[0])}{name[1..]}", CanvasRoot.Object);
        made.Rect.Stretch();
        return made.Rect;
    }

    private UIPanelBase MakePanel(string panelName)
    {
        var template = ResourcesUtils.Load<Template>(ResourcesType.common, TemplateOf(panelName))
            ?? throw new NotImplementedException($"{panelName}不存在");
        var panel = template.Create().Need<UIPanelBase>();
        panel.Object.SetParent(layers[(int)panel.PanelLayer].Object, keepPlace: false);
        panel.Rect.Scale = Vector2.One;
        panel.Rect.LocalPosition = Vector2.Zero;
        panel.Object.Name = panelName;
        panel._PanelName = panelName;
        return panel;
    }

    private void OnLanguageChanged(IConfigures change)
    {
        foreach (var panel in panelPair.Values.ToArray())
        {
            if (panel.Object.Active) panel.UpdateTextForce();
        }
    }
}
