namespace BrassKey.Game.Bridge.Transport;

/// <summary>
/// Who listens to which native message. The lock is held until the last callback of a message was called or queued: a
/// callback without scheduler must not wait for another message.
/// </summary>
internal sealed class ProxyImpl : IDisposable
{
    private readonly Lock gate = new();
    private readonly Dictionary<int, HashSet<WrapMessageCallback>> dict = [];
    private readonly IKilnLibrary library = GameRun.Current.Need<IKilnLibrary>();

    public ProxyImpl() => library.KilnAgent_SetMessageProxy(OnMessage);

    public void Register(int key, WrapMessageCallback callback)
    {
        lock (gate)
        {
            if (!dict.TryGetValue(key, out var callbacks)) dict.Add(key, callbacks = []);
            callbacks.Add(callback);
        }
    }

    public void UnRegister(int key)
    {
        lock (gate) dict.Remove(key);
    }

    public void Dispose() => library.KilnAgent_SetMessageProxy(null);

    private void OnMessage(int key, int state, nint data, int size, byte dataType)
    {
        lock (gate)
        {
            if (!dict.TryGetValue(key, out var callbacks)) return;
            foreach (var callback in callbacks.ToArray())
            {
                // The caller is foreign code that cannot take an exception, and the next listener has done no wrong.
                try
                {
                    callback.Deliver(new Message(key, state, dataType, data, size));
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, $"Taking native message {key}");
                }
            }
        }
    }
}
