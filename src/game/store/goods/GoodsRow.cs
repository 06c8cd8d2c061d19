namespace BrassKey.Game.Store.Goods;

/// <summary>
/// One kind of goods. Where two values stand, the second one counts when coins are sold by the hour.
/// </summary>
/// <param name="Id">The product's id.</param>
/// <param name="HourId">The same, by the hour.</param>
/// <param name="Value">How much of it one gets.</param>
/// <param name="HourValue">The same, by the hour.</param>
/// <param name="Cost">The price in diamonds; 0 when it isn't sold for them.</param>
/// <param name="HourCost">The same, by the hour.</param>
/// <param name="Off">The discount shown, in percent.</param>
internal sealed record GoodsRow(string Id, string HourId, int Value, int HourValue, int Cost, int HourCost, int Off);
