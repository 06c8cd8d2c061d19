namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Something a clause waits for, and what comes of it. Only the fields of its kind matter.</summary>
public sealed class VoEvent
{
    /// <summary>The author's note.</summary>
    public string? descript;
    public ActionType actionType;

    public int clickCount = 1;

    /// <summary>The longest pause between two clicks that belong together, in seconds.</summary>
    public float clickInterval = 0.2f;

    /// <summary>Heard at every click, counted or not.</summary>
    public SoundClip? clickSoundClip;
    public float waitTime = 3;
    public float slideDis = 100;
    public Direction slideDir;
    public int fingers = 2;
    public float sDis = 100;
    public Direction sDir;
    public int slideFingers = 2;
    public int multiPressFingers = 2;

    /// <summary>In picture widths a second.</summary>
    public float USpeed = 1;

    /// <summary>In picture heights a second.</summary>
    public float VSpeed = 1;
    public GyroValue gyroPro = new();

    /// <summary>The item that is waited for; without one, any.</summary>
    public string? packItemTag;
    public string? tarHintID;
    public NativeKey nativeKey;
    public Axis checkAxis;
    public float gyroFactor = 0.02f;

    /// <summary>Turning clockwise counts as forwards.</summary>
    public bool reversal;
    public Erasure erasure = new();

    /// <summary>What the player rubs with: it follows the finger.</summary>
    public VoTrigger? addDragMove;
    public string? dialogAssetKey;

    /// <summary>All of them have to hold.</summary>
    public List<ConditionTrigger> conditions = [];
    public List<AdditionAction> additionActions = [];
    public List<TriggerResult> results = [];

    /// <summary>The results of the event and of all its conditions.</summary>
    public IEnumerable<TriggerResult> AllResults =>
        results.Concat(conditions.SelectMany(condition => condition.Groups).SelectMany(group => group.results));

    /// <summary>Hands a gesture's value of this frame to all that it drives.</summary>
    internal void CheckAdditionAction(float value)
    {
        foreach (var action in additionActions) action.Check(value);
    }
}
