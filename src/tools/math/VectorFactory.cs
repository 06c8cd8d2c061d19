namespace BrassKey.Tools.Math;

/// <summary>Makes the smallest vector type that holds an array of components.</summary>
public static class VectorFactory
{
    /// <summary>A fixed vector for 2, 3 or 4 values, else a <see cref="VectorNd"/>. The values are copied.</summary>
    /// <exception cref="ArgumentNullException">There is no array.</exception>
    /// <exception cref="ArgumentException">The array is empty.</exception>
    public static IVectorD Build(double[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        return BuildFixed(values) ?? new VectorNd(values);
    }

    /// <summary>
    /// The same for an array that the library has made itself and gives away, so that nothing is copied or checked.
    /// </summary>
    internal static IVectorD Build(ref double[] values) => BuildFixed(values) ?? new VectorNd(ref values);

    /// <summary>Left minus right in the type of the right vector, which is the longer one.</summary>
    internal static IVectorD Difference(IVectorD left, IVectorD right)
    {
        var values = new double[right.Dimension];
        for (var i = 0; i < values.Length; i++) values[i] = left[i] - right[i];
        return right is VectorNd ? new VectorNd(ref values) : Build(ref values);
    }

    private static IVectorD? BuildFixed(double[] values) => values switch
    {
        [var x, var y] => new Vector2d(x, y),
        [var x, var y, var z] => new Vector3d(x, y, z),
        [var x, var y, var z, var w] => new Vector4d(x, y, z, w),
        _ => null,
    };
}
