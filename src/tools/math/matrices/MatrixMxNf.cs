using System.Runtime.Serialization;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>A matrix of floats of any shape, kept row after row in one array.</summary>
public sealed class MatrixMxNf : MatrixF
{
    private readonly float[] data;

    /// <summary>Makes a matrix of zeros.</summary>
    /// <exception cref="ArgumentException">There is no row or no column.</exception>
    public MatrixMxNf(int rows, int columns)
        : base(rows, columns)
    {
        data = new float[MatrixData.CheckShape(rows, columns)];
    }

    /// <summary>Makes a matrix of copies of the values, which fill it row after row.</summary>
    /// <exception cref="ArgumentException">There is no row or no column, or the number of values does not fit.</exception>
    public MatrixMxNf(int rows, int columns, IReadOnlyList<float> data)
        : base(rows, columns)
    {
        MatrixData.CheckLength(rows, columns, data);
        this.data = [.. data];
    }

    /// <summary>Makes a matrix on the array itself: later writes to either are seen by both.</summary>
    /// <exception cref="ArgumentException">There is no row or no column, or the number of values does not fit.</exception>
    public MatrixMxNf(int rows, int columns, float[] data)
        : base(rows, columns)
    {
        MatrixData.CheckLength(rows, columns, data);
        this.data = data;
    }

    /// <inheritdoc cref="MatrixMxNf(int, int, float[])"/>
    public MatrixMxNf(int rows, int columns, ref float[] data)
        : this(rows, columns, data)
    {
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="SerializationException">Something is missing or is no number, or the shape does not fit.</exception>
    public MatrixMxNf(NamedValues values)
        : base(values)
    {
        data = MatrixData.Read<float>(values.Get<string?>("data"), Rows, Columns);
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
    protected internal override float GetAt(int row, int column) => data[(row * Columns) + column];

    /// <inheritdoc/>
    protected internal override void SetAt(int row, int column, float value) => data[(row * Columns) + column] = value;
}
