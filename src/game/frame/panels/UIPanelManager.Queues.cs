namespace BrassKey.Game.Frame.Panels;

/// <content>Popups that wait for one another.</content>
public sealed partial class UIPanelManager
{
    private readonly Queue<PanelPopData> panelPopQueue = [];
    private readonly Queue<RewardPopData> rewardPopQueue = [];
    private readonly Queue<int> visitorPopQueue = [];

    /// <summary>Opens a popup as soon as no other one of its kind is up.</summary>
    public void EnqueuePanelPop(string panelName, params object?[] objs)
    {
        panelPopQueue.Enqueue(new PanelPopData(panelName, objs));
        if (!UICommon.POPWINDOWS.Any(CheckPanelShow)) DequeuePanelPop();
    }

    public void DequeuePanelPop()
    {
        if (panelPopQueue.TryDequeue(out var popup)) ShowPanel(popup.PanelName, popup.objs);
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
        if (!CheckPanelShow(UICommon.REWARD_PANEL)) DequeueRewardPop();
    }

    public void DequeueRewardPop()
    {
        if (rewardPopQueue.TryDequeue(out var reward)) ShowPanel(UICommon.REWARD_PANEL, reward);
    }

    public void EnqueueVisitorPop(int vId)
    {
        visitorPopQueue.Enqueue(vId);
        if (!CheckPanelShow(UICommon.VISITOR_UNLOCK_PANEL)) DequeueVisitorPop();
    }

    public void DequeueVisitorPop()
    {
        if (visitorPopQueue.TryDequeue(out var visitor)) ShowPanel(UICommon.VISITOR_UNLOCK_PANEL, visitor);
    }
}
