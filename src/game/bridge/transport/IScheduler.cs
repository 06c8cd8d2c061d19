namespace BrassKey.Game.Bridge.Transport;

/// <summary>Brings work to the thread that it belongs to.</summary>
public interface IScheduler
{
    /// <summary>Whether the caller already runs on that thread.</summary>
    bool EqSchedulerThread();

    void IntoMessageQueue(IMessageCallback? callback, Message message);

    void IntoQueue(Action? action);
}
