/*
 * Puts the lesson on the screen one step at a time, each addressed by a major step and a sub-step.
 * ShowStep clears what the last step left behind, turns on the major step's group and, for steps 3
 * and 4, lets ShowPart dress the sub-step from its StepPlan. The next ShowStep call comes from a
 * text's callback, the scene's triggers, the timer or the skip button. Init must have run first,
 * since the steps use the scene and panel it stores.
 */
using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Scripts.Lesson;

/// <content>The steps.</content>
public sealed partial class TutorialCtrl
{
    private const string eventformat = "{0}_{1}";
    private const string TextFormat = "Case_guide_text_step{0}";

    [Authored] private TutorialHandCtrl HandCtrl { get; set; } = null!;
    [Authored] private SceneObject TUT_1 { get; set; } = null!;
    [Authored] private SceneObject TUT_3 { get; set; } = null!;
    [Authored] private SceneObject TUT_4 { get; set; } = null!;
    [Authored] private TutorialStep obj_1_1 { get; set; } = null!;

    /// <summary>The parts of the major steps 3 and 4, one for each sub-step.</summary>
    [Authored] private TutorialStep[] obj_3 { get; set; } = [];
    [Authored] private TutorialStep[] obj_4 { get; set; } = [];

    /// <summary>Where the hand taps the floor.</summary>
    [Authored] private RectTransform tut_3_2_hPos { get; set; } = null!;

    public void ShowStep(int step, int subStep)
    {
        // Only steps within these limits are reported: 3 and 2 give "3_2", while (4, 6) and (5, 1)
        // lie past them and raise nothing.
        if (subStep <= step switch { 1 or 2 => 1, 3 => 7, 4 => 5, _ => 0 })
            EventManager.TutorialShow_level_1(string.Format(CultureInfo.InvariantCulture, eventformat, step, subStep));
        (curStep, curSubStep) = (step, subStep);
        // Stops the search for the bed; left running, it would throw a player who has already
        // reached (4, 2) back to (4, 1).
        beginTimmer = false;
        HandCtrl.Hide();
        tarBtn.Object.Active = step > 1;
        TUT_1.Active = step == 1;
        TUT_3.Active = step == 3;
        TUT_4.Active = step == 4;
        if (step >= 4 || subStep >= 4) DecodeCtrl.TutorialHideCtrl(false);
        switch (step)
        {
            case 1:
                Say(obj_1_1, 1, () => ShowStep(2, 1));
                break;
            case 2:
                ShowTargetDetail(curLvConfigData);
                break;
            case 3:
                ShowPart(obj_3);
                break;
            case 4:
                ShowPart(obj_4);
                break;
            case Over:
                skipBtn.Object.Active = false;
                pauseBtn.Object.Active = true;
                NoteEnd();
                break;
        }
    }

    /// <summary>From here on a game that ends in the middle of the case goes on there.</summary>
    private static void NoteEnd()
    {
        TutorialManager.TutorialData.DecodeTutStep = Over;
        TutorialManager.SaveData();
    }

    private void ShowPart(TutorialStep[] parts)
    {
        foreach (var part in parts) part.Object.Active = false;
        if (!StepPlan.All.TryGetValue((curStep, curSubStep), out var plan))
        {
            // Beyond the last step the player is alone.
            LetWalk(true);
            NoteEnd();
            return;
        }

        // Sub-steps count from 1, so (3, 7) takes parts[6]; the array needs an entry for each
        // planned sub-step.
        var shown = parts[curSubStep - 1];
        shown.Object.Active = true;
        // A plan without a value leaves walking as an earlier step set it.
        if (plan.CanWalk is { } canWalk) LetWalk(canWalk);
        Action? next = null;
        switch (curStep, curSubStep)
        {
            case (3, 1):
                decodeMaskImg.Color = default;
                next = () => ShowStep(3, 2);
                break;
            case (3, 2):
                decodeMaskImg.Object.Active = false;
                HandCtrl.Rect.WorldPosition = tut_3_2_hPos.WorldPosition;
                HandCtrl.Play(TUT_HAND.click, true);
                break;
            case (3, 4):
                // The trigger that ends (3, 3) has just put the scene back under the case screen,
                // which the backdrop would still darken.
                ShowBackdrop(false);
                break;
            case (3, 7):
                (timmer, beginTimmer) = (0, true);
                // The detective doesn't think aloud what she is about to say.
                DecodeCtrl.Invoke((int)DecodeCommand.CloseMonolog);
                // This callback only clears the words away; the bed, or fifteen seconds counted in
                // Update, ends the step.
                next = () => shown.Object.Active = false;
                break;
        }

        Say(shown, plan.Text, next);
        if (plan.Spot > 0) Spotlight(shown, plan);
        if (plan.Target > 0) ShowDrag(plan.Target);
    }

    private static void Say(TutorialStep part, int text, Action? next) =>
        part.tutText.Init(I18n.GetText(string.Format(CultureInfo.InvariantCulture, TextFormat, text)), next, SceneTargetDir.Down);

    private void Spotlight(TutorialStep part, StepPlan plan)
    {
        // Without a mask or the trigger nothing is set, and the hand stays hidden as ShowStep left
        // it.
        if (part.hollowOutMask is not { } mask || DecodeCtrl.GetVoTriggerByID(plan.Spot) is not { } trigger) return;
        var place = trigger.Rect.WorldPosition;
        HandCtrl.Rect.WorldPosition = place;
        HandCtrl.Play(TUT_HAND.click, plan.FlipX);
        mask.targetRect = trigger.Rect;
        mask.Refused = HandCtrl.Beckon;
        mask.openRect = plan.Near ? DecodeCtrl.GetCtrlContent() : null;
        mask.SetTarget(mask.Rect.ToLocal(place), plan.Radius);
    }

    private void ShowDrag(int target)
    {
        // If the pack offers nothing or the trigger isn't found, no drag is shown.
        if (DecodePanel.GetPckFirstOption() is { } item && DecodeCtrl.GetVoTriggerByID(target) is { } trigger)
            HandCtrl.Play([item.WorldPosition], trigger.Rect.WorldPosition);
    }
}
