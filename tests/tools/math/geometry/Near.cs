/*
 * Passes two points whose distance is at most the tolerance; NaN fails, since no comparison with
 * it holds.
 */
using System.Numerics;

namespace BrassKey.Tools.Tests.Math.Geometry;

/// <summary>Comparisons that forgive rounding.</summary>
internal static class Near
{
    public static void Equal(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but it is {actual}.");
}
