using System.Numerics;
using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>An interpolation whose list comes from the shared pool. Dispose it to give the list back.</summary>
/// <typeparam name="TData">What the interpolation keeps of each data point.</typeparam>
public abstract class PooledInterpolation<TData> : IInterpolation<float>, IDisposable
{
    private readonly string disposedText;

    private List<TData>? data;

    private protected PooledInterpolation(IList<Vector2> dataPoints, string emptyText, string disposedText)
    {
        ArgumentNullException.ThrowIfNull(dataPoints);
        if (dataPoints.Count == 0) throw new ArgumentException(emptyText, nameof(dataPoints));
        data = GlobalListPool<TData>.Get(dataPoints.Count);
        this.disposedText = disposedText;
    }

    private protected List<TData> Data => data ?? throw new ObjectDisposedException(null, disposedText);

    /// <inheritdoc/>
    /// <exception cref="ObjectDisposedException">The interpolation has been disposed.</exception>
    public abstract float Eval(float t);

    /// <summary>Gives the list back. A second call does nothing.</summary>
    public virtual void Dispose()
    {
        if (data is not null) GlobalListPool<TData>.Put(data);
        data = null;
    }
}
