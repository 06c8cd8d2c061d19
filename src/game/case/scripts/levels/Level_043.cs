using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The stage goes round: six lamps that want their order, and a torn picture on three rings.</summary>
public sealed class Level_043 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float t5RotateDua = 0.2f;

    /// <summary>When each button has its turn.</summary>
    private static readonly int[] t2CorrectPwd = [4, 6, 2, 1, 5, 3];
    private static readonly int[] t5RotateTimes = [8, 6, 4];

    private VoTrigger[] t2Btns = [];
    private VoTrigger? t2CompleteCb;
    private VoTrigger[] t5ZhuanpanList = [];
    private VoTrigger? t5CompleteCb;
    private Tween? turning;

    /// <summary>What shines on the lamps as they are seen from the room.</summary>
    [Group, Count(6)] private SceneObject[] farLamps = [];

    /// <summary>The same rings in the room, so that both pictures tell the same.</summary>
    [Group, Count(3)] private SceneObject[] farRings = [];

    private bool AreRingsWhole => Array.TrueForAll(t5ZhuanpanList, ring => ring.stateValue == 0);

    public override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var (far, near) in farLamps.Zip(t2Btns)) far.Active = Mark(near).Object.Active;
        foreach (var (far, near) in farRings.Zip(t5ZhuanpanList)) far.Rect.Rotation = near.Rect.Rotation;
    }

    /// <param name="solved">Its state counts the right ones.</param>
    /// <param name="buttons">The state of each is its place in this list, its first child the mark that it was right.</param>
    [Call("t2Init")]
    private void TakeButtons([Caller] VoTrigger solved, [Count(6)] VoTrigger[] buttons)
    {
        (t2CompleteCb, t2Btns) = (solved, buttons);
        LetPress();
    }

    [Call("t2BtnClick")]
    private void Press([Caller] VoTrigger button)
    {
        if (t2CompleteCb is null) return;
        var place = t2CorrectPwd[button.stateValue];
        if (place == t2CompleteCb.stateValue + 1)
        {
            t2CompleteCb.stateValue = place;
            ShowMark(button, true);
        }
        else
        {
            t2CompleteCb.stateValue = 0;
            foreach (var other in t2Btns) ShowMark(other, false);
        }

        LetPress();
    }

    /// <summary>Puts the rings as their states say. A game that was closed while they turned begins with rings that can be touched.</summary>
    /// <param name="solved">Shown when the picture is whole.</param>
    /// <param name="rings">From the outer one to the inner one; the state of each is its place.</param>
    [Call("t5Init")]
    private void TakeRings([Caller] VoTrigger solved, [Count(3)] VoTrigger[] rings)
    {
        (t5CompleteCb, t5ZhuanpanList) = (solved, rings);
        for (var i = 0; i < rings.Length; i++) rings[i].Rect.Rotation = -Step(i) * rings[i].stateValue;
        LetTurn(!AreRingsWhole);
        if (AreRingsWhole) solved.ShowItem();
    }

    /// <summary>A ring goes the way it is pulled. Whoever is quicker than the rings sees their last turn end at once.</summary>
    /// <param name="first">Its state tells which ring was touched. All rings inside that one go the other way.</param>
    [Call("t5ZhuanpanClick")]
    private void Turn([Caller] VoTrigger first)
    {
        if (t5CompleteCb is not { } solved) return;
        turning?.SkipTo(t5RotateDua);
        var pulled = Pull.Round < 0 ? -1 : 1;
        var turns = Sequence.Create(solved.Object);
        for (var i = first.stateValue; i < t5ZhuanpanList.Length; i++)
        {
            var (ring, way) = (t5ZhuanpanList[i], i == first.stateValue ? pulled : -pulled);
            var from = ring.Rect.Rotation;
            ring.stateValue = (ring.stateValue + way + t5RotateTimes[i]) % t5RotateTimes[i];
            turns.Join(Tween.Value(ring.Object, from, from - (way * Step(i)), t5RotateDua, angle => ring.Rect.Rotation = angle));
        }

        turning = turns;
        if (!AreRingsWhole) return;
        LetTurn(false);
        turns.AppendWait(0.5f).AppendCall(solved.ShowItem);
    }

    private static VoTrigger Mark(VoTrigger button) => button.Object.Children[0].Need<VoTrigger>();

    private static void ShowMark(VoTrigger button, bool isRight)
    {
        var mark = Mark(button);
        mark.stateValue = isRight ? 1 : 0;
        mark.Object.Active = isRight;
    }

    private static float Step(int ring) => 360f / t5RotateTimes[ring];

    private void LetPress()
    {
        foreach (var button in t2Btns) button.ChangeRaycast(Mark(button).stateValue == 0);
        if (t2CompleteCb?.stateValue == t2Btns.Length) t2CompleteCb.ShowItem();
    }

    private void LetTurn(bool value)
    {
        foreach (var ring in t5ZhuanpanList) ring.ChangeRaycast(value);
    }
}
