namespace BrassKey.Game.Bridge.Transport;

internal sealed class CallbackDisposable(ConnectionProxy connection, long token) : IKilnAgentDisposable
{
    private int disposed;

    public long Token { get; } = token;

    /// <summary>Says that the call was answered, replaced or cancelled; true for the first to say so.</summary>
    public bool Settle() => Interlocked.Exchange(ref disposed, 1) == 0;

    public void Dispose()
    {
        if (Settle()) connection.Forget(Token);
    }
}
