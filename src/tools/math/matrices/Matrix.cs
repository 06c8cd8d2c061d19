using System.Numerics;
using System.Runtime.Serialization;
using System.Text;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// What matrices of both precisions share: shape, element access and the arithmetic that works on any shape. Elements are
/// addressed as (row, column) from 0. Operations that return a matrix make a new one; those with an output write into a matrix
/// of the caller's, whose shape must fit.
/// </summary>
/// <typeparam name="T">The type of the elements.</typeparam>
/// <typeparam name="TMatrix">The matrix class of that precision.</typeparam>
public abstract class Matrix<T, TMatrix> : ICloneable, INamedValueSource
    where T : struct, IFloatingPointIeee754<T>
    where TMatrix : Matrix<T, TMatrix>
{
    private const string WrongSize = "The {0} matrix has the wrong size (Size: {1}x{2}, Required: {3}x{4}";

    private protected Matrix(int rows, int columns)
    {
        Rows = rows;
        Columns = columns;
    }

    private protected Matrix(NamedValues values)
        : this(values.Get<int>("rows"), values.Get<int>("columns"))
    {
    }

    /// <summary>The number of rows.</summary>
    public int Rows { get; }

    /// <summary>The number of columns.</summary>
    public int Columns { get; }

    /// <summary>The magnitude up to which <see cref="CoerceZero()"/> takes an element for 0.</summary>
    private protected abstract T ZeroEpsilon { get; }

    /// <summary>The precision as <see cref="ToString"/> names it.</summary>
    private protected abstract string PrecisionName { get; }

    /// <summary>What holds the elements. Matrices may be made upon the same array.</summary>
    private protected virtual object Storage => this;

    /// <summary>The element in a row and a column.</summary>
    /// <exception cref="ArgumentException">The matrix has no such row or column.</exception>
    public T this[int row, int column]
    {
        get
        {
            CheckPosition(row, column);
            return GetAt(row, column);
        }

        set
        {
            CheckPosition(row, column);
            SetAt(row, column, value);
        }
    }

    /// <summary>The element at an index that counts along the first row, then along the second, and so on.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The matrix has fewer elements.</exception>
    public T this[int index]
    {
        get
        {
            CheckIndex(index);
            return GetAt(index / Columns, index % Columns);
        }

        set
        {
            CheckIndex(index);
            SetAt(index / Columns, index % Columns, value);
        }
    }

    /// <summary>The sum of two matrices of the same shape.</summary>
    public static TMatrix operator +(Matrix<T, TMatrix> left, TMatrix right) => left.Add(right);

    /// <summary>The difference of two matrices of the same shape.</summary>
    public static TMatrix operator -(Matrix<T, TMatrix> left, TMatrix right) => left.Subtract(right);

    /// <summary>The matrix with every sign flipped.</summary>
    public static TMatrix operator -(Matrix<T, TMatrix> matrix) => matrix.Negate();

    /// <summary>The matrix product.</summary>
    public static TMatrix operator *(Matrix<T, TMatrix> left, TMatrix right) => left.Multiply(right);

    /// <summary>Every element times the scale.</summary>
    public static TMatrix operator *(Matrix<T, TMatrix> matrix, T scale) => matrix.Multiply(scale);

    /// <summary>Every element times the scale.</summary>
    public static TMatrix operator *(T scale, Matrix<T, TMatrix> matrix) => matrix.Multiply(scale);

    /// <summary>
    /// Whether two matrices have the same shape and elements, within the tolerance of the precision. A missing matrix equals
    /// nothing, not even another missing one: ask <c>is null</c> for that.
    /// </summary>
    public static bool operator ==(Matrix<T, TMatrix>? left, Matrix<T, TMatrix>? right)
    {
        if (left is null || right is null || left.Rows != right.Rows || left.Columns != right.Columns) return false;
        for (var r = 0; r < left.Rows; r++)
        {
            for (var c = 0; c < left.Columns; c++)
                if (!left.AreEqual(left.GetAt(r, c), right.GetAt(r, c))) return false;
        }
        return true;
    }

    /// <summary>The opposite of <c>==</c>, so true when a matrix is missing.</summary>
    public static bool operator !=(Matrix<T, TMatrix>? left, Matrix<T, TMatrix>? right) => !(left == right);

    /// <summary>This matrix plus another of the same shape.</summary>
    /// <exception cref="ArgumentException">The shapes differ.</exception>
    public TMatrix Add(TMatrix other)
    {
        CheckShape(other, Rows, Columns, nameof(other));
        var output = CreateZero(Rows, Columns);
        AddInternal(other, output);
        return output;
    }

    /// <summary>Writes this matrix plus another of the same shape into the output, which may be one of the two.</summary>
    /// <exception cref="ArgumentException">The shapes differ.</exception>
    public void Add(TMatrix other, TMatrix output)
    {
        CheckShape(other, Rows, Columns, nameof(other));
        CheckShape(output, Rows, Columns, nameof(output));
        AddInternal(other, output);
    }

    /// <summary>This matrix minus another of the same shape.</summary>
    /// <exception cref="ArgumentException">The shapes differ.</exception>
    public TMatrix Subtract(TMatrix other)
    {
        CheckShape(other, Rows, Columns, nameof(other));
        var output = CreateZero(Rows, Columns);
        SubtractInternal(other, output);
        return output;
    }

    /// <summary>Writes this matrix minus another of the same shape into the output, which may be one of the two.</summary>
    /// <exception cref="ArgumentException">The shapes differ.</exception>
    public void Subtract(TMatrix other, TMatrix output)
    {
        CheckShape(other, Rows, Columns, nameof(other));
        CheckShape(output, Rows, Columns, nameof(output));
        SubtractInternal(other, output);
    }

    /// <summary>The matrix with every sign flipped.</summary>
    public TMatrix Negate()
    {
        var output = CreateZero(Rows, Columns);
        NegateInternal(output);
        return output;
    }

    /// <summary>Writes the matrix with every sign flipped into the output, which may be this matrix.</summary>
    /// <exception cref="ArgumentException">The shapes differ.</exception>
    public void Negate(TMatrix output)
    {
        CheckShape(output, Rows, Columns, nameof(output));
        NegateInternal(output);
    }

    /// <summary>The matrix with rows and columns exchanged.</summary>
    public TMatrix Transpose()
    {
        var output = CreateZero(Columns, Rows);
        TransposeInternal(output);
        return output;
    }

    /// <summary>Writes the matrix with rows and columns exchanged into the output, which may be this matrix.</summary>
    /// <exception cref="ArgumentException">The output has not as many rows as this has columns, or the reverse.</exception>
    public void Transpose(TMatrix output)
    {
        CheckShape(output, Columns, Rows, nameof(output), null);
        KeptFrom(output).TransposeInternal(output);
    }

    /// <summary>The matrix product of this and another matrix.</summary>
    /// <exception cref="ArgumentException">The other matrix has not as many rows as this has columns.</exception>
    public TMatrix Multiply(TMatrix other)
    {
        CheckFactor(other);
        var output = CreateZero(Rows, other.Columns);
        MultiplyInternal(other, output);
        return output;
    }

    /// <summary>Writes the matrix product of this and another matrix into the output, which may be one of the two.</summary>
    /// <exception cref="ArgumentException">The shapes do not fit.</exception>
    public void Multiply(TMatrix other, TMatrix output)
    {
        CheckFactor(other);
        CheckShape(output, Rows, other.Columns, nameof(output));
        KeptFrom(output).MultiplyInternal(other.KeptFrom(output), output);
    }

    /// <summary>A new matrix with every element times the scale.</summary>
    public virtual TMatrix Multiply(T scale)
    {
        var output = Clone();
        output.Scale(scale);
        return output;
    }

    /// <summary>Multiplies every element of this matrix by the scale.</summary>
    public virtual void Scale(T scale)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                SetAt(r, c, GetAt(r, c) * scale);
        }
    }

    /// <summary>Sets the elements to 0 that are as good as 0 in this precision.</summary>
    public void CoerceZero() => CoerceZero(ZeroEpsilon);

    /// <summary>Sets every element to 0 whose magnitude is at most <paramref name="epsilon"/>.</summary>
    public virtual void CoerceZero(T epsilon)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                if (T.Abs(GetAt(r, c)) <= epsilon) SetAt(r, c, T.Zero);
        }
    }

    /// <summary>A new matrix of the same shape and elements.</summary>
    public virtual TMatrix Clone()
    {
        var output = CreateZero(Rows, Columns);
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                output.SetAt(r, c, GetAt(r, c));
        }
        return output;
    }

    object ICloneable.Clone() => Clone();

    /// <inheritdoc/>
    public virtual void GetObjectData(NamedValues values)
    {
        values.Add("rows", Rows);
        values.Add("columns", Columns);
    }

    /// <summary>Whether the object is a matrix of the same precision that is equal by the rule of <c>==</c>.</summary>
    public override bool Equals(object? obj) => obj is TMatrix other && this == other;

    /// <inheritdoc/>
    public override int GetHashCode()
    {
        var hashes = new int[Rows * Columns];
        for (var i = 0; i < hashes.Length; i++) hashes[i] = HashOf(GetAt(i / Columns, i % Columns));
        return CommonUtil.HashCode(hashes);
    }

    /// <summary>
    /// A heading with the shape, then one line for each row with at most four decimals, in the current culture.
    /// </summary>
    public override string ToString()
    {
        var texts = new string[Rows, Columns];
        var widths = new int[Columns];
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
            {
                texts[r, c] = TextOf(GetAt(r, c));
                widths[c] = int.Max(widths[c], texts[r, c].Length);
            }
        }
        var text = new StringBuilder($"MatrixUtil {Rows}x{Columns} ({PrecisionName})");
        for (var r = 0; r < Rows; r++)
        {
            text.AppendLine();
            for (var c = 0; c < Columns; c++)
                text.Append(c == 0 ? " " : "  ").Append(texts[r, c].PadLeft(widths[c]));
        }
        return text.ToString();
    }

    /// <summary>The element at a position that the caller has checked.</summary>
    protected internal abstract T GetAt(int row, int column);

    /// <summary>Writes the element at a position that the caller has checked.</summary>
    protected internal abstract void SetAt(int row, int column, T value);

    /// <summary>The worker of <see cref="Add(TMatrix)"/>; the shapes are checked.</summary>
    protected virtual void AddInternal(TMatrix other, TMatrix output)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                output.SetAt(r, c, GetAt(r, c) + other.GetAt(r, c));
        }
    }

    /// <summary>The worker of <see cref="Multiply(TMatrix)"/>; the shapes are checked.</summary>
    protected virtual void MultiplyInternal(TMatrix other, TMatrix output)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < other.Columns; c++)
            {
                var sum = T.Zero;
                for (var k = 0; k < Columns; k++) sum += GetAt(r, k) * other.GetAt(k, c);
                output.SetAt(r, c, sum);
            }
        }
    }

    /// <summary>The worker of <see cref="Negate()"/>; the shapes are checked.</summary>
    protected virtual void NegateInternal(TMatrix output)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                output.SetAt(r, c, -GetAt(r, c));
        }
    }

    /// <summary>The worker of <see cref="Subtract(TMatrix)"/>; the shapes are checked.</summary>
    protected virtual void SubtractInternal(TMatrix other, TMatrix output)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                output.SetAt(r, c, GetAt(r, c) - other.GetAt(r, c));
        }
    }

    /// <summary>The worker of <see cref="Transpose()"/>; the shapes are checked.</summary>
    protected virtual void TransposeInternal(TMatrix output)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                output.SetAt(c, r, GetAt(r, c));
        }
    }

    /// <summary>A new matrix of zeros, of the class that fits the shape.</summary>
    private protected abstract TMatrix CreateZero(int rows, int columns);

    private protected abstract bool AreEqual(T a, T b);

    private protected abstract int HashOf(T element);

    private protected abstract string TextOf(T element);

    /// <summary>Writes each element under a name with its row and column, as in "x02".</summary>
    private protected void WriteElements(NamedValues values)
    {
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                values.Add($"x{r}{c}", GetAt(r, c));
        }
    }

    /// <summary>Reads back what <see cref="WriteElements"/> has written of a square matrix.</summary>
    private protected void ReadElements(NamedValues values, int size)
    {
        if (Rows != size || Columns != size)
            throw new SerializationException($"The values are those of a {Rows}x{Columns} matrix, not of a {size}x{size} one.");
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                SetAt(r, c, values.Get<T>($"x{r}{c}"));
        }
    }

    /// <summary>The elements of a row, range checked.</summary>
    private protected T[] RowElements(int row)
    {
        var elements = new T[Columns];
        for (var c = 0; c < elements.Length; c++) elements[c] = this[row, c];
        return elements;
    }

    /// <summary>The elements of a column, range checked.</summary>
    private protected T[] ColumnElements(int column)
    {
        var elements = new T[Rows];
        for (var r = 0; r < elements.Length; r++) elements[r] = this[r, column];
        return elements;
    }

    /// <summary>The row vector on the left times this matrix.</summary>
    private protected T[] MultiplyRow(IVector? left, Func<int, T> component)
    {
        ArgumentNullException.ThrowIfNull(left);
        if (left.Dimension != Rows)
            throw new ArgumentException("The dimension of the vector must match the amount of rows in the matrix.", "right");
        var product = new T[Columns];
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                product[c] += component(r) * GetAt(r, c);
        }
        return product;
    }

    /// <summary>This matrix times the column vector on the right.</summary>
    private protected T[] MultiplyColumn(IVector? right, Func<int, T> component)
    {
        ArgumentNullException.ThrowIfNull(right);
        if (right.Dimension != Columns)
        {
            throw new ArgumentException(
                "The dimension of the vector must match the amount of columns in the matrix.", nameof(right));
        }
        var product = new T[Rows];
        for (var r = 0; r < Rows; r++)
        {
            for (var c = 0; c < Columns; c++)
                product[r] += GetAt(r, c) * component(c);
        }
        return product;
    }

    private static void CheckShape(TMatrix matrix, int rows, int columns, string role) =>
        CheckShape(matrix, rows, columns, role, role);

    private static void CheckShape(TMatrix matrix, int rows, int columns, string role, string? parameter)
    {
        if (matrix.Rows != rows || matrix.Columns != columns)
            throw new ArgumentException(string.Format(WrongSize, role, matrix.Rows, matrix.Columns, rows, columns), parameter);
    }

    /// <summary>This matrix, or a copy when it is the output, which would change while it is still read.</summary>
    private TMatrix KeptFrom(TMatrix output) => Storage == output.Storage ? Clone() : (TMatrix)this;

    private void CheckFactor(TMatrix other)
    {
        if (Columns == other.Rows) return;
        throw new ArgumentException(
            "The amount of columns of the left matrix mismatch the amount of rows of the right matrix. "
            + $"(left: {Columns}, right: {other.Rows})");
    }

    private void CheckPosition(int row, int column)
    {
        if (row < 0 || row >= Rows)
            throw new ArgumentException($"The row must be between 0 (inclusive) and {Rows} (exclusive).", nameof(row));
        if (column < 0 || column >= Columns)
            throw new ArgumentException($"The column must be between 0 (inclusive) and {Columns} (exclusive).", nameof(column));
    }

    private void CheckIndex(int index)
    {
        if (index >= 0 && index < Rows * Columns) return;
        throw new ArgumentOutOfRangeException(
            nameof(index), $"The index must be between 0 (inclusive) and rows*columns = {Rows * Columns} (exclusive).");
    }
}
