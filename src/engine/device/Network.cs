using System.Net.NetworkInformation;
using BrassKey.Engine.Run;

namespace BrassKey.Engine.Device;

/// <summary>Whether the running game may expect an answer from outside.</summary>
public sealed class Network
{
    private bool? told;

    public static Network Current => GameRun.Current.Get<Network>();

    /// <summary>
    /// A game whose clock is in somebody's hand must repeat exactly, so it has no network unless it is told to have one.
    /// </summary>
    public bool Reachable
    {
        get => told ?? (GameRun.Current.Clock is SystemClock && NetworkInterface.GetIsNetworkAvailable());
        set => told = value;
    }
}
