namespace BrassKey.Game.Bridge.Transport;

/// <summary>
/// Tells when the game goes to the background and comes back, on the native side's thread: whoever touches the game
/// posts that work to <see cref="Schedulers.MainNet"/>.
/// </summary>
public sealed class EventCenter : IMessageCallback, IDisposable
{
    internal const int BecameActive = 1;
    internal const int EnteredBackground = 2;

    public EventCenter() => MessageFlow.Register(SystemMessage.Lifecycle, this, null);

    public event Action? ApplicationBecomeActive;

    public event Action? ApplicationEnterBackground;

    void IMessageCallback.OnMessageReceived(Message msg)
    {
        if (msg.State == BecameActive) ApplicationBecomeActive?.Invoke();
        else if (msg.State == EnteredBackground) ApplicationEnterBackground?.Invoke();
    }

    public void Dispose() => MessageFlow.UnRegister(SystemMessage.Lifecycle);
}
