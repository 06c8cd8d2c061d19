namespace BrassKey.Game.Bridge.Transport;

/// <summary>How the game hands control back.</summary>
public enum ReturnState
{
    Normal = 0,
    Exit = 1,
    Refresh = 2,
    Error = 3,
}
