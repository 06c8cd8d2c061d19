/*
 * Numbers the bridge's own calls and tells by a bit mask whether a key falls into their range.
 */
namespace BrassKey.Game.Bridge.Transport;

/// <summary>Keys of the calls that belong to the bridge; the game's own keys lie outside their range.</summary>
internal static class SystemCall
{
    public const int HasInterstitial = 0x0F000002;
    public const int ShowInterstitial = 0x0F000003;
    public const int HasIncentiveVideo = 0x0F000004;
    public const int ShowIncentiveVideo = 0x0F000005;
    public const int GetBannerHeight = 0x0F000006;
    public const int HasBanner = 0x0F000007;
    public const int ShowBanner = 0x0F000008;
    public const int OnEvent = 0x0F000009;
    public const int OnEventPlus = 0x0F00000A;
    public const int Rate = 0x0F00000C;
    public const int QueryDetails = 0x0F00000D;
    public const int QueryPurchases = 0x0F00000E;
    public const int Buy = 0x0F00000F;
    public const int HideBanner = 0x0F000011;

    private const int Reserved = 0x0F000000;

    /// <summary>
    /// True when all four bits of the mask are set, whatever the others are: 0x0F000011 passes and
    /// so does 0x1F000000, while 0x07000011 leaves 0x07000000 and fails.
    /// </summary>
    public static bool IsReserved(int key) => (key & Reserved) == Reserved;
}
