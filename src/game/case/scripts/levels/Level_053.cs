/*
 * Runs a lock of four slots that keeps the detective in a chair, seats her in a rocket and picks
 * the doors by which she comes in. StartBoard comes first: it stores the scene objects that the
 * board's other methods use, then shows a solved board as open or starts play. Presses fill the
 * slots until Judge compares them; a wrong entry flashes through OnUpdate and is cleared, a right
 * one goes to Solve, whose sequence ends in StandUp. SkipBoard joins that path at Solve.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Seat belts, please: a board of ten signs that lets the detective out of a chair, and her place in a rocket.</summary>
public sealed class Level_053 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float T1_ANNIU_SCALE = 0.7f;
    private const float T1_PWD_TWINKLE_DUA = 0.6f;
    private const float T1_PWD_ERROR_DUA = 0.3f;
    /// <summary>
    /// Counts changes between hidden and shown, not whole blinks: off, on, off, on at 0.3 seconds
    /// each, so a mistake holds the board for about 1.2 seconds.
    /// </summary>
    private const int Flashes = 4;

    /// <summary>How much smaller she is among the tents than in a room.</summary>
    private const float FairScale = 0.9f;
    private const float NearScale = 1.6f;

    private static readonly Vector2 ZHENTAN_SIT_POS = new(-15, -30);
    private static readonly Vector2 RocketPlace = new(0, -35);
    private static readonly Vector2 RocketPlaceNear = new(0, -13);
    private static readonly Vector2 MiddleOfTop = new(0.5f, 1);

    /// <summary>The signs' numbers in the order of the journey: a bag, a flame, a star, the moon.</summary>
    private readonly int[] t1CorrectPwd = [8, 4, 2, 6];
    private readonly int[] t1InputPwd = new int[4];

    private VoTrigger? t1;
    private Image[] t1PwdList = [];
    private VoTrigger[] t1MimaList = [];
    private SceneObject? t1MimaBoard;
    private SceneObject? pidaiClose;
    private SceneObject? pidaiOpen;
    private VoTrigger? t1CompleteCb;
    private VoTrigger? wrongEntry;

    /// <summary>Sits in the chair in the detective's stead.</summary>
    private SceneObject? t1Zhentan;

    /// <summary>
    /// The slot to fill next, 0 to 3 while signs are accepted. It reaches 4 only with the press
    /// that calls Judge, and ClearEntry takes it back to 0.
    /// </summary>
    private int t1CurIndex;
    private bool isT1Playing;
    /// <summary>
    /// Set from the fourth press until ClearEntry. After a right entry it stays set, as nothing is
    /// cleared then.
    /// </summary>
    private bool isT1JudgingPwd;
    private bool isT1ShowingError;
    private float t1PwdTwinkleTimer;
    private float t1PwdErrorTimer;
    private int displayErrorCount;

    /// <summary>A mistake, and the lock that opens.</summary>
    [Group, Count(2)] private SoundClip[] audio = [];
    [Group, Count(3)] private VoTrigger[] sub0EnterDoors = [];
    [Group, Count(2)] private VoTrigger[] sub0ExitDoors = [];

    /// <summary>They tell by which way she leaves.</summary>
    [Group, Count(2)] private VoTrigger[] texie = [];

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        // Refusing presses during judging also keeps t1CurIndex inside the four slots, because it
        // stands at 4 until the entry is cleared.
        if (!isT1Playing || isT1JudgingPwd || FindButton(eventData) is not { } button) return;
        var sign = Sign(button);
        sign.Rect.Scale = new Vector2(T1_ANNIU_SCALE);
        t1PwdList[t1CurIndex].Sprite = sign.Sprite;
        t1InputPwd[t1CurIndex++] = button.stateValue;
        // The blinking may just have hidden the slot that was filled, and it won't touch it again
        // once the cursor has moved on.
        ShowSlots(t1CurIndex);
        if (t1CurIndex == t1PwdList.Length) Judge();
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        // Doesn't ask for the flags: the fourth sign is released when judging has already begun,
        // and would otherwise stay small.
        if (FindButton(eventData) is { } button) Sign(button).Rect.Scale = Vector2.One;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // The error goes first because judging is still set while it flashes. After Solve neither
        // branch runs, so the slots stay as they are.
        if (isT1ShowingError) FlashError();
        else if (isT1Playing && !isT1JudgingPwd) BlinkCursor();
    }

    [Call("t1Init")]
    private void StartBoard(
        [Caller] VoTrigger board,
        [Count(4)] Image[] slots,
        [Count(10)] VoTrigger[] buttons,
        SceneObject chair,
        SceneObject picture,
        SceneObject strapsClosed,
        SceneObject strapsOpen,
        VoTrigger solved,
        VoTrigger? mistaken)
    {
        (t1, t1PwdList, t1MimaList, t1MimaBoard) = (board, slots, buttons, picture);
        (pidaiClose, pidaiOpen, t1CompleteCb, wrongEntry) = (strapsClosed, strapsOpen, solved, mistaken);
        // ShowStraps reads the fields assigned above, so they have to be set even for a board that
        // is already solved.
        if (board.stateValue != 0)
        {
            // Whoever closed the game while the belts were opening finds them open.
            ShowStraps(open: true);
            board.Object.Active = false;
            return;
        }

        ClearEntry();
        isT1Playing = true;
        adapter.SwitchPlayerMove(false, false);
        t1Zhentan = Copy(Detective, chair, ZHENTAN_SIT_POS, PlayerState.zhengce_zuo_idle, mirrored: true);
        t1Zhentan.ToBack();
        // Only the copy in the chair is seen from here on; StandUp destroys it and shows her
        // again.
        Detective.Object.Active = false;
        board.Object.Active = true;
        adapter.DisplayCtrlFadeImg(true);
    }

    /// <summary>For whoever would rather not travel in order.</summary>
    [Call("t1Skip")]
    private void SkipBoard()
    {
        if (!isT1Playing) return;
        for (var i = 0; i < t1PwdList.Length; i++)
        {
            // Signs are found by their state, not by their place in the list. A number without a
            // button leaves its slot's picture alone.
            if (Array.Find(t1MimaList, button => button.stateValue == t1CorrectPwd[i]) is { } button) t1PwdList[i].Sprite = Sign(button).Sprite;
        }

        // Flashing that went on would end in ClearEntry, which empties the slots and lets the
        // signs be pressed again while the board is closing.
        StopError();
        ShowSlots(t1PwdList.Length);
        Solve();
    }

    /// <param name="place">Her seat in the rocket, behind its rim.</param>
    /// <param name="placeNear">The same, seen from near.</param>
    [Call("moveZhentanToHuojian")]
    private void SeatInRocket(SceneObject place, SceneObject placeNear)
    {
        var figure = Detective;
        adapter.SwitchPlayerMove(false, true);
        figure.Object.SetParent(place, keepPlace: false);
        HangFromTop(figure.Rect, RocketPlace);
        figure.PlayAnimation(PlayerState.font_idle, false, true);
        // Cloned before the scale is set, so that only the near figure grows.
        var near = Copy(figure, placeNear, RocketPlaceNear, PlayerState.font_idle, mirrored: false);
        HangFromTop(near.Rect, RocketPlaceNear);
        near.Rect.Scale = new Vector2(NearScale);
    }

    /// <summary>Brings her in by the last way that is open.</summary>
    [Call("enterSub0")]
    private void Enter()
    {
        // Later doors win: with the second and third both open she comes by the third but still
        // faces left, with the third alone she faces down. The first serves when neither is open.
        var (entrance, facing) = (sub0EnterDoors[0], SceneTargetDir.Down);
        if (sub0EnterDoors[1].Object.Active) (entrance, facing) = (sub0EnterDoors[1], SceneTargetDir.Left);
        if (sub0EnterDoors[2].Object.Active) entrance = sub0EnterDoors[2];
        var byThird = texie[0].stateValue != 0 && texie[1].stateValue == 0;
        adapter.ChangeDoor(entrance, sub0ExitDoors[byThird ? 1 : 0]);
        adapter.PlayerComeIn(FairScale, facing, Rgba.White);
    }

    private static Image Sign(VoTrigger button) => button.Object.Children[0].Need<Image>();

    private static SceneObject Copy(TargetCtrl figure, SceneObject place, Vector2 position, PlayerState state, bool mirrored)
    {
        var copy = figure.Object.Clone(place);
        copy.Active = true;
        copy.Rect.AnchoredPosition = position;
        copy.Need<TargetCtrl>().PlayAnimation(state, mirrored, true);
        return copy;
    }

    private static void HangFromTop(RectTransform figure, Vector2 position)
    {
        figure.Pivot = figure.AnchorMin = figure.AnchorMax = MiddleOfTop;
        // Comes last because the position is measured from the anchors and the pivot just set.
        figure.AnchoredPosition = position;
    }

    private VoTrigger? FindButton(PointerEvent pointer) => Array.Find(t1MimaList, button => button.Object == pointer.Pressed);

    private void ShowSlots(int count)
    {
        for (var i = 0; i < count; i++) t1PwdList[i].Object.Active = true;
    }

    private void BlinkCursor()
    {
        t1PwdTwinkleTimer += GameLoop.StepSeconds;
        // Returning before the reset lets the time add up over many steps until 0.6 seconds are
        // reached.
        if (t1CurIndex >= t1PwdList.Length || t1PwdTwinkleTimer < T1_PWD_TWINKLE_DUA) return;
        t1PwdTwinkleTimer = 0;
        var cursor = t1PwdList[t1CurIndex].Object;
        cursor.Active = !cursor.Active;
    }

    private void Judge()
    {
        LetPress(false);
        ShowSlots(t1PwdList.Length);
        isT1JudgingPwd = true;
        // Order counts: 8, 4, 6, 2 has the right signs and still fails.
        if (t1InputPwd.SequenceEqual(t1CorrectPwd))
        {
            Solve();
            return;
        }

        (isT1ShowingError, t1PwdErrorTimer) = (true, 0);
        Play(audio[0]);
        wrongEntry?.ShowItem();
    }

    private void FlashError()
    {
        t1PwdErrorTimer += GameLoop.StepSeconds;
        if (t1PwdErrorTimer < T1_PWD_ERROR_DUA) return;
        t1PwdErrorTimer = 0;
        displayErrorCount++;
        // Odd counts hide the slots and even ones show them.
        foreach (var slot in t1PwdList) slot.Object.Active = displayErrorCount % 2 == 0;
        if (displayErrorCount == Flashes) ClearEntry();
    }

    private void ClearEntry()
    {
        StopError();
        (isT1JudgingPwd, t1CurIndex, t1PwdTwinkleTimer) = (false, 0, 0);
        Array.Clear(t1InputPwd);
        // An empty slot wears the sign of the first button in the list.
        foreach (var slot in t1PwdList) slot.Sprite = Sign(t1MimaList[0]).Sprite;
        ShowSlots(t1PwdList.Length);
        LetPress(true);
    }

    private void StopError() => (isT1ShowingError, displayErrorCount) = (false, 0);

    private void LetPress(bool value)
    {
        foreach (var button in t1MimaList) button.ChangeRaycast(value);
    }

    private void Solve()
    {
        LetPress(false);
        isT1Playing = false;
        // Set before the sequence starts, so that StartBoard takes the solved branch even if
        // StandUp was never reached.
        t1!.stateValue = 1;
        t1CompleteCb?.ShowItem();
        // The straps open after 0.2 + 0.8 + 0.2 = 1.2 seconds, and she stands up 0.8 seconds
        // later.
        Sequence.Create(t1.Object)
            .AppendWait(0.2f)
            .Append(t1MimaBoard!.Rect.TweenScale(0, 0.8f))
            .AppendWait(0.2f)
            .AppendCall(() =>
            {
                ShowStraps(open: true);
                Play(audio[1]);
            })
            .AppendWait(0.8f)
            .AppendCall(StandUp);
    }

    private void ShowStraps(bool open)
    {
        pidaiClose!.Active = !open;
        pidaiOpen!.Active = open;
    }

    private void StandUp()
    {
        t1!.Object.Active = false;
        adapter.DisplayCtrlFadeImg(false);
        t1Zhentan?.Destroy();
        t1Zhentan = null;
        adapter.SwitchPlayerMove(true, false);
        Detective.Object.Active = true;
    }

    private static void Play(SoundClip? clip)
    {
        if (clip is not null) AudioManager.PlaySound(clip, false, 1);
    }
}
