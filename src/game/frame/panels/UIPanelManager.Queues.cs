namespace BrassKey.Game.Frame.Panels;

/// <content>Popups that wait for one another.</content>
public sealed partial class UIPanelManager
{
    private readonly List<PanelPopData> panelPopQueue = [];
    private readonly Queue<RewardPopData> rewardPopQueue = [];

    /// <summary>
    /// A lesson's next step would bury a popup where nobody can close it, and behind the loading bar the back key would close it
    /// unseen.
    /// </summary>
    private bool IsHeldBack => IsMasked || CheckPanelShow(UICommon.LOADING_PANEL);

    /// <summary>Opens a popup that nobody asked for as soon as the player has time for it.</summary>
    /// <param name="panelName">The popup. Those of <see cref="UICommon.POPWINDOWS"/> come before all others.</param>
    /// <param name="objs">What it is shown with.</param>
    public void EnqueuePanelPop(string panelName, params object?[] objs)
    {
        panelPopQueue.Add(new PanelPopData(panelName, objs));
        DequeuePanelPop();
    }

    public bool IsWaiting(string panelName) => panelPopQueue.Exists(popup => popup.PanelName == panelName);

    /// <summary>Whatever came together is shown one after the other, the most important first.</summary>
    private void DequeuePanelPop()
    {
        if (panelPopQueue.Count > 0 && !IsHeldBack && !IsPopupOpen && !IsInStory) ShowFirstPop();
    }

    private void ShowFirstPop()
    {
        var first = UICommon.POPWINDOWS.FirstOrDefault(IsWaiting) ?? panelPopQueue[0].PanelName;
        var next = panelPopQueue.Find(popup => popup.PanelName == first);
        panelPopQueue.Remove(next);
        ShowPanel(next.PanelName, next.objs);
    }

    /// <param name="iType">The kind of reward.</param>
    /// <param name="gEnum">The goods it came from.</param>
    /// <param name="obj">The amount; that of the goods when absent.</param>
    /// <param name="lvReward">Several rewards in one popup.</param>
    /// <param name="action">Runs when the popup closes.</param>
    public void EnqueueRewardPop(
        IncentiveType iType, GoodsEnum gEnum, object? obj = null, Dictionary<LevelRewardType, int>? lvReward = null, Action? action = null) =>
        EnqueueRewardPop(new RewardPopData(iType, gEnum, obj ?? Utils.GetCount(gEnum), lvReward, action));

    public void EnqueueRewardPop(RewardPopData data)
    {
        rewardPopQueue.Enqueue(data);
        DequeueRewardPop();
    }

    /// <summary>Shows the next reward, unless there is one already.</summary>
    public void DequeueRewardPop()
    {
        if (rewardPopQueue.Count > 0 && !IsHeldBack && !CheckPanelShow(UICommon.REWARD_PANEL)) ShowPanel(UICommon.REWARD_PANEL, rewardPopQueue.Dequeue());
    }
}
