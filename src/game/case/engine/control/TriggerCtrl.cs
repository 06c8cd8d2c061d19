using BrassKey.Engine.Device;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Runs the triggers of one panel: steps them, tells them of touches and of all that happens around them.</summary>
public sealed class TriggerCtrl
{
    /// <summary>How far from the press a finger may be lifted and still click where a pull means something else.</summary>
    private const float clickDis = 100;

    /// <summary>Whoever rubs something away goes on for a stroke or two, which don't pull at what lay below. A hand that rests longer has seen it.</summary>
    private const int FramesBetweenStrokes = 27;

    /// <summary>How much faster the device must get within a frame, in g, to count as shaken.</summary>
    private const float ShakeLimit = 0.8f;

    private readonly DecodeLevelBase? levelBase;
    private readonly VoTrigger[] voTriggers;
    private readonly Dictionary<string, VoTrigger> focusTriggerPair;
    private readonly List<VoTrigger> sceneTriggers;
    private readonly List<VoTrigger> ctrlTriggers;
    private Vector3 previousAcc;
    private bool isRubbing;
    private long lastLift;

    /// <param name="levelBase">The case's script, if it has one.</param>
    /// <param name="adapter">Binds the triggers.</param>
    /// <param name="clipDatas">How they stood when the case was left.</param>
    public TriggerCtrl(DecodeLevelBase? levelBase, IVoTriggerAdapter adapter, List<DecodeClipData>? clipDatas)
    {
        this.levelBase = levelBase;
        adapter.InitTriggers(levelBase, out voTriggers, out focusTriggerPair, out sceneTriggers, out ctrlTriggers);
        Handset.Current.GyroscopeOn = true;
        // A record that was damaged once may have gaps.
        List<DecodeClipData> clips = [.. (clipDatas ?? []).OfType<DecodeClipData>()];
        foreach (var clip in clips) ClipSnapshot.Restore(clip, adapter);
        ClipSnapshot.RestoreOrder(clips, adapter);
    }

    public IReadOnlyList<VoTrigger> Triggers => voTriggers;

    public void OnUpdate()
    {
        var currentAcc = Handset.Current.Acceleration;
        var rise = currentAcc - previousAcc;
        previousAcc = currentAcc;
        var shake = Math.Max(rise.X, Math.Max(rise.Y, rise.Z)) > ShakeLimit;
        foreach (var trigger in voTriggers)
        {
            if (trigger.Object.ActiveInTree) trigger.OnUpdate(shake);
        }
    }

    // All that a finger does belongs to the trigger it was set down on.
    public void OnPointerDown(PointerEvent eventData)
    {
        if (PressedBy(eventData) is not { } trigger) return;
        levelBase?.OnPointerDown(eventData);
        isRubbing = trigger.IsRubbed || (isRubbing && Stage.Current.Frame - lastLift <= FramesBetweenStrokes);
        trigger.CheckAction_PressDown();
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (PressedBy(eventData) is not { } trigger) return;
        lastLift = Stage.Current.Frame;
        levelBase?.OnPointerUp(eventData);
        trigger.CheckAction_PressUp();
        // It may be gone by now: this release did it, or another finger was quicker.
        if (eventData.IsTakenAway || eventData.IsUnseen || !trigger.Object.ActiveInTree) return;
        var way = eventData.Position - eventData.PressPosition;
        // Who pulls at a drawer in another direction than it goes wants it open all the same.
        var isSlide = trigger.KnowsSlide(way);
        var isPull = !isSlide && !trigger.KnowsPulls && !isRubbing;
        if ((way.Length() <= clickDis || isPull) && !IsScrolled(eventData)) trigger.CheckAction_Click();
        if (isSlide && (!isRubbing || trigger.IsRubbed)) trigger.CheckAction_Slide(way);
    }

    public void OnBeginDrag(PointerEvent eventData)
    {
        if (PressedBy(eventData) is not { } trigger) return;
        levelBase?.OnBeginDrag(eventData);
        trigger.CheckAction_BeginDrag();
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (PressedBy(eventData) is not { } trigger) return;
        levelBase?.OnDrag(eventData);
        trigger.OnDrag(eventData.Position);
    }

