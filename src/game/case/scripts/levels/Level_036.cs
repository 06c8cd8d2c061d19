using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Ask the chimneys: a box with two knobs, two chimneys that puff its order, and three pots whose shadows make a cat.</summary>
public sealed class Level_036 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const int LeftPushes = 3;
    private const int RightPushes = 2;

    // Seconds of the smoke's pattern: each puff is there for one step and gone for the next.
    private const float beginDelay = 0.8f;
    private const float yanqiuInterval = 0.6f;
    private const float endDelay = 1;
    private const int Steps = 2 * (LeftPushes + RightPushes);

    /// <summary>A puff leaves its chimney small.</summary>
    private const float SmallPuff = 0.4f;
    private const float PuffTime = 0.35f;

    /// <summary>Where the pots stand, from the middle of the sill.</summary>
    private static readonly float[] potXArr = [-197, 0, 197];

    private readonly Dictionary<int, SceneObject> touyingDic = [];

    // The knobs count in their states how often they were pushed.
    private VoTrigger? lSuoT;
    private VoTrigger? rSuoT;
    private VoTrigger? suoErrorT;
    private VoTrigger? suoCorrectT;

    /// <summary>The smoke, seen from near and from the room.</summary>
    private List<SceneObject> lYanqiu = [];
    private List<SceneObject> rYanqiu = [];
    private bool beginYanqiu;
    private int yanqiuCount;
    private float yanqiuTimer;

    /// <summary>From left to right; a pot's state is its place.</summary>
    private List<VoTrigger> pots = [];
    private VoTrigger? potCorrectT;
    private SoundClip? potChangeClip;
    private float defaultPotY;
    private float defaultTouyingY;

    public override void OnUpdate()
    {
        if (beginYanqiu) YanqiuAnim();
    }

    [Call("suoInit")]
    private void TakeLock(VoTrigger left, VoTrigger right, VoTrigger error, VoTrigger correct) =>
        (lSuoT, rSuoT, suoErrorT, suoCorrectT) = (left, right, error, correct);

    [Call("lSuo")]
    private void PushLeft() => HandleSuo(lSuoT);

    [Call("rSuo")]
    private void PushRight() => HandleSuo(rSuoT);

    /// <param name="balls">The left ball and the right one, by turns.</param>
    [Call("yanqiuInit")]
    private void TakeSmoke(SceneObject[] balls) =>
        (lYanqiu, rYanqiu) = ([.. balls.Where((_, i) => i % 2 == 0)], [.. balls.Where((_, i) => i % 2 == 1)]);

    [Call("beginYanqiu")]
    private void BeginSmoke()
    {
        RestartYanqiu();
        beginYanqiu = true;
    }

    [Call("stopYanqiu")]
    private void StopSmoke() => beginYanqiu = false;

    private static int Identity(VoTrigger pot) => pot.Object.Children[0].Need<VoTrigger>().stateValue;

    private static void Show(List<SceneObject> balls, bool shown)
    {
        foreach (var ball in balls)
        {
            ball.Active = shown;
            if (!shown) continue;
            ball.Rect.Scale = new Vector2(SmallPuff);
            ball.Rect.TweenScale(1, PuffTime).SetEase(Ease.OutBack);
        }
    }

    /// <summary>The left knob three times, then the right one twice. Anything else starts anew.</summary>
    private void HandleSuo(VoTrigger? pushed)
    {
        if (lSuoT is null || rSuoT is null || pushed is null) return;
        pushed.stateValue++;
        var (left, right) = (lSuoT.stateValue, rSuoT.stateValue);
        if (left > LeftPushes || right > RightPushes || (right > 0 && left < LeftPushes))
        {
            lSuoT.stateValue = rSuoT.stateValue = 0;
            suoErrorT?.ShowItem();
        }
        else if (right == RightPushes)
        {
            suoCorrectT?.ShowItem();
        }
    }

    private void YanqiuAnim()
    {
        yanqiuTimer += GameLoop.StepSeconds;
        for (; yanqiuCount < Steps && yanqiuTimer >= beginDelay + (yanqiuInterval * yanqiuCount); yanqiuCount++)
        {
            var puffs = yanqiuCount % 2 == 0;
            var isLeft = yanqiuCount < 2 * LeftPushes;
            Show(lYanqiu, puffs && isLeft);
            Show(rYanqiu, puffs && !isLeft);
        }

        if (yanqiuTimer >= beginDelay + (yanqiuInterval * Steps) + endDelay) RestartYanqiu();
    }

    private void RestartYanqiu()
    {
        Show(lYanqiu, false);
        Show(rYanqiu, false);
        (yanqiuCount, yanqiuTimer) = (0, 0);
    }

    [Call("potInit")]
    private void TakePots([Count(3)] VoTrigger[] all, [Count(3)] VoTrigger[] shadows, VoTrigger correct, SoundClip? change)
    {
        (pots, potCorrectT, potChangeClip) = ([.. all], correct, change);
        touyingDic.Clear();
        foreach (var shadow in shadows)
        {
            touyingDic[shadow.stateValue] = shadow.Object;
            defaultTouyingY = shadow.Rect.LocalPosition.Y;
        }

        // Whoever closed the game with a pot in hand left it in the air; the others stand on the sill.
        if (pots.Count > 0) defaultPotY = pots.Min(pot => pot.Rect.LocalPosition.Y);
        // A saved game knows the pots' places, but not where their shadows fall.
        PlacePots();
    }

    [Call("potChange")]
    private void ChangePots([Caller] VoTrigger target, VoTrigger dragged)
    {
        var changes = target.stateValue != dragged.stateValue;
        (target.stateValue, dragged.stateValue) = (dragged.stateValue, target.stateValue);
        PlacePots();
        if (!changes) return;
        if (potChangeClip is not null) AudioManager.PlaySound(potChangeClip, false, 1);
        if (pots.TrueForAll(pot => pot.stateValue == Identity(pot))) HandlePotCorrect();
    }

    [Call("potSkip")]
    private void SkipPots()
    {
        foreach (var pot in pots) pot.stateValue = Identity(pot);
        PlacePots();
        HandlePotCorrect();
    }

    private void PlacePots()
    {
        pots.Sort((a, b) => a.stateValue.CompareTo(b.stateValue));
        foreach (var pot in pots)
        {
            var x = potXArr[pot.stateValue];
            pot.Rect.LocalPosition = new Vector2(x, defaultPotY);
            if (touyingDic.TryGetValue(Identity(pot), out var shadow)) shadow.Rect.LocalPosition = new Vector2(x, defaultTouyingY);
        }
    }

    private void HandlePotCorrect()
    {
        foreach (var pot in pots) pot.ChangeRaycast(false);
        potCorrectT?.ShowItem();
    }
}
