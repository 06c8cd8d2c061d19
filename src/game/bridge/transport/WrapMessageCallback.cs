/*
 * Pairs a listener with its scheduler and compares by the listener's identity, so that the hash
 * set in ProxyImpl holds it once per key.
 */
using System.Runtime.CompilerServices;

namespace BrassKey.Game.Bridge.Transport;

/// <summary>A registered callback. The same callback is the same entry, whatever its scheduler.</summary>
internal sealed class WrapMessageCallback(IMessageCallback callback, IScheduler? scheduler)
{
    public IMessageCallback Callback { get; } = callback;

    public void Deliver(Message message)
    {
        if (scheduler is null || scheduler.EqSchedulerThread()) Callback.OnMessageReceived(message);
        else scheduler.IntoMessageQueue(Callback, message);
    }

    /// <summary>
    /// Registering a listener again with another scheduler therefore leaves the first entry, and
    /// its scheduler, in place.
    /// </summary>
    public override bool Equals(object? obj) => ReferenceEquals((obj as WrapMessageCallback)?.Callback ?? obj, Callback);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(Callback);
}
