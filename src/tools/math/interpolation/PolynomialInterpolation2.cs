using System.Numerics;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>
/// The polynomial through all data points, kept as its coefficients. Slower to make, quick to evaluate anywhere.
/// </summary>
public class PolynomialInterpolation2 : PolynomialBase<float>
{
    /// <summary>Places count from one of the points: far from 0 their powers would drown the values.</summary>
    private readonly float origin;

    /// <summary>Takes points in any order; x is the place, y the value. No two may have the same place.</summary>
    /// <exception cref="ArgumentException">There are no points.</exception>
    public PolynomialInterpolation2(IList<Vector2> dataPoints)
        : base(dataPoints)
    {
        var count = dataPoints.Count;
        origin = dataPoints[count / 2].X;
        var basis = new float[count];
        Data.AddRange(basis);
        for (var i = 0; i < count; i++)
        {
            ExpandBasis(dataPoints, i, basis);
            var factor = dataPoints[i].Y / Weight(dataPoints, i);
            for (var m = 0; m < count; m++) Data[m] += factor * basis[m];
        }
    }

    /// <inheritdoc/>
    public override float Eval(float t)
    {
        var value = 0f;
        foreach (var coefficient in Data) value = (value * (t - origin)) + coefficient;
        return value;
    }

    /// <summary>The coefficients, highest power first, of the polynomial that is 0 at the places of all other points.</summary>
    private void ExpandBasis(IList<Vector2> dataPoints, int index, float[] basis)
    {
        Array.Clear(basis);
        basis[0] = 1;
        var degree = 0;
        for (var k = 0; k < dataPoints.Count; k++)
        {
            if (k == index) continue;
            degree++;
            for (var m = degree; m > 0; m--) basis[m] -= (dataPoints[k].X - origin) * basis[m - 1];
        }
    }
}
