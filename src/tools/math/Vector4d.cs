using System.Numerics;
using System.Runtime.Serialization;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math;

/// <summary>
/// An unchanging vector of four doubles. <c>==</c> allows a difference of 1e-9 in each component, <see cref="Equals"/> none.
/// </summary>
public readonly struct Vector4d : IVectorD, INamedValueSource
{
    /// <summary>(0, 0, 0, 0).</summary>
    public static readonly Vector4d Zero = new(0, 0, 0, 0);

    /// <summary>(1, 1, 1, 1).</summary>
    public static readonly Vector4d One = new(1, 1, 1, 1);

    /// <summary>(NaN, NaN, NaN, NaN).</summary>
    public static readonly Vector4d NaN = new(double.NaN, double.NaN, double.NaN, double.NaN);

    /// <summary>The first component.</summary>
    public readonly double X;

    /// <summary>The second component.</summary>
    public readonly double Y;

    /// <summary>The third component.</summary>
    public readonly double Z;

    /// <summary>The fourth component.</summary>
    public readonly double W;

    /// <summary>Makes (x, 0, 0, 0).</summary>
    public Vector4d(double x)
        : this(x, 0, 0, 0)
    {
    }

    /// <summary>Makes (x, y, 0, 0).</summary>
    public Vector4d(double x, double y)
        : this(x, y, 0, 0)
    {
    }

    /// <summary>Makes (x, y, z, 0).</summary>
    public Vector4d(double x, double y, double z)
        : this(x, y, z, 0)
    {
    }

    /// <summary>Makes a vector of four components.</summary>
    public Vector4d(double x, double y, double z, double w)
    {
        X = x;
        Y = y;
        Z = z;
        W = w;
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">A component is missing.</exception>
    public Vector4d(NamedValues values)
        : this(
            values.Get<double>(nameof(X)),
            values.Get<double>(nameof(Y)),
            values.Get<double>(nameof(Z)),
            values.Get<double>(nameof(W)))
    {
    }

    /// <inheritdoc/>
    public int Dimension => 4;

    /// <inheritdoc/>
    public double Length => double.Sqrt(SqLength);

    /// <inheritdoc/>
    public double SqLength => Dot(this, this);

    /// <inheritdoc/>
    public bool IsInfinity => double.IsInfinity(X) || double.IsInfinity(Y) || double.IsInfinity(Z) || double.IsInfinity(W);

    /// <inheritdoc/>
    public bool IsNaN => double.IsNaN(X) || double.IsNaN(Y) || double.IsNaN(Z) || double.IsNaN(W);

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
        2 => Z,
        3 => W,
        _ => 0,
    };

    /// <summary>Narrows the components to the nearest floats; the rest is dropped.</summary>
    public static explicit operator Vector2(Vector4d v) => new((float)v.X, (float)v.Y);

    /// <summary>Narrows the components to the nearest floats; the rest is dropped.</summary>
    public static explicit operator Vector3(Vector4d v) => new((float)v.X, (float)v.Y, (float)v.Z);

    /// <summary>Narrows the components to the nearest floats.</summary>
    public static explicit operator Vector4(Vector4d v) => new((float)v.X, (float)v.Y, (float)v.Z, (float)v.W);

    /// <summary>Widens the components exactly; what is missing becomes 0.</summary>
    public static implicit operator Vector4d(Vector2 v) => new(v.X, v.Y, 0, 0);

    /// <summary>Widens the components exactly; what is missing becomes 0.</summary>
    public static implicit operator Vector4d(Vector3 v) => new(v.X, v.Y, v.Z, 0);

    /// <summary>Widens the components exactly.</summary>
    public static implicit operator Vector4d(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>Drops the last components.</summary>
    public static explicit operator Vector2d(Vector4d v) => new(v.X, v.Y);

    /// <summary>Drops the last components.</summary>
    public static explicit operator Vector3d(Vector4d v) => new(v.X, v.Y, v.Z);

    /// <summary>The sum of each pair of components.</summary>
    public static Vector4d operator +(Vector4d left, Vector4d right) =>
        new(left.X + right.X, left.Y + right.Y, left.Z + right.Z, left.W + right.W);

    /// <summary>The difference of each pair of components.</summary>
    public static Vector4d operator -(Vector4d left, Vector4d right) =>
        new(left.X - right.X, left.Y - right.Y, left.Z - right.Z, left.W - right.W);

    /// <summary>The vector with every sign flipped.</summary>
    public static Vector4d operator -(Vector4d vector) => new(-vector.X, -vector.Y, -vector.Z, -vector.W);

    /// <summary>The dot product.</summary>
    public static double operator *(Vector4d left, Vector4d right) => Dot(left, right);

    /// <summary>Every component times the scale.</summary>
    public static Vector4d operator *(Vector4d vector, double scale) =>
        new(vector.X * scale, vector.Y * scale, vector.Z * scale, vector.W * scale);

    /// <summary>Every component times the scale.</summary>
    public static Vector4d operator *(double scale, Vector4d vector) => vector * scale;

    /// <summary>Every component divided by the divisor.</summary>
    public static Vector4d operator /(Vector4d vector, double divisor) =>
        new(vector.X / divisor, vector.Y / divisor, vector.Z / divisor, vector.W / divisor);

    /// <summary>Whether each pair of components differs by at most 1e-9.</summary>
    public static bool operator ==(Vector4d left, Vector4d right) =>
        CommonUtil.Equals(left.X, right.X)
        && CommonUtil.Equals(left.Y, right.Y)
        && CommonUtil.Equals(left.Z, right.Z)
        && CommonUtil.Equals(left.W, right.W);

    /// <summary>Whether any pair of components differs by more than 1e-9.</summary>
    public static bool operator !=(Vector4d left, Vector4d right) => !(left == right);

    /// <summary>The product of each pair of components.</summary>
    public static Vector4d ComponentProduct(Vector4d left, Vector4d right) =>
        new(left.X * right.X, left.Y * right.Y, left.Z * right.Z, left.W * right.W);

    /// <summary>The sum of the products of the components.</summary>
    public static double Dot(Vector4d left, Vector4d right) =>
        (left.X * right.X) + (left.Y * right.Y) + (left.Z * right.Z) + (left.W * right.W);

    /// <summary>The angle between two vectors in radians; NaN when one of them has no length.</summary>
    public static double Angle(Vector4d first, Vector4d second) =>
        double.Acos(double.Clamp(Dot(first, second) / (first.Length * second.Length), -1, 1));

    /// <summary>The distance between two points.</summary>
    public static double Distance(Vector4d a, Vector4d b) => (b - a).Length;

    /// <summary>The squared distance between two points.</summary>
    public static double SqDistance(Vector4d a, Vector4d b) => (b - a).SqLength;

    /// <summary>
    /// The point that lies this part of the way between two points; beyond them for less than 0 or more than 1.
    /// </summary>
    public static Vector4d Lerp(Vector4d from, Vector4d to, double lerp) => from + ((to - from) * lerp);

    /// <summary>The point that lies this part of the way between two points, never beyond them.</summary>
    public static Vector4d LerpC(Vector4d from, Vector4d to, double lerp) => Lerp(from, to, double.Max(double.Min(lerp, 1), 0));

    /// <summary>The larger of each pair of components; NaN where either is NaN.</summary>
    public static Vector4d Max(Vector4d left, Vector4d right) =>
        new(double.Max(left.X, right.X), double.Max(left.Y, right.Y), double.Max(left.Z, right.Z), double.Max(left.W, right.W));

    /// <summary>The smaller of each pair of components; NaN where either is NaN.</summary>
    public static Vector4d Min(Vector4d left, Vector4d right) =>
        new(double.Min(left.X, right.X), double.Min(left.Y, right.Y), double.Min(left.Z, right.Z), double.Min(left.W, right.W));

    /// <summary>Each component raised to its lower bound, then lowered to its upper bound.</summary>
    public static Vector4d Clamp(Vector4d vector, Vector4d min, Vector4d max) => Min(Max(vector, min), max);

    /// <summary>The longer vector; the first when both are equally long.</summary>
    public static Vector4d LengthMax(Vector4d left, Vector4d right) => left.SqLength >= right.SqLength ? left : right;

    /// <summary>The shorter vector; the first when both are equally long.</summary>
    public static Vector4d LengthMin(Vector4d left, Vector4d right) => left.SqLength <= right.SqLength ? left : right;

    /// <summary>1 divided by each component.</summary>
    public Vector4d CompInv() => new(1 / X, 1 / Y, 1 / Z, 1 / W);

    /// <inheritdoc cref="CompInv"/>
    public Vector4d Inverse() => CompInv();

    /// <inheritdoc cref="Normalized"/>
    public Vector4d Inv() => Normalized();

    /// <summary>The vector at length 1; NaN components when it has no length.</summary>
    public Vector4d Normalized() => this / Length;

    /// <summary>The absolute value of each component.</summary>
    public Vector4d Abs() => new(double.Abs(X), double.Abs(Y), double.Abs(Z), double.Abs(W));

    /// <summary>The negated absolute value of each component.</summary>
    public Vector4d NegAbs() => -Abs();

    /// <summary>Every component plus the offset.</summary>
    public Vector4d Offset(double offset) => new(X + offset, Y + offset, Z + offset, W + offset);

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
        values.Add(nameof(Z), Z);
        values.Add(nameof(W), W);
    }

    /// <summary>Whether the object is a Vector4d with exactly the same finite components.</summary>
    public override bool Equals(object? obj) =>
        obj is Vector4d other
        && double.Abs(X - other.X) < double.Epsilon
        && double.Abs(Y - other.Y) < double.Epsilon
        && double.Abs(Z - other.Z) < double.Epsilon
        && double.Abs(W - other.W) < double.Epsilon;

    /// <inheritdoc/>
    public override int GetHashCode() =>
        CommonUtil.HashCode(ComponentHash.Of(X), ComponentHash.Of(Y), ComponentHash.Of(Z), ComponentHash.Of(W));

    /// <summary>The components in the current culture, as in "Vector[1.5, -2, 0, 4]".</summary>
    public override string ToString() => $"Vector[{X}, {Y}, {Z}, {W}]";

    private static Vector4d From(IVectorD vector) => new(vector[0], vector[1], vector[2], vector[3]);
}
