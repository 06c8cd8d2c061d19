using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A 3 x 3 matrix of doubles. Vectors are rows that stand on the left of a product, so <c>a * b</c> applies a first.
/// </summary>
public sealed class Matrix3x3d : MatrixD
{
    private Square3<double> elements;

    /// <summary>Makes a matrix of zeros.</summary>
    public Matrix3x3d()
        : base(3, 3)
    {
    }

    /// <summary>Makes a matrix of its elements, row after row.</summary>
    public Matrix3x3d(
        double x00, double x01, double x02,
        double x10, double x11, double x12,
        double x20, double x21, double x22)
        : this()
    {
        elements[0] = x00;
        elements[1] = x01;
        elements[2] = x02;
        elements[3] = x10;
        elements[4] = x11;
        elements[5] = x12;
        elements[6] = x20;
        elements[7] = x21;
        elements[8] = x22;
    }

    private Matrix3x3d(in Square3<double> elements)
        : this() => this.elements = elements;

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="System.Runtime.Serialization.SerializationException">
    /// A value is missing or of another type, or the values are those of another shape.
    /// </exception>
    public Matrix3x3d(NamedValues values)
        : base(values) => ReadElements(values, 3);

    /// <summary>The element in row 0 and column 0.</summary>
    public double X00
    {
        get => elements[0];
        set => elements[0] = value;
    }

    /// <summary>The element in row 0 and column 1.</summary>
    public double X01
    {
        get => elements[1];
        set => elements[1] = value;
    }

    /// <summary>The element in row 0 and column 2.</summary>
    public double X02
    {
        get => elements[2];
        set => elements[2] = value;
    }

    /// <summary>The element in row 1 and column 0.</summary>
    public double X10
    {
        get => elements[3];
        set => elements[3] = value;
    }

    /// <summary>The element in row 1 and column 1.</summary>
    public double X11
    {
        get => elements[4];
        set => elements[4] = value;
    }

    /// <summary>The element in row 1 and column 2.</summary>
    public double X12
    {
        get => elements[5];
        set => elements[5] = value;
    }

    /// <summary>The element in row 2 and column 0.</summary>
    public double X20
    {
        get => elements[6];
        set => elements[6] = value;
    }

    /// <summary>The element in row 2 and column 1.</summary>
    public double X21
    {
        get => elements[7];
        set => elements[7] = value;
    }

    /// <summary>The element in row 2 and column 2.</summary>
    public double X22
    {
        get => elements[8];
        set => elements[8] = value;
    }

    /// <summary>Row 0, from left to right.</summary>
    public Vector3d Row0
    {
        get => new(X00, X01, X02);
        set => (X00, X01, X02) = (value.X, value.Y, value.Z);
    }

    /// <summary>Row 1, from left to right.</summary>
    public Vector3d Row1
    {
        get => new(X10, X11, X12);
        set => (X10, X11, X12) = (value.X, value.Y, value.Z);
    }

