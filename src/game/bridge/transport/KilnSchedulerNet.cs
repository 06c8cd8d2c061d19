namespace BrassKey.Game.Bridge.Transport;

/// <summary>Posts to the main loop, which does the work in order, once a frame.</summary>
internal sealed class KilnSchedulerNet(SynchronizationContext main) : IScheduler
{
    public bool EqSchedulerThread() => SynchronizationContext.Current == main;

    public void IntoMessageQueue(IMessageCallback? callback, Message message)
    {
        if (callback is not null) IntoQueue(() => callback.OnMessageReceived(message));
    }

    public void IntoQueue(Action? action)
    {
        if (action is not null) main.Post(static work => ((Action)work!)(), action);
    }
}
