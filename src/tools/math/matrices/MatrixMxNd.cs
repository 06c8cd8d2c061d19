using System.Runtime.Serialization;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>A matrix of doubles of any shape, kept row after row in one array.</summary>
public sealed class MatrixMxNd : MatrixD
{
    private readonly double[] data;

    /// <summary>Makes a matrix of zeros.</summary>
    /// <exception cref="ArgumentException">There is no row or no column.</exception>
    public MatrixMxNd(int rows, int columns)
        : base(rows, columns)
    {
        data = new double[MatrixData.CheckShape(rows, columns)];
    }

    /// <summary>Makes a matrix of copies of the values, which fill it row after row.</summary>
    /// <exception cref="ArgumentException">There is no row or no column, or the number of values does not fit.</exception>
    public MatrixMxNd(int rows, int columns, IReadOnlyList<double> data)
        : base(rows, columns)
    {
        MatrixData.CheckLength(rows, columns, data);
        this.data = [.. data];
    }

    /// <summary>Makes a matrix on the array itself: later writes to either are seen by both.</summary>
    /// <exception cref="ArgumentException">There is no row or no column, or the number of values does not fit.</exception>
    public MatrixMxNd(int rows, int columns, double[] data)
        : base(rows, columns)
    {
        MatrixData.CheckLength(rows, columns, data);
        this.data = data;
    }

    /// <inheritdoc cref="MatrixMxNd(int, int, double[])"/>
    public MatrixMxNd(int rows, int columns, ref double[] data)
        : this(rows, columns, data)
    {
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">Something is missing or is no number, or the shape does not fit.</exception>
    public MatrixMxNd(NamedValues values)
        : base(values)
    {
        data = MatrixData.Read<double>(values.Get<string?>("data"), Rows, Columns);
    }

    private protected override object Storage => data;

    /// <summary>
    /// Writes the shape and, under "data", the elements as a text like "1 2.5;0 4" with a semicolon between rows.
    /// </summary>
    public override void GetObjectData(NamedValues values)
    {
        base.GetObjectData(values);
        values.Add("data", MatrixData.Write(data, Columns));
    }

    /// <inheritdoc/>
    protected internal override double GetAt(int row, int column) => data[(row * Columns) + column];

    /// <inheritdoc/>
    protected internal override void SetAt(int row, int column, double value) => data[(row * Columns) + column] = value;
}