    public void OnEndDrag(PointerEvent eventData)
    {
        if (PressedBy(eventData) is not { } trigger) return;
        levelBase?.OnEndDrag(eventData);
        trigger.CheckAction_EndDrag();
    }

    public void SceneStart() => Tell(trigger => trigger.CheckAction_OnSceneStart());

    public void TriggerEventTimeOut() => Tell(trigger => trigger.CheckAction_OnTriggerEventTimeOut());

    public void ResetOperate() => Tell(trigger => trigger.CheckAction_OnOperateReset());

    public void DialogFocusChanged() => Tell(trigger => trigger.CheckAction_OnDialogFocusChanged());

    public void DialogEffectEnd(string? dialogKey)
    {
        if (!string.IsNullOrEmpty(dialogKey)) Tell(trigger => trigger.CheckAction_OnDialogEffectEnd(dialogKey));
    }

    public void OnHintSkip(string hintID) => Tell(trigger => trigger.CheckAction_OnHintSkip(hintID));

    /// <summary>The player has read all that was said, and wants to go on.</summary>
    public void EndReading() => Tell(trigger => trigger.EndReading());

    /// <summary>Whether the player has done all and only reads to the end.</summary>
    /// <param name="talk">The conversation that is on.</param>
    public bool OnlyWordsAreLeft(string? talk)
    {
        foreach (var trigger in voTriggers)
        {
            if (trigger.Object.ActiveInTree && (trigger.WinsByWaiting || (talk is not null && trigger.WinsAfter(talk)))) return true;
        }

        return false;
    }

    /// <summary>The close-up that nobody has closed.</summary>
    public string? FindOpenFocus() => focusTriggerPair.FirstOrDefault(pair => pair.Value.Object.Active).Key;

    /// <summary>Opens one close-up and closes all others.</summary>
    public void ShowFocus(string focusKey)
    {
        foreach (var (key, trigger) in focusTriggerPair)
        {
            trigger.Object.Active = key == focusKey;
            if (key == focusKey) trigger.CheckAction_OnFocusShow();
        }
    }

    /// <summary>Tells a close-up that the player turns away. It hides by itself if its author wants that.</summary>
    public void HideFocus(string focusKey) => focusTriggerPair.GetValueOrDefault(focusKey)?.CheckAction_OnFocusHide();

    public void PointInScene(int triggerID, TipArrowCtrl arrow) => arrow.Init(sceneTriggers.Find(trigger => trigger.id == triggerID));

    public void PointInCtrl(int triggerID, TipArrowCtrl arrow) => arrow.Init(ctrlTriggers.Find(trigger => trigger.id == triggerID));

    public List<DecodeClipData> GetCurrentClipDatas() => [.. voTriggers.Where(trigger => !trigger.Gone()).Select(ClipSnapshot.Take)];

    /// <summary>The trigger that a finger was set down on. Whoever touches a speech mark means the speaker.</summary>
    internal static VoTrigger? PressedBy(PointerEvent eventData) =>
        eventData.Pressed?.Get<VoTrigger>() ?? eventData.Pressed?.Get<DialogMarkCtrl>()?.Speaker;

    /// <summary>Whoever pulls a list or a strip along, or stops it, doesn't mean what stands under the finger.</summary>
    private static bool IsScrolled(PointerEvent eventData)
    {
        if (!eventData.IsDragging) return false;
        for (var item = eventData.Pressed; item is not null; item = item.Parent)
        {
            if (item.Get<ScrollView>() is not null || (item != eventData.Pressed && item.Get<VoTrigger>() is { IsDragged: true })) return true;
        }

        return false;
    }

    private void Tell(Action<VoTrigger> call)
    {
        foreach (var trigger in voTriggers)
        {
            if (trigger.Object.ActiveInTree) call(trigger);
        }
    }
}