    /// <summary>Row 2, from left to right.</summary>
    public Vector3d Row2
    {
        get => new(X20, X21, X22);
        set => (X20, X21, X22) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 0, from top to bottom.</summary>
    public Vector3d Column0
    {
        get => new(X00, X10, X20);
        set => (X00, X10, X20) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 1, from top to bottom.</summary>
    public Vector3d Column1
    {
        get => new(X01, X11, X21);
        set => (X01, X11, X21) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 2, from top to bottom.</summary>
    public Vector3d Column2
    {
        get => new(X02, X12, X22);
        set => (X02, X12, X22) = (value.X, value.Y, value.Z);
    }

    /// <summary>Narrows every element to the nearest float.</summary>
    public static explicit operator Matrix3x3f(Matrix3x3d m) => new(
        (float)m.X00, (float)m.X01, (float)m.X02,
        (float)m.X10, (float)m.X11, (float)m.X12,
        (float)m.X20, (float)m.X21, (float)m.X22);

    /// <summary>Narrows every element to the nearest float.</summary>
    public static explicit operator MatrixF(Matrix3x3d m) => (Matrix3x3f)m;

    /// <summary>The sum of two matrices.</summary>
    public static Matrix3x3d operator +(Matrix3x3d left, Matrix3x3d right) => new(left.elements + right.elements);

    /// <summary>The difference of two matrices.</summary>
    public static Matrix3x3d operator -(Matrix3x3d left, Matrix3x3d right) => new(left.elements - right.elements);

    /// <summary>The matrix with every sign flipped.</summary>
    public static Matrix3x3d operator -(Matrix3x3d matrix) => new(-matrix.elements);

    /// <summary>The matrix product: the transform that applies the left matrix first.</summary>
    public static Matrix3x3d operator *(Matrix3x3d left, Matrix3x3d right) => new(left.elements * right.elements);

    /// <summary>Every element times the scale.</summary>
    public static Matrix3x3d operator *(Matrix3x3d matrix, double scale) => matrix.Multiply(scale);

    /// <summary>Every element times the scale.</summary>
    public static Matrix3x3d operator *(double scale, Matrix3x3d matrix) => matrix.Multiply(scale);

    /// <summary>The product of a row vector and the matrix.</summary>
    public static Vector3d operator *(Vector3d left, Matrix3x3d right) => new(
        (left.X * right.X00) + (left.Y * right.X10) + (left.Z * right.X20),
        (left.X * right.X01) + (left.Y * right.X11) + (left.Z * right.X21),
        (left.X * right.X02) + (left.Y * right.X12) + (left.Z * right.X22));

    /// <summary>
    /// The product of the matrix and a column vector, for systems of equations. To apply a transform, put the vector on the left.
    /// </summary>
    public static Vector3d operator *(Matrix3x3d left, Vector3d right) => new(
        (left.X00 * right.X) + (left.X01 * right.Y) + (left.X02 * right.Z),
        (left.X10 * right.X) + (left.X11 * right.Y) + (left.X12 * right.Z),
        (left.X20 * right.X) + (left.X21 * right.Y) + (left.X22 * right.Z));

    /// <summary>
    /// Whether all elements differ by at most 1e-9. A missing matrix equals nothing, not even another missing one.
    /// </summary>
    public static bool operator ==(Matrix3x3d? left, Matrix3x3d? right) =>
        left is not null && right is not null && Square3<double>.AreEqual(left.elements, right.elements, CommonUtil.Equals);

    /// <summary>The opposite of <c>==</c>, so true when a matrix is missing.</summary>
    public static bool operator !=(Matrix3x3d? left, Matrix3x3d? right) => !(left == right);

    /// <summary>Makes a matrix of its rows.</summary>
    public static Matrix3x3d FromRows(Vector3d row0, Vector3d row1, Vector3d row2) => new()
    {
        Row0 = row0,
        Row1 = row1,
        Row2 = row2,
    };

    /// <summary>Makes a matrix of its columns.</summary>
    public static Matrix3x3d FromColumns(Vector3d column0, Vector3d column1, Vector3d column2) => new()
    {
        Column0 = column0,
        Column1 = column1,
        Column2 = column2,
    };

    /// <summary>A row as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector3d Row(int r) => r switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive."),
        0 => Row0,
        1 => Row1,
        2 => Row2,
        _ => Vector3d.Zero,
    };

    /// <summary>A column as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector3d Column(int c) => c switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive."),
        0 => Column0,
        1 => Column1,
        2 => Column2,
        _ => Vector3d.Zero,
    };

    /// <inheritdoc/>
    public override Matrix3x3d Multiply(double scale) => new(elements * scale);

    /// <inheritdoc/>
    public override void Scale(double scale) => elements *= scale;

    /// <inheritdoc/>
    public override Matrix3x3d Clone() => new(elements);

    /// <summary>Writes the shape and each element under its name, from "x00" to "x22".</summary>
    public override void GetObjectData(NamedValues values)
    {
        base.GetObjectData(values);
        WriteElements(values);
    }

    /// <summary>Whether the object is a Matrix3x3d that is equal by the rule of <c>==</c>; a general matrix never is.</summary>
    public override bool Equals(object? obj) => obj is Matrix3x3d other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2);

    /// <summary>The element at a position; 0 outside the matrix.</summary>
    protected internal override double GetAt(int row, int column) =>
        row is >= 0 and < 3 && column is >= 0 and < 3 ? elements[(row * 3) + column] : 0;

    /// <summary>Writes the element at a position.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The position is outside the matrix.</exception>
    protected internal override void SetAt(int row, int column, double value)
    {
        if (row is < 0 or >= 3) throw new ArgumentOutOfRangeException(nameof(row));
        if (column is < 0 or >= 3) throw new ArgumentOutOfRangeException(nameof(column));
        elements[(row * 3) + column] = value;
    }
}
