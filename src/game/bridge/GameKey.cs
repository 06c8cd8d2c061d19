/*
 * Numbers the game's own calls and messages to and from the native library. Each value is written
 * out, with 3 left free, so adding a key does not renumber the others.
 */
namespace BrassKey.Game.Bridge;

/// <summary>Keys of the game's own calls and messages.</summary>
internal static class GameKey
{
    public const int TextPage = 1;
    public const int Statistics = 2;
    public const int PanelShown = 4;
    public const int PanelHidden = 5;
    public const int Case = 6;
    public const int Offer = 7;
    public const int Floor = 8;
    public const int ErrorTrace = 9;
    public const int SafeArea = 10;
    public const int Profit = 11;
    public const int Feedback = 12;
    public const int OpenAdCard = 13;
    public const int HasAdCard = 14;
    public const int Copy = 15;
}
