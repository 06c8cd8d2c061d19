/*
 * Checks the interpolations through their values at chosen places, and the numeric derivative in
 * NumericsUtil. The linear one sorts its points and yields 0 outside their range, while the
 * polynomials go on beyond it. Interpolations are disposable, hence the using declarations, and
 * the test for disposal calls Eval afterwards on purpose.
 */
using System.Numerics;
using BrassKey.Tools.Math.Interpolation;

namespace BrassKey.Tools.Tests.Math.Interpolation;

public class InterpolationTests
{
    /// <summary>
    /// Four points fix one cubic, so both polynomial classes must agree between the points and
    /// outside them as well.
    /// </summary>
    private static readonly Vector2[] Curve = [new(0, 1), new(1, 3), new(2, 2), new(4, 5)];

    [Theory]
    [InlineData(0.5f, 5)]
    [InlineData(1, 10)]
    [InlineData(2, 0)]
    [InlineData(-1, 0)]
    [InlineData(3, 0)]
    [InlineData(float.NaN, 0)]
    public void Lines_join_points_of_any_order(float t, float value)
    {
        // The points come unsorted. At 0.5 the value 5 lies halfway from (0, 0) to (1, 10), which
        // works only once they are in order; -1, 3 and NaN give 0.
        using var lines = new LinearInterpolation([new(2, 0), new(0, 0), new(1, 10)]);
        Assert.Equal(value, lines.Eval(t), 1e-5);
        Assert.Equal((0, 2), (lines.Range.Min, lines.Range.Max));
    }

    [Fact]
    public void Points_at_the_same_place_make_a_step()
    {
        using var lines = new LinearInterpolation([new(0, 1), new(1, 2), new(1, 4), new(2, 0)]);
        // Either of the two points at 1 may come first. If Eval(1) gives 2, the left line climbs
        // to the other point and is (1 + 4) / 2 = 2.5 halfway; otherwise it ends at 2 and is 1.5
        // there.
        Assert.Equal(lines.Eval(1) == 2 ? 2.5f : 1.5f, lines.Eval(0.5f));
    }

    [Theory]
    [InlineData(0.5f, 2.59375f)]
    [InlineData(1.5f, 2.65625f)]
    [InlineData(3, 1.5f)]
    [InlineData(-1, -7.5f)]
    public void Both_polynomials_run_through_the_points(float t, float value)
    {
        using var weighed = new PolynomialInterpolation(Curve);
        using var expanded = new PolynomialInterpolation2(Curve);
        Assert.Equal(value, weighed.Eval(t), 1e-4);
        Assert.Equal(value, expanded.Eval(t), 1e-4);
        Assert.All(Curve, point => Assert.Equal(point.Y, expanded.Eval(point.X), 1e-4));
        // The weighed form has no value exactly at a data point and returns NaN there, whereas the
        // expanded form returns the point's own value. Callers can't swap one for the other at
        // these places.
        Assert.All(Curve, point => Assert.Equal(float.NaN, weighed.Eval(point.X)));
        // Moving the curve by 1000 makes the powers of t huge, so digits cancel out. The result
        // may be off by 1e-2 here instead of 1e-4.
        using var farAway = new PolynomialInterpolation2([.. Curve.Select(point => point + new Vector2(1000, 0))]);
        Assert.Equal(value, farAway.Eval(1000 + t), 1e-2);
    }

    [Fact]
    public void Disposed_and_empty_ones_are_refused()
    {
        const string disposed = "The polynomial interpolation container cannot be used after being disposed.";
        AssertDisposed(new LinearInterpolation(Curve), "The linear interpolation has already been disposed.");
        AssertDisposed(new PolynomialInterpolation(Curve), disposed);
        AssertDisposed(new PolynomialInterpolation2(Curve), disposed);
        // Only the start is compared, because ArgumentException appends the parameter name to its
        // message.
        Assert.StartsWith(
            "At least one data point is required for a polynomial interpolation.",
            Assert.Throws<ArgumentException>("dataPoints", () => new PolynomialInterpolation([])).Message);
        Assert.Throws<ArgumentNullException>("dataPoints", () => new LinearInterpolation(null!));
        Assert.Throws<NotImplementedException>(() => new CubicHermiteInterpolation().Eval(0));

        static void AssertDisposed<T>(PooledInterpolation<T> interpolation, string text)
        {
            // The second call shows that disposing twice does no harm; only Eval throws
            // afterwards.
            interpolation.Dispose();
            interpolation.Dispose();
            Assert.Equal(text, Assert.Throws<ObjectDisposedException>(() => interpolation.Eval(0)).Message);
        }
    }

    [Fact]
    public void Derivatives_are_taken_from_both_sides()
    {
        Assert.Equal(6, NumericsUtil.ApproximateDerivative((float t) => t * t)(3), 1e-3);
        // Stepping h to both sides of 3 gives 27 + h * h for a cube, so the expected 1e-8 on top
        // pins a step of 1e-4. A one-sided difference would be off by about 9 * h.
        Assert.Equal(27.00000001, NumericsUtil.ApproximateDerivative((double t) => t * t * t)(3), 1e-9);
        var slope = NumericsUtil.ApproximateDerivative((float t) => new Vector3(t, t * t, 1), 0.5f)(2);
        Assert.Equal(new Vector3(1, 4, 0), slope);

        // There the nearest numbers lie further apart than the step.
        Assert.Equal(1, NumericsUtil.ApproximateDerivative((float t) => t - 1e6f)(1e6f));
    }
}
