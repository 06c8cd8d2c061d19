namespace BrassKey.Game.Bridge.Transport;

/// <summary>Brings the messages of the native side to those who registered for their keys.</summary>
public static class MessageFlow
{
    private static ProxyImpl Proxy => GameRun.Current.Get<ProxyImpl>();

    /// <param name="scheduler">Where the callback runs; none means at once, on the native side's thread.</param>
    public static void Register(int key, IMessageCallback callBack, IScheduler? scheduler)
    {
        if (callBack is null) throw new ArgumentNullException($"CallBack is null. key: {key}");
        Proxy.Register(key, new WrapMessageCallback(callBack, scheduler));
    }

    /// <summary>Removes all callbacks of the key.</summary>
    public static void UnRegister(int key) => Proxy.UnRegister(key);
}
