namespace BrassKey.Game.Frame.Tutorial;

/// <summary>
/// Decides when a lesson begins. Its mask holds back every finger but one, and would bury whatever is open: so it waits until
/// the player has what it is about before her, and no other lesson runs. Who wants one only asks for it.
/// </summary>
public sealed class Teacher
{
    private readonly Dictionary<TutMode, Routine> waiting = [];

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static bool IsTeaching => Panels.CheckPanelShow(UICommon.TUTORIAL_PANEL);

    /// <summary>Gives a lesson, unless the player knows it. Asked for once more, it is about what was named last.</summary>
    /// <param name="mode">The lesson.</param>
    /// <param name="about">What its first step points at.</param>
    /// <param name="second">What else it points at.</param>
    /// <param name="third">And at last.</param>
    /// <param name="isDue">Without it the lesson stays due until it is given.</param>
    public static void Ask(TutMode mode, RectTransform about, RectTransform? second = null, RectTransform? third = null, Func<bool>? isDue = null)
    {
        var waiting = GameRun.Current.Get<Teacher>().waiting;
        if (waiting.TryGetValue(mode, out var earlier)) earlier.Stop();
        waiting[mode] = Await(
            about, () => !TutorialPanel.IsKnown(mode) && isDue?.Invoke() != false, () => Panels.ShowPanel(UICommon.TUTORIAL_PANEL, mode, about, second, third));
    }

    /// <summary>Begins what is more than a lesson, under the same rule.</summary>
    /// <param name="about">What has to be before the player.</param>
    /// <param name="isDue">What isn't any more is forgotten.</param>
    /// <param name="begin">Runs once.</param>
    /// <param name="isBusy">Whether the player does something there that she should end first.</param>
    public static Routine Await(RectTransform about, Func<bool> isDue, Action begin, Func<bool>? isBusy = null)
    {
        return GameManager.MonoInstance.StartRoutine(WhenFree());

        IEnumerator<Wait> WhenFree()
        {
            do
            {
                // Then everything that this frame has opened stands in its place.
                yield return Wait.EndOfFrame;
                if (about.Gone() || !isDue()) yield break;
            }
            while (IsTeaching || !LessonReach.IsShown(about) || Panels.IsCovered(LessonReach.Around<UIPanelBase>(about.Object)) || isBusy?.Invoke() == true);
            begin();
        }
    }

    /// <summary>Keeps the player's fingers still while she is shown something. <see cref="Lead"/> goes on from there.</summary>
    public static void Hold() => Panels.ShowPanel(UICommon.TUTORIAL_PANEL, TutMode.none);

    /// <summary>Gives the lesson for which the screen is held. What has opened over that comes first.</summary>
    public static void Lead(TutMode mode, RectTransform about, RectTransform? second = null)
    {
        GameManager.MonoInstance.StartRoutine(WhenClosed());

        IEnumerator<Wait> WhenClosed()
        {
            while (Panels.IsPopupOpen) yield return Wait.Frame;
            if (IsTeaching && !about.Gone()) Panels.ShowPanel(UICommon.TUTORIAL_PANEL, mode, about, second);
        }
    }
}
