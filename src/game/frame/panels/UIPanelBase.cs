namespace BrassKey.Game.Frame.Panels;

/// <summary>A screen or popup. The panel manager makes, shows, hides and messages it by name.</summary>
public abstract class UIPanelBase : Component
{
    private string? panelName;

    /// <summary>The part that enter and quit animations move.</summary>
    [Authored] public RectTransform? TweenTarget { get; set; }
    [Authored] public PanelLayer PanelLayer { get; set; } = PanelLayer.top;
    [Authored] public PanelLevel PanelLevel { get; set; }

    /// <summary>The name the panel was opened by.</summary>
    public string _PanelName
    {
        get => string.IsNullOrEmpty(panelName) ? panelName = Object.Name : panelName;
        set => panelName = value;
    }

    public RectTransform _RectTransform => Rect;

    /// <summary>Hidden since it was last shown.</summary>
    public bool isHide { get; private set; }

    /// <summary>Shown, and its enter animation begun.</summary>
    public bool isShow { get; private set; }

    /// <summary>Whether the per-frame step runs, which it does from the end of the enter animation on.</summary>
    protected bool if_update { get; private set; }

    /// <summary>The running enter or quit animation. Both are kept here, so that showing the panel anew stops either.</summary>
    protected Tween? _Tweener { get; set; }

    public virtual void OnAwake()
    {
    }

    public virtual void OnStart()
    {
    }

    public virtual void OnUpdate()
    {
    }

    public virtual void EnterAnimation() => OnAnimationCompleted(PanelActionType.enter, false);

    public virtual void QuitAnimation(bool destroy, bool force) => OnAnimationCompleted(PanelActionType.quit, destroy);

    public virtual void OnAnimationCompleted(PanelActionType panelAction, bool destroy)
    {
        if (panelAction == PanelActionType.enter)
        {
            if_update = true;
            return;
        }

        OnHide();
        DestroyThis(destroy);
    }

    public virtual void DestroyThis(bool destroy)
    {
        Object.Active = false;
        if (destroy) Object.Destroy();
    }

    /// <summary>Fills the panel's layer.</summary>
    public virtual void InitLayout()
    {
        Rect.OffsetMax = Vector2.Zero;
        Rect.OffsetMin = Vector2.Zero;
    }

    /// <summary>Runs once, when the panel was made from its template.</summary>
    public virtual void Initialized()
    {
    }

    /// <summary>Fills the panel with what it shows.</summary>
    public virtual void UpdatePanel() => UpdateText();

    public virtual void UpdateText()
    {
    }

    public virtual void OnHide()
    {
    }

    /// <summary>Reports where the player is.</summary>
    public virtual void EventDepth(bool show)
    {
        if (PanelLevel == PanelLevel.none) return;
        if (show) SDKManager.OnEvent_Depth_PanelShow(_PanelName, PanelLevel);
        else if (PanelLevel != PanelLevel.toggle) SDKManager.OnEvent_Depth_PanelHide(_PanelName, PanelLevel);
    }

    public virtual void UpdateTextForce() => UpdateText();

    /// <summary>A panel that has to be told something takes it in a <see cref="ShownAttribute"/> method of its own, and ends in this one.</summary>
    [Shown]
    public void Show()
    {
        EventDepth(true);
        Object.Active = true;
        Object.ToFront();
        isHide = false;
        UpdatePanel();
        // A panel that is already up only shows its news.
        if (isShow) return;
        _Tweener?.Kill();
        isShow = true;
        if_update = false;
        EnterAnimation();
    }

    /// <returns>Whether the panel has dealt with the back key.</returns>
    public virtual bool Escape() => false;

    /// <summary>Takes a message; each panel declares its own ids beside itself, and answers in methods marked with <see cref="HearsAttribute"/>.</summary>
    public virtual void Invoke(int id, params object?[] objs) => Hearing.Tell(this, id, objs);

    public virtual object? InvokeFunc(int id, params object?[] objs) => Hearing.Tell(this, id, objs);

    public void Hide(bool destroy, bool force)
    {
        var wasHidden = isHide;
        // Who hears that it closes may close it once more.
        (isHide, isShow) = (true, false);
        if (wasHidden)
        {
            DestroyThis(destroy);
        }
        else
        {
            EventDepth(false);
            QuitAnimation(destroy, force);
        }
    }

    protected sealed override void Awake() => OnAwake();

    protected sealed override void Start() => OnStart();

    protected sealed override void Update()
    {
        if (if_update) OnUpdate();
    }

    /// <summary>The usual way in for popups: they grow out of the middle.</summary>
    protected void PopIn()
    {
        TweenTarget!.Scale = new Vector2(0.5f);
        _Tweener = TweenTarget.TweenScale(1, CurvesManager.PANEL_ENTER_DURATION)
            .SetEase(CurvesManager.PANEL_ENTER_EASE)
            .OnComplete(() => OnAnimationCompleted(PanelActionType.enter, false));
    }

    /// <summary>The usual way in for sheets: they slide up from below to their rest height.</summary>
    protected void SlideIn(float restHeight)
    {
        TweenTarget!.AnchoredPosition = TweenTarget.AnchoredPosition with { Y = -restHeight };
        _Tweener = TweenTarget.TweenY(restHeight, CurvesManager.PANEL_ENTER_DURATION_SLOW)
            .SetEase(CurvesManager.PANEL_ENTER_EASE)
            .OnComplete(() => OnAnimationCompleted(PanelActionType.enter, false));
    }
}
