using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Room 309: a pad for three digits, another for four, and two moons that turn away from the peepholes behind them.</summary>
public sealed class Level_045 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    /// <summary>What the peepholes show, in the order of the dots.</summary>
    private const string s2_code = "5182";

    /// <summary>What comes after 308.</summary>
    private const string s3_code = "309";

    private const float Quarter = 90;
    private const float QuarterTime = 0.3f;

    private string s2_pwd = "";
    private string s3_pwd = "";
    private Tween? turning;

    /// <summary>Shown when four digits were wrong.</summary>
    [Group("sence_sound_01")] private VoTrigger s2_wrong = null!;

    /// <summary>Shown when three digits were wrong.</summary>
    [Group("sence_sound_03")] private VoTrigger s3_wrong = null!;

    /// <param name="asks">Shown, so that it asks whether the digits are right.</param>
    /// <param name="sign">What stands on the key.</param>
    [Call("s2_n*")]
    private void PressFour([Caller] VoTrigger asks, string sign)
    {
        s2_pwd = Add(s2_pwd, sign, s2_code);
        asks.ShowItem();
    }

    /// <inheritdoc cref="PressFour"/>
    [Call("s3_n*")]
    private void PressThree([Caller] VoTrigger asks, string sign)
    {
        s3_pwd = Add(s3_pwd, sign, s3_code);
        asks.ShowItem();
    }

    [Call("s2_clear")]
    private void ClearFour([Caller] VoTrigger display) => display.Object.Need<TextBlend>().text = s2_pwd = "";

    [Call("s2_check_pwd")]
    private void JudgeFour([Caller] VoTrigger solved, TextBlend display)
    {
        display.text = s2_pwd;
        if (s2_pwd == s2_code)
        {
            solved.ShowItem();
        }
        else if (s2_pwd.Length == s2_code.Length)
        {
            display.text = s2_pwd = "";
            s2_wrong.ShowItem();
        }
    }

    [Call("s3_check_pwd")]
    private void JudgeThree([Caller] VoTrigger solved, [Count(3)] TextBlend[] displays)
    {
        for (var i = 0; i < displays.Length; i++) displays[i].text = i < s3_pwd.Length ? s3_pwd[i..(i + 1)] : "";
        if (s3_pwd == s3_code)
        {
            solved.ShowItem();
        }
        else if (s3_pwd.Length == s3_code.Length)
        {
            ClearThree(displays);
            s3_wrong.ShowItem();
        }
    }

    [Call("s3_clear")]
    private void ClearThree([Count(3)] TextBlend[] displays)
    {
        s3_pwd = "";
        foreach (var display in displays) display.text = "";
    }

    /// <summary>Turns covers by a quarter, the way they or their knob are pulled. Whoever is quicker than they are sees the last turn end at once, so none is lost or left half done.</summary>
    /// <param name="turned">Shown when all have arrived.</param>
    [Call("aniu_anim_?")]
    private void Turn([Caller] VoTrigger turned, SceneObject[] covers)
    {
        turning?.SkipTo(QuarterTime);
        var quarter = Pull.Round < 0 ? Quarter : -Quarter;
        var turns = Sequence.Create(turned.Object);
        foreach (var cover in covers) turns.Join(cover.Rect.TweenRotation(quarter, QuarterTime, BrassKey.Engine.Motion.Turn.Added));
        turning = turns.OnComplete(turned.ShowItem);
    }

    /// <summary>A game that was closed while they turned goes on with covers that stand straight.</summary>
    [Call("aniuInit")]
    private void Straighten(SceneObject[] covers)
    {
        foreach (var cover in covers) cover.Rect.Rotation = MathF.Round(cover.Rect.Rotation / Quarter) * Quarter;
    }

    [Call("t6")]
    private void OpenLeft([Caller] VoTrigger asked, VoTrigger cover, VoTrigger left, VoTrigger right) => Open(asked, cover, left, right);

    [Call("t8")]
    private void OpenRight([Caller] VoTrigger asked, VoTrigger cover, VoTrigger right, VoTrigger left) => Open(asked, cover, left, right);

    private static string Add(string entry, string sign, string code) => entry.Length < code.Length ? entry + sign : sign;

    /// <summary>Lets the holes be touched that the cover leaves free; it hides both while it stands upright.</summary>
    private static void Open(VoTrigger asked, VoTrigger cover, VoTrigger left, VoTrigger right)
    {
        var angle = MathF.Round(cover.Rect.Rotation);
        left.ChangeRaycast(angle is 180 or 270);
        right.ChangeRaycast(angle is 180 or 90);
        asked.HideItem();
    }
}
