/*
 * Checks what matrices of any size share: the class a result gets, arithmetic, equality, text,
 * storage and the messages for misuse. Factory calls and operators hand out a fixed 3x3 or 4x4
 * class where the shape allows it, and the general class otherwise. Elements lie row by row in one
 * array, which a matrix may share with its creator. Theories run the tables of misuse and spoilt
 * records; the rest are single facts.
 */
using System.Runtime.Serialization;
using BrassKey.Tools.Math;
using BrassKey.Tools.Math.Matrices;

namespace BrassKey.Tools.Tests.Math.Matrices;

public class MatrixTests
{
    /// <summary>
    /// Shared by the tests, so those that change a matrix clone it first. The misuses that aim at
    /// it must throw before they write anything, or other tests would see the damage.
    /// </summary>
    private static readonly MatrixD TwoByTwo = MatrixFactory.Build(2, 2, [1d, 2, 3, 4]);
    private static readonly MatrixD TwoByThree = MatrixFactory.Build(2, 3, [1d, 2.5, -3, 0, 4, 10]);

    [Fact]
    public void The_shape_decides_the_class()
    {
        MatrixD general = new MatrixMxNd(3, 3);
        // Two general matrices go in and a fixed one comes out: the shape of the result decides,
        // not the class of the operands.
        Assert.IsType<Matrix3x3d>(general + general);
        Assert.IsType<Matrix4x4d>(new MatrixMxNd(4, 4).Clone());
        Assert.IsType<MatrixMxNd>(MatrixFactory.ZeroD(2, 5) * 2);
        // Through the base type the operator must still find the fixed class.
        Assert.IsType<Matrix4x4d>((MatrixD)Matrix4x4d.Identity() * 2);
        Assert.IsType<Matrix3x3f>((MatrixF)MatrixFactory.IdentityD(3));
        Assert.IsType<Vector3d>(general.Row(1));
        Assert.Equal(5, Assert.IsType<VectorNd>(MatrixFactory.ZeroD(1, 5).Row(0)).Dimension);
        Assert.Equal(new VectorNf([0, 1, 0]), MatrixFactory.IdentityF(3).Column(1));
    }

    [Fact]
    public void Products_and_transposes_follow_rows_and_columns()
    {
        // As a row the vector gives (1 + 6, 2 + 8) = (7, 10), and as a column, in the next check,
        // (1 + 4, 3 + 8) = (5, 11).
        Assert.Equal(new Vector2d(7, 10), new Vector2d(1, 2) * TwoByTwo);
        Assert.Equal(new Vector2d(5, 11), TwoByTwo * new Vector2d(1, 2));
        Assert.Equal(MatrixFactory.Build(new[,] { { 1d, 0 }, { 2.5, 4 }, { -3, 10 } }), TwoByThree.Transpose());
        Assert.Equal(MatrixFactory.Build(2, 3, [1d, 10.5, 17, 3, 23.5, 31]), TwoByTwo * TwoByThree);
        // A single index counts row by row, so 3 is the last element of a 2x2 matrix.
        Assert.Equal(4, TwoByTwo[3]);
        var sum = TwoByTwo.Clone();
        // The output may be the matrix itself, here and for the product and transpose below.
        // Multiply needs its old elements until the end, so writing them over early would spoil
        // the result.
        sum.Add(TwoByTwo, sum);
        Assert.Equal(2 * TwoByTwo, sum);
        var square = TwoByTwo.Clone();
        square.Multiply(square, square);
        Assert.Equal(TwoByTwo * TwoByTwo, square);
        square.Transpose(square);
        Assert.Equal((TwoByTwo * TwoByTwo).Transpose(), square);
        Assert.Equal(MatrixFactory.ZeroD(2, 2), sum - sum);
    }

