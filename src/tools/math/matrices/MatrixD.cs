using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A matrix of doubles. <see cref="MatrixFactory"/> makes the class that fits a shape: 3 x 3 and 4 x 4 have their own, and so
/// have all results of that shape. <c>==</c> allows a difference of 1e-9 in each element.
/// </summary>
public abstract class MatrixD : Matrix<double, MatrixD>
{
    private protected MatrixD(int rows, int columns)
        : base(rows, columns)
    {
    }

    private protected MatrixD(NamedValues values)
        : base(values)
    {
    }

    private protected override double ZeroEpsilon => double.Epsilon;

    private protected override string PrecisionName => "Double";

    /// <summary>Narrows every element to the nearest float.</summary>
    public static explicit operator MatrixF(MatrixD matrix)
    {
        var result = MatrixFactory.ZeroF(matrix.Rows, matrix.Columns);
        for (var r = 0; r < matrix.Rows; r++)
        {
            for (var c = 0; c < matrix.Columns; c++)
                result.SetAt(r, c, (float)matrix.GetAt(r, c));
        }
        return result;
    }

    /// <summary>The product of a row vector and a matrix: each component comes from one column.</summary>
    /// <exception cref="ArgumentException">The vector has not as many components as the matrix has rows.</exception>
    public static IVectorD operator *(IVectorD left, MatrixD right)
    {
        var values = right.MultiplyRow(left, i => left[i]);
        return VectorFactory.Build(ref values);
    }

    /// <summary>The product of a matrix and a column vector: each component comes from one row.</summary>
    /// <exception cref="ArgumentException">The vector has not as many components as the matrix has columns.</exception>
    public static IVectorD operator *(MatrixD left, IVectorD right)
    {
        var values = left.MultiplyColumn(right, i => right[i]);
        return VectorFactory.Build(ref values);
    }

    /// <summary>A copy of a row.</summary>
    /// <exception cref="ArgumentException">The matrix has no such row.</exception>
    public IVectorD Row(int r)
    {
        var values = RowElements(r);
        return VectorFactory.Build(ref values);
    }

    /// <summary>A copy of a column.</summary>
    /// <exception cref="ArgumentException">The matrix has no such column.</exception>
    public IVectorD Column(int c)
    {
        var values = ColumnElements(c);
        return VectorFactory.Build(ref values);
    }

    private protected override MatrixD CreateZero(int rows, int columns) => MatrixFactory.ZeroD(rows, columns);

    private protected override bool AreEqual(double a, double b) => CommonUtil.Equals(a, b);

    private protected override int HashOf(double element) => ComponentHash.Of(element);

    private protected override string TextOf(double element) => CommonUtil.NumberString(element);
}
