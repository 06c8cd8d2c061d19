/*
 * Shows the reason as a tip and vibrates; both shortages go through TooFew, which looks up the
 * text and adds one shared sound.
 */
namespace BrassKey.Game.Hotel.View;

/// <summary>Tells the player that something doesn't work now, and why.</summary>
internal static class Refusal
{
    public static void Tell(string? reason)
    {
        UIPanelManager._Instance.ShowTips(reason);
        AudioManager.Vibrate();
    }

    public static void TooFewCoins() => TooFew("Hotel_text_nomoney");

    public static void TooFewDiamonds() => TooFew("Shop_text_noDiamond");

    private static void TooFew(string text)
    {
        Tell(I18n.GetText(text));
        AudioManager.PlayOnce(AudioCommon.sfx_noCoin);
    }
}
