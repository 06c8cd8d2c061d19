using System.Numerics;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>
/// The polynomial through all data points, weighed by the distance to each of them. Quick to make. Exactly at the place of a data
/// point the result is NaN; use <see cref="PolynomialInterpolation2"/> where that can happen.
/// </summary>
public class PolynomialInterpolation : PolynomialBase<Vector3>
{
    /// <summary>Takes points in any order; x is the place, y the value. No two may have the same place.</summary>
    /// <exception cref="ArgumentException">There are no points.</exception>
    public PolynomialInterpolation(IList<Vector2> dataPoints)
        : base(dataPoints)
    {
        for (var i = 0; i < dataPoints.Count; i++) Data.Add(new Vector3(dataPoints[i], Weight(dataPoints, i)));
    }

    /// <inheritdoc/>
    public override float Eval(float t)
    {
        var (values, parts) = (0f, 0f);
        foreach (var point in Data)
        {
            var part = 1 / point.Z / (t - point.X);
            values += point.Y * part;
            parts += part;
        }
        return values / parts;
    }
}
