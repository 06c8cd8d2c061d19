using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The wet umbrella: a mole looks out of one hole after another, and each time that he is hit he is quicker.</summary>
public sealed class Level_037 : CaseScript, IActionEvent<object[]>, IActionEvent
{
    private const int HitsToWin = 5;

    /// <summary>Under the hat in the ninth hole somebody sleeps.</summary>
    private const int OpenHoles = 8;
    private const int AllHoles = 9;
    private const string SkipName = "HintSkip";

    private const float SniggerInterval = 3;
    private const float StartY = -250;
    private const float UpY = -90;
    private const float DownY = -270;
    private const float DizzySinkTime = 0.55f;

    private const float StrikeAngle = 120;
    private const float StrikeTime = 0.1f;
    private const float RestTime = 0.45f;
    private const float LiftTime = 0.25f;

    // Seconds at the beginning, and how much less with every hit.
    private const float updownTime = 0.2f;
    private const float accUpDwon = 0.04f;
    private const float showInterval = 1;
    private const float accShow = 0.13f;
    private const float changePlaceInterval = 2;
    private const float accChangePlace = 0.4f;

    /// <summary>Turned by a strike, the hammer lands beside its grip.</summary>
    private static readonly Vector2 GripOffset = new(30);
    private static readonly Vector2 ParkingPlace = new(300, 100);

    private Graphic chuizi = null!;
    private Skeleton moleT = null!;
    private Skeleton yun = null!;
    private Skeleton? moleC;

    /// <summary>Counts the hits in its state.</summary>
    private VoTrigger moleDeadBody = null!;

    /// <summary>Where the player strikes; the state tells whether the mole can be hit there.</summary>
    private List<VoTrigger> knockList = [];
    private List<VoTrigger> showList = [];
    private List<SceneObject> moleDeadBodyList = [];

    /// <summary>The same count beside the holes.</summary>
    private List<SceneObject> cups = [];
    private SoundClip? dayun;
    private SoundClip? smail;

    private bool setData;
    private bool win;
    private bool changeMolePlace;
    private float changePlaceTimer;
    private float moleCTimer;
    private int showSeat;
    private Sequence? chuiziSeq;
    private Sequence? moveMole;

    private int Hits => moleDeadBody.stateValue;

    public override void OnUpdate()
    {
        if (!setData || win) return;
        if (changeMolePlace && (changePlaceTimer += GameLoop.StepSeconds) > changePlaceInterval - (accChangePlace * Hits))
        {
            changePlaceTimer = 0;
            RandowChangeMolePlace();
        }

        if (moleC is null || (moleCTimer += GameLoop.StepSeconds) <= SniggerInterval) return;
        moleCTimer = 0;
        Snigger(moleC);
    }

    /// <summary>Lets the game begin, or go on. The rascals sit at tea; the cups beside the holes count like them.</summary>
    [Call]
    private void Begin(
        Graphic hammer,
        Skeleton? rascal,
        Skeleton mole,
        Skeleton stars,
        VoTrigger hits,
        [Count(AllHoles)] VoTrigger[] zones,
        [Count(AllHoles)] VoTrigger[] holes,
        [Count(HitsToWin)] SceneObject[] rascals,
        SoundClip? bonk,
        SoundClip? snigger,
        [Count(HitsToWin)] SceneObject[] counters)
    {
        if (!setData)
        {
            (chuizi, moleC, moleT, yun, moleDeadBody) = (hammer, rascal, mole, stars, hits);
            (knockList, showList, moleDeadBodyList, cups) = ([.. zones], [.. holes], [.. rascals], [.. counters]);
            (dayun, smail) = (bonk, snigger);
            if (moleC is not null) moleC.Object.Active = true;
            yun.Object.Active = false;
            moleT.Object.Active = false;
            // The game may have been closed while a mole was up.
            knockList.ForEach(zone => zone.stateValue = 0);
            setData = true;
        }

        if (Hits >= HitsToWin) Win();
        changePlaceTimer = 0;
        changeMolePlace = true;
    }

