using System.Numerics;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>Turns functions into approximations of their derivatives, from the values a small step before and after.</summary>
public static class NumericsUtil
{
    /// <summary>The approximate derivative of a function.</summary>
    /// <param name="f">The function.</param>
    /// <param name="epsilon">The step to both sides.</param>
    public static Func<float, float> ApproximateDerivative(Func<float, float> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after, width) => (after - before) / width);

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<double, double> ApproximateDerivative(Func<double, double> f, double epsilon = 0.0001) =>
        Derive(f, epsilon, (before, after, width) => (after - before) / width);

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector2> ApproximateDerivative(Func<float, Vector2> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after, width) => (after - before) / width);

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector3> ApproximateDerivative(Func<float, Vector3> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after, width) => (after - before) / width);

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector4> ApproximateDerivative(Func<float, Vector4> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after, width) => (after - before) / width);

    private static Func<T, TValue> Derive<T, TValue>(Func<T, TValue> f, T epsilon, Func<TValue, TValue, T, TValue> slope)
        where T : IFloatingPointIeee754<T> => t =>
    {
        // Far from 0 a number can't hold the exact step, so the one that it did take counts, and the smallest there is at least.
        var (low, high) = (t - epsilon, t + epsilon);
        if (low == high && epsilon != T.Zero) (low, high) = (T.BitDecrement(t), T.BitIncrement(t));
        return slope(f(low), f(high), high - low);
    };
}
