namespace BrassKey.Tools.Collections.Pools;

/// <summary>A pool that makes its objects with a given function.</summary>
/// <typeparam name="T">The type of the pooled objects.</typeparam>
public class SpecializedPool<T> : PoolBase<T>
{
    private readonly Func<T> constructor;

    /// <summary>Makes an empty pool.</summary>
    /// <param name="constructor">Makes one new object.</param>
    /// <exception cref="ArgumentNullException"><paramref name="constructor"/> is null.</exception>
    public SpecializedPool(Func<T> constructor)
    {
        ArgumentNullException.ThrowIfNull(constructor);
        this.constructor = constructor;
    }

    /// <inheritdoc/>
    protected override T CreateItem() => constructor();
}
