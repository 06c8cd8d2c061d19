using System.Numerics;
using System.Runtime.Serialization;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math;

/// <summary>
/// An unchanging vector of three doubles. <c>==</c> allows a difference of 1e-9 in each component, <see cref="Equals"/> none.
/// </summary>
public readonly struct Vector3d : IVectorD, INamedValueSource
{
    /// <summary>(0, 0, 0).</summary>
    public static readonly Vector3d Zero = new(0, 0, 0);

    /// <summary>(1, 1, 1).</summary>
    public static readonly Vector3d One = new(1, 1, 1);

    /// <summary>(1, 0, 0).</summary>
    public static readonly Vector3d Right = new(1, 0, 0);

    /// <summary>(-1, 0, 0).</summary>
    public static readonly Vector3d Left = new(-1, 0, 0);

    /// <summary>(0, 1, 0).</summary>
    public static readonly Vector3d Up = new(0, 1, 0);

    /// <summary>(0, -1, 0).</summary>
    public static readonly Vector3d Down = new(0, -1, 0);

    /// <summary>(0, 0, 1).</summary>
    public static readonly Vector3d Forward = new(0, 0, 1);

    /// <summary>(0, 0, -1).</summary>
    public static readonly Vector3d Back = new(0, 0, -1);

    /// <summary>(NaN, NaN, NaN).</summary>
    public static readonly Vector3d NaN = new(double.NaN, double.NaN, double.NaN);

    /// <summary>The first component.</summary>
    public readonly double X;

    /// <summary>The second component.</summary>
    public readonly double Y;

    /// <summary>The third component.</summary>
    public readonly double Z;

    /// <summary>Makes (x, 0, 0).</summary>
    public Vector3d(double x)
        : this(x, 0, 0)
    {
    }

    /// <summary>Makes (x, y, 0).</summary>
    public Vector3d(double x, double y)
        : this(x, y, 0)
    {
    }

    /// <summary>Makes a vector of three components.</summary>
    public Vector3d(double x, double y, double z)
    {
        X = x;
        Y = y;
        Z = z;
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">A component is missing.</exception>
    public Vector3d(NamedValues values)
        : this(values.Get<double>(nameof(X)), values.Get<double>(nameof(Y)), values.Get<double>(nameof(Z)))
    {
    }

    /// <inheritdoc/>
    public int Dimension => 3;

    /// <inheritdoc/>
    public double Length => double.Sqrt(SqLength);

    /// <inheritdoc/>
    public double SqLength => Dot(this, this);

    /// <inheritdoc/>
    public bool IsInfinity => double.IsInfinity(X) || double.IsInfinity(Y) || double.IsInfinity(Z);

    /// <inheritdoc/>
    public bool IsNaN => double.IsNaN(X) || double.IsNaN(Y) || double.IsNaN(Z);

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
        _ => 0,
    };

    /// <summary>Narrows the components to the nearest floats; the rest is dropped.</summary>
    public static explicit operator Vector2(Vector3d v) => new((float)v.X, (float)v.Y);

    /// <summary>Narrows the components to the nearest floats.</summary>
    public static explicit operator Vector3(Vector3d v) => new((float)v.X, (float)v.Y, (float)v.Z);

    /// <summary>Narrows the components to the nearest floats; what is missing becomes 0.</summary>
    public static explicit operator Vector4(Vector3d v) => new((float)v.X, (float)v.Y, (float)v.Z, 0);

    /// <summary>Widens the components exactly; what is missing becomes 0.</summary>
    public static implicit operator Vector3d(Vector2 v) => new(v.X, v.Y, 0);

    /// <summary>Widens the components exactly.</summary>
    public static implicit operator Vector3d(Vector3 v) => new(v.X, v.Y, v.Z);

    /// <summary>Widens the components exactly; the rest is dropped.</summary>
    public static explicit operator Vector3d(Vector4 v) => new(v.X, v.Y, v.Z);

    /// <summary>Drops the last components.</summary>
    public static explicit operator Vector2d(Vector3d v) => new(v.X, v.Y);

    /// <summary>What is missing becomes 0.</summary>
    public static implicit operator Vector4d(Vector3d v) => new(v.X, v.Y, v.Z, 0);

    /// <summary>The sum of each pair of components.</summary>
    public static Vector3d operator +(Vector3d left, Vector3d right) => new(left.X + right.X, left.Y + right.Y, left.Z + right.Z);

    /// <summary>The difference of each pair of components.</summary>
    public static Vector3d operator -(Vector3d left, Vector3d right) => new(left.X - right.X, left.Y - right.Y, left.Z - right.Z);

    /// <summary>The vector with every sign flipped.</summary>
    public static Vector3d operator -(Vector3d vector) => new(-vector.X, -vector.Y, -vector.Z);

    /// <summary>The dot product.</summary>
    public static double operator *(Vector3d left, Vector3d right) => Dot(left, right);

    /// <summary>Every component times the scale.</summary>
    public static Vector3d operator *(Vector3d vector, double scale) => new(vector.X * scale, vector.Y * scale, vector.Z * scale);

    /// <summary>Every component times the scale.</summary>
    public static Vector3d operator *(double scale, Vector3d vector) => vector * scale;

    /// <summary>Every component divided by the divisor.</summary>
    public static Vector3d operator /(Vector3d vector, double divisor) =>
        new(vector.X / divisor, vector.Y / divisor, vector.Z / divisor);

    /// <summary>Whether each pair of components differs by at most 1e-9.</summary>
    public static bool operator ==(Vector3d left, Vector3d right) =>
        CommonUtil.Equals(left.X, right.X) && CommonUtil.Equals(left.Y, right.Y) && CommonUtil.Equals(left.Z, right.Z);

    /// <summary>Whether any pair of components differs by more than 1e-9.</summary>
    public static bool operator !=(Vector3d left, Vector3d right) => !(left == right);

    /// <summary>The product of each pair of components.</summary>
    public static Vector3d ComponentProduct(Vector3d left, Vector3d right) =>
        new(left.X * right.X, left.Y * right.Y, left.Z * right.Z);

    /// <summary>The vector at right angles to both.</summary>
    public static Vector3d Cross(Vector3d left, Vector3d right) => new(
        (left.Y * right.Z) - (left.Z * right.Y),
        (left.Z * right.X) - (left.X * right.Z),
        (left.X * right.Y) - (left.Y * right.X));

    /// <summary>The point of a triangle's plane that lies u on the way from a to b and v on the way from a to c.</summary>
    public static Vector3d BaryCentric(Vector3d a, Vector3d b, Vector3d c, double u, double v) =>
        a + ((b - a) * u) + ((c - a) * v);

    /// <summary>The sum of the products of the components.</summary>
    public static double Dot(Vector3d left, Vector3d right) => (left.X * right.X) + (left.Y * right.Y) + (left.Z * right.Z);

    /// <summary>The angle between two vectors in radians; NaN when one of them has no length.</summary>
    public static double Angle(Vector3d first, Vector3d second) =>
        double.Acos(double.Clamp(Dot(first, second) / (first.Length * second.Length), -1, 1));

    /// <summary>The distance between two points.</summary>
    public static double Distance(Vector3d a, Vector3d b) => (b - a).Length;

    /// <summary>The squared distance between two points.</summary>
    public static double SqDistance(Vector3d a, Vector3d b) => (b - a).SqLength;

    /// <summary>
    /// The point that lies this part of the way between two points; beyond them for less than 0 or more than 1.
    /// </summary>
    public static Vector3d Lerp(Vector3d from, Vector3d to, double lerp) => from + ((to - from) * lerp);

    /// <summary>The point that lies this part of the way between two points, never beyond them.</summary>
    public static Vector3d LerpC(Vector3d from, Vector3d to, double lerp) => Lerp(from, to, double.Max(double.Min(lerp, 1), 0));

    /// <summary>The larger of each pair of components; NaN where either is NaN.</summary>
    public static Vector3d Max(Vector3d left, Vector3d right) =>
        new(double.Max(left.X, right.X), double.Max(left.Y, right.Y), double.Max(left.Z, right.Z));

    /// <summary>The smaller of each pair of components; NaN where either is NaN.</summary>
    public static Vector3d Min(Vector3d left, Vector3d right) =>
        new(double.Min(left.X, right.X), double.Min(left.Y, right.Y), double.Min(left.Z, right.Z));

    /// <summary>Each component raised to its lower bound, then lowered to its upper bound.</summary>
    public static Vector3d Clamp(Vector3d vector, Vector3d min, Vector3d max) => Min(Max(vector, min), max);

    /// <summary>The longer vector; the first when both are equally long.</summary>
    public static Vector3d LengthMax(Vector3d left, Vector3d right) => left.SqLength >= right.SqLength ? left : right;

    /// <summary>The shorter vector; the first when both are equally long.</summary>
    public static Vector3d LengthMin(Vector3d left, Vector3d right) => left.SqLength <= right.SqLength ? left : right;

    /// <summary>1 divided by each component.</summary>
    public Vector3d CompInv() => new(1 / X, 1 / Y, 1 / Z);

    /// <inheritdoc cref="CompInv"/>
    public Vector3d Inverse() => CompInv();

    /// <inheritdoc cref="Normalized"/>
    public Vector3d Inv() => Normalized();

    /// <summary>The vector at length 1; NaN components when it has no length.</summary>
    public Vector3d Normalized() => this / Length;

    /// <summary>The absolute value of each component.</summary>
    public Vector3d Abs() => new(double.Abs(X), double.Abs(Y), double.Abs(Z));

    /// <summary>The negated absolute value of each component.</summary>
    public Vector3d NegAbs() => -Abs();

    /// <summary>Every component plus the offset.</summary>
    public Vector3d Offset(double offset) => new(X + offset, Y + offset, Z + offset);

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
    }

    /// <summary>Whether the object is a Vector3d with exactly the same finite components.</summary>
    public override bool Equals(object? obj) =>
        obj is Vector3d other
        && double.Abs(X - other.X) < double.Epsilon
        && double.Abs(Y - other.Y) < double.Epsilon
        && double.Abs(Z - other.Z) < double.Epsilon;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(ComponentHash.Of(X), ComponentHash.Of(Y), ComponentHash.Of(Z));

    /// <summary>The components in the current culture, as in "Vector[1.5, -2, 0]".</summary>
    public override string ToString() => $"Vector[{X}, {Y}, {Z}]";

    private static Vector3d From(IVectorD vector) => new(vector[0], vector[1], vector[2]);
}
