namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Lessons about the screens on which a murder case is thought over.</summary>
internal static class DeductionLessons
{
    /// <summary>Begins a lesson as soon as everything stands in its place.</summary>
    /// <param name="panel">The screen that it is about.</param>
    /// <param name="mode">The lesson.</param>
    /// <param name="thing">What it points at. Without anything there is no lesson.</param>
    public static void Teach(UIPanelBase panel, TutMode mode, Func<RectTransform?> thing)
    {
        panel.StartRoutine(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.EndOfFrame;
            if (panel.isShow && thing() is { } found) UIPanelManager._Instance.ShowPanel(UICommon.TUTORIAL_PANEL, mode, found);
        }
    }
}
