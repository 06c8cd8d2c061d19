/*
 * Fixes the edge cases of the helpers for float and integer vectors, such as reversed limits, NaN,
 * integer overflow, boundaries and empty input. The expected values partly differ from those of
 * the double vectors, so the two sets of rules cannot be swapped for one another. The last test
 * covers a second set of helpers, which work with tolerances.
 */
using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Tests.Math;

public class VectorUtilTests
{
    [Fact]
    public void Components_follow_the_comparison_rules()
    {
        // In x the lower limit 10 is above the upper limit 0, and here the lower one wins. In y, 3
        // lies within 0 to 5 and stays.
        Assert.Equal(new Vector2i(10, 3), VectorUtil.ClampComponents(new Vector2i(5, 3), new Vector2i(10, 0), new Vector2i(0, 5)));
        // A NaN in the first argument gives way to the second, because comparisons with NaN are
        // false.
        Assert.Equal(new Vector2(2, 0), VectorUtil.Min(new Vector2(float.NaN, 1), new Vector2(2, 0)));
        Assert.Equal(new Vector2(1, 2), VectorUtil.Max(new Vector2(1, float.NaN), new Vector2(0, 2)));
        // int.MinValue has no positive counterpart, so it stays as it is instead of throwing.
        Assert.Equal(new Vector3i(int.MinValue, 3, 0), VectorUtil.AbsComponents(new Vector3i(int.MinValue, -3, 0)));
        Assert.Equal(new Vector4(1, 2, 0, 4), VectorUtil.AbsComponents(new Vector4(-1, 2, -0f, -4)));
        // int.MinValue times 2 overflows and wraps around to 0.
        Assert.Equal(new Vector2i(0, -6), VectorUtil.ScaleComponents(new Vector2i(int.MinValue, 2), new Vector2i(2, -3)));
    }

    [Fact]
    public void Distances_and_containment_include_the_boundary()
    {
        Assert.Equal(5d, VectorUtil.PreciseDistance(new Vector3(1, 2, 3), new Vector3(4, 6, 3)));
        Assert.Equal(25f, VectorUtil.SqrDistance(new Vector2i(0, 0), new Vector2i(3, 4)));
        // The last argument is the full size, so a box of 2 around zero ends at 1, and 1 is still
        // inside.
        Assert.True(VectorUtil.IsInAabb(new Vector3(1, 0, 0), Vector3.Zero, new Vector3(2)));
        Assert.False(VectorUtil.IsInAabb(new Vector3(1.01f, 0, 0), Vector3.Zero, new Vector3(2)));
        Assert.False(VectorUtil.IsInAabb(new Vector3(0, float.NaN, 0), Vector3.Zero, new Vector3(2)));
        Assert.True(VectorUtil.IsInSphere(new Vector3(0, 2, 0), Vector3.Zero, 2));
        Assert.True(VectorUtil.IsNaN(VectorUtil.NaN3) && !VectorUtil.IsNaN(VectorUtil.PosInf2));
    }

    [Fact]
    public void Bounds_hold_all_points()
    {
        // The form of the result depends on the type: smallest corner and size for integers,
        // smallest and largest corner for Vector2, and centre and half size for Vector3.
        Assert.Equal(new BoxInt(new Vector3i(1, 0, 3), new Vector3i(3, 2, 0)), VectorUtil.Bounds([new Vector3i(1, 2, 3), new Vector3i(4, 0, 3)]));
        Assert.Equal((new Vector2(-1, 0), new Vector2(2, 5)), VectorUtil.Bounds([new Vector2(2, 0), new Vector2(-1, 5)]));
        Assert.Equal(new Box(new Vector3(2, 1, 0), new Vector3(2, 1, 0)), VectorUtil.Bounds([new Vector3(4, 0, 0), new Vector3(0, 2, 0)]));
        // Without points the result is zero rather than an exception.
        Assert.Equal((Vector2.Zero, Vector2.Zero), VectorUtil.Bounds(Array.Empty<Vector2>()));
        Assert.Equal(default, VectorUtil.Bounds(Array.Empty<Vector3>()));
    }

    [Fact]
    public void Short_vectors_have_no_direction_and_near_ones_match()
    {
        // A length of 1e-5 is still too short to have a direction, while 2e-5 is enough.
        Assert.Equal(Vector3.Zero, VectorRules.Normalize(new Vector3(1e-5f, 0, 0)));
        Assert.Equal(Vector3.UnitX, VectorRules.Normalize(new Vector3(2e-5f, 0, 0)));
        // This angle is in degrees, and a zero vector gives 0 instead of NaN.
        Assert.Equal(90, VectorRules.Angle(Vector3.UnitX, Vector3.UnitY * 3), 1e-4);
        Assert.Equal(0, VectorRules.Angle(Vector3.UnitX, Vector3.Zero));
        // The tolerance grows with the values: 0.0005 is little beside 1000, but nothing other
        // than 0 is near 0 at this scale.
        Assert.True(VectorRules.Approximately(1000, 1000.0005f) && !VectorRules.Approximately(0, 1e-20f));
        Assert.True(VectorRules.Matches(Vector3.Zero, new Vector3(9e-6f, 0, 0)) && !VectorRules.Matches(Vector3.Zero, new Vector3(1.1e-5f, 0, 0)));
    }
}
