namespace BrassKey.Tools.Collections.Pools;

/// <summary>One <see cref="ListPool{T}"/> for each element type, shared by the whole process. For one thread at a time.</summary>
/// <typeparam name="T">The type of the lists' elements.</typeparam>
public static class GlobalListPool<T>
{
    private static readonly ListPool<T> Pool = new();

    /// <inheritdoc cref="ListPool{T}.MaxListCapacity"/>
    public static int MaxListCapacity
    {
        get => Pool.MaxListCapacity;
        set => Pool.MaxListCapacity = value;
    }

    /// <inheritdoc cref="ListPool{T}.MaxSize"/>
    public static int MaxSize
    {
        get => Pool.MaxSize;
        set => Pool.MaxSize = value;
    }

    /// <inheritdoc cref="ListPool{T}.Get()"/>
    public static List<T> Get() => Pool.Get();

    /// <inheritdoc cref="ListPool{T}.Get(int)"/>
    public static List<T> Get(int minCapacity) => Pool.Get(minCapacity);

    /// <inheritdoc cref="ListPool{T}.Put"/>
    public static void Put(List<T> item) => Pool.Put(item);
}
