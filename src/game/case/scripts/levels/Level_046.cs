using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Smile, please: a dial that a finger turns round, a strip of film that slides along a wall, and a lamp of three colours.</summary>
public sealed class Level_046 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float T1_CORRECT_Z = 62;
    private const float T1_OFFSET_Z = 10;
    private const float LockTime = 0.2f;
    private const float T4_ZHAOPIAN_MIN_X = -480;
    private const float T4_ZHAOPIAN_MAX_X = 0;
    private const string TIPS_BLUE_MOUTH = "blueMouth";
    private const string TIPS_GREEN_MOUTH = "greenMouth";
    private const string TIPS_RED_MOUTH = "redMouth";

    /// <summary>How much smaller she is among the tents than in a room.</summary>
    private const float FairScale = 0.9f;

    private VoTrigger? t1Mima;
    private VoTrigger? t1CompleteCb;

    /// <summary>Where the finger was that turns the dial; nowhere while none does.</summary>
    private Vector2? t1PreDragPos;

    /// <summary>Its state says whether the dial is solved.</summary>
    [Group] private VoTrigger t2 = null!;

    /// <summary>From the fair, and from the darkroom.</summary>
    [Group, Count(2)] private VoTrigger[] sub1Doors = [];
    [Group] private VoTrigger t4Zhaopian = null!;

    /// <summary>Their states say whether the mouth was seen in blue light, and in green light.</summary>
    [Group, Count(2)] private VoTrigger[] sub2_4 = [];

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (IsOn(t1Mima, eventData)) t1PreDragPos = eventData.Position;
    }

    public override void OnDrag(PointerEvent eventData)
    {
        base.OnDrag(eventData);
        if (IsOn(t4Zhaopian, eventData)) SlideStrip(eventData.Delta.X);
        if (!IsOn(t1Mima, eventData) || t1PreDragPos is not { } before) return;
        t1Mima!.Rect.Rotation += Angle(eventData.Position) - Angle(before);
        t1PreDragPos = eventData.Position;
    }

    public override void OnEndDrag(PointerEvent eventData)
    {
        base.OnEndDrag(eventData);
        if (!IsOn(t1Mima, eventData) || t1PreDragPos is null) return;
        t1PreDragPos = null;
        TryLock(t1Mima!);
    }

    /// <param name="solved">Shown when the dial locks.</param>
    /// <param name="dial">Turns round its middle.</param>
    [Call("t2Init")]
    private void TakeDial([Caller] VoTrigger solved, VoTrigger dial)
    {
        (t1CompleteCb, t1Mima, t1PreDragPos) = (solved, dial, null);
        // Somebody may have closed the game while it locked.
        if (t2.stateValue == 0) TryLock(dial);
    }

    [Call("enterSub1")]
    private void Enter()
    {
        var (fair, darkroom) = (sub1Doors[0], sub1Doors[1]);
        var fromFair = fair.Object.ActiveInTree;
        adapter.ChangeDoor(fromFair ? fair : darkroom, t2.stateValue == 0 ? fair : darkroom);
        adapter.PlayerComeIn(FairScale, fromFair ? SceneTargetDir.Right : SceneTargetDir.Down, Rgba.White);
    }

    /// <summary>Tells the hints which light there is. What was seen in a light needs no hint any more, whatever shines now.</summary>
    /// <param name="light">Blue, red and green are its states from 0 on.</param>
    [Call("changeRoom")]
    private void ChangeLight([Caller] VoTrigger light)
    {
        string[] marks = [TIPS_BLUE_MOUTH, TIPS_RED_MOUTH, TIPS_GREEN_MOUTH];
        if (marks.ElementAtOrDefault(light.stateValue) is not { } shining) return;
        adapter.TipMark(shining);
        foreach (var mark in marks)
        {
            if (mark != shining && !WasSeen(mark)) adapter.RemoveTipMark(mark);
        }
    }

    /// <summary>The object itself, or what lies on it.</summary>
    private static bool IsOn(VoTrigger? thing, PointerEvent finger) =>
        thing is not null && (finger.Pressed == thing.Object || finger.Pressed?.Parent == thing.Object);

    private void TryLock(VoTrigger dial)
    {
        if (dial.Rect.Rotation is < T1_CORRECT_Z - T1_OFFSET_Z or > T1_CORRECT_Z + T1_OFFSET_Z) return;
        dial.ChangeRaycast(false);
        dial.Rect.TweenRotation(T1_CORRECT_Z, LockTime, Turn.Full).OnComplete(() => t1CompleteCb?.ShowItem());
    }

    private bool WasSeen(string mark) => mark switch
    {
        TIPS_BLUE_MOUTH => sub2_4[0].stateValue != 0,
        TIPS_GREEN_MOUTH => sub2_4[1].stateValue != 0,
        _ => false,
    };

    private float Angle(Vector2 place)
    {
        var way = place - t1Mima!.Rect.WorldPosition;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    private void SlideStrip(float way)
    {
        var strip = t4Zhaopian.Rect;
        strip.LocalPosition = strip.LocalPosition with { X = Math.Clamp(strip.LocalPosition.X + way, T4_ZHAOPIAN_MIN_X, T4_ZHAOPIAN_MAX_X) };
    }
}
