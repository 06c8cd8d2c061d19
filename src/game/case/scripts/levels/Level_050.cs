using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The hamster engine: a claw that swings over toys, a pad of nine keys, and fog in which two places can be seen.</summary>
public sealed class Level_050 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const string SpecialPrize = "ZJ_t_cangshu";
    private const string Code = "285";

    private const float ClawStep = 8;
    private const float LeftEnd = -190;
    private const float RightEnd = 211;

    /// <summary>A prize that is as far from the claw stays where it is.</summary>
    private const float Reach = 45;
    private const float FarScale = 0.25f;
    private const float DropWay = 180;
    private const float ComeOutWay = 130;
    private const float ComeOutTime = 0.3f;
    private const float Vanished = 0.001f;

    /// <summary>Far enough for the hoops around the fire.</summary>
    private const float Sight = 290;

    private RectTransform? zhuaGuang;
    private ClawState zhuaGuanState;

    /// <summary>Where the claw was moved to.</summary>
    private Vector2 zhuaGuanpoinstion;
    private bool iszhuaguangmoveRight = true;

    /// <summary>Shown when the claw is back at the left end.</summary>
    private SceneObject? zhuaEndingGb;

    /// <summary>The digits so far.</summary>
    private string s3_pwd = "";

    private FogCtrl? fogCtrl;
    private bool isFogInit;

    /// <summary>The room with the fog, the fire in it, and what has the state 0 as long as the fans stand still.</summary>
    [Group, Count(3)] private SceneObject[] forg = [];

    /// <summary>The arm, which goes from left to right; its hand, which falls and rises; and the claw as it is seen from the fair.</summary>
    [Group, Count(3)] private RectTransform[] claw = [];

    private enum ClawState
    {
        Stopped,
        Swinging,
        Returning,
    }

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        fogCtrl = ResourcesUtils.Load<Template>(ResourcesType.common, DecodeCommon.FOG_CTRL_PATH)!.Create(forg[0]).Need<FogCtrl>();
        fogCtrl.InitLayout();
        fogCtrl.Radius = Sight;
        fogCtrl.Object.Active = false;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        MoveClaw();
        if (claw is [var arm, var hand, var far]) far.AnchoredPosition = new Vector2(arm.AnchoredPosition.X, hand.AnchoredPosition.Y) * FarScale;
        MoveFog();
    }

    /// <param name="command">0 stops the claw, 1 lets it swing, 2 takes it back to the left end, and 3 lets it swing from where it was put.</param>
    /// <param name="thing">The claw; on its way back, what is shown at the end.</param>
    [Call("zhuagan_init")]
    private void Drive(string command, SceneObject thing)
    {
        if (command == "2")
        {
            (zhuaGuanState, zhuaEndingGb) = (ClawState.Returning, thing);
            return;
        }

        if (zhuaGuang is null || command == "3") (zhuaGuang, zhuaGuanpoinstion) = (thing.Rect, thing.Rect.LocalPosition);
        if (command == "3") iszhuaguangmoveRight = true;
        zhuaGuanState = command == "0" ? ClawState.Stopped : ClawState.Swinging;
    }

    /// <summary>Takes the nearest prize. Those that were taken before a game was closed lie hidden among the others.</summary>
    /// <param name="container">Holds the prizes.</param>
    /// <param name="claw">Its state becomes 0 for none, 1 for any prize, and 2 for the one that matters.</param>
    /// <param name="holder">Carries the prize.</param>
    /// <param name="done">Shown whatever came of it.</param>
    /// <param name="stock">Hidden with the last prize.</param>
    [Call("wawa_zhua")]
    private void Grab([Caller] VoTrigger container, VoTrigger claw, SceneObject holder, SceneObject done, SceneObject stock)
    {
        SceneObject[] prizes = [.. container.Object.Children.Where(prize => prize.Active)];
        if (prizes.Length == 0) return;
        var place = container.Rect.ToLocal(claw.Rect.WorldPosition).X;
        var nearest = prizes.MinBy(Distance)!;
        claw.stateValue = 0;
        if (Distance(nearest) < Reach)
        {
            nearest.SetParent(holder, keepPlace: false);
            nearest.Rect.LocalPosition = Vector2.Zero;
            claw.stateValue = nearest.Name == SpecialPrize ? 2 : 1;
            // The machine as it is seen from afar lacks it, too.
            nearest.Need<VoTrigger>().stateValue = 1;
            if (prizes.Length == 1) stock.Active = false;
        }

        done.Active = true;

        float Distance(SceneObject prize) => MathF.Abs(prize.Rect.LocalPosition.X - place);
    }

    /// <param name="claw">Its state tells what it has caught.</param>
    /// <param name="missed">Shown when that is nothing.</param>
    /// <param name="holder">Carries the prize.</param>
    /// <param name="special">Comes out below when it is the prize that matters.</param>
    /// <param name="caught">Shown when it is any prize.</param>
    [Call("wawa_zhuaending")]
    private void Deliver([Caller] VoTrigger claw, SceneObject missed, SceneObject holder, SceneObject special, SceneObject caught)
    {
        switch (claw.stateValue)
        {
            case 0:
                missed.Active = true;
                break;
            case 1:
                Drop(holder, 0.8f);
                caught.Active = true;
                break;
            case 2:
                Drop(holder, 1);
                caught.Active = special.Active = true;
                Sequence.Create(special)
                    .AppendWait(1)
                    .Append(special.Rect.TweenY(special.Rect.AnchoredPosition.Y + ComeOutWay, ComeOutTime))
                    .Join(special.Rect.TweenScale(1, ComeOutTime));
                break;
        }
    }

    /// <summary>Puts away what the claw has delivered.</summary>
    [Call("*clean_wawajiedian*")]
    private void Clear([Caller] VoTrigger holder)
    {
        foreach (var prize in holder.Object.Children.Reverse().ToArray())
        {
            prize.SetParent(adapter.GetCtrlPanel().Object, keepPlace: false);
            prize.Active = false;
        }
    }

    /// <param name="key">Shown, so that it asks whether the digits are right.</param>
    /// <param name="digit">What the key says.</param>
    [Call("s3_n?")]
    private void Press([Caller] VoTrigger key, string digit)
    {
        s3_pwd = s3_pwd.Length == Code.Length ? digit : s3_pwd + digit;
        key.ShowItem();
    }

    /// <param name="solved">Shown when the digits are right.</param>
    /// <param name="digits">The places of the digits.</param>
    /// <param name="asked">Hidden, so that it can ask again.</param>
    /// <param name="mistake">Shown when they are wrong.</param>
    [Call("s3_check_pwd")]
    private void Judge([Caller] VoTrigger solved, [Count(3)] TextBlend[] digits, VoTrigger asked, SceneObject mistake)
    {
        for (var i = 0; i < digits.Length; i++) digits[i].text = i < s3_pwd.Length ? s3_pwd[i..(i + 1)] : "";
        if (s3_pwd == Code) solved.ShowItem();
        else if (s3_pwd.Length == Code.Length) mistake.Active = true;
        asked.HideItem();
    }

    /// <summary>After a mistake.</summary>
    [Call("s3_cuowu")]
    private void ClearMistake([Count(3)] TextBlend[] digits) => ClearDigits(digits);

    [Call("s3_clear")]
    private void ClearDigits([Count(3)] TextBlend[] digits)
    {
        foreach (var digit in digits) digit.text = "";
    }

    private static void Drop(SceneObject holder, float seconds)
    {
        // Whoever had a hint do it gets the prize without the claw.
        if (holder.Children.FirstOrDefault()?.Rect is not { } prize) return;
        prize.TweenY(prize.AnchoredPosition.Y - DropWay, seconds);
        prize.TweenScale(Vanished, 1);
    }

    private static RectTransform Mark(string name, SceneObject parent, float height)
    {
        var mark = new SceneObject(name, parent).Rect;
        mark.AnchoredPosition = new Vector2(0, height);
        return mark;
    }

    private void MoveClaw()
    {
        if (zhuaGuang is not { } claw) return;
        switch (zhuaGuanState)
        {
            case ClawState.Swinging when iszhuaguangmoveRight && claw.LocalPosition.X <= RightEnd:
                Step(claw, ClawStep);
                break;
            case ClawState.Swinging:
                Step(claw, -ClawStep);
                iszhuaguangmoveRight = claw.LocalPosition.X < LeftEnd;
                break;
            case ClawState.Returning:
                iszhuaguangmoveRight = false;
                if (claw.LocalPosition.X > LeftEnd) Step(claw, -ClawStep);
                if (claw.LocalPosition.X > LeftEnd || zhuaEndingGb is not { } shown) break;
                zhuaEndingGb = null;
                shown.Active = true;
                break;
        }
    }

    private void Step(RectTransform claw, float way)
    {
        zhuaGuanpoinstion.X += way;
        claw.LocalPosition = zhuaGuanpoinstion;
    }

    private void MoveFog()
    {
        if (fogCtrl is null) return;
        var (sub1, huoQuan, connectDian) = (forg[0], forg[1], forg[2].Need<VoTrigger>());
        if (!isFogInit)
        {
            fogCtrl.Init(Mark("tempP", Detective.Object, 0), Mark("huoquanTmp", huoQuan, 40));
            isFogInit = true;
        }

        if (!sub1.ActiveInTree) return;
        fogCtrl.Object.Active = connectDian.stateValue == 0;
        if (fogCtrl.Object.Active) fogCtrl.OnUpdate();
    }
}
