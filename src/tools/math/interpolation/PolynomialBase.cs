using System.Numerics;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>What both ways to evaluate the polynomial through data points share.</summary>
/// <typeparam name="TData">What the interpolation keeps of each data point.</typeparam>
public abstract class PolynomialBase<TData> : PooledInterpolation<TData>
{
    private protected PolynomialBase(IList<Vector2> dataPoints)
        : base(
            dataPoints,
            "At least one data point is required for a polynomial interpolation.",
            "The polynomial interpolation container cannot be used after being disposed.")
    {
    }

    /// <summary>The product of the distances from a point's place to all others.</summary>
    private protected static float Weight(IList<Vector2> dataPoints, int index)
    {
        var weight = 1f;
        for (var k = 0; k < dataPoints.Count; k++)
            if (k != index) weight *= dataPoints[index].X - dataPoints[k].X;
        return weight;
    }
}
