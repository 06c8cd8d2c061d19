namespace BrassKey.Tools.Collections.Pools;

/// <summary>One <see cref="Pool{T}"/> for each type, shared by the whole process. For one thread at a time.</summary>
/// <typeparam name="T">The type of the pooled objects.</typeparam>
public static class GlobalPool<T> where T : new()
{
    private static readonly Pool<T> Pool = new();

    /// <inheritdoc cref="IPool{T}.MaxSize"/>
    public static int MaxSize
    {
        get => Pool.MaxSize;
        set => Pool.MaxSize = value;
    }

    /// <inheritdoc cref="IPool{T}.Get"/>
    public static T Get() => Pool.Get();

    /// <inheritdoc cref="PoolBase{T}.Put"/>
    public static void Put(T item) => Pool.Put(item);
}