    /// <summary>
    /// A row holds the call, the name of the blamed parameter, or null where the exception names
    /// none, and the start of the message.
    /// </summary>
    public static TheoryData<Action, string?, string> Misuses => new()
    {
        { () => _ = TwoByTwo[2, 0], "row", "The row must be between 0 (inclusive) and 2 (exclusive)." },
        { () => TwoByTwo[0, -1] = 1, "column", "The column must be between 0 (inclusive) and 2 (exclusive)." },
        { () => _ = TwoByTwo[4], "index", "The index must be between 0 (inclusive) and rows*columns = 4 (exclusive)." },
        { () => TwoByThree.Add(TwoByTwo), "other", "The other matrix has the wrong size (Size: 2x2, Required: 2x3" },
        { () => TwoByThree.Negate(TwoByTwo), "output", "The output matrix has the wrong size (Size: 2x2, Required: 2x3" },
        { () => TwoByThree.Transpose(TwoByThree), null, "The output matrix has the wrong size (Size: 2x3, Required: 3x2" },
        {
            () => TwoByThree.Multiply(TwoByThree), null,
            "The amount of columns of the left matrix mismatch the amount of rows of the right matrix. (left: 3, right: 2)"
        },
        { () => _ = new Vector3d(1) * TwoByThree, "right", "The dimension of the vector must match the amount of rows in the matrix." },
        { () => _ = TwoByThree * new Vector2d(1), "right", "The dimension of the vector must match the amount of columns in the matrix." },
        { () => _ = (IVectorD)null! * TwoByThree, "left", "Value cannot be null." },
        { () => _ = new MatrixMxNd(0, 2), "rows", "A matrix needs at least one row." },
        { () => _ = new MatrixMxNf(2, 0), "columns", "A matrix needs at least one column." },
        { () => _ = new MatrixMxNd(2, 2, [1d, 2, 3]), null, "The data length must be equal to rows*columns." },
        { () => MatrixFactory.Build(2, 2, new double[5]), "data", "The data doesn't match the dimension of the matrix.." },
        { () => MatrixFactory.Build(3, [new double[4]]), "rows", "No row can be longer than the provided column amount." },
        { () => MatrixFactory.Diagonal(Array.Empty<float>()), "diagonalElements", "The diagonal elements need at least one value." },
        { () => MatrixFactory.IdentityD(0), "size", "The size must be at least 1." },
        { () => MatrixFactory.ZeroD(0, 5), "rows", "At least one row is required." },
        { () => MatrixFactory.OneF(2, 0), "columns", "At least one column is required." },
        { () => MatrixFactory.Build(new double[0, 3]), "rows", "A matrix needs at least one row." },
        { () => new Matrix3x3d().Row(-1), "r", "The row index must be positive." },
        { () => new Matrix4x4f().Column(-1), "c", "The column index must be positive." },
        { () => new Matrix3x3d()[3, 0] = 1, "row", "The row must be between 0 (inclusive) and 3 (exclusive)." },
    };

    /// <summary>
    /// Delegates can't be serialized, so the rows are read when the test runs instead of being
    /// listed beforehand.
    /// </summary>
    [Theory]
    [MemberData(nameof(Misuses), DisableDiscoveryEnumeration = true)]
    public void Misuse_is_explained(Action misuse, string? parameter, string text)
    {
        // ThrowsAny also accepts derived types such as ArgumentNullException and
        // ArgumentOutOfRangeException. Only the start of the text is compared, since .NET appends
        // details to it.
        var error = Assert.ThrowsAny<ArgumentException>(misuse);
        Assert.Equal(parameter, error.ParamName);
        Assert.StartsWith(text, error.Message);
    }

    [Fact]
    public void Equality_is_tolerant_and_refuses_missing_matrices()
    {
        MatrixD near = TwoByTwo.Clone(), far = TwoByTwo.Clone();
        near[1, 1] += 1e-10;
        far[1, 1] += 1e-8;
        // The tolerance lies between 1e-10, which still counts as equal, and 1e-8, which doesn't.
        // Matrices of different shape are simply unequal, without an exception.
        Assert.True(TwoByTwo == near && TwoByTwo != far && TwoByTwo != TwoByThree);
        MatrixD? missing = null;
        // Even comparing null with null gives false through this operator, so it can't serve as a
        // null check.
        Assert.False(TwoByTwo == missing || missing == null);
        MatrixD general = new MatrixMxNd(3, 3);
        Assert.True(general.Equals(new Matrix3x3d()));
        Assert.False(new Matrix3x3d().Equals(general));
        Assert.Equal(general.GetHashCode(), new MatrixMxNd(3, 3, new double[9]).GetHashCode());
    }

    [Fact]
    public void Small_elements_are_coerced_to_zero()
    {
        var matrix = MatrixFactory.Build(1, 5, [1e-300, -0.0, 0.0005, -0.001, double.NaN]);
        matrix.CoerceZero();
        // Without an argument the double version leaves even 1e-300 alone, but turns negative zero
        // into plain zero.
        Assert.Equal((1e-300, false), (matrix[0], double.IsNegative(matrix[1])));
        matrix.CoerceZero(1e-3);
        // The limit itself is included, so -0.001 becomes 0 at 1e-3. NaN isn't small and stays.
        Assert.Equal([0, 0, 0, 0, double.NaN], Enumerable.Range(0, 5).Select(i => matrix[i]));
        var single = MatrixFactory.Build(1, 2, [1e-7f, 1e-5f]);
        // The float version has a wider default: 1e-7 goes and 1e-5 stays.
        single.CoerceZero();
        Assert.Equal((0, 1e-5f), (single[0], single[1]));
    }

    [Fact]
    public void The_text_is_a_table()
    {
        var line = Environment.NewLine;
        Assert.Equal($"MatrixUtil 2x2 (Double){line} 1  0{line} 0  1", MatrixFactory.IdentityD(2).ToString());
        // Columns are right-aligned to their widest entry, and numbers are rounded for display, so
        // 999.99999 shows as 1000. The text is no way to store a matrix.
        Assert.Equal(
            $"MatrixUtil 2x2 (Double){line} 1.2345e3   2.5{line}     1000  -0.1",
            MatrixFactory.Build(2, 2, [1234.5, 2.5, 999.99999, -0.1]).ToString());
        Assert.StartsWith("MatrixUtil 1x1 (Float)", MatrixFactory.OneF(1, 1).ToString());
    }

