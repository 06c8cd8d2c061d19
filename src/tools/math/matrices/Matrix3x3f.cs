using System.Numerics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A 3 x 3 matrix of floats. Vectors are rows that stand on the left of a product, so <c>a * b</c> applies a first.
/// </summary>
public sealed class Matrix3x3f : MatrixF
{
    private Square3<float> elements;

    /// <summary>Makes a matrix of zeros.</summary>
    public Matrix3x3f()
        : base(3, 3)
    {
    }

    /// <summary>Makes a matrix of its elements, row after row.</summary>
    public Matrix3x3f(
        float x00, float x01, float x02,
        float x10, float x11, float x12,
        float x20, float x21, float x22)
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

    private Matrix3x3f(in Square3<float> elements)
        : this() => this.elements = elements;

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="System.Runtime.Serialization.SerializationException">
    /// A value is missing or of another type, or the values are those of another shape.
    /// </exception>
    public Matrix3x3f(NamedValues values)
        : base(values) => ReadElements(values, 3);

    /// <summary>The element in row 0 and column 0.</summary>
    public float X00
    {
        get => elements[0];
        set => elements[0] = value;
    }

    /// <summary>The element in row 0 and column 1.</summary>
    public float X01
    {
        get => elements[1];
        set => elements[1] = value;
    }

    /// <summary>The element in row 0 and column 2.</summary>
    public float X02
    {
        get => elements[2];
        set => elements[2] = value;
    }

    /// <summary>The element in row 1 and column 0.</summary>
    public float X10
    {
        get => elements[3];
        set => elements[3] = value;
    }

    /// <summary>The element in row 1 and column 1.</summary>
    public float X11
    {
        get => elements[4];
        set => elements[4] = value;
    }

    /// <summary>The element in row 1 and column 2.</summary>
    public float X12
    {
        get => elements[5];
        set => elements[5] = value;
    }

    /// <summary>The element in row 2 and column 0.</summary>
    public float X20
    {
        get => elements[6];
        set => elements[6] = value;
    }

    /// <summary>The element in row 2 and column 1.</summary>
    public float X21
    {
        get => elements[7];
        set => elements[7] = value;
    }

    /// <summary>The element in row 2 and column 2.</summary>
    public float X22
    {
        get => elements[8];
        set => elements[8] = value;
    }

    /// <summary>Row 0, from left to right.</summary>
    public Vector3 Row0
    {
        get => new(X00, X01, X02);
        set => (X00, X01, X02) = (value.X, value.Y, value.Z);
    }

    /// <summary>Row 1, from left to right.</summary>
    public Vector3 Row1
    {
        get => new(X10, X11, X12);
        set => (X10, X11, X12) = (value.X, value.Y, value.Z);
    }

