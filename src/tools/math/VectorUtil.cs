using System.Numerics;

namespace BrassKey.Tools.Math;

/// <summary>
/// Component-wise functions, distances, containment tests and bounds for single-precision and whole-number vectors.
/// </summary>
public static class VectorUtil
{
    /// <summary>A vector whose components are not numbers.</summary>
    public static readonly Vector2 NaN2 = new(float.NaN);

    /// <inheritdoc cref="NaN2"/>
    public static readonly Vector3 NaN3 = new(float.NaN);

    /// <summary>A vector whose components are all negative infinity.</summary>
    public static readonly Vector2 NegInf2 = new(float.NegativeInfinity);

    /// <inheritdoc cref="NegInf2"/>
    public static readonly Vector3 NegInf3 = new(float.NegativeInfinity);

    /// <summary>A vector whose components are all positive infinity.</summary>
    public static readonly Vector2 PosInf2 = new(float.PositiveInfinity);

    /// <inheritdoc cref="PosInf2"/>
    public static readonly Vector3 PosInf3 = new(float.PositiveInfinity);

    /// <summary>The absolute value of each component. The smallest whole number has none and stays itself.</summary>
    public static Vector2 AbsComponents(Vector2 vector) =>
        new(Abs(vector.X), Abs(vector.Y));

    /// <inheritdoc cref="AbsComponents(Vector2)"/>
    public static Vector2i AbsComponents(Vector2i vector) =>
        new(Abs(vector.X), Abs(vector.Y));

    /// <inheritdoc cref="AbsComponents(Vector2)"/>
    public static Vector3 AbsComponents(Vector3 vector) =>
        new(Abs(vector.X), Abs(vector.Y), Abs(vector.Z));

    /// <inheritdoc cref="AbsComponents(Vector2)"/>
    public static Vector3i AbsComponents(Vector3i vector) =>
        new(Abs(vector.X), Abs(vector.Y), Abs(vector.Z));

    /// <inheritdoc cref="AbsComponents(Vector2)"/>
    public static Vector4 AbsComponents(Vector4 vector) =>
        new(Abs(vector.X), Abs(vector.Y), Abs(vector.Z), Abs(vector.W));

    /// <summary>
    /// Each component limited to its bounds. The lower bound is tested first, so it wins where the bounds are crossed.
    /// </summary>
    public static Vector2 ClampComponents(Vector2 vector, Vector2 min, Vector2 max) =>
        new(Clamp(vector.X, min.X, max.X), Clamp(vector.Y, min.Y, max.Y));

    /// <inheritdoc cref="ClampComponents(Vector2, Vector2, Vector2)"/>
    public static Vector2i ClampComponents(Vector2i vector, Vector2i min, Vector2i max) =>
        new(Clamp(vector.X, min.X, max.X), Clamp(vector.Y, min.Y, max.Y));

    /// <inheritdoc cref="ClampComponents(Vector2, Vector2, Vector2)"/>
    public static Vector3 ClampComponents(Vector3 vector, Vector3 min, Vector3 max) =>
        new(Clamp(vector.X, min.X, max.X), Clamp(vector.Y, min.Y, max.Y), Clamp(vector.Z, min.Z, max.Z));

    /// <inheritdoc cref="ClampComponents(Vector2, Vector2, Vector2)"/>
    public static Vector3i ClampComponents(Vector3i vector, Vector3i min, Vector3i max) =>
        new(Clamp(vector.X, min.X, max.X), Clamp(vector.Y, min.Y, max.Y), Clamp(vector.Z, min.Z, max.Z));

    /// <inheritdoc cref="ClampComponents(Vector2, Vector2, Vector2)"/>
    public static Vector4 ClampComponents(Vector4 vector, Vector4 min, Vector4 max) =>
        new(
            Clamp(vector.X, min.X, max.X),
            Clamp(vector.Y, min.Y, max.Y),
            Clamp(vector.Z, min.Z, max.Z),
            Clamp(vector.W, min.W, max.W));

    /// <summary>The smaller of each pair of components; the second one when they cannot be compared.</summary>
    public static Vector2 Min(Vector2 a, Vector2 b) =>
        new(Min(a.X, b.X), Min(a.Y, b.Y));

    /// <inheritdoc cref="Min(Vector2, Vector2)"/>
    public static Vector2i Min(Vector2i a, Vector2i b) =>
        new(Min(a.X, b.X), Min(a.Y, b.Y));

    /// <inheritdoc cref="Min(Vector2, Vector2)"/>
    public static Vector3 Min(Vector3 a, Vector3 b) =>
        new(Min(a.X, b.X), Min(a.Y, b.Y), Min(a.Z, b.Z));

    /// <inheritdoc cref="Min(Vector2, Vector2)"/>
    public static Vector3i Min(Vector3i a, Vector3i b) =>
        new(Min(a.X, b.X), Min(a.Y, b.Y), Min(a.Z, b.Z));

    /// <inheritdoc cref="Min(Vector2, Vector2)"/>
    public static Vector4 Min(Vector4 a, Vector4 b) =>
        new(Min(a.X, b.X), Min(a.Y, b.Y), Min(a.Z, b.Z), Min(a.W, b.W));

    /// <summary>The larger of each pair of components; the second one when they cannot be compared.</summary>
    public static Vector2 Max(Vector2 a, Vector2 b) =>
        new(Max(a.X, b.X), Max(a.Y, b.Y));

    /// <inheritdoc cref="Max(Vector2, Vector2)"/>
    public static Vector2i Max(Vector2i a, Vector2i b) =>
        new(Max(a.X, b.X), Max(a.Y, b.Y));

