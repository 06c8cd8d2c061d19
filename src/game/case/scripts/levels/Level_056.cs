using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Something White: it hunts guests who are awake, and a cupboard with five pictures that keeps its switch.</summary>
public sealed class Level_056 : CaseScript, IActionEvent<string[]>
{
    private const int LinenRoom = 1;

    private const float GHOST_PATH_DUA = 3;

    /// <summary>Long enough for a player who sees it rest to send the detective there from anywhere on the stairs.</summary>
    private const float GHOST_STAY_DUA = 6;

    /// <summary>The way of one step, and how near is near enough.</summary>
    private const float GHOST_CATCH_DETECTIVE_LENGTH = 2;

    private const float ZHENTAN_DIE_WAIT = 0.1f;
    private const float ZHENTAN_DIE_DUA = 3;
    private const float DIE_MOVE_Y = 300;

    private static readonly Vector2 GHOST_DEFAULT_POS = new(0, -130);
    private static readonly Vector2[] GHOST_PATHS = [new(305, 50), new(305, -310), new(-400, -130)];

    /// <summary>The way of a sheet: basket, drop, sun, iron, shelf.</summary>
    private readonly int[] t3CorrectPwd = [4, 2, 3, 1, 0];

    private bool isInSub2;
    private bool stopGhost;
    private int ghostPathIndex;

    /// <summary>0 on the way out, 1 on the way back.</summary>
    private int ghostPathCount;
    private float ghostPathTimer;
    private float ghostStayTimer;
    private Vector2 ghostPathOffset;
    private bool isGhostStaying;

    [Group, Count(5)] private Sprite[] t4PwdSps = [];

    /// <summary>The state of each is the number of its picture.</summary>
    [Group, Count(5)] private VoTrigger[] t4PwdBtns = [];

    /// <summary>The buttons as they are seen from the room.</summary>
    [Group, Count(5)] private Image[] farButtons = [];
    [Group("t4Completecb")] private VoTrigger t4CompleteCb = null!;

    /// <summary>Its state is 1 while guests are said to be asleep.</summary>
    [Group] private VoTrigger t4 = null!;

    /// <summary>Who hunts; who rests in the closet; and what shows that from afar.</summary>
    [Group, Count(3)] private SceneObject[] nvgui = [];

    /// <summary>Its state is 1 while the closet is taken.</summary>
    [Group] private VoTrigger t6 = null!;

    /// <summary>What lies over the room, and the picture that rises from it.</summary>
    [Group, Count(2)] private SceneObject[] zhentanDie = [];

    private RectTransform Ghost => nvgui[0].Rect;

