using System.Numerics;

namespace BrassKey.Tools.Math.Interpolation;

/// <summary>Turns functions into approximations of their derivatives, from the values a small step before and after.</summary>
public static class NumericsUtil
{
    /// <summary>The approximate derivative of a function.</summary>
    /// <param name="f">The function.</param>
    /// <param name="epsilon">The step to both sides.</param>
    public static Func<float, float> ApproximateDerivative(Func<float, float> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after) => (after - before) / (epsilon * 2));

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<double, double> ApproximateDerivative(Func<double, double> f, double epsilon = 0.0001) =>
        Derive(f, epsilon, (before, after) => (after - before) / (epsilon * 2));

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector2> ApproximateDerivative(Func<float, Vector2> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after) => (after - before) / (epsilon * 2));

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector3> ApproximateDerivative(Func<float, Vector3> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after) => (after - before) / (epsilon * 2));

    /// <inheritdoc cref="ApproximateDerivative(Func{float, float}, float)"/>
    public static Func<float, Vector4> ApproximateDerivative(Func<float, Vector4> f, float epsilon = 0.01f) =>
        Derive(f, epsilon, (before, after) => (after - before) / (epsilon * 2));

    private static Func<T, TValue> Derive<T, TValue>(Func<T, TValue> f, T epsilon, Func<TValue, TValue, TValue> slope)
        where T : INumber<T> => t => slope(f(t - epsilon), f(epsilon + t));
}
