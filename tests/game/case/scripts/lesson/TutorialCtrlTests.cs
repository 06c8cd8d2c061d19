/*
 * Checks the lesson that guides a new player through the first case, when the case is restarted
 * and when the back key is pressed. FirstStart opens the game as a new player finds it, and 8
 * seconds later the lesson is there. ShowStep then jumps to the step under test.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Scripts.Lesson;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Game.Tests.Case.Scripts.Lesson;

public sealed class TutorialCtrlTests
{
    [Theory]
    [InlineData(3, 1)] // the lesson holds the scene
    [InlineData(3, 6)] // the case screen has it back, and the detective must stand still
    public void A_case_that_is_begun_anew_begins_its_lesson_anew(int step, int subStep)
    {
        using var game = new FirstStart();
        game.Host.Advance(8);
        var lesson = RealGame.Find<TutorialCtrl>();
        // For a later step the lesson is first taken through step 3, 3 and moved on, so that the
        // scene has really been given back to the case screen before the restart.
        if (subStep > 3)
        {
            lesson.ShowStep(3, 3);
            lesson.TutorialNextStep("");
        }

        lesson.ShowStep(step, subStep);
        RealGame.Panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.Restart, false);
        game.Host.Advance(6);

        var next = RealGame.Find<TutorialCtrl>();
        // A new lesson must have replaced the old one, stand at its first step, and hold the case
        // scene as its child again.
        Assert.NotSame(lesson, next);
        Assert.True(next.Object.Find("TUT_1/obj_1_1")!.ActiveInTree);
        Assert.Equal(next.Object, RealGame.Find<DecodeCtrl>().Object.Parent);
    }

    [Fact]
    public void The_back_key_closes_the_goal_and_the_lesson_goes_on()
    {
        using var game = new FirstStart();
        game.Host.Advance(8);
        var lesson = RealGame.Find<TutorialCtrl>();
        lesson.ShowStep(2, 1);
        game.Host.Advance(1);

        // The first press closes the goal and moves the lesson on, without opening the pause. With
        // the goal gone, the second press does open it.
        game.Host.Back();
        game.Host.Advance(1);
        Assert.False(RealGame.Panels.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL));
        Assert.True(lesson.Object.Find("TUT_3")!.ActiveInTree);

        game.Host.Back();
        game.Host.Advance(1);
        Assert.True(RealGame.Panels.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL));
    }

    /// <summary>A new player starts the game, which leads straight into the first case.</summary>
    private sealed class FirstStart : RealGame
    {
        public FirstStart() => Open(firstScreen: null);
    }
}