    [Fact]
    public void Matrices_are_written_and_read_back_row_by_row()
    {
        var values = new NamedValues();
        TwoByThree.GetObjectData(values);
        // The general class stores its elements as one text, with semicolons between rows and
        // spaces between values. The names and this form are what the reading constructor expects,
        // so changing them breaks stored records.
        Assert.Equal([new("rows", 2), new("columns", 3), new("data", "1 2.5 -3;0 4 10")], values.Pairs);
        Assert.Equal(TwoByThree, new MatrixMxNd(values));

        var turned = Matrix4x4d.RotationX(1);
        var fixedValues = new NamedValues();
        turned.GetObjectData(fixedValues);
        // Fixed matrices store each element under its own name, row before column, after the same
        // two size entries.
        Assert.Equal(["rows", "columns", "x00", "x01", "x02", "x03", "x10"], fixedValues.Pairs.Take(7).Select(pair => pair.Key));
        Assert.Equal(turned, new Matrix4x4d(fixedValues));

        var smallValues = new NamedValues();
        new Matrix3x3d().GetObjectData(smallValues);
        // The stored size is compared with the class, so a 3x3 record can't fill a 4x4 matrix.
        Assert.Throws<SerializationException>(() => new Matrix4x4d(smallValues));
    }

    /// <summary>
    /// Rows and columns in the messages count from 0: in "1 2;3 x" the bad value is at row 1 and
    /// column 1.
    /// </summary>
    [Theory]
    [InlineData(2, 2, "1 2;3 x", "The value at row 1 and column 1 could not be converted to a double.")]
    [InlineData(2, 2, "1 2", "The amount of rows mismatch the stored amount of rows.")]
    [InlineData(2, 2, "1 2;3", "The amount of columns mismatch the stored amount of columns on row 1.")]
    [InlineData(-1, 2, "1 2", "A matrix cannot have -1 rows and 2 columns.")]
    public void Spoilt_records_are_refused(int rows, int columns, string data, string text)
    {
        var values = new NamedValues();
        values.Add("rows", rows);
        values.Add("columns", columns);
        values.Add("data", data);
        Assert.Equal(text, Assert.Throws<SerializationException>(() => new MatrixMxNd(values)).Message);
    }

    [Fact]
    public void Builders_fill_what_is_missing_and_copy_what_is_given()
    {
        // A short row is filled up with zeros and a null row becomes all zeros; only a row that is
        // too long is refused.
        Assert.Equal(
            MatrixFactory.Build(new[,] { { 1d, 2, 0 }, { 0, 0, 0 }, { 3, 4, 5 } }),
            Assert.IsType<Matrix3x3d>(MatrixFactory.Build(3, [[1d, 2], null, [3, 4, 5]])));
        Assert.Equal(MatrixFactory.Build(2, 2, [2d, 0, 0, 3]), MatrixFactory.Diagonal([2d, 3]));
        Assert.Equal(Matrix4x4d.Identity(), MatrixFactory.IdentityD(4));
        Assert.Equal(6, Enumerable.Range(0, 6).Sum(i => MatrixFactory.OneD(2, 3)[i]));

        double[] data = [1, 2, 3, 4];
        // The array overload keeps the array itself, while the cast picks the overload that
        // copies. The later write to data[1] therefore shows up only in the first matrix.
        MatrixD shared = new MatrixMxNd(2, 2, data), copied = new MatrixMxNd(2, 2, (IReadOnlyList<double>)data);
        data[1] = 7;
        Assert.Equal((7, 2), (shared[0, 1], copied[0, 1]));
        var detail = Assert.Throws<ArgumentOutOfRangeException>(() => MatrixFactory.Build(2, 2, new double[5])).ActualValue;
        Assert.Equal("Rows:2, Columns:2, Data amount:5, Required amount:4", detail);
    }

    [Fact]
    public void A_result_may_go_into_the_array_that_it_comes_from()
    {
        double[] data = [1, 2, 3, 4, 5, 6];
        // Two matrices lie over one array. Copying element by element would write 4 into data[1]
        // before the 2 there had been read, and the 2 would be lost.
        new MatrixMxNd(2, 3, data).Transpose(new MatrixMxNd(3, 2, data));
        Assert.Equal([1, 4, 2, 5, 3, 6], data);
        float[] square = [1, 2, 3, 4];
        var matrix = new MatrixMxNf(2, 2, square);
        // The output is a different object over the same array, so comparing the matrix references
        // wouldn't reveal the overlap.
        matrix.Multiply(matrix, new MatrixMxNf(2, 2, square));
        Assert.Equal([7, 10, 15, 22], square);
    }
}
