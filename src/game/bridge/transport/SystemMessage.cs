namespace BrassKey.Game.Bridge.Transport;

/// <summary>Keys of the messages that the native side sends of itself.</summary>
internal static class SystemMessage
{
    public const int PurchaseUpdate = 0x0F000002;
    public const int Lifecycle = 0x0F000003;
}
