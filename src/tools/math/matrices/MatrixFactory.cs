using System.Numerics;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>Makes matrices of the class that fits their shape: 3 x 3 and 4 x 4 have their own, all others share one.</summary>
public static class MatrixFactory
{
    /// <summary>A matrix of doubles that is filled row after row with copies of the values.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The number of values does not fit the shape.</exception>
    public static MatrixD Build(int rows, int columns, double[] data) => Build(rows, columns, (IReadOnlyList<double>)data);

    /// <inheritdoc cref="Build(int, int, double[])"/>
    public static MatrixD Build(int rows, int columns, IReadOnlyList<double> data)
    {
        CheckData(rows, columns, data);
        return Fill(GetD(rows, columns), (r, c) => data[(r * columns) + c]);
    }

    /// <summary>A matrix of doubles with the shape and the elements of a two-dimensional array.</summary>
    /// <exception cref="ArgumentException">The array is empty.</exception>
    public static MatrixD Build(double[,] data)
    {
        ArgumentNullException.ThrowIfNull(data);
        return Fill(GetD(data.GetLength(0), data.GetLength(1)), (r, c) => data[r, c]);
    }

    /// <summary>A matrix of doubles from rows of any length. What a short or missing row lacks is 0.</summary>
    /// <exception cref="ArgumentOutOfRangeException">A row is longer than the column amount.</exception>
    public static MatrixD Build(int columnAmount, double[]?[] rows)
    {
        CheckRows(columnAmount, rows);
        return Fill(GetD(rows.Length, columnAmount), (r, c) => rows[r] is { } row && c < row.Length ? row[c] : 0);
    }

    /// <summary>A square matrix of doubles with these elements on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no element.</exception>
    public static MatrixD Diagonal(double[] diagonalElements)
    {
        ArgumentNullException.ThrowIfNull(diagonalElements);
        if (diagonalElements.Length < 1)
        {
            throw new ArgumentOutOfRangeException(
                nameof(diagonalElements), diagonalElements.Length, "The diagonal elements need at least one value.");
        }
        return Fill(GetD(diagonalElements.Length, diagonalElements.Length), (r, c) => r == c ? diagonalElements[r] : 0);
    }

    /// <summary>A square matrix of doubles with 1 on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The size is less than 1.</exception>
    public static MatrixD IdentityD(int size) => IdentityD(size, 1);

    /// <summary>A square matrix of doubles with the scale on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The size is less than 1.</exception>
    public static MatrixD IdentityD(int size, double scale)
    {
        if (size < 1) throw new ArgumentOutOfRangeException(nameof(size), size, "The size must be at least 1.");
        return Fill(GetD(size, size), (r, c) => r == c ? scale : 0);
    }

    /// <summary>A matrix of doubles that are all 1.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixD OneD(int rows, int columns) => OneD(rows, columns, 1);

    /// <summary>A matrix of doubles that all have the value of the scale.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixD OneD(int rows, int columns, double scale) => Fill(ZeroD(rows, columns), (_, _) => scale);

    /// <summary>A matrix of doubles that are all 0.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixD ZeroD(int rows, int columns)
    {
        CheckShape(rows, columns);
        return GetD(rows, columns);
    }

    /// <summary>A matrix of floats that is filled row after row with copies of the values.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The number of values does not fit the shape.</exception>
    public static MatrixF Build(int rows, int columns, float[] data) => Build(rows, columns, (IReadOnlyList<float>)data);

    /// <inheritdoc cref="Build(int, int, float[])"/>
    public static MatrixF Build(int rows, int columns, IReadOnlyList<float> data)
    {
        CheckData(rows, columns, data);
        return Fill(GetF(rows, columns), (r, c) => data[(r * columns) + c]);
    }

    /// <summary>A matrix of floats with the shape and the elements of a two-dimensional array.</summary>
    /// <exception cref="ArgumentException">The array is empty.</exception>
    public static MatrixF Build(float[,] data)
    {
        ArgumentNullException.ThrowIfNull(data);
        return Fill(GetF(data.GetLength(0), data.GetLength(1)), (r, c) => data[r, c]);
    }

