using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A 4 x 4 matrix of doubles. Vectors are rows that stand on the left of a product, so <c>a * b</c> applies a first.
/// A point (x, y, z) is transformed as (x, y, z, 1); the translation stands in the last row. Angles are in radians.
/// </summary>
public sealed class Matrix4x4d : MatrixD
{
    private Square4<double> elements;

    /// <summary>Makes a matrix of zeros.</summary>
    public Matrix4x4d()
        : base(4, 4)
    {
    }

    /// <summary>Makes a matrix of its elements, row after row.</summary>
    public Matrix4x4d(
        double x00, double x01, double x02, double x03,
        double x10, double x11, double x12, double x13,
        double x20, double x21, double x22, double x23,
        double x30, double x31, double x32, double x33)
        : this()
    {
        elements[0] = x00;
        elements[1] = x01;
        elements[2] = x02;
        elements[3] = x03;
        elements[4] = x10;
        elements[5] = x11;
        elements[6] = x12;
        elements[7] = x13;
        elements[8] = x20;
        elements[9] = x21;
        elements[10] = x22;
        elements[11] = x23;
        elements[12] = x30;
        elements[13] = x31;
        elements[14] = x32;
        elements[15] = x33;
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="System.Runtime.Serialization.SerializationException">
    /// A value is missing or of another type, or the values are those of another shape.
    /// </exception>
    public Matrix4x4d(NamedValues values)
        : base(values) => ReadElements(values, 4);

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

    /// <summary>The element in row 0 and column 3.</summary>
    public double X03
    {
        get => elements[3];
        set => elements[3] = value;
    }

    /// <summary>The element in row 1 and column 0.</summary>
    public double X10
    {
        get => elements[4];
        set => elements[4] = value;
    }

    /// <summary>The element in row 1 and column 1.</summary>
    public double X11
    {
        get => elements[5];
        set => elements[5] = value;
    }

    /// <summary>The element in row 1 and column 2.</summary>
    public double X12
    {
        get => elements[6];
        set => elements[6] = value;
    }

    /// <summary>The element in row 1 and column 3.</summary>
    public double X13
    {
        get => elements[7];
        set => elements[7] = value;
    }

    /// <summary>The element in row 2 and column 0.</summary>
    public double X20
    {
        get => elements[8];
        set => elements[8] = value;
    }

    /// <summary>The element in row 2 and column 1.</summary>
    public double X21
    {
        get => elements[9];
        set => elements[9] = value;
    }

    /// <summary>The element in row 2 and column 2.</summary>
    public double X22
    {
        get => elements[10];
        set => elements[10] = value;
    }

    /// <summary>The element in row 2 and column 3.</summary>
    public double X23
    {
        get => elements[11];
        set => elements[11] = value;
    }

    /// <summary>The element in row 3 and column 0.</summary>
    public double X30
    {
        get => elements[12];
        set => elements[12] = value;
    }

    /// <summary>The element in row 3 and column 1.</summary>
    public double X31
    {
        get => elements[13];
        set => elements[13] = value;
    }

    /// <summary>The element in row 3 and column 2.</summary>
    public double X32
    {
        get => elements[14];
        set => elements[14] = value;
    }

    /// <summary>The element in row 3 and column 3.</summary>
    public double X33
    {
        get => elements[15];
        set => elements[15] = value;
    }

    /// <summary>Row 0, from left to right.</summary>
    public Vector4d Row0
    {
        get => new(X00, X01, X02, X03);
        set => (X00, X01, X02, X03) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 1, from left to right.</summary>
    public Vector4d Row1
    {
        get => new(X10, X11, X12, X13);
        set => (X10, X11, X12, X13) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 2, from left to right.</summary>
    public Vector4d Row2
    {
        get => new(X20, X21, X22, X23);
        set => (X20, X21, X22, X23) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 3, from left to right.</summary>
    public Vector4d Row3
    {
        get => new(X30, X31, X32, X33);
        set => (X30, X31, X32, X33) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 0, from top to bottom.</summary>
    public Vector4d Column0
    {
        get => new(X00, X10, X20, X30);
        set => (X00, X10, X20, X30) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 1, from top to bottom.</summary>
    public Vector4d Column1
    {
        get => new(X01, X11, X21, X31);
        set => (X01, X11, X21, X31) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 2, from top to bottom.</summary>
    public Vector4d Column2
    {
        get => new(X02, X12, X22, X32);
        set => (X02, X12, X22, X32) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 3, from top to bottom.</summary>
    public Vector4d Column3
    {
        get => new(X03, X13, X23, X33);
        set => (X03, X13, X23, X33) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>All rows, ready for fast arithmetic.</summary>
    private Rows4 Wide
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => new(
            Vector256.LoadUnsafe(ref elements[0]),
            Vector256.LoadUnsafe(ref elements[4]),
            Vector256.LoadUnsafe(ref elements[8]),
            Vector256.LoadUnsafe(ref elements[12]));

        set
        {
            value.Row0.StoreUnsafe(ref elements[0]);
            value.Row1.StoreUnsafe(ref elements[4]);
            value.Row2.StoreUnsafe(ref elements[8]);
            value.Row3.StoreUnsafe(ref elements[12]);
        }
    }

    /// <summary>Narrows every element to the nearest float.</summary>
    public static explicit operator Matrix4x4f(Matrix4x4d m) => new(
        (float)m.X00, (float)m.X01, (float)m.X02, (float)m.X03,
        (float)m.X10, (float)m.X11, (float)m.X12, (float)m.X13,
        (float)m.X20, (float)m.X21, (float)m.X22, (float)m.X23,
        (float)m.X30, (float)m.X31, (float)m.X32, (float)m.X33);

    /// <summary>Narrows every element to the nearest float.</summary>
    public static explicit operator MatrixF(Matrix4x4d m) => (Matrix4x4f)m;

    /// <summary>The sum of two matrices.</summary>
    public static Matrix4x4d operator +(Matrix4x4d left, Matrix4x4d right) => new() { Wide = left.Wide + right.Wide };

    /// <summary>The difference of two matrices.</summary>
    public static Matrix4x4d operator -(Matrix4x4d left, Matrix4x4d right) => new() { Wide = left.Wide - right.Wide };

    /// <summary>The matrix with every sign flipped.</summary>
    public static Matrix4x4d operator -(Matrix4x4d matrix) => new() { Wide = -matrix.Wide };

    /// <summary>The matrix product: the transform that applies the left matrix first.</summary>
    public static Matrix4x4d operator *(Matrix4x4d left, Matrix4x4d right)
    {
        var product = new Matrix4x4d();
        var rows = right.Wide;
        rows.Transform(left.X00, left.X01, left.X02, left.X03).StoreUnsafe(ref product.elements[0]);
        rows.Transform(left.X10, left.X11, left.X12, left.X13).StoreUnsafe(ref product.elements[4]);
        rows.Transform(left.X20, left.X21, left.X22, left.X23).StoreUnsafe(ref product.elements[8]);
        rows.Transform(left.X30, left.X31, left.X32, left.X33).StoreUnsafe(ref product.elements[12]);
        return product;
    }

    /// <summary>Every element times the scale.</summary>
    public static Matrix4x4d operator *(Matrix4x4d matrix, double scale) => matrix.Multiply(scale);

    /// <summary>Every element times the scale.</summary>
    public static Matrix4x4d operator *(double scale, Matrix4x4d matrix) => matrix.Multiply(scale);

    /// <summary>The product of a row vector and the matrix.</summary>
    public static Vector4d operator *(Vector4d left, Matrix4x4d right) => new(
        (left.X * right.X00) + (left.Y * right.X10) + (left.Z * right.X20) + (left.W * right.X30),
        (left.X * right.X01) + (left.Y * right.X11) + (left.Z * right.X21) + (left.W * right.X31),
        (left.X * right.X02) + (left.Y * right.X12) + (left.Z * right.X22) + (left.W * right.X32),
        (left.X * right.X03) + (left.Y * right.X13) + (left.Z * right.X23) + (left.W * right.X33));

    /// <summary>
    /// The product of the matrix and a column vector, for systems of equations. To apply a transform, put the vector on the left.
    /// </summary>
    public static Vector4d operator *(Matrix4x4d left, Vector4d right) => new(
        (left.X00 * right.X) + (left.X01 * right.Y) + (left.X02 * right.Z) + (left.X03 * right.W),
        (left.X10 * right.X) + (left.X11 * right.Y) + (left.X12 * right.Z) + (left.X13 * right.W),
        (left.X20 * right.X) + (left.X21 * right.Y) + (left.X22 * right.Z) + (left.X23 * right.W),
        (left.X30 * right.X) + (left.X31 * right.Y) + (left.X32 * right.Z) + (left.X33 * right.W));

    /// <summary>
    /// Whether all elements differ by at most 1e-9. A missing matrix equals nothing, not even another missing one.
    /// </summary>
    public static bool operator ==(Matrix4x4d? left, Matrix4x4d? right) =>
        left is not null && right is not null
        && CommonUtil.Equals(left.X00, right.X00) && CommonUtil.Equals(left.X01, right.X01)
        && CommonUtil.Equals(left.X02, right.X02) && CommonUtil.Equals(left.X03, right.X03)
        && CommonUtil.Equals(left.X10, right.X10) && CommonUtil.Equals(left.X11, right.X11)
        && CommonUtil.Equals(left.X12, right.X12) && CommonUtil.Equals(left.X13, right.X13)
        && CommonUtil.Equals(left.X20, right.X20) && CommonUtil.Equals(left.X21, right.X21)
        && CommonUtil.Equals(left.X22, right.X22) && CommonUtil.Equals(left.X23, right.X23)
        && CommonUtil.Equals(left.X30, right.X30) && CommonUtil.Equals(left.X31, right.X31)
        && CommonUtil.Equals(left.X32, right.X32) && CommonUtil.Equals(left.X33, right.X33);

    /// <summary>The opposite of <c>==</c>, so true when a matrix is missing.</summary>
    public static bool operator !=(Matrix4x4d? left, Matrix4x4d? right) => !(left == right);

    /// <summary>Makes a matrix of its rows.</summary>
    public static Matrix4x4d FromRows(Vector4d row0, Vector4d row1, Vector4d row2, Vector4d row3) => new()
    {
        Row0 = row0,
        Row1 = row1,
        Row2 = row2,
        Row3 = row3,
    };

    /// <summary>Makes a matrix of its columns.</summary>
    public static Matrix4x4d FromColumns(Vector4d column0, Vector4d column1, Vector4d column2, Vector4d column3) => new()
    {
        Column0 = column0,
        Column1 = column1,
        Column2 = column2,
        Column3 = column3,
    };

    /// <summary>The transform that changes nothing.</summary>
    public static Matrix4x4d Identity() => Identity(1);

    /// <summary>A matrix with the scale on its whole diagonal.</summary>
    public static Matrix4x4d Identity(double scale) => new() { X00 = scale, X11 = scale, X22 = scale, X33 = scale };

    /// <summary>Moves points.</summary>
    public static Matrix4x4d Translation(Vector3d translation) =>
        new() { X00 = 1, X11 = 1, X22 = 1, X30 = translation.X, X31 = translation.Y, X32 = translation.Z, X33 = 1 };

    /// <summary>Scales along the axes.</summary>
    public static Matrix4x4d Scale(Vector3d scale) => new() { X00 = scale.X, X11 = scale.Y, X22 = scale.Z, X33 = 1 };

    /// <summary>Turns about the x axis, from y towards z.</summary>
    public static Matrix4x4d RotationX(double theta)
    {
        var (sin, cos) = double.SinCos(theta);
        return new() { X00 = 1, X11 = cos, X12 = sin, X21 = -sin, X22 = cos, X33 = 1 };
    }

    /// <summary>Turns about the y axis, from z towards x.</summary>
    public static Matrix4x4d RotationY(double theta)
    {
        var (sin, cos) = double.SinCos(theta);
        return new() { X00 = cos, X02 = -sin, X11 = 1, X20 = sin, X22 = cos, X33 = 1 };
    }

    /// <summary>Turns about the z axis, from x towards y.</summary>
    public static Matrix4x4d RotationZ(double theta)
    {
        var (sin, cos) = double.SinCos(theta);
        return new() { X00 = cos, X01 = sin, X10 = -sin, X11 = cos, X22 = 1, X33 = 1 };
    }

    /// <summary>Turns about an axis of any length; without a length all is NaN.</summary>
    public static Matrix4x4d Rotation(Vector3d axis, double angle)
    {
        var (sin, cos) = double.SinCos(angle);
        var unit = axis.Normalized();
        var part = (1 - cos) * unit;
        var turn = sin * unit;
        return new()
        {
            X00 = cos + (part.X * unit.X),
            X01 = (part.X * unit.Y) + turn.Z,
            X02 = (part.X * unit.Z) - turn.Y,
            X10 = (part.X * unit.Y) - turn.Z,
            X11 = cos + (part.Y * unit.Y),
            X12 = (part.Y * unit.Z) + turn.X,
            X20 = (part.X * unit.Z) + turn.Y,
            X21 = (part.Y * unit.Z) - turn.X,
            X22 = cos + (part.Z * unit.Z),
            X33 = 1,
        };
    }

    /// <summary>A perspective view through the rectangle on the near plane. The fourth component becomes -z.</summary>
    public static Matrix4x4d Frustum(double left, double right, double bottom, double top, double near, double far)
    {
        var perWidth = 1 / (right - left);
        var perHeight = 1 / (top - bottom);
        var perDepth = 1 / (far - near);
        return new()
        {
            X00 = 2 * near * perWidth,
            X11 = 2 * near * perHeight,
            X20 = (left + right) * perWidth,
            X21 = (bottom + top) * perHeight,
            X22 = -(near + far) * perDepth,
            X23 = -1,
            X32 = -2 * near * far * perDepth,
        };
    }

    /// <summary>A perspective view straight ahead.</summary>
    /// <param name="fov">The full vertical angle in radians.</param>
    /// <param name="aspect">The width divided by the height.</param>
    /// <param name="near">The distance of the near plane.</param>
    /// <param name="far">The distance of the far plane.</param>
    public static Matrix4x4d Perspective(double fov, double aspect, double near, double far)
    {
        var height = double.Tan(fov / 2) * near;
        return Frustum(-height * aspect, height * aspect, -height, height, near, far);
    }

    /// <summary>A view without perspective: the box between the planes becomes the cube from -1 to 1.</summary>
    public static Matrix4x4d Orthographic(double left, double right, double bottom, double top, double near, double far)
    {
        var perWidth = 1 / (right - left);
        var perHeight = 1 / (top - bottom);
        var perDepth = 1 / (far - near);
        return new()
        {
            X00 = 2 * perWidth,
            X11 = 2 * perHeight,
            X22 = -2 * perDepth,
            X30 = -(left + right) * perWidth,
            X31 = -(bottom + top) * perHeight,
            X32 = -(near + far) * perDepth,
            X33 = 1,
        };
    }

    /// <summary>A view without perspective, centred on the z axis.</summary>
    public static Matrix4x4d Orthographic(double width, double height, double near, double far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <summary>
    /// The view from the eye to the target: x points right, y up and z back to the eye. When up gives no direction, because it
    /// points along the view, another one is taken.
    /// </summary>
    public static Matrix4x4d LookAt(Vector3d eye, Vector3d target, Vector3d up)
    {
        var back = (eye - target).Normalized();
        var right = Vector3d.Cross(up, back).Normalized();
        if (!right.IsNormalized) right = up == back ? Vector3d.Left : Vector3d.Right;
        var top = Vector3d.Cross(back, right).Normalized();
        if (!top.IsNormalized) top = back == right ? Vector3d.Up : Vector3d.Down;

        // What stands in for a missing direction need not be at right angles to the view.
        right = Vector3d.Cross(top, back);
        var turn = new Matrix4x4d
        {
            X00 = right.X, X01 = top.X, X02 = back.X,
            X10 = right.Y, X11 = top.Y, X12 = back.Y,
            X20 = right.Z, X21 = top.Z, X22 = back.Z,
            X33 = 1,
        };
        return Translation(-eye) * turn;
    }

    /// <summary>A row as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector4d Row(int r) => r switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive."),
        0 => Row0,
        1 => Row1,
        2 => Row2,
        3 => Row3,
        _ => Vector4d.Zero,
    };

    /// <summary>A column as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector4d Column(int c) => c switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive."),
        0 => Column0,
        1 => Column1,
        2 => Column2,
        3 => Column3,
        _ => Vector4d.Zero,
    };

    /// <summary>The matrix that undoes this one.</summary>
    /// <exception cref="InvalidOperationException">The matrix is singular.</exception>
    public Matrix4x4d Invert()
    {
        var inverse = new Matrix4x4d();
        if (Wide.TryInvert(CommonUtil.DoubleEpsilon, out var rows))
        {
            inverse.Wide = rows;
            return inverse;
        }
        inverse.elements = elements;
        if (MatrixInversion.Invert<double>(inverse.elements, 4, CommonUtil.DoubleEpsilon)) return inverse;
        throw new InvalidOperationException("Matrix is singular and cannot be inverted.");
    }

    /// <inheritdoc/>
    public override Matrix4x4d Multiply(double scale) => new() { Wide = Wide * scale };

    /// <inheritdoc/>
    public override void Scale(double scale) => Wide *= scale;

    /// <inheritdoc/>
    public override Matrix4x4d Clone() => new() { elements = elements };

    /// <summary>Writes the shape and each element under its name, from "x00" to "x33".</summary>
    public override void GetObjectData(NamedValues values)
    {
        base.GetObjectData(values);
        WriteElements(values);
    }

    /// <summary>Whether the object is a Matrix4x4d that is equal by the rule of <c>==</c>; a general matrix never is.</summary>
    public override bool Equals(object? obj) => obj is Matrix4x4d other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2, Row3);

    /// <summary>The element at a position; 0 outside the matrix.</summary>
    protected internal override double GetAt(int row, int column) =>
        row is >= 0 and < 4 && column is >= 0 and < 4 ? elements[(row * 4) + column] : 0;

    /// <summary>Writes the element at a position.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The position is outside the matrix.</exception>
    protected internal override void SetAt(int row, int column, double value)
    {
        if (row is < 0 or >= 4) throw new ArgumentOutOfRangeException(nameof(row));
        if (column is < 0 or >= 4) throw new ArgumentOutOfRangeException(nameof(column));
        elements[(row * 4) + column] = value;
    }
}
