namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>A condition of an event. Only the fields of its kind matter.</summary>
public sealed class ConditionTrigger
{
    public ConditionType conditionType;
    public float dTime;

    /// <summary>The time counts from when all fingers are down.</summary>
    public bool perspective;
    public List<StateCheckTrigger> stateCheckTriggers = [];
    public List<ContactCheckTrigger> contactTriggers = [];
    public List<TransformCheckTrigger> tsfTriggers = [];
    public float durTime;
    public MultiTouch multiTouch = new();
    public VisibleFrom visibleFrom = new();
    public bool supportGyro;
    public string? hintID;
    public string? susKey;
    public List<PckItemCheckTrigger> pckItemsTriggers = [];

    internal IEnumerable<CheckGroup> Groups => [.. stateCheckTriggers, .. contactTriggers, .. tsfTriggers, .. pckItemsTriggers];
}
