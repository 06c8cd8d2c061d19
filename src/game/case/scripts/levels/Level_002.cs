using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The ticking suitcase: a clock that runs down and threatens nothing.</summary>
public sealed class Level_002 : CaseScript, IActionEvent<object[]>
{
    private const int maxSecond = 600;

    /// <summary>Tens of minutes, minutes, tens of seconds, seconds.</summary>
    private Image?[] digits = [];
    private Sprite[] numberImages = [];
    private float remianTime;
    private bool begin;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!begin || remianTime <= 0) return;
        remianTime -= (float)GameLoop.StepSeconds;
        SetTimeImages((int)remianTime);
    }

    [Call("boomTime")]
    private void StartClock([Caller] VoTrigger clock, VoTrigger zero, [Count(10)] Sprite[] numbers)
    {
        digits = [.. Enumerable.Range(1, 4).Select(place => clock.Object.Children.FirstOrDefault(child => child.Name == $"number{place}")?.Graphic as Image)];
        numberImages = numbers;
        // What has run down doesn't start again when the player comes back.
        remianTime = zero.stateValue > 0 ? 0 : maxSecond;
        SetTimeImages((int)remianTime - 1);
        begin = true;
    }

    private void SetTimeImages(int time)
    {
        time = Math.Clamp(time, 0, 3599);
        int[] shown = [time / 600, time / 60 % 10, time % 60 / 10, time % 10];
        for (var i = 0; i < digits.Length; i++)
        {
            if (digits[i] is { } image && shown[i] < numberImages.Length) image.Sprite = numberImages[shown[i]];
        }
    }
}
