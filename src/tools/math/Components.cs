/*
 * Computes on bare component arrays, either pairing two of them or treating one component by
 * component. Add, Subtract, Max and Min size their result by the longer input and read both
 * through At, which supplies the missing zeros; Dot stops at the shorter input instead. Results go
 * into new arrays, so inputs stay unchanged. Only Copy tests its array for null or emptiness; the
 * others rely on getting an existing one.
 */
using System.Numerics;

namespace BrassKey.Tools.Math;

/// <summary>
/// The arithmetic of vectors of any dimension, on their bare components. What the shorter vector lacks counts as 0.
/// </summary>
internal static class Components
{
    public static T[] Copy<T>(T[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        if (values.Length == 0) throw new ArgumentException("A vector needs at least one dimension.", nameof(values));
        // A new array, so later writes to the caller's array don't reach the copy.
        return [.. values];
    }

    public static T At<T>(T[] values, int index)
        where T : struct
    {
        if (index < 0) throw new ArgumentOutOfRangeException(nameof(index), "The index must be positive.");
        // Reading past the end is allowed on purpose: it lets loops run to the longer length
        // without bounds checks of their own.
        return index < values.Length ? values[index] : default;
    }

    public static T[] Add<T>(T[] left, T[] right)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[int.Max(left.Length, right.Length)];
        for (var i = 0; i < result.Length; i++) result[i] = At(left, i) + At(right, i);
        return result;
    }

    public static T[] Subtract<T>(T[] left, T[] right)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[int.Max(left.Length, right.Length)];
        // A component that only the right side has comes out negated: (5) minus (1, 2) is (4, -2).
        for (var i = 0; i < result.Length; i++) result[i] = At(left, i) - At(right, i);
        return result;
    }

    public static T[] Max<T>(T[] left, T[] right)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[int.Max(left.Length, right.Length)];
        // The missing 0 takes part in the comparison: (-1) and (-2, -3) give (-1, 0). NaN on
        // either side stays NaN.
        for (var i = 0; i < result.Length; i++) result[i] = T.Max(At(left, i), At(right, i));
        return result;
    }

    public static T[] Min<T>(T[] left, T[] right)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[int.Max(left.Length, right.Length)];
        // Here too the missing 0 can win: (1) and (2, 3) give (1, 0).
        for (var i = 0; i < result.Length; i++) result[i] = T.Min(At(left, i), At(right, i));
        return result;
    }

    public static T[] Scale<T>(T[] values, T scale)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[values.Length];
        for (var i = 0; i < result.Length; i++) result[i] = values[i] * scale;
        return result;
    }

    public static T[] Divide<T>(T[] values, T divisor)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[values.Length];
        for (var i = 0; i < result.Length; i++) result[i] = values[i] / divisor;
        return result;
    }

    public static T[] Invert<T>(T[] values)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[values.Length];
        // A zero component throws nothing but becomes an infinity with the sign of that zero.
        for (var i = 0; i < result.Length; i++) result[i] = T.One / values[i];
        return result;
    }

    public static T[] Abs<T>(T[] values)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[values.Length];
        for (var i = 0; i < result.Length; i++) result[i] = T.Abs(values[i]);
        return result;
    }

    public static T[] Negate<T>(T[] values)
        where T : struct, IFloatingPointIeee754<T>
    {
        var result = new T[values.Length];
        for (var i = 0; i < result.Length; i++) result[i] = -values[i];
        return result;
    }

    public static T Dot<T>(T[] left, T[] right)
        where T : struct, IFloatingPointIeee754<T>
    {
        var sum = T.Zero;
        // Components without a partner would only add products with 0, so they are skipped; an
        // infinity or NaN among them therefore doesn't turn the sum into NaN.
        for (var i = 0; i < int.Min(left.Length, right.Length); i++) sum += left[i] * right[i];
        return sum;
    }

    public static TOut[] Convert<TIn, TOut>(TIn[] values)
        where TIn : struct, IFloatingPointIeee754<TIn>
        where TOut : struct, IFloatingPointIeee754<TOut>
    {
        var result = new TOut[values.Length];
        // Between floating-point types this keeps fractions: 1.5 stays 1.5. Narrowing a double to
        // a float rounds, and values beyond its range become infinite.
        for (var i = 0; i < result.Length; i++) result[i] = TOut.CreateTruncating(values[i]);
        return result;
    }
}
