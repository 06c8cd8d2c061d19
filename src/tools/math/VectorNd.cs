using System.Numerics;
using System.Runtime.Serialization;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math;

/// <summary>
/// A vector of any number of doubles. Copies of it share their components. Both <c>==</c> and <see cref="Equals"/> allow a
/// difference of 1e-9 in each component, and what the shorter vector lacks counts as 0.
/// </summary>
public readonly struct VectorNd : IVectorD, INamedValueSource
{
    /// <summary>One component, which is 0.</summary>
    public static VectorNd Zero => new([0]);

    private readonly double[]? storage;

    /// <summary>Makes a vector of copies of the values.</summary>
    /// <exception cref="ArgumentNullException">There is no array.</exception>
    /// <exception cref="ArgumentException">The array is empty.</exception>
    public VectorNd(double[] values) => storage = Components.Copy(values);

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">The components are missing or of another type.</exception>
    public VectorNd(NamedValues values) => storage = (double[]?)values.Get<double[]?>("values")?.Clone();

    /// <summary>Takes over an array that the library has made itself.</summary>
    internal VectorNd(ref double[] values) => storage = values;

    /// <inheritdoc/>
    public int Dimension => Values.Length;

    /// <inheritdoc/>
    public double Length => double.Sqrt(SqLength);

    /// <inheritdoc/>
    public double SqLength => Components.Dot(Values, Values);

    /// <inheritdoc/>
    public bool IsInfinity => Array.Exists(Values, double.IsInfinity);

    /// <inheritdoc/>
    public bool IsNaN => Array.Exists(Values, double.IsNaN);

    /// <inheritdoc/>
    public bool IsZero => CommonUtil.Equals(SqLength, 0);

    /// <inheritdoc/>
    public bool IsNormalized => CommonUtil.Equals(SqLength, 1);

    /// <summary>A vector without storage, which <c>default</c> makes, has no dimension.</summary>
    private double[] Values => storage ?? [];

    /// <summary>The component at an index; reading past the last one gives 0. Writing changes all copies of the vector.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative or, to write, past the last component.</exception>
    public double this[int index]
    {
        get => Components.At(Values, index);
        set
        {
            if (index < 0) throw new ArgumentOutOfRangeException(nameof(index), "The index must be positive.");
            if (index >= Dimension)
                throw new ArgumentOutOfRangeException(nameof(index), "The index must be less than the dimension.");
            Values[index] = value;
        }
    }

    /// <summary>A vector of two components.</summary>
    public static implicit operator VectorNd(Vector2 v) => Adopt([v.X, v.Y]);

    /// <summary>A vector of three components.</summary>
    public static implicit operator VectorNd(Vector3 v) => Adopt([v.X, v.Y, v.Z]);

    /// <summary>A vector of four components.</summary>
    public static implicit operator VectorNd(Vector4 v) => Adopt([v.X, v.Y, v.Z, v.W]);

    /// <summary>A vector of two components.</summary>
    public static implicit operator VectorNd(Vector2d v) => Adopt([v.X, v.Y]);

    /// <summary>A vector of three components.</summary>
    public static implicit operator VectorNd(Vector3d v) => Adopt([v.X, v.Y, v.Z]);

    /// <summary>A vector of four components.</summary>
    public static implicit operator VectorNd(Vector4d v) => Adopt([v.X, v.Y, v.Z, v.W]);

    /// <summary>Widens the components exactly.</summary>
    public static implicit operator VectorNd(VectorNf v) => Adopt(v.ToArray<double>());

    /// <summary>The first two components; missing ones become 0.</summary>
    public static explicit operator Vector2d(VectorNd v) => new(v[0], v[1]);

    /// <summary>The first three components; missing ones become 0.</summary>
    public static explicit operator Vector3d(VectorNd v) => new(v[0], v[1], v[2]);

    /// <summary>The first four components; missing ones become 0.</summary>
    public static explicit operator Vector4d(VectorNd v) => new(v[0], v[1], v[2], v[3]);

    /// <summary>The first two components as floats; missing ones become 0.</summary>
    public static explicit operator Vector2(VectorNd v) => new((float)v[0], (float)v[1]);

    /// <summary>The first three components as floats; missing ones become 0.</summary>
    public static explicit operator Vector3(VectorNd v) => new((float)v[0], (float)v[1], (float)v[2]);

    /// <summary>The first four components as floats; missing ones become 0.</summary>
    public static explicit operator Vector4(VectorNd v) => new((float)v[0], (float)v[1], (float)v[2], (float)v[3]);

    /// <summary>The sum, in the larger dimension.</summary>
    public static VectorNd operator +(VectorNd left, VectorNd right) => Adopt(Components.Add(left.Values, right.Values));

    /// <summary>The difference, in the larger dimension.</summary>
    public static VectorNd operator -(VectorNd left, VectorNd right) => Adopt(Components.Subtract(left.Values, right.Values));

    /// <summary>The vector with every sign flipped.</summary>
    public static VectorNd operator -(VectorNd vector) => Adopt(Components.Negate(vector.Values));

    /// <inheritdoc cref="DotP"/>
    public static double operator *(VectorNd left, VectorNd right) => DotP(left, right);

    /// <summary>Every component times the scale.</summary>
    public static VectorNd operator *(VectorNd vector, double scale) => Adopt(Components.Scale(vector.Values, scale));

    /// <summary>Every component times the scale.</summary>
    public static VectorNd operator *(double scale, VectorNd vector) => vector * scale;

    /// <summary>Every component times the reciprocal of the divisor.</summary>
    public static VectorNd operator /(VectorNd vector, double divisor) => vector * (1 / divisor);

    /// <summary>Whether each pair of components differs by at most 1e-9.</summary>
    public static bool operator ==(VectorNd left, VectorNd right)
    {
        for (var i = 0; i < int.Max(left.Dimension, right.Dimension); i++)
            if (!CommonUtil.Equals(left[i], right[i])) return false;
        return true;
    }

    /// <summary>Whether any pair of components differs by more than 1e-9.</summary>
    public static bool operator !=(VectorNd left, VectorNd right) => !(left == right);

    /// <summary>The sum of the products of the components that both have.</summary>
    public static double DotP(VectorNd left, VectorNd right) => Components.Dot(left.Values, right.Values);

    /// <summary>The larger of each pair of components, in the larger dimension; NaN where either is NaN.</summary>
    public static VectorNd Max(VectorNd left, VectorNd right) => Adopt(Components.Max(left.Values, right.Values));

    /// <summary>The smaller of each pair of components, in the larger dimension; NaN where either is NaN.</summary>
    public static VectorNd Min(VectorNd left, VectorNd right) => Adopt(Components.Min(left.Values, right.Values));

    /// <summary>1 divided by each component.</summary>
    public VectorNd CompInv() => Adopt(Components.Invert(Values));

    /// <summary>The vector at length 1; NaN components when it has no length.</summary>
    public VectorNd Inv() => Adopt(Components.Divide(Values, Length));

    /// <summary>The absolute value of each component.</summary>
    public VectorNd Abs() => Adopt(Components.Abs(Values));

    /// <summary>The negated absolute value of each component.</summary>
    public VectorNd NegAbs() => -Abs();

    IVectorD IVectorD.Add(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? other.Add(this) : this + From(other);
    }

    double IVectorD.Dot(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension < Dimension ? other.Dot(this) : DotP(this, From(other));
    }

    IVectorD IVectorD.Subtract(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? VectorFactory.Difference(this, other) : this - From(other);
    }

    /// <summary>Writes all components as one array named "values".</summary>
    public void GetObjectData(NamedValues values) => values.Add("values", storage?.Clone());

    /// <summary>Whether the object is a VectorNd that is equal by the rule of <c>==</c>.</summary>
    public override bool Equals(object? obj) => obj is VectorNd other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Array.ConvertAll(Values, ComponentHash.Of));

    /// <summary>The components in the current culture, as in "VectorNd[1, 2.5]".</summary>
    public override string ToString() => $"VectorNd[{string.Join(", ", Values)}]";

    internal TOut[] ToArray<TOut>()
        where TOut : struct, IFloatingPointIeee754<TOut> => Components.Convert<double, TOut>(Values);

    private static VectorNd Adopt(double[] values) => new(ref values);

    private static VectorNd From(IVectorD vector)
    {
        if (vector is VectorNd same) return same;
        var values = new double[vector.Dimension];
        for (var i = 0; i < values.Length; i++) values[i] = vector[i];
        return new VectorNd(ref values);
    }
}
