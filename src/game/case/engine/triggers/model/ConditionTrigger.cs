/*
 * Holds the settings for all kinds of condition side by side, with conditionType telling which of
 * them count. The checks that can bring results of their own are CheckGroup lists, which Groups
 * joins for whoever walks over them, such as the outcomes of VoEvent.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>A condition of an event. Only the fields of its kind matter.</summary>
public sealed class ConditionTrigger
{
    public ConditionType conditionType;
    [For(ConditionType.DurationTime, Needed = true)]
    public float dTime;

    /// <summary>The time counts from when all fingers are down.</summary>
    [For(ConditionType.DurationTime)]
    public bool perspective;
    [For(ConditionType.StateCheck, Needed = true)]
    public List<StateCheckTrigger> stateCheckTriggers = [];
    [For(ConditionType.ContactCheck, Needed = true)]
    public List<ContactCheckTrigger> contactTriggers = [];
    [For(ConditionType.TransformCheck, Needed = true)]
    public List<TransformCheckTrigger> tsfTriggers = [];
    [For(ConditionType.DurationTimePro, Needed = true)]
    public float durTime;
    public MultiTouch multiTouch = new();
    public VisibleFrom visibleFrom = new();
    [For(ConditionType.SupportsGyroscope)]
    public bool supportGyro;
    [For(ConditionType.HintUnlock, Needed = true)]
    public string? hintID;
    [For(ConditionType.SuspectCollect, Needed = true)]
    public string? susKey;
    [For(ConditionType.PckItemsCheck, Needed = true)]
    public List<PckItemCheckTrigger> pckItemsTriggers = [];

    /// <summary>
    /// Built anew at each read, in a fixed order: states, contacts, transforms, carried items.
    /// conditionType isn't asked, so a filled list of another kind is in it too.
    /// </summary>
    internal IEnumerable<CheckGroup> Groups => [.. stateCheckTriggers, .. contactTriggers, .. tsfTriggers, .. pckItemsTriggers];
}
