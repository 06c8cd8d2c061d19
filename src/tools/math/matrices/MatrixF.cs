using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A matrix of floats. <see cref="MatrixFactory"/> makes the class that fits a shape: 3 x 3 and 4 x 4 have their own, and so
/// have all results of that shape. <c>==</c> allows a difference of 1e-6 in each element.
/// </summary>
public abstract class MatrixF : Matrix<float, MatrixF>
{
    private protected MatrixF(int rows, int columns)
        : base(rows, columns)
    {
    }

    private protected MatrixF(NamedValues values)
        : base(values)
    {
    }

    private protected override float ZeroEpsilon => CommonUtil.FloatEpsilon;

    private protected override string PrecisionName => "Float";

    /// <summary>Widens every element exactly.</summary>
    public static implicit operator MatrixD(MatrixF matrix)
    {
        var result = MatrixFactory.ZeroD(matrix.Rows, matrix.Columns);
        for (var r = 0; r < matrix.Rows; r++)
        {
            for (var c = 0; c < matrix.Columns; c++)
                result.SetAt(r, c, matrix.GetAt(r, c));
        }
        return result;
    }

    /// <summary>The product of a row vector and a matrix: each component comes from one column.</summary>
    /// <exception cref="ArgumentException">The vector has not as many components as the matrix has rows.</exception>
    public static VectorNf operator *(IVectorF left, MatrixF right)
    {
        var values = right.MultiplyRow(left, i => left[i]);
        return new VectorNf(ref values);
    }

    /// <summary>The product of a matrix and a column vector: each component comes from one row.</summary>
    /// <exception cref="ArgumentException">The vector has not as many components as the matrix has columns.</exception>
    public static VectorNf operator *(MatrixF left, IVectorF right)
    {
        var values = left.MultiplyColumn(right, i => right[i]);
        return new VectorNf(ref values);
    }

    /// <summary>A copy of a row.</summary>
    /// <exception cref="ArgumentException">The matrix has no such row.</exception>
    public VectorNf Row(int r)
    {
        var values = RowElements(r);
        return new VectorNf(ref values);
    }

    /// <summary>A copy of a column.</summary>
    /// <exception cref="ArgumentException">The matrix has no such column.</exception>
    public VectorNf Column(int c)
    {
        var values = ColumnElements(c);
        return new VectorNf(ref values);
    }

    private protected override MatrixF CreateZero(int rows, int columns) => MatrixFactory.ZeroF(rows, columns);

    private protected override bool AreEqual(float a, float b) => CommonUtil.Equals(a, b);

    private protected override int HashOf(float element) => ComponentHash.Of(element);

    private protected override string TextOf(float element) => CommonUtil.NumberString(element);
}
