using System.Numerics;
using System.Runtime.Serialization;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math;

/// <summary>
/// An unchanging vector of two doubles. <c>==</c> allows a difference of 1e-9 in each component, <see cref="Equals"/> none.
/// </summary>
public readonly struct Vector2d : IVectorD, INamedValueSource
{
    /// <summary>(0, 0).</summary>
    public static readonly Vector2d Zero = new(0, 0);

    /// <summary>(1, 1).</summary>
    public static readonly Vector2d One = new(1, 1);

    /// <summary>(NaN, NaN).</summary>
    public static readonly Vector2d NaN = new(double.NaN, double.NaN);

    /// <summary>The first component.</summary>
    public readonly double X;

    /// <summary>The second component.</summary>
    public readonly double Y;

    /// <summary>Makes (x, 0).</summary>
    public Vector2d(double x)
        : this(x, 0)
    {
    }

    /// <summary>Makes a vector of two components.</summary>
    public Vector2d(double x, double y)
    {
        X = x;
        Y = y;
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">A component is missing.</exception>
    public Vector2d(NamedValues values)
        : this(values.Get<double>(nameof(X)), values.Get<double>(nameof(Y)))
    {
    }

    /// <inheritdoc/>
    public int Dimension => 2;

    /// <inheritdoc/>
    public double Length => double.Sqrt(SqLength);

    /// <inheritdoc/>
    public double SqLength => Dot(this, this);

    /// <inheritdoc/>
    public bool IsInfinity => double.IsInfinity(X) || double.IsInfinity(Y);

    /// <inheritdoc/>
    public bool IsNaN => double.IsNaN(X) || double.IsNaN(Y);

    /// <inheritdoc/>
    public bool IsZero => CommonUtil.Equals(SqLength, 0);

    /// <inheritdoc/>
    public bool IsNormalized => CommonUtil.Equals(SqLength, 1);

    /// <inheritdoc/>
    public double this[int index] => index switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(index), "The index must be positive."),
        0 => X,
        1 => Y,
        _ => 0,
    };

    /// <summary>Narrows the components to the nearest floats.</summary>
    public static explicit operator Vector2(Vector2d v) => new((float)v.X, (float)v.Y);

    /// <summary>Narrows the components to the nearest floats; what is missing becomes 0.</summary>
    public static explicit operator Vector3(Vector2d v) => new((float)v.X, (float)v.Y, 0);

    /// <summary>Narrows the components to the nearest floats; what is missing becomes 0.</summary>
    public static explicit operator Vector4(Vector2d v) => new((float)v.X, (float)v.Y, 0, 0);

    /// <summary>Widens the components exactly.</summary>
    public static implicit operator Vector2d(Vector2 v) => new(v.X, v.Y);

    /// <summary>Widens the components exactly; the rest is dropped.</summary>
    public static explicit operator Vector2d(Vector3 v) => new(v.X, v.Y);

    /// <summary>Widens the components exactly; the rest is dropped.</summary>
    public static explicit operator Vector2d(Vector4 v) => new(v.X, v.Y);

    /// <summary>What is missing becomes 0.</summary>
    public static implicit operator Vector3d(Vector2d v) => new(v.X, v.Y, 0);

    /// <summary>What is missing becomes 0.</summary>
    public static implicit operator Vector4d(Vector2d v) => new(v.X, v.Y, 0, 0);

    /// <summary>The sum of each pair of components.</summary>
    public static Vector2d operator +(Vector2d left, Vector2d right) => new(left.X + right.X, left.Y + right.Y);

    /// <summary>The difference of each pair of components.</summary>
    public static Vector2d operator -(Vector2d left, Vector2d right) => new(left.X - right.X, left.Y - right.Y);

    /// <summary>The vector with every sign flipped.</summary>
    public static Vector2d operator -(Vector2d vector) => new(-vector.X, -vector.Y);

    /// <summary>The dot product.</summary>
    public static double operator *(Vector2d left, Vector2d right) => Dot(left, right);

    /// <summary>Every component times the scale.</summary>
    public static Vector2d operator *(Vector2d vector, double scale) => new(vector.X * scale, vector.Y * scale);

    /// <summary>Every component times the scale.</summary>
    public static Vector2d operator *(double scale, Vector2d vector) => vector * scale;

    /// <summary>Every component divided by the divisor.</summary>
    public static Vector2d operator /(Vector2d vector, double divisor) => new(vector.X / divisor, vector.Y / divisor);

    /// <summary>Whether each pair of components differs by at most 1e-9.</summary>
    public static bool operator ==(Vector2d left, Vector2d right) =>
        CommonUtil.Equals(left.X, right.X) && CommonUtil.Equals(left.Y, right.Y);

    /// <summary>Whether any pair of components differs by more than 1e-9.</summary>
    public static bool operator !=(Vector2d left, Vector2d right) => !(left == right);

    /// <summary>The product of each pair of components.</summary>
    public static Vector2d ComponentProduct(Vector2d left, Vector2d right) => new(left.X * right.X, left.Y * right.Y);

    /// <summary>The sum of the products of the components.</summary>
    public static double Dot(Vector2d left, Vector2d right) => (left.X * right.X) + (left.Y * right.Y);

    /// <summary>The angle between two vectors in radians; NaN when one of them has no length.</summary>
    public static double Angle(Vector2d first, Vector2d second) =>
        double.Acos(double.Clamp(Dot(first, second) / (first.Length * second.Length), -1, 1));

    /// <summary>The distance between two points.</summary>
    public static double Distance(Vector2d a, Vector2d b) => (b - a).Length;

    /// <summary>The squared distance between two points.</summary>
    public static double SqDistance(Vector2d a, Vector2d b) => (b - a).SqLength;

    /// <summary>
    /// The point that lies this part of the way between two points; beyond them for less than 0 or more than 1.
    /// </summary>
    public static Vector2d Lerp(Vector2d from, Vector2d to, double lerp) => from + ((to - from) * lerp);

    /// <summary>The point that lies this part of the way between two points, never beyond them.</summary>
    public static Vector2d LerpC(Vector2d from, Vector2d to, double lerp) => Lerp(from, to, double.Max(double.Min(lerp, 1), 0));

    /// <summary>The larger of each pair of components; NaN where either is NaN.</summary>
    public static Vector2d Max(Vector2d left, Vector2d right) =>
        new(double.Max(left.X, right.X), double.Max(left.Y, right.Y));

    /// <summary>The smaller of each pair of components; NaN where either is NaN.</summary>
    public static Vector2d Min(Vector2d left, Vector2d right) =>
        new(double.Min(left.X, right.X), double.Min(left.Y, right.Y));

    /// <summary>Each component raised to its lower bound, then lowered to its upper bound.</summary>
    public static Vector2d Clamp(Vector2d vector, Vector2d min, Vector2d max) => Min(Max(vector, min), max);

    /// <summary>The longer vector; the first when both are equally long.</summary>
    public static Vector2d LengthMax(Vector2d left, Vector2d right) => left.SqLength >= right.SqLength ? left : right;

    /// <summary>The shorter vector; the first when both are equally long.</summary>
    public static Vector2d LengthMin(Vector2d left, Vector2d right) => left.SqLength <= right.SqLength ? left : right;

    /// <summary>1 divided by each component.</summary>
    public Vector2d CompInv() => new(1 / X, 1 / Y);

    /// <inheritdoc cref="CompInv"/>
    public Vector2d Inverse() => CompInv();

    /// <inheritdoc cref="Normalized"/>
    public Vector2d Inv() => Normalized();

    /// <summary>The vector at length 1; NaN components when it has no length.</summary>
    public Vector2d Normalized() => this / Length;

    /// <summary>The absolute value of each component.</summary>
    public Vector2d Abs() => new(double.Abs(X), double.Abs(Y));

    /// <summary>The negated absolute value of each component.</summary>
    public Vector2d NegAbs() => -Abs();

    /// <summary>Every component plus the offset.</summary>
    public Vector2d Offset(double offset) => new(X + offset, Y + offset);

    IVectorD IVectorD.Add(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? other.Add(this) : this + From(other);
    }

    double IVectorD.Dot(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return Dot(this, From(other));
    }

    IVectorD IVectorD.Subtract(IVectorD other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? VectorFactory.Difference(this, other) : this - From(other);
    }

    /// <summary>Writes each component under its name.</summary>
    public void GetObjectData(NamedValues values)
    {
        values.Add(nameof(X), X);
        values.Add(nameof(Y), Y);
    }

    /// <summary>Whether the object is a Vector2d with exactly the same finite components.</summary>
    public override bool Equals(object? obj) =>
        obj is Vector2d other && double.Abs(X - other.X) < double.Epsilon && double.Abs(Y - other.Y) < double.Epsilon;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(ComponentHash.Of(X), ComponentHash.Of(Y));

    /// <summary>The components in the current culture, as in "Vector[1.5, -2]".</summary>
    public override string ToString() => $"Vector[{X}, {Y}]";

    private static Vector2d From(IVectorD vector) => new(vector[0], vector[1]);
}
