namespace BrassKey.Game.Bridge.Standin;

/// <summary>Keys of the game's own calls and messages, as far as the stand-in does more than write them down.</summary>
internal static class GameKey
{
    public const int TextPage = 1;
    public const int ErrorTrace = 9;
    public const int SafeArea = 10;
    public const int Feedback = 12;
    public const int HasAdCard = 14;
    public const int Copy = 15;
}
