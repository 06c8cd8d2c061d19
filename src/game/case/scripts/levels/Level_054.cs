using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The horse stands still: eight round switches lead one current to a carousel or to the lamps of a pier, never to both.</summary>
public sealed class Level_054 : CaseScript, IActionEvent<string[]>
{
    private const int T1_MUMA_WIRE_INDEX_A = 4;
    private const int T1_MUMA_WIRE_INDEX_B = 10;
    private const int T1_LU_DENG_WIRE_INDEX_A = 7;
    private const int T1_LU_DENG_WIRE_INDEX_B = 11;

    /// <summary>The switch that is missing at first.</summary>
    private const int T1_HIDDEN_BTN_INDEX = 7;
    private const string TIPS_CONNECT_MUMA = "connectCircuit1";
    private const string TIPS_CONNECT_LUDENG = "connectCircuit2";

    private const int Places = 4;
    private const int QuarterTurn = 90;
    private const int Source = 0;

    /// <summary>The only place in which the first switch lets current in.</summary>
    private const int SourceOpen = 1;

    private const float PlayerScale = 0.9f;
    private static readonly Rgba Night = Rgba.Parse("#5F93CC");

    private static readonly WireBtnModel[] T1_BTN_CONFIG =
    [
        new([0, 1], [0], [], []),
        new([2], [1, 2], [1], []),
        new([4], [3, 4], [2, 3], [2]),
        new([0, 3, 6], [0, 3, 5], [3, 5, 6], [0, 5, 6]),
        new([6, 7], [7], [], [6]),
        new([8], [9], [5, 9], [5, 8]),
        new([], [8], [8, 10], [10]),
        new([9], [], [11], [9, 11]),
    ];

    private static readonly WireModel[] T1_WIRE_CONFIG =
    [
        new(0, 3), new(0, 1), new(1, 2), new(2, 3), new(2), new(3, 5), new(3, 4), new(4), new(5, 6), new(5, 7), new(6), new(7),
    ];

    /// <summary>Each has a child without current and one with it, and its state says which one shows.</summary>
    [Group, Count(12)] private VoTrigger[] t1Wires = [];

    /// <summary>The state of each is its place, a quarter turn each.</summary>
    [Group, Count(8)] private VoTrigger[] t1Btns = [];

    /// <summary>Their states tell whether the carousel has current, whether the lamps have it, and whether the missing switch is back.</summary>
    [Group, Count(3)] private VoTrigger[] t1Mark = [];

    /// <summary>What glows while the carousel or the lamps have current.</summary>
    [Group, Count(2)] private SceneObject[] t1Flickers = [];

    /// <summary>The lever, whose state 1 lets the carousel go, then what shows while it does and while it doesn't.</summary>
    [Group, Count(3)] private VoTrigger[] mumaPowerOn = [];

    /// <summary>Hints to the carousel's and to the lamps' current come again as long as the first two have the state 0. The third tells by which way she leaves the pier.</summary>
    [Group, Count(3)] private VoTrigger[] texie = [];

    /// <summary>The pier's ways in from the left and from the right, and its ways out.</summary>
    [Group, Count(4)] private VoTrigger[] sub1Doors = [];

    /// <summary>Heard when current arrives.</summary>
    [Group("audio")] private SoundClip audio_Ding = null!;

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (eventData.IsTakenAway || Array.Find(t1Btns, btn => btn.Object == eventData.Pressed) is not { } pressed) return;
        pressed.stateValue = (pressed.stateValue + (Pull.Round < 0 ? Places - 1 : 1)) % Places;
        ConnectT1();
        if (Array.Exists(t1Mark[..2], circuit => circuit.stateValue == 1)) adapter.PlaySound(audio_Ding, false, 1);
    }

    /// <summary>Lets the current flow as the switches' states say.</summary>
    [Call("t1Connect")]
    private void ConnectT1()
    {
        foreach (var btn in t1Btns) btn.Rect.Rotation = -QuarterTurn * btn.stateValue;
        foreach (var wire in t1Wires) ShowPower(wire, false);
        if (t1Btns[Source].stateValue == SourceOpen) HandleT1Game(Source, -1);
        CheckT1SwitchOpen(0, TIPS_CONNECT_MUMA, T1_MUMA_WIRE_INDEX_A, T1_MUMA_WIRE_INDEX_B);
        CheckMumaPowerOn();
        CheckT1SwitchOpen(1, TIPS_CONNECT_LUDENG, T1_LU_DENG_WIRE_INDEX_A, T1_LU_DENG_WIRE_INDEX_B);
    }

    [Call("t1CollectHiddenBtn")]
    private void CollectHiddenBtn() => t1Mark[2].stateValue = 1;

    [Call("mumaPowerOn")]
    private void CheckMumaPowerOn()
    {
        var isOn = t1Mark[0].stateValue == 1 && mumaPowerOn[0].stateValue == 1;
        mumaPowerOn[1].Object.Active = isOn;
        mumaPowerOn[2].Object.Active = !isOn;
    }

    /// <summary>Brings her onto the pier by the way that is open; of two the right one.</summary>
    [Call("enterSub1")]
    private void EnterPier()
    {
        var (entrance, facing) = (sub1Doors[0], sub1Doors[0].Object.Active ? SceneTargetDir.Right : SceneTargetDir.Down);
        if (sub1Doors[1].Object.Active) (entrance, facing) = (sub1Doors[1], SceneTargetDir.Left);
        var isRight = texie[2].stateValue == 0 || (texie[0].stateValue != 0 && t1Mark[1].stateValue != 0);
        adapter.ChangeDoor(entrance, sub1Doors[isRight ? 3 : 2]);
        adapter.PlayerComeIn(PlayerScale, facing, Night);
    }

    private static void ShowPower(VoTrigger wire, bool isOn)
    {
        wire.stateValue = isOn ? 1 : 0;
        wire.Object.Children[0].Active = !isOn;
        wire.Object.Children[1].Active = isOn;
    }

    /// <summary>The current goes on from a switch by every wire that it joins and that has none yet.</summary>
    private void HandleT1Game(int btnIndex, int enterWireIndex)
    {
        foreach (var wire in T1_BTN_CONFIG[btnIndex].GetReferenceWireIndexs(t1Btns[btnIndex].stateValue, enterWireIndex))
        {
            if (t1Wires[wire].stateValue == 1) continue;
            ShowPower(t1Wires[wire], true);
            var next = T1_WIRE_CONFIG[wire].GetBtnIndex(btnIndex);
            if (next >= 0 && Pass(next)) HandleT1Game(next, wire);
        }
    }

    private bool Pass(int btnIndex) => btnIndex != T1_HIDDEN_BTN_INDEX || t1Mark[2].stateValue == 1;

    private void CheckT1SwitchOpen(int circuit, string tip, int wireA, int wireB)
    {
        var isClosed = t1Wires[wireA].stateValue == 1 && t1Wires[wireB].stateValue == 1;
        t1Mark[circuit].stateValue = isClosed ? 1 : 0;
        t1Mark[circuit].Object.Active = true;
        t1Flickers[circuit].Active = isClosed;
        if (isClosed) adapter.TipMark(tip);
        else if (texie[circuit].stateValue == 0) adapter.RemoveTipMark(tip);
    }
}