    /// <summary>The player strikes at a hole, or has had enough.</summary>
    [Call]
    private void Strike([Caller] VoTrigger trigger)
    {
        if (!setData) return;
        if (trigger.Object.Name == SkipName)
        {
            Win();
        }
        else if (trigger.stateValue == 1)
        {
            trigger.stateValue = 0;
            PlayChuiziAnim(trigger.Rect.WorldPosition);
            KnockOut();
        }
        else
        {
            PlayChuiziAnim(Fingers.Current.Position);
        }
    }

    /// <summary>Figures out of sight keep still.</summary>
    private static void Play(Skeleton figure, MoleAnimName first, MoleAnimName? then = null)
    {
        if (!figure.Object.ActiveInTree) return;
        figure.Puppet.Play(first.ToString(), loop: then is null);
        if (then is { } next) figure.Puppet.Queue(next.ToString(), loop: true);
    }

    private static void Snigger(Skeleton mole) => Play(mole, MoleAnimName.touxiao, MoleAnimName.idle);

    private void Win()
    {
        win = true;
        if (moleC is not null) moleC.Object.Active = false;
    }

    private void RandowChangeMolePlace()
    {
        changeMolePlace = false;
        moveMole?.Kill();
        knockList[showSeat].stateValue = 0;
        showSeat = Dice.Current.Range(0, OpenHoles);
        var zone = knockList[showSeat];
        zone.stateValue = 1;
        moleT.Object.SetParent(showList[showSeat].Object, keepPlace: false);
        moleT.Rect.AnchoredPosition = new Vector2(0, StartY);
        moleT.Object.Active = true;
        Play(moleT, MoleAnimName.idle);

        var moveTime = updownTime - (accUpDwon * Hits);
        moveMole = Sequence.Create(moleT.Object)
            .Append(moleT.Rect.TweenY(UpY, moveTime))
            .AppendCall(Laugh)
            .AppendWait(showInterval - (accShow * Hits))
            .AppendCall(() => zone.stateValue = 0)
            .Append(moleT.Rect.TweenY(DownY, moveTime))
            .AppendCall(MoleGone);
    }

    /// <summary>Nobody hears him while the player looks elsewhere.</summary>
    private void Laugh()
    {
        Snigger(moleT);
        if (smail is not null && moleT.Object.ActiveInTree) adapter.PlaySound(smail, false, 1);
    }

    private void KnockOut()
    {
        moveMole?.Kill();
        moleT.Rect.AnchoredPosition = new Vector2(0, UpY);
        yun.Object.Active = true;
        moveMole = Sequence.Create(moleT.Object)
            .AppendWait(StrikeTime)
            .AppendCall(CountHit)
            .AppendWait(RestTime)
            .Append(moleT.Rect.TweenY(DownY, DizzySinkTime))
            .AppendCall(MoleGone);
    }

    private void CountHit()
    {
        if (smail is not null) adapter.StopSound(smail);
        if (dayun is not null) adapter.PlaySound(dayun, false, 1);
        Play(moleT, MoleAnimName.yun);
        Play(yun, MoleAnimName.yun);
        moleDeadBody.stateValue++;
        foreach (var item in moleDeadBodyList.Take(Hits).Concat(cups.Take(Hits))) item.Active = true;
        if (Hits >= HitsToWin) Win();
    }

    private void MoleGone()
    {
        yun.Object.Active = false;
        moleT.Object.Active = false;
        changeMolePlace = true;
    }

    /// <summary>Strikes at a place in the world. Whoever strikes again doesn't have to wait for the hammer.</summary>
    private void PlayChuiziAnim(Vector2 place)
    {
        chuiziSeq?.Kill();
        var hammer = chuizi.Rect;
        hammer.Rotation = 0;
        hammer.WorldPosition = place;
        hammer.AnchoredPosition += GripOffset;
        chuiziSeq = Sequence.Create(chuizi.Object)
            .Append(hammer.TweenRotation(StrikeAngle, StrikeTime))
            .AppendWait(RestTime)
            .Append(hammer.TweenRotation(0, LiftTime))
            .AppendCall(() => hammer.AnchoredPosition = ParkingPlace);
    }
}
