using System.Numerics;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>
/// Inverts square matrices in place by elimination. Each step takes the largest element that is left, which keeps errors small.
/// </summary>
internal static class MatrixInversion
{
    /// <summary>False when an element to divide by is no larger than epsilon; the elements are spoilt then.</summary>
    public static bool Invert<T>(Span<T> elements, int size, T epsilon)
        where T : struct, IFloatingPointIeee754<T>
    {
        Span<bool> done = stackalloc bool[size];
        Span<int> pivotRows = stackalloc int[size];
        Span<int> pivotColumns = stackalloc int[size];
        for (var step = 0; step < size; step++)
        {
            var (row, column) = FindLargest(elements, size, done);
            if (T.Abs(elements[(row * size) + column]) <= epsilon) return false;
            done[column] = true;
            pivotRows[step] = row;
            pivotColumns[step] = column;
            if (row != column) SwapRows(elements, size, row, column);
            Eliminate(elements, size, column);
        }
        for (var step = size - 1; step >= 0; step--)
            if (pivotRows[step] != pivotColumns[step]) SwapColumns(elements, size, pivotRows[step], pivotColumns[step]);
        return true;
    }

    /// <summary>
    /// The first of the largest elements whose row and column are not done. NaN counts as largest, so that it spreads.
    /// </summary>
    private static (int Row, int Column) FindLargest<T>(Span<T> elements, int size, Span<bool> done)
        where T : struct, IFloatingPointIeee754<T>
    {
        var largest = T.NegativeOne;
        var position = (Row: 0, Column: 0);
        for (var r = 0; r < size; r++)
        {
            for (var c = 0; c < size && !done[r]; c++)
            {
                var magnitude = T.Abs(elements[(r * size) + c]);
                if (done[c] || largest >= magnitude) continue;
                largest = magnitude;
                position = (r, c);
            }
        }
        return position;
    }

    private static void Eliminate<T>(Span<T> elements, int size, int pivot)
        where T : struct, IFloatingPointIeee754<T>
    {
        var pivotRow = elements.Slice(pivot * size, size);
        var scale = T.One / pivotRow[pivot];
        pivotRow[pivot] = T.One;
        for (var c = 0; c < size; c++) pivotRow[c] *= scale;
        for (var r = 0; r < size; r++)
        {
            if (r == pivot) continue;
            var row = elements.Slice(r * size, size);
            var factor = row[pivot];
            row[pivot] = T.Zero;
            for (var c = 0; c < size; c++) row[c] -= factor * pivotRow[c];
        }
    }

    private static void SwapRows<T>(Span<T> elements, int size, int a, int b)
    {
        for (var c = 0; c < size; c++)
            (elements[(a * size) + c], elements[(b * size) + c]) = (elements[(b * size) + c], elements[(a * size) + c]);
    }

    private static void SwapColumns<T>(Span<T> elements, int size, int a, int b)
    {
        for (var r = 0; r < size; r++)
            (elements[(r * size) + a], elements[(r * size) + b]) = (elements[(r * size) + b], elements[(r * size) + a]);
    }
}
