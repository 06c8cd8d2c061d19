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
    [Group, Count(4)] private VoTrigger[] t3PwdBtns = [];

    /// <summary>The digits as they are seen from the room.</summary>
    [Group, Count(4)] private Image[] farDigits = [];
    [Group("t3PwdSprites"), Count(Digits)] private Sprite[] t3PwdNumberSps = [];
    [Group("t3Completecb")] private VoTrigger t3CompleteCb = null!;

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (eventData.IsTakenAway || Array.Find(t3PwdBtns, wheel => wheel.Object == eventData.Pressed) is not { } pressed) return;
        pressed.stateValue = (pressed.stateValue + (Pull.Down < 0 ? Digits - 1 : 1)) % Digits;
        ShowDigit(pressed);
        if (!t3PwdBtns.Select(wheel => wheel.stateValue).SequenceEqual(t3CorrectPwd)) return;
        t3CompleteCb.ShowItem();
        foreach (var wheel in t3PwdBtns) wheel.ChangeRaycast(false);
    }

    /// <summary>A saved game knows the digits, but not their pictures.</summary>
    [Call("refreshT3Number")]
    private void ShowDigits() => Array.ForEach(t3PwdBtns, ShowDigit);

    private void ShowDigit(VoTrigger wheel)
    {
        if (wheel.Object.Children.FirstOrDefault()?.Graphic is not Image image) return;
        image.Sprite = farDigits[Array.IndexOf(t3PwdBtns, wheel)].Sprite = t3PwdNumberSps[wheel.stateValue];
        image.SetNativeSize();
    }
}
