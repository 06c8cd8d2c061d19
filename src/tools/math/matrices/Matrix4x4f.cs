using System.Numerics;
using System.Runtime.InteropServices;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// A 4 x 4 matrix of floats. Vectors are rows that stand on the left of a product, so <c>a * b</c> applies a first.
/// A point (x, y, z) is transformed as (x, y, z, 1); the translation stands in the last row. Angles are in radians.
/// </summary>
public sealed class Matrix4x4f : MatrixF
{
    private Matrix4x4 elements;

    /// <summary>Makes a matrix of zeros.</summary>
    public Matrix4x4f()
        : base(4, 4)
    {
    }

    /// <summary>Makes a matrix of its elements, row after row.</summary>
    public Matrix4x4f(
        float x00, float x01, float x02, float x03,
        float x10, float x11, float x12, float x13,
        float x20, float x21, float x22, float x23,
        float x30, float x31, float x32, float x33)
        : this()
    {
        elements = new Matrix4x4(
            x00, x01, x02, x03,
            x10, x11, x12, x13,
            x20, x21, x22, x23,
            x30, x31, x32, x33);
    }

    /// <summary>Reads back what <see cref="GetObjectData"/> has written.</summary>
    /// <exception cref="System.Runtime.Serialization.SerializationException">
    /// A value is missing or of another type, or the values are those of another shape.
    /// </exception>
    public Matrix4x4f(NamedValues values)
        : base(values) => ReadElements(values, 4);

    private Matrix4x4f(in Matrix4x4 elements)
        : this() => this.elements = elements;

    /// <summary>The element in row 0 and column 0.</summary>
    public float X00
    {
        get => elements.M11;
        set => elements.M11 = value;
    }

    /// <summary>The element in row 0 and column 1.</summary>
    public float X01
    {
        get => elements.M12;
        set => elements.M12 = value;
    }

    /// <summary>The element in row 0 and column 2.</summary>
    public float X02
    {
        get => elements.M13;
        set => elements.M13 = value;
    }

    /// <summary>The element in row 0 and column 3.</summary>
    public float X03
    {
        get => elements.M14;
        set => elements.M14 = value;
    }

    /// <summary>The element in row 1 and column 0.</summary>
    public float X10
    {
        get => elements.M21;
        set => elements.M21 = value;
    }

    /// <summary>The element in row 1 and column 1.</summary>
    public float X11
    {
        get => elements.M22;
        set => elements.M22 = value;
    }

    /// <summary>The element in row 1 and column 2.</summary>
    public float X12
    {
        get => elements.M23;
        set => elements.M23 = value;
    }

    /// <summary>The element in row 1 and column 3.</summary>
    public float X13
    {
        get => elements.M24;
        set => elements.M24 = value;
    }

    /// <summary>The element in row 2 and column 0.</summary>
    public float X20
    {
        get => elements.M31;
        set => elements.M31 = value;
    }

    /// <summary>The element in row 2 and column 1.</summary>
    public float X21
    {
        get => elements.M32;
        set => elements.M32 = value;
    }

    /// <summary>The element in row 2 and column 2.</summary>
    public float X22
    {
        get => elements.M33;
        set => elements.M33 = value;
    }

    /// <summary>The element in row 2 and column 3.</summary>
    public float X23
    {
        get => elements.M34;
        set => elements.M34 = value;
    }

    /// <summary>The element in row 3 and column 0.</summary>
    public float X30
    {
        get => elements.M41;
        set => elements.M41 = value;
    }

    /// <summary>The element in row 3 and column 1.</summary>
    public float X31
    {
        get => elements.M42;
        set => elements.M42 = value;
    }

    /// <summary>The element in row 3 and column 2.</summary>
    public float X32
    {
        get => elements.M43;
        set => elements.M43 = value;
    }

    /// <summary>The element in row 3 and column 3.</summary>
    public float X33
    {
        get => elements.M44;
        set => elements.M44 = value;
    }

