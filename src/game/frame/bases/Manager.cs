namespace BrassKey.Game.Frame.Bases;

/// <summary>A long-lived service that owns a piece of the game's state.</summary>
public abstract class Manager : IDisposable
{
    private bool disposed;

    ~Manager()
    {
        if (disposed) return;
        disposed = true;
        try
        {
            Disposeable(false);
        }
        catch (Exception exception)
        {
            // On this thread a failure would end the whole program.
            Log.Exception(exception, $"Dropping a {GetType().Name}");
        }
    }

    public void Dispose()
    {
        if (!disposed)
        {
            Disposeable(true);
            disposed = true;
        }

        GC.SuppressFinalize(this);
    }

    public abstract void Init();

    /// <summary>Releases what the manager holds.</summary>
    public abstract void Disposeable(bool disposing);

    public abstract void OnUpdate();

    public virtual void OnStart()
    {
    }
}
