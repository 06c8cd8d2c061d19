namespace BrassKey.Tools.Collections.Pools;

/// <summary>Keeps objects that are handed back, and gives them out again in place of new ones.</summary>
/// <typeparam name="T">The type of the pooled objects.</typeparam>
public interface IPool<T>
{
    /// <summary>The most objects that the pool stores, at least 1. Lowering it drops what no longer fits.</summary>
    int MaxSize { get; set; }

    /// <summary>A stored object or a new one. It belongs to the caller until it is handed back.</summary>
    T Get();

    /// <summary>Hands an object back. The caller must not touch it afterwards.</summary>
    void Put(T item);
}
