/*
 * Describes the rules shared by the double vectors of fixed and of any dimension: tolerance,
 * equality, hashing, mixed dimensions, conversion and serialization. Many checks go through the
 * common interface, so the same values can be tried on different types. Assert.Equal on vectors
 * relies on the exact Equals, so an expected value fixes the result type as well as the
 * components.
 */
using System.Numerics;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Tests.Math;

public class DoubleVectorTests
{
    private const double Infinity = double.PositiveInfinity;

    /// <summary>
    /// The tolerance applies to the squared length and lies near 1e-9. For 1e-5 the square is off
    /// from 1 by 1e-10 and passes, for 1e-4 by 1e-8 and fails. Likewise 3e-5 squared is 9e-10 and
    /// counts as zero, while 4e-5 squared is 1.6e-9 and does not.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 5, false, false)]
    [InlineData(1, 1e-5, 1, true, false)]
    [InlineData(1, 1e-4, 1, false, false)]
    [InlineData(3e-5, 0, 3e-5, false, true)]
    [InlineData(4e-5, 0, 4e-5, false, false)]
    public void Length_is_judged_by_its_square(double x, double y, double length, bool isNormalized, bool isZero)
    {
        foreach (IVectorD vector in new IVectorD[] { new Vector2d(x, y), new Vector3d(x, y), new Vector4d(x, y), new VectorNd([x, y]) })
        {
            Assert.Equal(length, vector.Length, 1e-8);
            Assert.Equal((isNormalized, isZero), (vector.IsNormalized, vector.IsZero));
        }
    }

    [Fact]
    public void Operators_are_tolerant_and_Equals_is_exact()
    {
        var vector = new Vector2d(1, 2);
        var near = new Vector2d(1 + 1e-12, 2);
        Assert.True(vector == near && !vector.Equals(near) && vector.Equals(new Vector2d(1, 2)));
        Assert.True(vector != new Vector2d(1, 2 + 2e-9));
        Assert.False(Vector2d.NaN == new Vector2d(double.NaN, double.NaN) || Vector2d.NaN.Equals(Vector2d.NaN));
        var endless = new Vector2d(Infinity, 0);
        // Equals denies infinite vectors even against themselves, as it does NaN, while the
        // operator accepts them. A collection that relies on Equals cannot be expected to find
        // such a vector.
        Assert.True(endless == new Vector2d(Infinity, 0) && !endless.Equals(endless) && endless.IsInfinity);
        // The missing component would be 0, but Equals also demands the same type.
        Assert.False(vector.Equals(new Vector3d(1, 2)));
    }

    [Fact]
    public void Hashes_come_from_raw_bits_whatever_the_type()
    {
        Assert.Equal(new Vector2d(1, 2).GetHashCode(), new VectorNd([1, 2]).GetHashCode());
        // 0 and -0.0 are equal numbers with different bits, so the hash has to treat them alike.
        Assert.Equal(new Vector2d(0, 1).GetHashCode(), new Vector2d(-0.0, 1).GetHashCode());
        // A NaN with other bits than double.NaN. The hash keeps them apart, so it must not go
        // through a hash that unifies all NaNs.
        var oddNaN = BitConverter.Int64BitsToDouble(0x7FF8000000000001);
        Assert.Equal(new Vector2d(oddNaN, 2).GetHashCode(), new VectorNd([oddNaN, 2]).GetHashCode());
        Assert.NotEqual(new Vector2d(double.NaN, 2).GetHashCode(), new Vector2d(oddNaN, 2).GetHashCode());
    }

    [Fact]
    public void Vectors_of_different_dimension_mix()
    {
        IVectorD two = new Vector2d(1, 2), three = new Vector3d(1, 1, 1), four = new Vector4d(1, 1, 1, 1);
        IVectorD two2 = new VectorNd([1, 2]), three2 = new VectorNd([1, 1, 1]), five = new VectorNd([1, 2, 3, 4, 5]);
        Assert.Equal(new Vector3d(2, 3, 1), two.Add(three));
        // The missing component counts as 0, giving 1 - 1, 2 - 1 and 0 - 1. The result takes the
        // type of the operand with more dimensions, whichever side it is on.
        Assert.Equal(new Vector3d(0, 1, -1), two.Subtract(three));
        Assert.Equal(new Vector3d(0, 1, -1), two2.Subtract(three));
        Assert.Equal(new VectorNd([0, 1, -1]), two.Subtract(three2));
        Assert.Equal(new Vector3d(0, -1, 1), three.Subtract(two));
        Assert.Equal(3, two.Dot(four));
        Assert.Equal(3, five.Dot(new Vector2d(1, 1)));
        // Reading past the last component gives 0, whereas a negative index throws.
        Assert.Equal(0, two[2]);
        Assert.StartsWith("The index must be positive.", Assert.Throws<ArgumentOutOfRangeException>("index", () => two[-1]).Message);
        Assert.Throws<ArgumentNullException>("other", () => two.Add(null!));
        Assert.Throws<ArgumentNullException>("other", () => five.Dot(null!));
    }

