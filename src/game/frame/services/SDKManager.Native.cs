using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Frame.Services;

/// <content>Adverts that just show, and what opens outside the game.</content>
public static partial class SDKManager
{
    /// <param name="lvIndex">The case that was played, from 0.</param>
    public static void ShowInterstitialAds(int lvIndex)
    {
        if (!UserManager.UserData.noads && KilnAgent.HasInterstitial())
            KilnAgent.ShowInterstitial((lvIndex + 1).ToString(CultureInfo.InvariantCulture));
    }

    public static void ShowBanner()
    {
        if (!UserManager.UserData.noads && KilnAgent.HasBanner()) KilnAgent.ShowBanner(null);
    }

    public static void HideBanner() => KilnAgent.HideBanner(null);

    /// <summary>How much of the canvas the banner covers. The native side tells it as a part of the screen.</summary>
    public static float GetBannerHeight() =>
        UserManager.UserData.noads ? 0 : KilnAgent.GetBannerHeight(true) * UIPanelManager._Instance.RealCanvasSize.Y;

    public static void OpenNativeAdCard() => KilnAgent.SendMessage(GameKey.OpenAdCard, 0, string.Empty);

    public static bool LoadNativeAdCard() => KilnAgent.CallNativeReturn<BoolNativeData>(GameKey.HasAdCard)?.Data ?? false;

    public static void Rate() => KilnAgent.Rate(null);

    public static void Share() => KilnAgent.Share(null, KilnAgentMediaType.Image, KilnAgentMediaPlatform.None, false);

    public static void FeedBack()
    {
        if (KilnAgent.CallNativeReturn<BoolNativeData>(GameKey.Feedback)?.Data == false)
            UIPanelManager._Instance.ShowTips(I18n.GetText("Case_text_feedback"));
    }

    public static void PrivatePolicy() => ShowPage(TextPage.PrivacyPolicy, "Setting_text_private");

    public static void TermsOfService() => ShowPage(TextPage.TermsOfService, "Setting_text_service");

    public static void CopyPaste(string value) => KilnAgent.SendMessage(GameKey.Copy, 0, value);

    /// <summary>Passes an error on. Any thread may call it.</summary>
    public static void LogException(string message) => KilnAgent.SendMessage(GameKey.ErrorTrace, 0, message);

    public static void Exit()
    {
        GameRun.Current.Need<KeyValueStore>().Flush();
        KilnAgent.Return(ReturnState.Exit, 0);
    }

    /// <param name="action">Runs each time the player comes back to the game.</param>
    public static void AddAppResumeListener(Action action)
    {
        RemoveAppResumeListener(action);
        Now.AppResumeListener += action;
    }

    public static void RemoveAppResumeListener(Action action) => Now.AppResumeListener -= action;

    private static void ShowPage(TextPage page, string title) =>
        KilnAgent.SendMessage(GameKey.TextPage, (int)page, I18n.GetText(title));

    private static void ListenForResume()
    {
        // The native side tells both on a thread of its own, so nothing of the run is looked up there.
        var (now, main, away) = (Now, Schedulers.MainNet, false);
        KilnAgent.Events.ApplicationEnterBackground += () => away = true;
        KilnAgent.Events.ApplicationBecomeActive += () =>
        {
            if (away) main.IntoQueue(() => now.AppResumeListener?.Invoke());
            away = false;
        };
    }
}
