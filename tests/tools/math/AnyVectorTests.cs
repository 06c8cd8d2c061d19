/*
 * Tests the vectors of any dimension, mainly who owns the array behind them. Assigning such a
 * vector copies a reference to its components, so a write through one copy shows in the other.
 * Construction, the shared zero and serialization must therefore each work on an array of their
 * own. The remaining tests cover operands of unequal length and the type the factory picks.
 */
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Tests.Math;

public class AnyVectorTests
{
    [Fact]
    public void Copies_share_components_but_not_the_callers_array()
    {
        double[] values = [1, 2];
        var vector = new VectorNd(values);
        var copy = vector;
        // This write must not reach the vector, while the next one, through the copy, must.
        values[0] = 7;
        copy[1] = 9;
        Assert.Equal("VectorNd[1, 9]", vector.ToString());
        Assert.Equal((1, 1), (VectorNd.Zero.Dimension, VectorNf.Zero.Dimension));
        AssertFails("The index must be less than the dimension.", () => copy[2] = 1);
        AssertFails("The index must be positive.", () => copy[-1] = 1);
        Assert.StartsWith("A vector needs at least one dimension.", Assert.Throws<ArgumentException>("values", () => new VectorNd([])).Message);
        // The cast selects the constructor that takes an array, since a bare null would fit others
        // too.
        Assert.Throws<ArgumentNullException>("values", () => new VectorNf((float[])null!));

        static void AssertFails(string text, Action write) =>
            Assert.StartsWith(text, Assert.Throws<ArgumentOutOfRangeException>("index", write).Message);
    }

    [Fact]
    public void The_shorter_operand_is_filled_with_zeros()
    {
        VectorNd three = new([1, 2, 3]), two = new([1, 2]);
        Assert.Equal("VectorNd[11, 22, 3]", (three + new VectorNd([10, 20])).ToString());
        Assert.Equal("VectorNd[0, 1, -1]", (two - new VectorNd([1, 1, 1])).ToString());
        // The missing third component counts as 0 and so wins against -2.
        Assert.Equal("VectorNd[1, 0, 0]", VectorNd.Max(new VectorNd([1, -5]), new VectorNd([0, 0, -2])).ToString());
        Assert.Equal(5, VectorNd.DotP(two, new VectorNd([1, 2, 3, 4, 5])));
        // Both comparisons fill up with zeros. The operator also tolerates 1e-12, but not the 1e-8
        // below.
        Assert.True(two == new VectorNd([1, 2, 1e-12]) && two.Equals(new VectorNd([1, 2, 0])));
        Assert.True(two != new VectorNd([1, 2, 1e-8]));
        Assert.Equal("VectorNf[0.5, 0.25]", (1 / 4f * new VectorNf([2, 1])).ToString());
    }

    [Fact]
    public void The_factory_takes_the_smallest_type_that_fits()
    {
        double[] values = [1, 2, 3];
        var built = VectorFactory.Build(values);
        values[0] = 5;
        Assert.Equal(new Vector3d(1, 2, 3), built);
        Assert.IsType<Vector2d>(VectorFactory.Build([1, 2]));
        Assert.IsType<Vector4d>(VectorFactory.Build([1, 2, 3, 4]));
        // There is no fixed type for one dimension, so it falls back to the general type, as five
        // dimensions do.
        Assert.IsType<VectorNd>(VectorFactory.Build([1]));
        Assert.Equal(5, Assert.IsType<VectorNd>(VectorFactory.Build([1, 2, 3, 4, 5])).Dimension);
        Assert.Throws<ArgumentException>("values", () => VectorFactory.Build([]));
    }

    [Fact]
    public void Writing_to_a_vector_spoils_neither_zero_nor_a_record()
    {
        var zero = VectorNd.Zero;
        // If Zero handed out one common array, this write would change zero for all later callers.
        zero[0] = 7;
        Assert.Equal("VectorNd[0]", VectorNd.Zero.ToString());

        var vector = new VectorNd([1, 2]);
        var record = new NamedValues();
        vector.GetObjectData(record);
        // Changing the vector after writing it, and later the restored one, must leave the record
        // at 1 and 2. That takes a copy in both directions.
        vector[0] = 7;
        var restored = new VectorNd(record);
        restored[0] = 8;
        Assert.Equal("VectorNd[1, 2]", new VectorNd(record).ToString());
    }
}
