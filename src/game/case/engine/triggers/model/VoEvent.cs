namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Something a clause waits for, and what comes of it. Only the fields of its kind matter.</summary>
public sealed class VoEvent
{
    /// <summary>The author's note.</summary>
    public string? descript;
    public ActionType actionType;

    [For(ActionType.Click)]
    public int clickCount = 1;

    /// <summary>The longest pause between two clicks that belong together, in seconds.</summary>
    [For(ActionType.Click)]
    public float clickInterval = 0.2f;

    /// <summary>Heard at every click, counted or not.</summary>
    [For(ActionType.Click)]
    public SoundClip? clickSoundClip;
    [For(ActionType.WaitTime)]
    public float waitTime = 3;
    [For(ActionType.Slide)]
    public float slideDis = 100;
    [For(ActionType.Slide)]
    public Direction slideDir;
    [For(ActionType.MultiFinger)]
    public int fingers = 2;
    [For(ActionType.MultiSlide)]
    public float sDis = 100;
    [For(ActionType.MultiSlide)]
    public Direction sDir;
    [For(ActionType.MultiSlide)]
    public int slideFingers = 2;
    [For(ActionType.MultiPress)]
    public int multiPressFingers = 2;

    /// <summary>In picture widths a second.</summary>
    [For(ActionType.UVScroll)]
    public float USpeed = 1;

    /// <summary>In picture heights a second.</summary>
    [For(ActionType.UVScroll)]
    public float VSpeed = 1;
    public GyroValue gyroPro = new();

    /// <summary>The item that is waited for; without one, any.</summary>
    [For(ActionType.PckItem)]
    public string? packItemTag;

    /// <summary>Only whoever sees the close-up gives the item: from elsewhere the detective carries it here first.</summary>
    [For(ActionType.PckItem)]
    public bool fromNear;
    [For(ActionType.OnHintSkip, Needed = true)]
    public string? tarHintID;
    public NativeKey nativeKey;
    [For(ActionType.GyroAttitude)]
    public Axis checkAxis;
    [For(ActionType.GyroAttitude)]
    public float gyroFactor = 0.02f;

    /// <summary>Turning clockwise counts as forwards.</summary>
    [For(ActionType.Rotate)]
    public bool reversal;

    /// <summary>Whoever lets go just before the end has turned far enough: the rest goes by itself.</summary>
    [For(ActionType.Rotate)]
    public bool endsAlone;
    public Erasure erasure = new();

    /// <summary>What the player rubs with: it follows the finger.</summary>
    [For(ActionType.Erasure)]
    public VoTrigger? addDragMove;
    [For(ActionType.Dialog_EffectCall, Needed = true)]
    public string? dialogAssetKey;

    /// <summary>All of them have to hold.</summary>
    public List<ConditionTrigger> conditions = [];
    public List<AdditionAction> additionActions = [];
    public List<TriggerResult> results = [];

    /// <summary>The results of the event and of all its conditions.</summary>
    public IEnumerable<TriggerResult> AllResults => Outcomes.SelectMany(outcome => outcome);

    /// <summary>What comes of the event in any case, and under each of its conditions.</summary>
    public IEnumerable<IReadOnlyList<TriggerResult>> Outcomes =>
        conditions.SelectMany(condition => condition.Groups).Select(group => group.results).Prepend(results);

    /// <summary>Hands a gesture's value of this frame to all that it drives.</summary>
    internal void CheckAdditionAction(float value)
    {
        foreach (var action in additionActions) action.Check(value);
    }
}
