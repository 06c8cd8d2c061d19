/*
 * Asks the Teacher for lessons on a plain object placed on the canvas and checks which one the
 * tutorial panel runs. Requests queue up: a lesson starts when its target can be seen and no other
 * panel or lesson is in the way, and GoOn ends it so that the next may follow. Running steps the
 * host before it looks, so each check also moves the queue along.
 */
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tips;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Engine.Scene;

namespace BrassKey.Game.Tests.Frame.Tutorial;

public sealed class TeacherTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Lessons_wait_for_what_is_open_and_for_one_another()
    {
        var question = game.Show<ExitPanel>(UICommon.EXIT_PANEL);
        Teacher.Ask(TutMode.openMap, Thing());
        Teacher.Ask(TutMode.clueTarget, Thing());
        Assert.Null(Running());
        game.Tap(question.backBtn);
        Assert.Equal(TutMode.openMap, Running());
        TutorialPanel.GoOn(TutMode.openMap);
        Assert.Equal(TutMode.clueTarget, Running());
        // This lesson has been taught, so asking again while another one runs must not queue it
        // anew.
        Teacher.Ask(TutMode.openMap, Thing());
        TutorialPanel.GoOn(TutMode.clueTarget);
        Assert.Null(Running());
    }

    /// <summary>
    /// The target lies inside the open popup, so that popup does not hold the lesson back.
    /// </summary>
    [Fact]
    public void A_popup_has_lessons_of_its_own()
    {
        game.Show<ExitPanel>(UICommon.EXIT_PANEL);
        Teacher.Ask(TutMode.capture, PanelGame.Find<ExitPanel>().backBtn.Rect);
        Assert.Equal(TutMode.capture, Running());
    }

    /// <summary>
    /// A hidden target only delays a lesson. A lesson whose isDue is false when its turn comes is
    /// dropped for good, so setting isDue to true again later does not bring capture back.
    /// </summary>
    [Fact]
    public void What_is_hidden_is_taught_later_and_what_is_over_never()
    {
        var (thing, isDue) = (Thing(), true);
        thing.Object.Active = false;
        Teacher.Ask(TutMode.openMap, thing);
        Teacher.Ask(TutMode.capture, thing, isDue: () => isDue);
        Assert.Null(Running());
        isDue = false;
        thing.Object.Active = true;
        Assert.Equal(TutMode.openMap, Running());
        isDue = true;
        TutorialPanel.GoOn(TutMode.openMap);
        Assert.Null(Running());
    }

    [Fact]
    public void What_opens_over_a_held_screen_is_closed_before_its_lesson()
    {
        Teacher.Hold();
        var question = game.Show<ExitPanel>(UICommon.EXIT_PANEL);
        Teacher.Lead(TutMode.openMap, Thing());
        // While the screen is held, the tutorial panel is open without a lesson, which is none and
        // not null.
        Assert.Equal(TutMode.none, Running());
        game.Tap(question.backBtn);
        Assert.Equal(TutMode.openMap, Running());
    }

    /// <summary>
    /// Null means that the tutorial panel is closed. Three steps give queued requests time to
    /// start.
    /// </summary>
    private TutMode? Running()
    {
        game.Host.Step(3);
        return PanelGame.Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL) ? PanelGame.Find<TutorialPanel>().TutMode : null;
    }

    private static RectTransform Thing()
    {
        var thing = new SceneObject("thing", PanelGame.Panels.CanvasRoot.Object);
        thing.ToBack();
        return thing.Rect;
    }
}