    /// <summary>A matrix of floats from rows of any length. What a short or missing row lacks is 0.</summary>
    /// <exception cref="ArgumentOutOfRangeException">A row is longer than the column amount.</exception>
    public static MatrixF Build(int columnAmount, float[]?[] rows)
    {
        CheckRows(columnAmount, rows);
        return Fill(GetF(rows.Length, columnAmount), (r, c) => rows[r] is { } row && c < row.Length ? row[c] : 0);
    }

    /// <summary>A square matrix of floats with these elements on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no element.</exception>
    public static MatrixF Diagonal(float[] diagonalElements)
    {
        ArgumentNullException.ThrowIfNull(diagonalElements);
        if (diagonalElements.Length < 1)
        {
            throw new ArgumentOutOfRangeException(
                nameof(diagonalElements), diagonalElements.Length, "The diagonal elements need at least one value.");
        }
        return Fill(GetF(diagonalElements.Length, diagonalElements.Length), (r, c) => r == c ? diagonalElements[r] : 0);
    }

    /// <summary>A square matrix of floats with 1 on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The size is less than 1.</exception>
    public static MatrixF IdentityF(int size) => IdentityF(size, 1);

    /// <summary>A square matrix of floats with the scale on its diagonal and 0 elsewhere.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The size is less than 1.</exception>
    public static MatrixF IdentityF(int size, float scale)
    {
        if (size < 1) throw new ArgumentOutOfRangeException(nameof(size), size, "The size must be at least 1.");
        return Fill(GetF(size, size), (r, c) => r == c ? scale : 0);
    }

    /// <summary>A matrix of floats that are all 1.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixF OneF(int rows, int columns) => OneF(rows, columns, 1);

    /// <summary>A matrix of floats that all have the value of the scale.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixF OneF(int rows, int columns, float scale) => Fill(ZeroF(rows, columns), (_, _) => scale);

    /// <summary>A matrix of floats that are all 0.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no row or no column.</exception>
    public static MatrixF ZeroF(int rows, int columns)
    {
        CheckShape(rows, columns);
        return GetF(rows, columns);
    }

    private static MatrixD GetD(int rows, int columns) => (rows, columns) switch
    {
        (3, 3) => new Matrix3x3d(),
        (4, 4) => new Matrix4x4d(),
        _ => new MatrixMxNd(rows, columns),
    };

    private static MatrixF GetF(int rows, int columns) => (rows, columns) switch
    {
        (3, 3) => new Matrix3x3f(),
        (4, 4) => new Matrix4x4f(),
        _ => new MatrixMxNf(rows, columns),
    };

    private static TMatrix Fill<T, TMatrix>(Matrix<T, TMatrix> matrix, Func<int, int, T> element)
        where T : struct, IFloatingPointIeee754<T>
        where TMatrix : Matrix<T, TMatrix>
    {
        for (var r = 0; r < matrix.Rows; r++)
        {
            for (var c = 0; c < matrix.Columns; c++)
                matrix.SetAt(r, c, element(r, c));
        }
        return (TMatrix)matrix;
    }

    private static void CheckData<T>(int rows, int columns, IReadOnlyList<T> data)
    {
        ArgumentNullException.ThrowIfNull(data);
        if (data.Count == rows * columns) return;
        throw new ArgumentOutOfRangeException(
            nameof(data),
            $"Rows:{rows}, Columns:{columns}, Data amount:{data.Count}, Required amount:{rows * columns}",
            "The data doesn't match the dimension of the matrix..");
    }

    private static void CheckRows<T>(int columnAmount, T[]?[] rows)
    {
        ArgumentNullException.ThrowIfNull(rows);
        foreach (var row in rows)
        {
            if (row is null || row.Length <= columnAmount) continue;
            throw new ArgumentOutOfRangeException(
                nameof(rows),
                $"Columns:{columnAmount}, Row length:{row.Length}",
                "No row can be longer than the provided column amount.");
        }
    }

    private static void CheckShape(int rows, int columns)
    {
        if (rows < 1) throw new ArgumentOutOfRangeException(nameof(rows), rows, "At least one row is required.");
        if (columns < 1) throw new ArgumentOutOfRangeException(nameof(columns), columns, "At least one column is required.");
    }
}
