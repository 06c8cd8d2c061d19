/*
 * Wraps the native library's ad, rating and event calls in typed methods. Each packs its arguments
 * into a record and passes it, under a SystemCall key, to the general calls in the class's other
 * part. Questions wait for a record, commands return nothing, and only the rewarded video answers
 * later through a callback.
 */
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Bridge;

public static partial class KilnAgent
{
    /// <summary>One token for all rewarded videos: only the newest request gets an answer.</summary>
    private const long IncentiveVideoToken = unchecked((long)0x8000000000000001);

    public static bool HasInterstitial() => Has(SystemCall.HasInterstitial);

    public static bool HasIncentiveVideo() => Has(SystemCall.HasIncentiveVideo);

    public static bool HasBanner() => Has(SystemCall.HasBanner);

    /// <summary>
    /// Without an answering record the height is 0, so a layout can use it unchecked.
    /// </summary>
    public static float GetBannerHeight(bool ratio) =>
        CallNativeReturnImpl<FloatNativeData, BoolNativeData>(SystemCall.GetBannerHeight, new BoolNativeData(ratio))?.Data ?? 0;

    public static void ShowInterstitial(string? message) => Tell(SystemCall.ShowInterstitial, message);

    public static void ShowBanner(string? message) => Tell(SystemCall.ShowBanner, message);

    public static void HideBanner(string? message) => Tell(SystemCall.HideBanner, message);

    public static void Rate(string? message) => Tell(SystemCall.Rate, message);

    /// <param name="callback">Hears on the main thread how the video ended; no record counts as failed.</param>
    public static IKilnAgentDisposable ShowIncentiveVideo(Action<KilnAgentAdsReturn?> callback, string? message)
    {
        ArgumentNullException.ThrowIfNull(callback);
        // The fixed token is not 0, which would draw a fresh one; a second request therefore
        // replaces a waiting callback.
        return CallNativeCallbackImpl(SystemCall.ShowIncentiveVideo, Text(message), callback, Schedulers.MainNet, IncentiveVideoToken);
    }

    public static void OnEvent(EventPlatform platform, string? name)
    {
        // An event without a name is dropped silently.
        if (name is not null) CallNativeImpl(SystemCall.OnEvent, new OnEventNativeData(platform, name));
    }

    /// <summary>Attribution events carry no fields, so nothing goes to Adjust alone.</summary>
    public static void OnEvent(EventPlatform platform, string? name, Dictionary<string, string?>? events)
    {
        // Null fields drop the whole event, but an empty dictionary is still sent.
        if (platform == EventPlatform.Adjust || name is null || events is null) return;
        CallNativeImpl(SystemCall.OnEventPlus, new OnEventPlusNativeData(platform, name, new StringDictNativeData(events)));
    }

    /// <summary>
    /// No answering record counts as "no".
    /// </summary>
    private static bool Has(int key) => CallNativeReturnImpl<BoolNativeData>(key)?.Data ?? false;

    private static void Tell(int key, string? message) => CallNativeImpl(key, Text(message));

    /// <summary>
    /// Null stays null, so no text record is made; an empty text still becomes one.
    /// </summary>
    private static StringNativeData? Text(string? message) => message is null ? null : new StringNativeData(message);
}
