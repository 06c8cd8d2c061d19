namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Whether a product is used up or runs on.</summary>
public enum InAppProductType
{
    Consume = 1,
    Subscribe = 2,
}
