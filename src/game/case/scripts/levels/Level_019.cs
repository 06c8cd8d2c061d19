using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A hairpin, please: a lock whose four pins want their order, and five rings of which one counts.</summary>
public sealed class Level_019 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float tiesiTouW = 39;
    private const float tiesiTouH = 212;

    /// <summary>How far above its leaf a pin rests in the open lock.</summary>
    private const float tanpianTouH = 45;
    private const float tiesiAnimSpeed = 0.0035f;
    private const int Quarters = 4;
    private const float QuarterTime = 0.3f;

    // What every holder holds.
    private const string tiekuaiName = "tiekuai";
    private const string tanpianName = "tanpian";
    private const string tanpianSuccessName = "tanpian_success";

    /// <summary>The state of each is its place in the order.</summary>
    private VoTrigger[] tiekuais = [];

    /// <summary>The hairpin; its state counts the pins that stay up.</summary>
    private VoTrigger? tiesi;
    private VoTrigger? kaisuoCompleteCb;
    private SceneObject? suoBg;
    private float tiesiOriY;

    /// <summary>From the outer one to the inner one; the state of each counts its quarter turns.</summary>
    private VoTrigger[] quanList = [];
    private VoTrigger? rotateBtn;
    private Tween? turning;
    private VoTrigger? jiguanCompleteCb;

    /// <summary>The hairpin as the scene was written: a saved game may have caught it on its way.</summary>
    [Group] private SceneObject hairpin = null!;

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        tiesiOriY = hairpin.Rect.LocalPosition.Y;
    }

    /// <summary>Puts the pins as their states say, wherever they were when the game was closed.</summary>
    [Call("kaisuoInit")]
    private void TakeLock([Caller] VoTrigger solved, [Count(4)] VoTrigger[] holders, VoTrigger pick, SceneObject background)
    {
        (kaisuoCompleteCb, tiekuais, tiesi, suoBg) = (solved, holders, pick, background);
        pick.Rect.LocalPosition = pick.Rect.LocalPosition with { Y = tiesiOriY };
        pick.ChangeRaycast(true);
        var isOpen = Array.TrueForAll(holders, IsSet);
        foreach (var holder in holders)
        {
            OpenLeaf(holder, IsSet(holder));
            SetHeight(holder, isOpen ? RestHeight(holder) : IsSet(holder) ? Leaf(holder).AnchoredPosition.Y + (tiesiTouH / 2) : 0);
            holder.ChangeRaycast(!IsSet(holder));
        }

        if (isOpen) solved.ShowItem();
    }

    /// <param name="choice">Its state is the place of the pin in the lock.</param>
    [Call("kaisuo")]
    private void Push(VoTrigger choice)
    {
        if (tiesi is not { } pick || tiekuais.ElementAtOrDefault(choice.stateValue) is not { } holder) return;
        // It may still be on its way down from the pin before.
        pick.Object.KillTweens();
        pick.ChangeRaycast(false);
        pick.Rect.LocalPosition = new Vector2(
            GetPosInTarget(Pin(holder).Rect, suoBg!.Rect).X - (tiesiTouW / 2),
            GetPosInTarget(Leaf(holder), suoBg.Rect).Y + (tiesiTouH / 2));
        SetHeight(holder, GetPosInTarget(pick.Rect, holder.Rect).Y);
        var isRight = CheckTiekuaiCorrect(holder);
        if (isRight) Keep(holder);
        else SetTieKuaiEnable(false);
        pick.Rect.TweenLocal(pick.Rect.LocalPosition with { Y = tiesiOriY }, tiesiAnimSpeed * MathF.Abs(pick.Rect.LocalPosition.Y - tiesiOriY))
            .SetDelay(0.5f)
            .OnComplete(() =>
            {
                pick.ChangeRaycast(true);
                if (!isRight) DropAll();
                else if (pick.stateValue == tiekuais.Length) TieKuaiAnim(RestHeight, 0.5f, kaisuoCompleteCb!.ShowItem);
            });
    }

    [Call("skipKaisuo")]
    private void SkipLock()
    {
        // A pin that is still on its way up must not drop the others afterwards.
        tiesi?.Object.KillTweens();
        foreach (var holder in tiekuais)
        {
            OpenLeaf(holder, true);
            Pin(holder).stateValue = 1;
            SetHeight(holder, RestHeight(holder));
        }

        kaisuoCompleteCb?.ShowItem();
    }

    /// <summary>Puts the rings as their states say, and lets them be touched.</summary>
    [Call("jiguanInit")]
    private void TakeRings([Caller] VoTrigger solved, [Count(5)] VoTrigger[] rings, VoTrigger button)
    {
        (jiguanCompleteCb, quanList, rotateBtn) = (solved, rings, button);
        foreach (var ring in rings)
        {
            ring.Rect.Rotation = ring.stateValue * -90;
            ring.ChangeRaycast(true);
        }

        button.ChangeRaycast(true);
        if (IsNotchRight) solved.ShowItem();
    }

    /// <param name="choice">Its state tells which ring turns; below 0 none does.</param>
    [Call("clickRotateBtn")]
    private void TurnRing([Caller] VoTrigger choice)
    {
        if (quanList.ElementAtOrDefault(choice.stateValue) is not { } ring) return;
        turning?.SkipTo(QuarterTime);
        var step = Pull.Round < 0 ? -1 : 1;
        ring.stateValue = (ring.stateValue + step + Quarters) % Quarters;
        // Who taps in a hurry doesn't turn it past its place.
        var isRight = ring == quanList[0] && IsNotchRight;
        rotateBtn!.ChangeRaycast(!isRight);
        turning = ring.Rect.TweenRotation(-90 * step, QuarterTime, Turn.Added).SetEase(Ease.Flash).OnComplete(() =>
        {
            rotateBtn.ChangeRaycast(true);
            if (isRight) jiguanCompleteCb!.ShowItem();
        });
    }

    private bool IsNotchRight => quanList[0].stateValue == Quarters - 1;

    private static VoTrigger Pin(VoTrigger holder) => Part(holder, tiekuaiName).Need<VoTrigger>();

    private static RectTransform Leaf(VoTrigger holder) => Part(holder, tanpianName).Rect;

    private static SceneObject Part(VoTrigger holder, string name) => holder.Object.Children.First(child => child.Name == name);

    private static bool IsSet(VoTrigger holder) => Pin(holder).stateValue != 0;

    private static float RestHeight(VoTrigger holder) => Leaf(holder).AnchoredPosition.Y + tanpianTouH;

    private static void SetHeight(VoTrigger holder, float height)
    {
        var rect = Pin(holder).Rect;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = height };
    }

    private static void OpenLeaf(VoTrigger holder, bool open)
    {
        Part(holder, tanpianName).Active = !open;
        Part(holder, tanpianSuccessName).Active = open;
    }

    private static Vector2 GetPosInTarget(RectTransform item, RectTransform target) => target.ToLocal(item.WorldPosition);

    private bool CheckTiekuaiCorrect(VoTrigger holder) => tiesi!.stateValue == holder.stateValue;

    private void SetTieKuaiEnable(bool value)
    {
        foreach (var holder in tiekuais.Where(holder => !IsSet(holder))) holder.ChangeRaycast(value);
    }

    /// <summary>The next pin can be touched at once: who knows the order doesn't wait for the hairpin.</summary>
    private void Keep(VoTrigger holder)
    {
        tiesi!.stateValue++;
        Pin(holder).stateValue = 1;
        holder.ChangeRaycast(false);
        OpenLeaf(holder, true);
    }

    private void DropAll()
    {
        tiesi!.stateValue = 0;
        foreach (var holder in tiekuais)
        {
            Pin(holder).stateValue = 0;
            OpenLeaf(holder, false);
        }

        TieKuaiAnim(_ => 0, 0.8f, () => SetTieKuaiEnable(true));
    }

    private void TieKuaiAnim(Func<VoTrigger, float> height, float seconds, Action done)
    {
        var moves = Sequence.Create(tiesi!.Object);
        foreach (var holder in tiekuais) moves.Join(Pin(holder).Rect.TweenY(height(holder), seconds));
        moves.OnComplete(done);
    }
}
