namespace BrassKey.Game.Frame.Panels;

/// <content>The loading bar.</content>
public sealed partial class UIPanelManager
{
    private LoadingPanel? loadingPanel;
    private Tween? loadTweener;
    private Routine? loadRoutine;

    /// <summary>Lets the bar run part of its way while a screen loads.</summary>
    public void ShowLoading(float duration, LoadingMode mode)
    {
        loadRoutine?.Stop();
        var target = Dice.Current.Range(0.3f, 0.8f);
        loadingPanel = (LoadingPanel)ShowPanel(UICommon.LOADING_PANEL);
        loadRoutine = GameManager.MonoInstance.StartRoutine(Load());

        IEnumerator<Wait> Load()
        {
            yield return Wait.EndOfFrame;
            RunBar(0.1f, target, duration, Ease.InSine);
        }
    }

    /// <summary>Fills the bar, runs the action under its cover and takes the bar away.</summary>
    public void EndLoading(LoadingMode mode, Action? action)
    {
        loadRoutine?.Stop();
        if (loadingPanel.Gone())
        {
            action?.Invoke();
            return;
        }

        RunBar(loadingPanel.GetProcess(), 1, 0.3f, Ease.InOutSine).OnComplete(() =>
        {
            AssetLibrary.Current.TidyNow();
            try
            {
                action?.Invoke();
            }
            finally
            {
                // Nobody waits for ever before a screen that failed.
                HidePanel(UICommon.LOADING_PANEL, destroy: true);
            }
        });
    }

    private Tween RunBar(float from, float to, float duration, Ease ease)
    {
        loadTweener?.Kill();
        return loadTweener = Tween.Value(loadingPanel!.Object, from, to, duration, loadingPanel.SetProcess).SetEase(ease);
    }
}