    /// <inheritdoc cref="Max(Vector2, Vector2)"/>
    public static Vector3 Max(Vector3 a, Vector3 b) =>
        new(Max(a.X, b.X), Max(a.Y, b.Y), Max(a.Z, b.Z));

    /// <inheritdoc cref="Max(Vector2, Vector2)"/>
    public static Vector3i Max(Vector3i a, Vector3i b) =>
        new(Max(a.X, b.X), Max(a.Y, b.Y), Max(a.Z, b.Z));

    /// <inheritdoc cref="Max(Vector2, Vector2)"/>
    public static Vector4 Max(Vector4 a, Vector4 b) =>
        new(Max(a.X, b.X), Max(a.Y, b.Y), Max(a.Z, b.Z), Max(a.W, b.W));

    /// <summary>The product of each pair of components.</summary>
    public static Vector2 ScaleComponents(Vector2 v, Vector2 scale) => v * scale;

    /// <summary>The product of each pair of components, which wraps around when it is too large.</summary>
    public static Vector2i ScaleComponents(Vector2i v, Vector2i scale) => new(v.X * scale.X, v.Y * scale.Y);

    /// <inheritdoc cref="ScaleComponents(Vector2, Vector2)"/>
    public static Vector3 ScaleComponents(Vector3 v, Vector3 scale) => v * scale;

    /// <inheritdoc cref="ScaleComponents(Vector2i, Vector2i)"/>
    public static Vector3i ScaleComponents(Vector3i v, Vector3i scale) => new(v.X * scale.X, v.Y * scale.Y, v.Z * scale.Z);

    /// <summary>The squared distance between two points.</summary>
    public static float SqrDistance(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b);

    /// <inheritdoc cref="SqrDistance(Vector2, Vector2)"/>
    public static float SqrDistance(Vector2i a, Vector2i b) => new Vector2(b.X - a.X, b.Y - a.Y).LengthSquared();

    /// <inheritdoc cref="SqrDistance(Vector2, Vector2)"/>
    public static float SqrDistance(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b);

    /// <inheritdoc cref="SqrDistance(Vector2, Vector2)"/>
    public static float SqrDistance(Vector3i a, Vector3i b) => new Vector3(b.X - a.X, b.Y - a.Y, b.Z - a.Z).LengthSquared();

    /// <inheritdoc cref="SqrDistance(Vector2, Vector2)"/>
    public static float SqrDistance(Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b);

    /// <summary>The distance between two points, computed in double precision throughout.</summary>
    public static double PreciseDistance(Vector3 a, Vector3 b) => Vector3d.Distance(a, b);

    /// <summary>Whether any component is not a number.</summary>
    public static bool IsNaN(Vector2 vector) => float.IsNaN(vector.X) || float.IsNaN(vector.Y);

    /// <inheritdoc cref="IsNaN(Vector2)"/>
    public static bool IsNaN(Vector3 vector) => float.IsNaN(vector.X) || float.IsNaN(vector.Y) || float.IsNaN(vector.Z);

    /// <summary>Whether a point lies in the box along the axes with this centre and size, or on its faces.</summary>
    public static bool IsInAabb(Vector3 vector, Vector3 center, Vector3 size)
    {
        var half = size * 0.5f;
        return Vector3.LessThanOrEqualAll(center - half, vector) && Vector3.LessThanOrEqualAll(vector, center + half);
    }

    /// <summary>Whether a point lies in the sphere or on its surface.</summary>
    public static bool IsInSphere(Vector3 vector, Vector3 center, float radius) => SqrDistance(vector, center) <= radius * radius;

    /// <summary>The smallest and the largest corner of the rectangle round all points; two zeros when there are none.</summary>
    public static (Vector2 Min, Vector2 Max) Bounds(IReadOnlyList<Vector2> vectors) => Corners(vectors, Min, Max);

    /// <inheritdoc cref="Bounds(IReadOnlyList{Vector2})"/>
    public static (Vector2i Min, Vector2i Max) Bounds(IReadOnlyList<Vector2i> vectors) => Corners(vectors, Min, Max);

    /// <summary>The box round all points; all zero when there are none.</summary>
    public static Box Bounds(IReadOnlyList<Vector3> vectors)
    {
        var (min, max) = Corners(vectors, Min, Max);
        return Box.FromCorners(min, max);
    }

    /// <inheritdoc cref="Bounds(IReadOnlyList{Vector3})"/>
    public static BoxInt Bounds(IReadOnlyList<Vector3i> vectors)
    {
        var (min, max) = Corners(vectors, Min, Max);
        return new BoxInt(min, new Vector3i(max.X - min.X, max.Y - min.Y, max.Z - min.Z));
    }

    private static (T Min, T Max) Corners<T>(IReadOnlyList<T> vectors, Func<T, T, T> smaller, Func<T, T, T> larger)
        where T : struct
    {
        if (vectors.Count == 0) return default;
        var min = vectors[0];
        var max = min;
        foreach (var vector in vectors)
        {
            min = smaller(min, vector);
            max = larger(max, vector);
        }
        return (min, max);
    }

    private static T Abs<T>(T value)
        where T : INumber<T> => T.IsNegative(value) ? -value : value;

    private static T Clamp<T>(T value, T min, T max)
        where T : INumber<T> => value < min ? min : value > max ? max : value;

    private static T Min<T>(T a, T b)
        where T : INumber<T> => a < b ? a : b;

    private static T Max<T>(T a, T b)
        where T : INumber<T> => a > b ? a : b;
}
