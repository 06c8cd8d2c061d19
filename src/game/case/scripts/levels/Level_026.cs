/*
 * Collects key presses into one number, held in the display's state, with a cloned digit picture
 * for each press. TakePhone must run first: it hands over the keys and display and rebuilds the
 * pictures from a saved state. Dial appends digits until there are five; the right number then
 * shows the completion trigger, while a wrong one sets a flag that lets OnUpdate blink the digits
 * and clear them.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Who calls at ten: a telephone that takes five digits at a time.</summary>
public sealed class Level_026 : CaseScript, IActionEvent<object[]>, IActionEvent<int[]>
{
    /// <summary>From the finger with the most jam on it to the one with the least.</summary>
    private const int correctNumbers = 72941;

    /// <summary>
    /// Keys dial from 1 upwards, so no number starts with 0 and reaching 10000 means the fifth
    /// digit is in.
    /// </summary>
    private const int SmallestWholeNumber = 10000;
    private const float errorInterval = 0.2f;
    private const int BlinkSteps = 8;

    private const float KeyTravel = 8;
    private const float KeyTime = 0.12f;

    private readonly List<VoTrigger> buttons = [];

    /// <summary>Its state is what was dialled so far, its children show that.</summary>
    private VoTrigger? haomaView;
    private VoTrigger? completeTrigger;
    private bool displayError;
    private int displayCount;
    private float timer;

    public override void OnUpdate()
    {
        if (displayError) Blink();
    }

    [Call("phoneInit")]
    private void TakePhone([Caller] VoTrigger solved, VoTrigger display, VoTrigger[] keys)
    {
        (completeTrigger, haomaView) = (solved, display);
        (displayError, displayCount, timer) = (false, 0, 0);
        buttons.Clear();
        buttons.AddRange(keys);
        var isSolved = solved.stateValue != 0;
        // Whoever left while a wrong number blinked begins a new one.
        if (!isSolved && display.stateValue >= SmallestWholeNumber) display.stateValue = 0;
        ClearPictures(display);
        ChangeButtonRaycast(!isSolved);
        // Zero means nothing was dialled; its text "0" would ask for key -1 below.
        if (display.stateValue == 0) return;
        foreach (var digit in display.stateValue.ToString(CultureInfo.InvariantCulture)) CopyNumberToHaomaView(digit - '1');
    }

    /// <param name="key">Counted from 0, which dials 1.</param>
    [Call]
    private void Dial(int key)
    {
        if (haomaView is null) return;
        // Keys come back at once only while digits are missing. After the fifth they stay off
        // until the blinking ends, or for good if the number was right.
        ChangeButtonRaycast(false);
        var face = Face(buttons[key]).Rect;
        face.AnchoredPosition = new Vector2(0, -KeyTravel);
        face.TweenY(0, KeyTime);
        CopyNumberToHaomaView(key);
        // With 72 dialled, key 8 gives 72 * 10 + 8 + 1 = 729.
        haomaView.stateValue = (haomaView.stateValue * 10) + key + 1;
        if (haomaView.stateValue >= SmallestWholeNumber) HandlePhoneResult(haomaView.stateValue);
        else ChangeButtonRaycast(true);
    }

    private static SceneObject Face(VoTrigger key) => key.Object.Children.First(child => child.Name == "NM_t_anniu_01");

    private static void ClearPictures(VoTrigger display)
    {
        // Walks a copy, so that destroying pictures can't disturb the loop over the children.
        foreach (var picture in display.Object.Children.ToArray()) picture.Destroy();
    }

    private void HandlePhoneResult(int number)
    {
        if (number != correctNumbers)
        {
            displayError = true;
            return;
        }

        // TakePhone reads this state to keep a solved phone's keys off.
        completeTrigger!.stateValue = 1;
        completeTrigger.ShowItem();
    }

    private void Blink()
    {
        timer += GameLoop.StepSeconds;
        // The first step doesn't wait; the other seven come at least 0.2 seconds apart.
        if (displayCount > 0 && timer < errorInterval) return;
        timer = 0;
        SetNumbersActive(displayCount % 2 == 0);
        // Even counts show the digits and odd ones hide them, so they are hidden at count 7, just
        // before they are cleared.
        if (++displayCount == BlinkSteps) ClearAllNumbers();
    }

    private void ClearAllNumbers()
    {
        (displayError, displayCount, timer) = (false, 0, 0);
        haomaView!.stateValue = 0;
        ClearPictures(haomaView);
        ChangeButtonRaycast(true);
    }

    private void SetNumbersActive(bool shown)
    {
        foreach (var picture in haomaView!.Object.Children) picture.Active = shown;
    }

    private void CopyNumberToHaomaView(int key) => Face(buttons[key]).Children[0].Clone(haomaView!.Object);

    private void ChangeButtonRaycast(bool value) => buttons.ForEach(button => button.ChangeRaycast(value));
}