    /// <summary>Row 0, from left to right.</summary>
    public Vector4 Row0
    {
        get => new(X00, X01, X02, X03);
        set => (X00, X01, X02, X03) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 1, from left to right.</summary>
    public Vector4 Row1
    {
        get => new(X10, X11, X12, X13);
        set => (X10, X11, X12, X13) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 2, from left to right.</summary>
    public Vector4 Row2
    {
        get => new(X20, X21, X22, X23);
        set => (X20, X21, X22, X23) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Row 3, from left to right.</summary>
    public Vector4 Row3
    {
        get => new(X30, X31, X32, X33);
        set => (X30, X31, X32, X33) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 0, from top to bottom.</summary>
    public Vector4 Column0
    {
        get => new(X00, X10, X20, X30);
        set => (X00, X10, X20, X30) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 1, from top to bottom.</summary>
    public Vector4 Column1
    {
        get => new(X01, X11, X21, X31);
        set => (X01, X11, X21, X31) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 2, from top to bottom.</summary>
    public Vector4 Column2
    {
        get => new(X02, X12, X22, X32);
        set => (X02, X12, X22, X32) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Column 3, from top to bottom.</summary>
    public Vector4 Column3
    {
        get => new(X03, X13, X23, X33);
        set => (X03, X13, X23, X33) = (value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Widens every element exactly.</summary>
    public static implicit operator Matrix4x4d(Matrix4x4f m) => new(
        m.X00, m.X01, m.X02, m.X03,
        m.X10, m.X11, m.X12, m.X13,
        m.X20, m.X21, m.X22, m.X23,
        m.X30, m.X31, m.X32, m.X33);

    /// <summary>Widens every element exactly.</summary>
    public static implicit operator MatrixD(Matrix4x4f m) => (Matrix4x4d)m;

    /// <summary>The sum of two matrices.</summary>
    public static Matrix4x4f operator +(Matrix4x4f left, Matrix4x4f right) => new(left.elements + right.elements);

    /// <summary>The difference of two matrices.</summary>
    public static Matrix4x4f operator -(Matrix4x4f left, Matrix4x4f right) => new(left.elements - right.elements);

    /// <summary>The matrix with every sign flipped.</summary>
    public static Matrix4x4f operator -(Matrix4x4f matrix) => new(-matrix.elements);

    /// <summary>The matrix product: the transform that applies the left matrix first.</summary>
    public static Matrix4x4f operator *(Matrix4x4f left, Matrix4x4f right) => new(left.elements * right.elements);

    /// <summary>Every element times the scale.</summary>
    public static Matrix4x4f operator *(Matrix4x4f matrix, float scale) => matrix.Multiply(scale);

    /// <summary>Every element times the scale.</summary>
    public static Matrix4x4f operator *(float scale, Matrix4x4f matrix) => matrix.Multiply(scale);

    /// <summary>The product of a row vector and the matrix.</summary>
    public static Vector4 operator *(Vector4 left, Matrix4x4f right) => new(
        (left.X * right.X00) + (left.Y * right.X10) + (left.Z * right.X20) + (left.W * right.X30),
        (left.X * right.X01) + (left.Y * right.X11) + (left.Z * right.X21) + (left.W * right.X31),
        (left.X * right.X02) + (left.Y * right.X12) + (left.Z * right.X22) + (left.W * right.X32),
        (left.X * right.X03) + (left.Y * right.X13) + (left.Z * right.X23) + (left.W * right.X33));

    /// <summary>
    /// The product of the matrix and a column vector, for systems of equations. To apply a transform, put the vector on the left.
    /// </summary>
    public static Vector4 operator *(Matrix4x4f left, Vector4 right) => new(
        (left.X00 * right.X) + (left.X01 * right.Y) + (left.X02 * right.Z) + (left.X03 * right.W),
        (left.X10 * right.X) + (left.X11 * right.Y) + (left.X12 * right.Z) + (left.X13 * right.W),
        (left.X20 * right.X) + (left.X21 * right.Y) + (left.X22 * right.Z) + (left.X23 * right.W),
        (left.X30 * right.X) + (left.X31 * right.Y) + (left.X32 * right.Z) + (left.X33 * right.W));

    /// <summary>
    /// Whether all elements differ by at most 1e-6. A missing matrix equals nothing, not even another missing one.
    /// </summary>
    public static bool operator ==(Matrix4x4f? left, Matrix4x4f? right) =>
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
    public static bool operator !=(Matrix4x4f? left, Matrix4x4f? right) => !(left == right);

    /// <summary>Makes a matrix of its rows.</summary>
    public static Matrix4x4f FromRows(Vector4 row0, Vector4 row1, Vector4 row2, Vector4 row3) => new()
    {
        Row0 = row0,
        Row1 = row1,
        Row2 = row2,
        Row3 = row3,
    };

    /// <summary>Makes a matrix of its columns.</summary>
    public static Matrix4x4f FromColumns(Vector4 column0, Vector4 column1, Vector4 column2, Vector4 column3) => new()
    {
        Column0 = column0,
        Column1 = column1,
        Column2 = column2,
        Column3 = column3,
    };

    /// <summary>The transform that changes nothing.</summary>
    public static Matrix4x4f Identity() => Identity(1);

    /// <summary>A matrix with the scale on its whole diagonal.</summary>
    public static Matrix4x4f Identity(float scale) => new() { X00 = scale, X11 = scale, X22 = scale, X33 = scale };

    /// <summary>Moves points.</summary>
    public static Matrix4x4f Translation(Vector3 translation) => new(Matrix4x4.CreateTranslation(translation));

    /// <summary>Scales along the axes.</summary>
    public static Matrix4x4f Scale(Vector3 scale) => new(Matrix4x4.CreateScale(scale));

    /// <summary>Turns about the x axis, from y towards z.</summary>
    public static Matrix4x4f RotationX(float theta) => new(Matrix4x4.CreateRotationX(theta));

    /// <summary>Turns about the y axis, from z towards x.</summary>
    public static Matrix4x4f RotationY(float theta) => new(Matrix4x4.CreateRotationY(theta));

    /// <summary>Turns about the z axis, from x towards y.</summary>
    public static Matrix4x4f RotationZ(float theta) => new(Matrix4x4.CreateRotationZ(theta));

    /// <summary>Turns about an axis of any length.</summary>
    public static Matrix4x4f Rotation(Vector3 axis, float angle) =>
        new(Matrix4x4.CreateFromAxisAngle(VectorRules.Normalize(axis), angle));

    /// <summary>A perspective view through the rectangle on the near plane. The fourth component becomes -z.</summary>
    public static Matrix4x4f Frustum(float left, float right, float bottom, float top, float near, float far)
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
    public static Matrix4x4f Perspective(float fov, float aspect, float near, float far)
    {
        var height = float.Tan(fov / 2) * near;
        return Frustum(-height * aspect, height * aspect, -height, height, near, far);
    }

    /// <summary>A view without perspective: the box between the planes becomes the cube from -1 to 1.</summary>
    public static Matrix4x4f Orthographic(float left, float right, float bottom, float top, float near, float far)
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
    public static Matrix4x4f Orthographic(float width, float height, float near, float far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <summary>
    /// The view from the eye to the target: x points right, y up and z back to the eye. When up gives no direction, because it
    /// points along the view, another one is taken.
    /// </summary>
    public static Matrix4x4f LookAt(Vector3 eye, Vector3 target, Vector3 up)
    {
        var back = VectorRules.Normalize(eye - target);
        var right = VectorRules.Normalize(Vector3.Cross(up, back));
        if (right == Vector3.Zero) right = VectorRules.Matches(up, back) ? -Vector3.UnitX : Vector3.UnitX;
        var top = VectorRules.Normalize(Vector3.Cross(back, right));
        if (top == Vector3.Zero) top = VectorRules.Matches(back, right) ? Vector3.UnitY : -Vector3.UnitY;

        // What stands in for a missing direction need not be at right angles to the view.
        right = Vector3.Cross(top, back);
        var turn = new Matrix4x4f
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
    public new Vector4 Row(int r) => r switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive."),
        0 => Row0,
        1 => Row1,
        2 => Row2,
        3 => Row3,
        _ => Vector4.Zero,
    };

    /// <summary>A column as a vector; zero past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    public new Vector4 Column(int c) => c switch
    {
        < 0 => throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive."),
        0 => Column0,
        1 => Column1,
        2 => Column2,
        3 => Column3,
        _ => Vector4.Zero,
    };

    /// <summary>The matrix that undoes this one.</summary>
    /// <exception cref="InvalidOperationException">The matrix is singular.</exception>
    public Matrix4x4f Invert()
    {
        var inverse = Clone();
        var work = MemoryMarshal.CreateSpan(ref inverse.elements.M11, 16);
        if (MatrixInversion.Invert(work, 4, CommonUtil.FloatEpsilon)) return inverse;
        throw new InvalidOperationException("MatrixUtil is singular and cannot be inverted.");
    }

    /// <inheritdoc/>
    public override Matrix4x4f Multiply(float scale) => new(elements * scale);

    /// <inheritdoc/>
    public override void Scale(float scale)
    {
        elements *= scale;
    }

    /// <inheritdoc/>
    public override Matrix4x4f Clone() => new(elements);

    /// <summary>Writes the shape and each element under its name, from "x00" to "x33".</summary>
    public override void GetObjectData(NamedValues values)
    {
        base.GetObjectData(values);
        WriteElements(values);
    }

    /// <summary>Whether the object is a Matrix4x4f that is equal by the rule of <c>==</c>; a general matrix never is.</summary>
    public override bool Equals(object? obj) => obj is Matrix4x4f other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2, Row3);

    /// <summary>The element at a position; 0 outside the matrix.</summary>
    protected internal override float GetAt(int row, int column) =>
        row is >= 0 and < 4 && column is >= 0 and < 4 ? elements[row, column] : 0;

    /// <summary>Writes the element at a position.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The position is outside the matrix.</exception>
    protected internal override void SetAt(int row, int column, float value)
    {
        if (row is < 0 or >= 4) throw new ArgumentOutOfRangeException(nameof(row));
        if (column is < 0 or >= 4) throw new ArgumentOutOfRangeException(nameof(column));
        elements[row, column] = value;
    }
}
