/*
 * Drives the running game through its host and throws a PlayFailure when a rule of a game at rest
 * is broken. Look waits, then checks loading, clock, lesson, waiting popups and back key in turn;
 * some of these checks let time pass or press keys, so the game may have changed afterwards.
 * GoHome keeps trying ways out until the main screen is free, and then checks rewards. What is on
 * the screen is read anew through Reach each time.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Play;

/// <summary>What must hold whenever the game comes to rest, whatever happened before.</summary>
internal sealed class RestCheck(Wanderer player)
{
    private const int Patience = 250;

    private static readonly string[] WaysOut = ["exitBtn", "skipBtn", "okBtn", "backBtn", "closeBtn", "obtainBtn", "nextBtn", "continueBtn", "confirmBtn"];

    private readonly Reach reach = new(player.Host);

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private TutorialPanel? Lesson => reach.All<TutorialPanel>().FirstOrDefault();

    /// <summary>
    /// The query runs again at each use, so a caller that compares two moments must copy it to a
    /// list first.
    /// </summary>
    private IEnumerable<UIPanelBase> Popups =>
        reach.All<UIPanelBase>().Where(panel => panel is { PanelLayer: PanelLayer.top } and not TutorialPanel && panel.Object.ActiveInTree);

    public void Look()
    {
        // Loading and popups on their way get eight seconds to finish; whatever still hangs after
        // that counts as stuck.
        player.Host.Advance(8);
        if (Panels.CheckPanelShow(UICommon.LOADING_PANEL)) throw new PlayFailure("something loads for ever.");
        LookAtClock();
        LookAtLesson();
        // A popup may rightly wait behind a lesson, a comic or any screen but the main one, so
        // only a bare main screen counts.
        if (Panels.HasPopup && !Panels.IsPopupOpen && Panels.CheckPanelShow(UICommon.MAIN_PANEL) && Lesson is null && !Panels.CheckPanelShow(UICommon.COMIC_PANEL))
            throw new PlayFailure("a popup waits for ever.");
        // This comes last because it presses the back key and may close what the other checks look
        // at.
        LookAtBackKey();
    }

    /// <summary>Leaves whatever is open, as a player would who wants to go on elsewhere.</summary>
    public void GoHome()
    {
        for (var tries = 0; tries < Patience; tries++)
        {
            player.Host.Advance(0.5);
            if (IsHome())
            {
                LookAtRewards();
                return;
            }

            Leave(tries);
        }

        player.Note($"open: {string.Join(", ", reach.All<UIPanelBase>().Select(panel => panel._PanelName))}");
        throw new PlayFailure("the player can't get back to the main screen.");
    }

    /// <summary>
    /// The panel being shown is not enough: the settings button must also be touchable, which
    /// proves that nothing lies over it.
    /// </summary>
    private bool IsHome() => Panels.CheckPanelShow(UICommon.MAIN_PANEL) && !Panels.CheckPanelShow(UICommon.LOADING_PANEL) && !Panels.HasPopup && Lesson is not { hollowMask.Object.ActiveInTree: true }
        && !Panels.CheckPanelShow(UICommon.COMIC_PANEL) && reach.All<MainPanel>().Exists(screen => reach.CanTouch(screen.settingBtn));

    private void Leave(int tries)
    {
        // Null unless the lesson's mask is active and has a target.
        var pointed = Lesson?.hollowMask is { Object.ActiveInTree: true, targetRect: { } target } ? target : null;
        // Every third try ignores the lesson, in case its target doesn't respond. Tries 2, 5, 8
        // and 11 then give a button, a random place, the back key and a button again.
        if (pointed is not null && tries % 3 != 2)
        {
            player.Host.Tap(Reach.MiddleOf(pointed));
        }
        else if (tries % 4 == 0)
        {
            player.Host.Back();
        }
        else if (tries % 4 == 1)
        {
            player.Host.Tap(player.SomePlace());
        }
        else
        {
            var buttons = reach.All<Button>().Where(button => WaysOut.Contains(button.Object.Name) && reach.CanTouch(button)).ToList();
            // Counts from the last button found and moves on one every four tries, so a button
            // without effect can't block the way. With three buttons, tries 2 and 3 take the last,
            // 6 and 7 the middle one, 10 and 11 the first.
            if (buttons.Count > 0) player.Host.Tap(Reach.MiddleOf(buttons[^(1 + (tries / 4 % buttons.Count))].Rect));
            else player.Host.Tap(new Vector2(Stage.Width / 2, 60));
        }
    }

    private static void LookAtRewards()
    {
        var cases = LevelManager.Instance;
        if (cases.MaxLevel == 0) return;
        if (cases.LevelSaveData.levelDatas.Find(data => data is { completed: true } && cases.GetLevelConfig(data.ID) is { coin: > 0 } rules && !cases.GotLevelReward(rules)) is { } won)
            throw new PlayFailure($"nobody paid for {won.ID}.");
    }

    private void LookAtClock()
    {
        if (!Panels.IsPopupOpen) return;
        var time = LevelManager.Instance.GetTimeLimitValue();
        player.Host.Advance(2.1);
        // If the popup closed by itself meanwhile, the clock may run again, so the times are
        // compared only while one is still open.
        if (Panels.IsPopupOpen && time != LevelManager.Instance.GetTimeLimitValue()) throw new PlayFailure("a clock runs behind a popup.");
    }

    private void LookAtLesson()
    {
        if (Lesson?.hollowMask is not { Object.ActiveInTree: true, targetRect: { } target }) return;
        var place = Reach.MiddleOf(target);
        if (target.Gone() || !target.Object.ActiveInTree) throw new PlayFailure($"the lesson {Lesson.TutMode} points at what isn't there.");
        if (!Lesson.Rect.Contains(place)) throw new PlayFailure($"the lesson {Lesson.TutMode} points beside the screen.");
        // Touching the mask itself means the finger doesn't get through to the target; anything
        // else on top is let pass.
        if (reach.At(place) is { } touched && Lesson.hollowMask.Object == touched) throw new PlayFailure($"the lesson {Lesson.TutMode} covers what it points at.");
    }

    private void LookAtBackKey()
    {
        if (Lesson is not null || Popups.LastOrDefault() is not { } top) return;
        var before = Popups.Select(panel => panel._PanelName).ToList();
        player.Note($"back, before {string.Join(", ", before)}");
        player.Host.Back();
        player.Host.Advance(2);
        var after = Popups.Select(panel => panel._PanelName).ToList();
        // Closing the top popup, or nothing, is fine. With A below B, it fails if A is gone while
        // B is still there.
        if (after.Contains(top._PanelName) && before.Except(after).Any())
            throw new PlayFailure($"the back key closed {string.Join(", ", before.Except(after))} below {top._PanelName}.");
    }
}
