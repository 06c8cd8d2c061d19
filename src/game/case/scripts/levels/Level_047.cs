using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The Turning Stair: a wheel decides where four rooms lead to.</summary>
public sealed class Level_047 : CaseScript, IActionEvent<string[]>
{
    private const float PLAYER_SCALE = 0.9f;
    private const string TIPS_GET_PAPER = "getPaper";

    /// <summary>The strip of paper that the machine can read.</summary>
    private const string Paper = "p7";

    /// <summary>The ways back to the hall.</summary>
    [Group("goto_sub0_doors"), Count(4)] private VoTrigger[] gotoSub0 = [];

    /// <summary>Where she comes in, and the way on once the wheel has turned. The same goes for the next room.</summary>
    [Group("sub1_doors"), Count(2)] private VoTrigger[] sub1Doors = [];
    [Group("sub2_doors"), Count(2)] private VoTrigger[] sub2Doors = [];
    [Group("sub3_door")] private VoTrigger sub3_enter_door = null!;

    /// <summary>Two ways in, of which the open one counts, and the way out.</summary>
    [Group("sub4_doors"), Count(3)] private VoTrigger[] sub4Doors = [];

    /// <summary>Its state says how far the wheel has turned.</summary>
    [Group] private VoTrigger sub0 = null!;

    [Call("enterSub1")]
    private void EnterSub1() => ComeIn(sub1Doors[0], sub0.stateValue < 1 ? gotoSub0[0] : sub1Doors[1], SceneTargetDir.Down);

    [Call("enterSub2")]
    private void EnterSub2() => ComeIn(sub2Doors[0], sub0.stateValue < 1 ? gotoSub0[1] : sub2Doors[1], SceneTargetDir.Left);

    [Call("enterSub3")]
    private void EnterSub3() => ComeIn(sub3_enter_door, sub0.stateValue < 2 ? gotoSub0[2] : sub3_enter_door, SceneTargetDir.Left);

    [Call("enterSub4")]
    private void EnterSub4()
    {
        if (!adapter.PckItemCollect(Paper)) adapter.TipMark(TIPS_GET_PAPER);
        var (first, second) = (sub4Doors[0], sub4Doors[1]);
        var byFirst = first.Object.Active && !second.Object.Active;
        ComeIn(second.Object.Active ? second : first, sub4Doors[2], byFirst ? SceneTargetDir.Right : SceneTargetDir.Down);
    }

    private void ComeIn(VoTrigger entrance, VoTrigger exit, SceneTargetDir facing)
    {
        adapter.ChangeDoor(entrance, exit);
        adapter.PlayerComeIn(PLAYER_SCALE, facing, Rgba.White);
    }
}
