namespace BrassKey.Game.Frame.Services;

/// <summary>Something that was paid for in the game, as analytics read it.</summary>
public sealed class EventProperty(string item, int num, double price)
{
    public string item = item;
    public int num = num;
    public double price = price;
}
