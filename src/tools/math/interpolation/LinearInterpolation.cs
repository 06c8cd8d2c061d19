using System.Numerics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>Straight lines from point to point, level before the first and after the last.</summary>
public class LinearInterpolation : PooledInterpolation<Vector2>
{
    /// <summary>Takes points in any order; x is the place, y the value.</summary>
    /// <exception cref="ArgumentException">There are no points.</exception>
    public LinearInterpolation(IList<Vector2> dataPoints)
        : base(dataPoints, "At least one data point is required.", "The linear interpolation has already been disposed.")
    {
        Data.AddRange(dataPoints);
        Data.Sort((a, b) => a.X.CompareTo(b.X));
        Range = new Interval<float>(Data[0].X, Data[^1].X);
    }

    /// <summary>From the smallest to the largest x of the points.</summary>
    public Interval<float> Range { get; }

    /// <inheritdoc/>
    public override float Eval(float t)
    {
        var points = Data;
        var index = CollectionUtil.BinarySearchLocation(points, t, (point, x) => point.X.CompareTo(x));
        if (index < 0) return points[0].Y;
        if (index == points.Count - 1) return points[index].Y;
        var (from, to) = (points[index], points[index + 1]);
        return from.Y + ((to.Y - from.Y) * ((t - from.X) / (to.X - from.X)));
    }
}
