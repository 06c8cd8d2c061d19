namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Whether a query or a request to buy went through.</summary>
public enum InAppState
{
    OK = 0,
    Failed = 1,
}
