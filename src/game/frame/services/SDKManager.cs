using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Frame.Services;

/// <summary>The one place where screens reach the native side's services. Here: films that are watched for a reward.</summary>
public static partial class SDKManager
{
    /// <summary>Seconds between two questions whether a film is ready.</summary>
    private const float IncentiveVideoTimeCold = 1;

    /// <summary>Whether a film is known to be ready.</summary>
    public static bool _hasIncentiveVideo
    {
        get => Now.HasVideo;
        private set
        {
            var changed = Now.HasVideo != value;
            Now.HasVideo = value;
            if (changed) InvokeIncentiveListener();
        }
    }

    private static State Now => GameRun.Current.Get<State>();

    public static void Init()
    {
        ClearIncentiveListener();
        Now.HasVideo = false;
        Now.Timer = IncentiveVideoTimeCold;
        Now.Update = true;
        ListenForResume();
    }

    /// <summary>Asks for a film now and then, as long as somebody offers one and none is ready.</summary>
    public static void OnUpdate()
    {
        var now = Now;
        if (!now.Update || now.HasVideo || now.IncentiveListener is null) return;
        now.Timer += GameLoop.StepSeconds;
        if (now.Timer < IncentiveVideoTimeCold) return;
        now.Timer = 0;
        _hasIncentiveVideo = HasIncentiveVideo();
    }

    public static bool HasIncentiveVideo() => KilnAgent.HasIncentiveVideo();

    /// <param name="callback">Hears whether a film is ready, each time that changes.</param>
    /// <param name="invoke">Tells all listeners at once how things stand.</param>
    public static void AddIncentiveListener(Action<bool> callback, bool invoke)
    {
        RemoveIncentiveListener(callback);
        Now.IncentiveListener += callback;
        if (invoke) InvokeIncentiveListener();
    }

    public static void InvokeIncentiveListener() => Now.IncentiveListener?.Invoke(Now.HasVideo);

    public static void RemoveIncentiveListener(Action<bool> callback) => Now.IncentiveListener -= callback;

    public static void ClearIncentiveListener() => Now.IncentiveListener = null;

    /// <summary>Shows a film, or tells the player that there is none.</summary>
    /// <param name="action">Hears whether it was watched to the end. Without a film it hears nothing.</param>
    /// <param name="adID">The place of the offer.</param>
    /// <param name="roomID">The hotel room that it is about.</param>
    public static void ShowIncentiveVideo(Action<bool>? action, string adID, string? roomID = null)
    {
        if (!_hasIncentiveVideo)
        {
            UIPanelManager._Instance.ShowTips(I18n.GetText("Hotel_text_noAD"));
            return;
        }

        _hasIncentiveVideo = false;
        DisposeIncenticeHandle();
        Now.Timer = 0;
        // Each request keeps its own callback: no offer may take the reward of another.
        Now.IncentiveDisposable = KilnAgent.ShowIncentiveVideo(
            answer => IncentiveVideoEnded(answer, action),
            JsonUtils.ToJson(new DepathDataIncentiveAd { ID = adID, ready = _hasIncentiveVideo, roomID = roomID }));
    }

    public static void DisposeIncenticeHandle()
    {
        Now.IncentiveDisposable?.Dispose();
        Now.IncentiveDisposable = null;
    }

    /// <summary>Reports an offer that is shown while no film is ready.</summary>
    public static void IncentiveLoadingEvent(string value)
    {
        if (!_hasIncentiveVideo) OnEvent_UMeng("kd_ad_reward_show", "fail", value);
    }

    /// <summary>Reports the first offer that the player ever took.</summary>
    public static void IncenticeFirstClick()
    {
        if (EventManager.MarkFlag(nameof(EventData.firstIncentive)))
            OnEvent_UMeng("kd_ad_click_first", "click", LevelManager.Instance.LevelSaveData.curLevelKey);
    }

    private static void IncentiveVideoEnded(KilnAgentAdsReturn? answer, Action<bool>? action)
    {
        switch (answer?.Status ?? KilnAgentAdsReturn.AdsStatus.Failed)
        {
            case KilnAgentAdsReturn.AdsStatus.Failed:
                action?.Invoke(false);
                break;
            case KilnAgentAdsReturn.AdsStatus.Successful:
                action?.Invoke(true);
                OnEvent_UMeng("kd_ad_reward_show_all", "count", "1");
                StoreManager.AddDailyADTimes();
                break;
        }

        _hasIncentiveVideo = HasIncentiveVideo();
    }

    private sealed class State
    {
        public bool Update { get; set; }

        public bool HasVideo { get; set; }

        public float Timer { get; set; }

        public Action<bool>? IncentiveListener { get; set; }

        public IKilnAgentDisposable? IncentiveDisposable { get; set; }

        public Action? AppResumeListener { get; set; }
    }
}
