namespace BrassKey.Game.Store.Social;

/// <summary>The way to the daily gift.</summary>
public static class SignInPanel
{
    /// <param name="pop">Waits for other popups; otherwise it opens at once.</param>
    public static void ShowPanel(bool pop)
    {
        TutorialManager.PopDaily = true;
        if (pop) UIPanelManager._Instance.EnqueuePanelPop(UICommon.SIGN_IN_PANEL);
        else UIPanelManager._Instance.ShowPanel(UICommon.SIGN_IN_PANEL);
    }
}
