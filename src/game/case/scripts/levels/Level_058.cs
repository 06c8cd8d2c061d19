using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>What Timo counted: a lock of four wheels, each with the digits 0 to 9.</summary>
public sealed class Level_058 : CaseScript, IActionEvent<string[]>
{
    private const int Digits = 10;

    /// <summary>Umbrellas, hats, boots and cats.</summary>
    private readonly int[] t3CorrectPwd = [4, 6, 8, 1];

    /// <summary>A wheel's state is its digit, and its first child shows it.</summary>
    private VoTrigger[] t3PwdBtns = [];
    private Sprite[] t3PwdNumberSps = [];
    private VoTrigger? t3CompleteCb;

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        t3PwdNumberSps = [.. obj.GetObjInHelpCtrl<Sprite>("t3PwdSprites", 0).OfType<Sprite>()];
        t3PwdBtns = [.. obj.GetObjInHelpCtrl<VoTrigger>("t3PwdBtns", 0).OfType<VoTrigger>()];
        t3CompleteCb = obj.GetObjInHelpCtrl<VoTrigger>("t3Completecb", 0).FirstOrDefault();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (Array.Find(t3PwdBtns, wheel => wheel.Object == eventData.Pressed) is not { } pressed) return;
        pressed.stateValue = (pressed.stateValue + 1) % Digits;
        ShowDigit(pressed);
        if (!t3PwdBtns.Select(wheel => wheel.stateValue).SequenceEqual(t3CorrectPwd)) return;
        t3CompleteCb?.ShowItem();
        foreach (var wheel in t3PwdBtns) wheel.ChangeRaycast(false);
    }

    /// <summary>A saved game knows the digits, but not their pictures.</summary>
    [Call("refreshT3Number")]
    private void ShowDigits() => Array.ForEach(t3PwdBtns, ShowDigit);

    private void ShowDigit(VoTrigger wheel)
    {
        if (wheel.Object.Children.FirstOrDefault()?.Graphic is not Image image || wheel.stateValue >= t3PwdNumberSps.Length) return;
        image.Sprite = t3PwdNumberSps[wheel.stateValue];
        image.SetNativeSize();
    }
}
