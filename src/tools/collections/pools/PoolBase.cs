namespace BrassKey.Tools.Collections.Pools;

/// <summary>
/// A pool that gives the object out first that came back last. Objects that are <see cref="IReusable"/> are reset when
/// they come back; objects that find no room are disposed if their type is <see cref="IDisposable"/>.
/// For one thread at a time.
/// </summary>
/// <typeparam name="T">The type of the pooled objects.</typeparam>
public abstract class PoolBase<T> : IPool<T>
{
    private static readonly bool ImplementsReusable = typeof(IReusable).IsAssignableFrom(typeof(T));
    private static readonly bool ImplementsDisposable = typeof(IDisposable).IsAssignableFrom(typeof(T));

    private readonly Stack<T> items = new();
    private int maxSize = 128;

    /// <inheritdoc/>
    public virtual int MaxSize
    {
        get => maxSize;
        set
        {
            maxSize = int.Max(value, 1);
            while (items.Count > maxSize) Drop(items.Pop());
        }
    }

    /// <inheritdoc/>
    public virtual T Get() => items.TryPop(out T? item) ? item : CreateItem();

    /// <inheritdoc/>
    /// <exception cref="ArgumentNullException"><paramref name="item"/> is null.</exception>
    public virtual void Put(T item)
    {
        if (item is null) throw new ArgumentNullException(nameof(item));

        if (items.Count >= maxSize)
        {
            Drop(item);
            return;
        }

        if (ImplementsReusable)
        {
            // A boxed structure would be reset in place of the stored one.
            var reusable = (IReusable)item;
            reusable.Reuse();
            item = (T)reusable;
        }

        items.Push(item);
    }

    /// <summary>Makes an object for a pool that has none left.</summary>
    protected abstract T CreateItem();

    private static void Drop(T item)
    {
        if (ImplementsDisposable) ((IDisposable)item!).Dispose();
    }
}
