using System.Collections.Concurrent;
using System.Reflection;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// A script whose scene calls its methods, those marked with <see cref="CallAttribute"/>, and hands it things by name, into
/// the fields marked with <see cref="GroupAttribute"/>. The check of the content holds every scene to both.
/// </summary>
public abstract class CaseScript : DecodeLevelBase
{
    // Facts about types, the same for every game of the process.
    private static readonly ConcurrentDictionary<Type, SceneCall[]> Known = new();
    private static readonly ConcurrentDictionary<Type, SceneGroup[]> KnownGroups = new();

    protected TargetCtrl Detective => ((DecodeCtrl)adapter.GetCtrlPanel()).TargetCtrl;

    /// <summary>What the finger that was lifted last has done: a wheel goes the way it is pulled.</summary>
    protected WheelPull Pull { get; private set; }

    private SceneCall[] Calls => Known.GetOrAdd(GetType(), type =>
    [
        .. type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.IsDefined(typeof(CallAttribute)))
            .Select(method => new SceneCall(method, method.GetCustomAttribute<CallAttribute>()!.Name)),
    ]);

    private SceneGroup[] Groups => KnownGroups.GetOrAdd(GetType(), type =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(member => member.IsDefined(typeof(GroupAttribute)))
            .Select(member => new SceneGroup(member)),
    ]);

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        foreach (var group in Groups) group.Fill(this, obj.GetObjInHelpCtrl(group.Name, 0));
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        Pull = WheelPull.Of(eventData);
    }

    public void InvokeAction(VoTrigger? trigger) => Answer(new ActionCall(trigger, []));

    public void InvokeAction(VoTrigger? trigger, string[] value) => Answer(new ActionCall(trigger, [value]));

    public void InvokeAction(VoTrigger? trigger, int[] value) => Answer(new ActionCall(trigger, [value]));

    public void InvokeAction(VoTrigger? trigger, bool[] value) => Answer(new ActionCall(trigger, [value]));

    public void InvokeAction(VoTrigger? trigger, AnyReference[] value) => Answer(new ActionCall(trigger, [value]));

    public void InvokeAction(VoTrigger? trigger, object[] value) => Answer(new ActionCall(trigger, value));

    /// <returns>What the scene's author has to mend; null when the call is sound.</returns>
    public string? Complaint(ActionCall call)
    {
        string? first = null;
        foreach (var known in Calls.Where(known => known.Answers(call)))
        {
            known.Fit(call, out var complaint);
            if (complaint is null) return null;
            first ??= complaint;
        }

        return first ?? $"doesn't know \"{call.Name}\"; it knows {string.Join(", ", Calls.Select(known => known.Name ?? "calls without words"))}";
    }

    /// <param name="groups">The things that the scene names.</param>
    /// <returns>What the scene's author has to mend.</returns>
    public IEnumerable<string> Complaints(IReadOnlyDictionary<string, AnyReference[]> groups) =>
        Groups.Select(group => group.Complaint(groups.GetValueOrDefault(group.Name))).OfType<string>();

    /// <summary>How much of her meets other things.</summary>
    protected void SizeDetective(Vector2 size, Vector2 offset)
    {
        if (Detective.Object.Get<ContactBox>() is { } box) (box.Size, box.Offset) = (size, offset);
    }

    /// <summary>The first method that can do with what is given.</summary>
    private void Answer(ActionCall call)
    {
        foreach (var known in Calls)
        {
            if (!known.Answers(call) || known.Fit(call, out _) is not { } values) continue;
            known.Run(this, values);
            return;
        }
    }
}
