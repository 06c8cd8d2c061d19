using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <content>How analytics leave the game. What is reported, and how often, is <see cref="EventManager"/>'s business.</content>
public static partial class SDKManager
{
    public static void OnEvent_UMeng(string name, string key, string value) => OnEvent_UMeng(name, new() { [key] = value });

    public static void OnEvent_UMeng(string name, Dictionary<string, string?> events) =>
        KilnAgent.OnEvent(EventPlatform.UMeng, name, events);

    /// <param name="value">The event's token, which <see cref="ServiceSettings.Token"/> knows.</param>
    public static void OnEvent_Adjust(string? value)
    {
        if (!string.IsNullOrEmpty(value)) KilnAgent.OnEvent(EventPlatform.Adjust, value);
    }

    /// <param name="lvIndex">The case's place in the list, from 1.</param>
    public static void OnEvent_Adjust_Case_start(int lvIndex) => ReportMilestone("case_start", lvIndex);

    public static void OnEvent_Adjust_Case_end(int lvIndex) => ReportMilestone("case_end", lvIndex);

    public static void OnEvent_UMeng_LevelInfo(EventLevelStatus data) =>
        KilnAgent.SendMessage(GameKey.Statistics, 0, JsonUtils.ToJson(data));

    public static void OnEvent_UMeng_Property(EventProperty data) =>
        KilnAgent.SendMessage(GameKey.Statistics, 1, JsonUtils.ToJson(data));

    /// <param name="state">1 when a case begins, 2 when it ends.</param>
    /// <param name="index">Its place in the list, from 1.</param>
    /// <param name="lvKey">Its key.</param>
    /// <param name="fType">How it ended.</param>
    /// <param name="tips">The hints that were used.</param>
    /// <param name="score">Always 0 so far.</param>
    public static void OnEvent_Depth_Level(int state, int index, string lvKey, int fType, string[]? tips, int score) =>
        KilnAgent.SendMessage(GameKey.Case, state, new DepthDataLevel(index, lvKey, fType, score, tips));

    /// <param name="state">1 when the offer is shown, 2 when it is taken.</param>
    /// <param name="adId">The place of the offer.</param>
    /// <param name="roomID">The hotel room that it is about.</param>
    public static void OnEvent_Depth_IncentiveAD(int state, string adId, string? roomID) =>
        KilnAgent.SendMessage(
            GameKey.Offer, state, new DepathDataIncentiveAd { ID = adId, ready = _hasIncentiveVideo, roomID = roomID });

    public static void OnEvent_Depth_FloorData(
        string key, string? floor, string? target, string? targetSub, int vBefore, int vAfter, string? use, string? got) =>
        KilnAgent.SendMessage(GameKey.Floor, 0, new FloorData
        {
            key = key,
            layer = floor,
            target_id = target,
            target_sub_id = targetSub,
            value_before = vBefore,
            value_after = vAfter,
            use_tools = use,
            gain_tools = got,
        });

    public static void OnEvent_Depth_ProfitDataAdd(
        string? res_value, string? res_value_keep, string key, string? key_sub, string? pos) =>
        OnEvent_Depth_ProfitData(ProfitData.Gain, res_value, res_value_keep, key, key_sub, pos);

    public static void OnEvent_Depth_ProfitDataReduce(
        string? res_value, string? res_value_keep, string key, string? key_sub, string? pos) =>
        OnEvent_Depth_ProfitData(ProfitData.Spend, res_value, res_value_keep, key, key_sub, pos);

    public static void OnEvent_Depth_ProfitData(
        int type, string? res_value, string? res_value_keep, string key, string? key_sub, string? pos) =>
        KilnAgent.SendMessage(GameKey.Profit, 0, new ProfitData(type, res_value, res_value_keep, key, key_sub, pos));

    public static void OnEvent_Depth_PanelShow(string msg, PanelLevel state) =>
        KilnAgent.SendMessage(GameKey.PanelShown, (int)state, msg);

    public static void OnEvent_Depth_PanelHide(string msg, PanelLevel state) =>
        KilnAgent.SendMessage(GameKey.PanelHidden, (int)state, msg);

    /// <summary>Some cases are milestones, each reported once; the last one is, wherever it stands.</summary>
    private static void ReportMilestone(string kind, int lvIndex)
    {
        Report($"{kind}_{lvIndex}");
        if (lvIndex == LevelManager.Instance.MaxLevel) Report($"{kind}_last");

        static void Report(string milestone)
        {
            if (EventManager.MarkFlag(milestone)) OnEvent_Adjust(ServiceSettings.Current.Token(milestone));
        }
    }
}
