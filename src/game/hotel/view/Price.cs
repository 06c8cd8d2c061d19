namespace BrassKey.Game.Hotel.View;

internal static class Price
{
    /// <summary>What something costs, for a label that has the coin as its icon.</summary>
    public static string Text(int coins) => coins == 0 ? I18n.GetText("Hotel_text_free")! : $"<sprite=0>{new BigNum(coins)}";
}