    private Vector2 Waypoint => GHOST_PATHS[ghostPathIndex];

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        var number = Array.FindIndex(t4PwdBtns, button => button.Object == eventData.Pressed);
        if (number < 0) return;
        t4PwdBtns[number].stateValue = (t4PwdBtns[number].stateValue + 1) % t4PwdSps.Length;
        ShowPicture(number);
        if (!t4PwdBtns.Select(button => button.stateValue).SequenceEqual(t3CorrectPwd)) return;
        foreach (var button in t4PwdBtns) button.ChangeRaycast(false);
        t4CompleteCb.ShowItem();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!isInSub2 || stopGhost) return;
        if (t4.stateValue == 1 && !isGhostStaying) Patrol();
        else if (t4.stateValue == 0) Chase();
        if (isGhostStaying) Rest();
        KeepDepth();
    }

    [Call("enterSub0")]
    private void LeaveStairs() => isInSub2 = false;

    [Call("enterSub1")]
    private void EnterLinenRoom()
    {
        isInSub2 = false;
        for (var i = 0; i < t4PwdBtns.Length; i++) ShowPicture(i);
    }

    [Call("enterSub2")]
    private void EnterStairs()
    {
        SizeDetective(new Vector2(93, 93), new Vector2(0, 60));
        (isInSub2, stopGhost) = (true, false);
        Ghost.AnchoredPosition = GHOST_DEFAULT_POS;
        (ghostPathTimer, ghostStayTimer, ghostPathIndex) = (0, 0, 0);
        LeaveCage();
    }

    [Call("stopGhost")]
    private void StopGhost() => stopGhost = true;

    /// <summary>She is wrapped up, and wakes in the linen room.</summary>
    [Call("zhentanDie")]
    private void WrapDetective()
    {
        var (blackCover, dieRect) = (zhentanDie[0], zhentanDie[1]);
        var picture = dieRect.Need<Image>();
        nvgui[0].Active = false;
        stopGhost = true;
        adapter.SwitchPlayerMove(false, true);
        dieRect.Rect.AnchoredPosition = MiddleOfDetective();
        picture.Color = Rgba.White;
        blackCover.Active = true;
        // What is seen of her now is the picture, until she comes into the next room.
        Detective.ChangeColor(Rgba.White.WithAlpha(0));
        Sequence.Create(blackCover)
            .AppendWait(ZHENTAN_DIE_WAIT)
            .AppendCall(() => dieRect.Active = true)
            .Append(dieRect.Rect.TweenY(dieRect.Rect.AnchoredPosition.Y + DIE_MOVE_Y, ZHENTAN_DIE_DUA))
            .Join(picture.TweenAlpha(0, ZHENTAN_DIE_DUA))
            .AppendCall(() =>
            {
                blackCover.Active = dieRect.Active = false;
                // The player may have left by the map meanwhile, and even come back.
                if (isInSub2 && stopGhost) adapter.SwitchLevels(LinenRoom);
                adapter.SwitchPlayerMove(true, false);
            });
    }

    private void ShowPicture(int number) =>
        t4PwdBtns[number].Object.Need<Image>().Sprite = farButtons[number].Sprite = t4PwdSps[t4PwdBtns[number].stateValue];

    private Vector2 MiddleOfDetective() => Detective.Rect.AnchoredPosition + new Vector2(0, Detective.Rect.Height / 2);

    private void Patrol()
    {
        ghostPathTimer += GameLoop.StepSeconds;
        if (ghostPathTimer < GHOST_PATH_DUA)
        {
            Ghost.AnchoredPosition = (ghostPathCount == 0 ? GHOST_DEFAULT_POS : Waypoint) + (ghostPathOffset * ghostPathTimer);
            return;
        }

        ghostPathTimer = 0;
        if (ghostPathCount++ == 0) PlanLeg(Waypoint, GHOST_DEFAULT_POS);
        else EnterCage();
    }

    private void Rest()
    {
        ghostStayTimer += GameLoop.StepSeconds;
        if (ghostStayTimer < GHOST_STAY_DUA) return;
        (ghostStayTimer, ghostPathTimer) = (0, 0);
        ghostPathIndex = (ghostPathIndex + 1) % GHOST_PATHS.Length;
        LeaveCage();
    }

    private void Chase()
    {
        var way = MiddleOfDetective() - Ghost.AnchoredPosition;
        if (way.Length() < GHOST_CATCH_DETECTIVE_LENGTH) return;
        Ghost.AnchoredPosition += Vector2.Normalize(way) * GHOST_CATCH_DETECTIVE_LENGTH;
        Face(way.X < 0 ? -1 : 1);
    }

    private void EnterCage()
    {
        isGhostStaying = true;
        ShowCage(taken: true);
    }

    private void LeaveCage()
    {
        (isGhostStaying, ghostPathCount) = (false, 0);
        ShowCage(taken: false);
        PlanLeg(GHOST_DEFAULT_POS, Waypoint);
    }

    private void ShowCage(bool taken)
    {
        t6.stateValue = taken ? 1 : 0;
        nvgui[0].Active = !taken;
        nvgui[1].Active = nvgui[2].Active = taken;
    }

    private void PlanLeg(Vector2 from, Vector2 to)
    {
        ghostPathOffset = (to - from) / GHOST_PATH_DUA;
        Face(to.X < from.X ? -1 : 1);
    }

    private void Face(float side) => nvgui[0].Children[0].Rect.Scale = new Vector2(side, 1);

    /// <summary>Whoever stands lower in the picture is nearer.</summary>
    private void KeepDepth()
    {
        var (ghost, figure) = (nvgui[0], Detective.Object);
        var isNearer = ghost.Rect.AnchoredPosition.Y - (ghost.Rect.Height / 2) < figure.Rect.AnchoredPosition.Y;
        if (isNearer == ghost.SiblingIndex > figure.SiblingIndex) return;
        if (isNearer) ghost.ToFront();
        else ghost.SiblingIndex = figure.SiblingIndex;
    }
}
