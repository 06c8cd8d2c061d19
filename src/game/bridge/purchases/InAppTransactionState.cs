namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Where one purchase stands.</summary>
public enum InAppTransactionState
{
    Purchased = 0,
    Failed = 1,
    Purchasing = 2,
}
