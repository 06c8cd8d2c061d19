using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A balloon for two: two gates whose shutters never rest, a brake with a pedal for each of two people, and a place in the basket.</summary>
public sealed class Level_049 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>, IActionEvent<bool[]>
{
    private const string FirstGate = "t5";
    private const string SecondGate = "t6";
    private const float T6_MAX_Y = 85;
    private const float T6_SHOW_BTN_Y = 55;

    /// <summary>In the basket she stands before its back wall and ropes, and behind all that follows.</summary>
    private const int PlaceInBasket = 2;
    private const float NearScale = 1.1f;

    private static readonly Vector2 ZHENTAN_IN_T8_CHANGJING_POS = new(-29, -333);
    private static readonly Vector2 ZHENTAN_IN_T8_TEXIE_POS = new(-44, -208);

    private readonly HashSet<VoTrigger> t2Step3Set = [];
    private VoTrigger[] t2Step3Btns = [];
    private VoTrigger? t2Step3CompleteCb;
    private bool t2Step3Success;

    private ShutterPair? t5Jiguang;
    private VoTrigger? t5Btn;
    private float t5ShowBtnY;

    private ShutterPair? t6Jiguang;
    private VoTrigger? t6LeftBtn;
    private VoTrigger? t6RightBtn;
    private VoTrigger? t6CompleteCb;

    private SceneObject? t8Changjing;
    private SceneObject? copyNear;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (FindPedal(eventData) is not { } pedal) return;
        t2Step3Set.Add(pedal);
        t2Step3Success |= t2Step3Set.Count == t2Step3Btns.Length;
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (FindPedal(eventData) is { } pedal) LetGo(pedal);
        else if (Array.Find([t6LeftBtn, t6RightBtn], button => button?.Object == eventData.Pressed) is { } button) Push(button);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (t5Jiguang is { IsRunning: true })
        {
            t5Jiguang.Step();
            t5Btn!.Object.Active = t5Jiguang.Height > t5ShowBtnY;
        }

        if (t6Jiguang is not { IsRunning: true }) return;
        t6Jiguang.Step();
        ShowUnlessPushed(t6LeftBtn!, t6Jiguang.Height > T6_SHOW_BTN_Y);
        ShowUnlessPushed(t6RightBtn!, t6Jiguang.Height < -T6_SHOW_BTN_Y);
    }

    /// <param name="solved">Shown when both pedals were down at the same time and are free again.</param>
    /// <param name="pedals">One for each hand, foot or person.</param>
    [Call("t2Step3Init")]
    private void TakePedals([Caller] VoTrigger solved, [Count(2)] VoTrigger[] pedals)
    {
        t2Step3Set.Clear();
        (t2Step3CompleteCb, t2Step3Btns, t2Step3Success) = (solved, pedals, false);
        // Whoever closed the game with one pedal still down may begin anew.
        if (!solved.Object.Active) Array.ForEach(pedals, pedal => pedal.ChangeRaycast(true));
    }

    /// <param name="frame">Between its edges the shutters move.</param>
    /// <param name="top">The upper shutter.</param>
    /// <param name="bottom">The lower shutter.</param>
    /// <param name="button">Shown as long as there is room for it between them.</param>
    [Call("t5Init")]
    private void TakeFirstGate(RectTransform frame, RectTransform top, RectTransform bottom, VoTrigger button)
    {
        t5Jiguang = new ShutterPair(top, bottom, 0, (frame.Height - top.Height) / 2);
        (t5Btn, t5ShowBtnY) = (button, (button.Rect.Height + top.Height) / 2);
    }

    /// <param name="solved">Shown when both buttons were pushed.</param>
    /// <param name="top">The shutter that is above at first.</param>
    /// <param name="bottom">The shutter that is below at first.</param>
    /// <param name="left">Free while the shutters are apart.</param>
    /// <param name="right">Free while they have crossed.</param>
    [Call("t6Init")]
    private void TakeSecondGate([Caller] VoTrigger solved, RectTransform top, RectTransform bottom, VoTrigger left, VoTrigger right)
    {
        t6Jiguang = new ShutterPair(top, bottom, -T6_MAX_Y, T6_MAX_Y);
        (t6CompleteCb, t6LeftBtn, t6RightBtn) = (solved, left, right);
    }

    /// <param name="gate">Its name tells which gate is meant.</param>
    /// <param name="running">Starts the shutters from the middle, or leaves them where they are.</param>
    [Call]
    private void RunGate([Caller] VoTrigger gate, bool running)
    {
        var shutters = gate.Object.Name switch { FirstGate => t5Jiguang, SecondGate => t6Jiguang, _ => null };
        shutters?.Stop();
        if (shutters is null || !running) return;
        shutters.Start();
        if (shutters == t5Jiguang)
        {
            t5Btn!.Object.Active = false;
            return;
        }

        foreach (var button in new[] { t6LeftBtn!, t6RightBtn! }) (button.stateValue, button.Object.Active) = (0, false);
    }

    /// <param name="balloon">She stands in it from "t8Start" on.</param>
    /// <param name="near">The same, seen from near, where a copy of her stands.</param>
    [Call("t8Init")]
    private void TakeBalloon(SceneObject balloon, SceneObject near)
    {
        t8Changjing = balloon;
        if (copyNear is not null) return;
        copyNear = Detective.Object.Clone(near);
        copyNear.Active = true;
        copyNear.SiblingIndex = PlaceInBasket;
        copyNear.Rect.AnchoredPosition = ZHENTAN_IN_T8_TEXIE_POS;
        copyNear.Rect.Scale = new Vector2(NearScale);
        copyNear.Need<TargetCtrl>().PlayAnimation(PlayerState.font_idle, false, true);
    }

    [Call("t8Start")]
    private void ClimbIn()
    {
        if (t8Changjing is null) return;
        var figure = Detective;
        adapter.SwitchPlayerMove(false, true);
        figure.Object.SetParent(t8Changjing, keepPlace: false);
        figure.Object.SiblingIndex = PlaceInBasket;
        figure.Rect.AnchoredPosition = ZHENTAN_IN_T8_CHANGJING_POS;
        figure.PlayAnimation(PlayerState.font_idle, false, true);
    }

    private static void ShowUnlessPushed(VoTrigger button, bool free)
    {
        if (button.stateValue == 0) button.Object.Active = free;
    }

    private VoTrigger? FindPedal(PointerEvent pointer) => Array.Find(t2Step3Btns, pedal => pedal.Object == pointer.Pressed);

    private void LetGo(VoTrigger pedal)
    {
        t2Step3Set.Remove(pedal);
        if (!t2Step3Success) return;
        pedal.ChangeRaycast(false);
        if (t2Step3Set.Count == 0) t2Step3CompleteCb?.ShowItem();
    }

    private void Push(VoTrigger button)
    {
        button.stateValue = 1;
        button.Object.Active = false;
        if (t6LeftBtn!.stateValue == 1 && t6RightBtn!.stateValue == 1) t6CompleteCb?.ShowItem();
    }
}
