using System.Numerics;
using System.Runtime.Serialization;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math;

/// <summary>
/// A vector of any number of floats. Copies of it share their components. Both <c>==</c> and <see cref="Equals"/> allow a
/// difference of 1e-6 in each component, and what the shorter vector lacks counts as 0.
/// </summary>
public readonly struct VectorNf : IVectorF, INamedValueSource
{
    /// <summary>One component, which is 0.</summary>
    public static readonly VectorNf Zero = new([0]);

    private readonly float[]? storage;

    /// <summary>Makes a vector of copies of the values.</summary>
    /// <exception cref="ArgumentNullException">There is no array.</exception>
    /// <exception cref="ArgumentException">The array is empty.</exception>
    public VectorNf(float[] values) => storage = Components.Copy(values);

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">The components are missing or of another type.</exception>
    public VectorNf(NamedValues values) => storage = values.Get<float[]?>("values");

    /// <summary>Takes over an array that the library has made itself.</summary>
    internal VectorNf(ref float[] values) => storage = values;

    /// <inheritdoc/>
    public int Dimension => Values.Length;

    /// <inheritdoc/>
    public float Length => float.Sqrt(SqLength);

    /// <inheritdoc/>
    public float SqLength => Components.Dot(Values, Values);

    /// <inheritdoc/>
    public bool IsInfinity => Array.Exists(Values, float.IsInfinity);

    /// <inheritdoc/>
    public bool IsNaN => Array.Exists(Values, float.IsNaN);

    /// <inheritdoc/>
    public bool IsZero => CommonUtil.Equals(SqLength, 0);

    /// <inheritdoc/>
    public bool IsNormalized => CommonUtil.Equals(SqLength, 1);

    /// <summary>A vector without storage, which <c>default</c> makes, has no dimension.</summary>
    private float[] Values => storage ?? [];

    /// <inheritdoc/>
    public float this[int index] => Components.At(Values, index);

    /// <summary>A vector of two components.</summary>
    public static implicit operator VectorNf(Vector2 v) => Adopt([v.X, v.Y]);

    /// <summary>A vector of three components.</summary>
    public static implicit operator VectorNf(Vector3 v) => Adopt([v.X, v.Y, v.Z]);

    /// <summary>A vector of four components.</summary>
    public static implicit operator VectorNf(Vector4 v) => Adopt([v.X, v.Y, v.Z, v.W]);

    /// <summary>A vector of two components, narrowed to the nearest floats.</summary>
    public static explicit operator VectorNf(Vector2d v) => Adopt([(float)v.X, (float)v.Y]);

    /// <summary>A vector of three components, narrowed to the nearest floats.</summary>
    public static explicit operator VectorNf(Vector3d v) => Adopt([(float)v.X, (float)v.Y, (float)v.Z]);

    /// <summary>A vector of four components, narrowed to the nearest floats.</summary>
    public static explicit operator VectorNf(Vector4d v) => Adopt([(float)v.X, (float)v.Y, (float)v.Z, (float)v.W]);

    /// <summary>Narrows the components to the nearest floats.</summary>
    public static explicit operator VectorNf(VectorNd v) => Adopt(v.ToArray<float>());

    /// <summary>The first two components; missing ones become 0.</summary>
    public static explicit operator Vector2d(VectorNf v) => new(v[0], v[1]);

    /// <summary>The first three components; missing ones become 0.</summary>
    public static explicit operator Vector3d(VectorNf v) => new(v[0], v[1], v[2]);

    /// <summary>The first four components; missing ones become 0.</summary>
    public static explicit operator Vector4d(VectorNf v) => new(v[0], v[1], v[2], v[3]);

    /// <summary>The first two components; missing ones become 0.</summary>
    public static explicit operator Vector2(VectorNf v) => new(v[0], v[1]);

    /// <summary>The first three components; missing ones become 0.</summary>
    public static explicit operator Vector3(VectorNf v) => new(v[0], v[1], v[2]);

    /// <summary>The first four components; missing ones become 0.</summary>
    public static explicit operator Vector4(VectorNf v) => new(v[0], v[1], v[2], v[3]);

    /// <summary>The sum, in the larger dimension.</summary>
    public static VectorNf operator +(VectorNf left, VectorNf right) => Adopt(Components.Add(left.Values, right.Values));

    /// <summary>The difference, in the larger dimension.</summary>
    public static VectorNf operator -(VectorNf left, VectorNf right) => Adopt(Components.Subtract(left.Values, right.Values));

    /// <summary>The vector with every sign flipped.</summary>
    public static VectorNf operator -(VectorNf vector) => Adopt(Components.Negate(vector.Values));

    /// <inheritdoc cref="DotP"/>
    public static float operator *(VectorNf left, VectorNf right) => DotP(left, right);

    /// <summary>Every component times the scale.</summary>
    public static VectorNf operator *(VectorNf vector, float scale) => Adopt(Components.Scale(vector.Values, scale));

    /// <summary>Every component times the scale.</summary>
    public static VectorNf operator *(float scale, VectorNf vector) => vector * scale;

    /// <summary>Every component times the reciprocal of the divisor.</summary>
    public static VectorNf operator /(VectorNf vector, float divisor) => vector * (1 / divisor);

    /// <summary>Whether each pair of components differs by at most 1e-6.</summary>
    public static bool operator ==(VectorNf left, VectorNf right)
    {
        for (var i = 0; i < int.Max(left.Dimension, right.Dimension); i++)
            if (!CommonUtil.Equals(left[i], right[i])) return false;
        return true;
    }

    /// <summary>Whether any pair of components differs by more than 1e-6.</summary>
    public static bool operator !=(VectorNf left, VectorNf right) => !(left == right);

    /// <summary>The sum of the products of the components that both have.</summary>
    public static float DotP(VectorNf left, VectorNf right) => Components.Dot(left.Values, right.Values);

    /// <summary>The larger of each pair of components, in the larger dimension; NaN where either is NaN.</summary>
    public static VectorNf Max(VectorNf left, VectorNf right) => Adopt(Components.Max(left.Values, right.Values));

    /// <summary>The smaller of each pair of components, in the larger dimension; NaN where either is NaN.</summary>
    public static VectorNf Min(VectorNf left, VectorNf right) => Adopt(Components.Min(left.Values, right.Values));

    /// <summary>1 divided by each component.</summary>
    public VectorNf CompInv() => Adopt(Components.Invert(Values));

    /// <summary>The vector at length 1; NaN components when it has no length.</summary>
    public VectorNf Inv() => Adopt(Components.Divide(Values, Length));

    /// <summary>The absolute value of each component.</summary>
    public VectorNf Abs() => Adopt(Components.Abs(Values));

    /// <summary>The negated absolute value of each component.</summary>
    public VectorNf NegAbs() => -Abs();

    IVectorF IVectorF.Add(IVectorF other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? other.Add(this) : this + From(other);
    }

    float IVectorF.Dot(IVectorF other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension < Dimension ? other.Dot(this) : DotP(this, From(other));
    }

    IVectorF IVectorF.Subtract(IVectorF other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return this - From(other);
    }

    /// <summary>Writes all components as one array named "values".</summary>
    public void GetObjectData(NamedValues values) => values.Add("values", storage);

    /// <summary>Whether the object is a VectorNf that is equal by the rule of <c>==</c>.</summary>
    public override bool Equals(object? obj) => obj is VectorNf other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Array.ConvertAll(Values, ComponentHash.Of));

    /// <summary>The components in the current culture, as in "VectorNf[1, 2.5]".</summary>
    public override string ToString() => $"VectorNf[{string.Join(", ", Values)}]";

    internal TOut[] ToArray<TOut>()
        where TOut : struct, IFloatingPointIeee754<TOut> => Components.Convert<float, TOut>(Values);

    private static VectorNf Adopt(float[] values) => new(ref values);

    private static VectorNf From(IVectorF vector)
    {
        if (vector is VectorNf same) return same;
        var values = new float[vector.Dimension];
        for (var i = 0; i < values.Length; i++) values[i] = vector[i];
        return new VectorNf(ref values);
    }
}