    [Fact]
    public void Static_operations_follow_their_tie_rules()
    {
        Vector3d a = new(3, 0, 0), b = new(0, 3, 0);
        // Both lengths are 3, and on a tie the first argument is returned.
        Assert.Equal(a, Vector3d.LengthMax(a, b));
        Assert.Equal(a, Vector3d.LengthMin(a, b));
        // A NaN length loses against a real one, unlike the component-wise Max below, which lets
        // NaN through.
        Assert.Equal(b, Vector3d.LengthMax(Vector3d.NaN, b));
        // The lower limit 5 lies above the upper limit 1, and the upper one wins.
        Assert.Equal(new Vector3d(1, 1, 1), Vector3d.Clamp(a, new Vector3d(5, 5, 5), Vector3d.One));
        Assert.True(double.IsNaN(Vector2d.Max(new Vector2d(double.NaN, 1), Vector2d.One).X));
        // LerpC limits the factor to 0 to 1. Lerp does not: 3 + 2 * (0 - 3) = -3 and 0 + 2 * 3 =
        // 6.
        Assert.Equal(b, Vector3d.LerpC(a, b, 2));
        Assert.Equal(a, Vector3d.LerpC(a, b, -1));
        Assert.Equal(new Vector3d(-3, 6, 0), Vector3d.Lerp(a, b, 2));
        Assert.Equal(Vector3d.Forward, Vector3d.Cross(Vector3d.Right, Vector3d.Up));
        // The weights belong to the second and third corner: 0.5 * 3 = 1.5 and 0.25 * 3 = 0.75.
        Assert.Equal(new Vector3d(1.5, 0.75, 0), Vector3d.BaryCentric(Vector3d.Zero, a, b, 0.5, 0.25));
        Assert.Equal(double.Pi / 2, Vector3d.Angle(a, b), 1e-12);
        // Rounding can push the cosine of parallel vectors just beyond 1, where Math.Acos returns
        // NaN. The exact 0 and Pi require that it is limited first.
        Assert.Equal((0, double.Pi), (Vector3d.Angle(Vector3d.One, Vector3d.One), Vector3d.Angle(Vector3d.One, -Vector3d.One)));
        Assert.Equal(double.NaN, Vector3d.Angle(a, Vector3d.Zero));
        // Normalizing zero gives NaN instead of throwing, and leaves the source unchanged.
        Assert.True(Vector3d.Zero.Normalized().IsNaN && Vector3d.Zero.IsZero);
        Assert.Equal("Vector[1.5, -2]", new Vector2d(1.5, -2).ToString());
    }

    [Fact]
    public void Conversions_drop_or_add_components()
    {
        // Widening is implicit and fills with 0. The casts to fewer dimensions below must be
        // explicit because they drop components.
        Vector4d wide = new Vector3(1, 2, 3);
        Assert.Equal(new Vector4d(1, 2, 3, 0), wide);
        Assert.Equal(new Vector2(1, 2), (Vector2)wide);
        Assert.Equal(new Vector4(1, 2, 0, 0), (Vector4)new Vector2d(1, 2));
        Assert.Equal(new Vector3d(1, 2, 3), (Vector3d)new Vector4(1, 2, 3, 4));
        VectorNd any = new Vector2(1, 2);
        Assert.Equal(new Vector3d(1, 2, 0), (Vector3d)any);
        Assert.Equal(0.1f, ((VectorNf)new VectorNd([0.1]))[0]);
    }

    [Fact]
    public void Vectors_are_written_and_read_back_by_name()
    {
        var values = new NamedValues();
        new Vector4d(1, 2, 3, 4).GetObjectData(values);
        Assert.Equal(["X", "Y", "Z", "W"], values.Pairs.Select(pair => pair.Key));
        Assert.Equal(new Vector4d(1, 2, 3, 4), new Vector4d(values));
        // The general type does not store its components under X to W, so it cannot read this
        // record.
        Assert.Throws<System.Runtime.Serialization.SerializationException>(() => new VectorNd(values));
        var any = new NamedValues();
        new VectorNf([1, 2, 3]).GetObjectData(any);
        Assert.Equal(new VectorNf([1, 2, 3]), new VectorNf(any));
        // A record of floats is not converted to doubles either.
        Assert.Throws<System.Runtime.Serialization.SerializationException>(() => new VectorNd(any));
    }
}
