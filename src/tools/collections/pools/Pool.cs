namespace BrassKey.Tools.Collections.Pools;

/// <summary>A pool that makes its objects with their parameterless constructor.</summary>
/// <typeparam name="T">The type of the pooled objects.</typeparam>
public class Pool<T> : PoolBase<T> where T : new()
{
    /// <inheritdoc/>
    protected override T CreateItem() => new();
}