    /// <summary>Row 2, from left to right.</summary>
    public Vector3 Row2
    {
        get => new(X20, X21, X22);
        set => (X20, X21, X22) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 0, from top to bottom.</summary>
    public Vector3 Column0
    {
        get => new(X00, X10, X20);
        set => (X00, X10, X20) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 1, from top to bottom.</summary>
    public Vector3 Column1
    {
        get => new(X01, X11, X21);
        set => (X01, X11, X21) = (value.X, value.Y, value.Z);
    }

    /// <summary>Column 2, from top to bottom.</summary>
    public Vector3 Column2
    {
        get => new(X02, X12, X22);
        set => (X02, X12, X22) = (value.X, value.Y, value.Z);
    }

    /// <summary>Widens every element exactly.</summary>
    public static implicit operator Matrix3x3d(Matrix3x3f m) => new(
        m.X00, m.X01, m.X02,
        m.X10, m.X11, m.X12,
        m.X20, m.X21, m.X22);

    /// <summary>Widens every element exactly.</summary>
    public static implicit operator MatrixD(Matrix3x3f m) => (Matrix3x3d)m;

    /// <summary>The sum of two matrices.</summary>
    public static Matrix3x3f operator +(Matrix3x3f left, Matrix3x3f right) => new(left.elements + right.elements);

    /// <summary>The difference of two matrices.</summary>
    public static Matrix3x3f operator -(Matrix3x3f left, Matrix3x3f right) => new(left.elements - right.elements);

    /// <summary>The matrix with every sign flipped.</summary>
    public static Matrix3x3f operator -(Matrix3x3f matrix) => new(-matrix.elements);

    /// <summary>The matrix product: the transform that applies the left matrix first.</summary>
    public static Matrix3x3f operator *(Matrix3x3f left, Matrix3x3f right) => new(left.elements * right.elements);

    /// <summary>Every element times the scale.</summary>
    public static Matrix3x3f operator *(Matrix3x3f matrix, float scale) => matrix.Multiply(scale);

    /// <summary>Every element times the scale.</summary>
    public static Matrix3x3f operator *(float scale, Matrix3x3f matrix) => matrix.Multiply(scale);

    /// <summary>The product of a row vector and the matrix.</summary>
    public static Vector3 operator *(Vector3 left, Matrix3x3f right) => new(
        (left.X * right.X00) + (left.Y * right.X10) + (left.Z * right.X20),
        (left.X * right.X01) + (left.Y * right.X11) + (left.Z * right.X21),
        (left.X * right.X02) + (left.Y * right.X12) + (left.Z * right.X22));

    /// <summary>
    /// The product of the matrix and a column vector, for systems of equations. To apply a transform, put the vector on the left.
    /// </summary>
    public static Vector3 operator *(Matrix3x3f left, Vector3 right) => new(
        (left.X00 * right.X) + (left.X01 * right.Y) + (left.X02 * right.Z),
        (left.X10 * right.X) + (left.X11 * right.Y) + (left.X12 * right.Z),
        (left.X20 * right.X) + (left.X21 * right.Y) + (left.X22 * right.Z));

    /// <summary>
    /// Whether all elements differ by at most 1e-6. A missing matrix equals nothing, not even another missing one.
    /// </summary>
    public static bool operator ==(Matrix3x3f? left, Matrix3x3f? right) =>
        left is not null && right is not null && Square3<float>.AreEqual(left.elements, right.elements, CommonUtil.Equals);

    /// <summary>The opposite of <c>==</c>, so true when a matrix is missing.</summary>
    public static bool operator !=(Matrix3x3f? left, Matrix3x3f? right) => !(left == right);

    /// <summary>Makes a matrix of its rows.</summary>
    public static Matrix3x3f FromRows(Vector3 row0, Vector3 row1, Vector3 row2) => new()
    {
        Row0 = row0,
        Row1 = row1,
        Row2 = row2,
    };

    /// <summary>Makes a matrix of its columns.</summary>
    public static Matrix3x3f FromColumns(Vector3 column0, Vector3 column1, Vector3 column2) => new()
    {
        Column0 = column0,
        Column1 = column1,
        Column2 = column2,
    };

    /// <summary>A row as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector3 Row(int r) => r switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive."),
        0 => Row0,
        1 => Row1,
        2 => Row2,
        _ => Vector3.Zero,
    };

    /// <summary>A column as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector3 Column(int c) => c switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive."),
        0 => Column0,
        1 => Column1,
        2 => Column2,
        _ => Vector3.Zero,
    };

    /// <inheritdoc/>
    public override Matrix3x3f Multiply(float scale) => new(elements * scale);

    /// <inheritdoc/>
    public override void Scale(float scale) => elements *= scale;

    /// <inheritdoc/>
    public override Matrix3x3f Clone() => new(elements);

    /// <summary>Writes the shape and each element under its name, from "x00" to "x22".</summary>
    public override void GetObjectData(NamedValues values)
    {
        base.GetObjectData(values);
        WriteElements(values);
    }

    /// <summary>Whether the object is a Matrix3x3f that is equal by the rule of <c>==</c>; a general matrix never is.</summary>
    public override bool Equals(object? obj) => obj is Matrix3x3f other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2);

    /// <summary>The element at a position; 0 outside the matrix.</summary>
    protected internal override float GetAt(int row, int column) =>
        row is >= 0 and < 3 && column is >= 0 and < 3 ? elements[(row * 3) + column] : 0;

    /// <summary>Writes the element at a position.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The position is outside the matrix.</exception>
    protected internal override void SetAt(int row, int column, float value)
    {
        if (row is < 0 or >= 3) throw new ArgumentOutOfRangeException(nameof(row));
        if (column is < 0 or >= 3) throw new ArgumentOutOfRangeException(nameof(column));
        elements[(row * 3) + column] = value;
    }
}
