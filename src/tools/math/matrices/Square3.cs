/*
 * Keeps a 3 x 3 matrix as one value of nine numbers, where an element's flat index is row * 3 +
 * column. The operators build their result in a separate local, so the operands stay unchanged.
 * Comparison leaves the meaning of equal to the caller's rule.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>The nine elements of a 3 x 3 matrix, row after row, with the arithmetic that both precisions share.</summary>
[InlineArray(Size * Size)]
internal struct Square3<T>
    where T : struct, INumber<T>
{
    private const int Size = 3;

    /// <summary>
    /// InlineArray repeats this single field nine times; the indexer reaches the elements as 0 to
    /// 8.
    /// </summary>
    private T first;

    public static Square3<T> operator +(in Square3<T> left, in Square3<T> right)
    {
        // The assignment copies all nine elements, so the loop does not write to left.
        var sum = left;
        for (var i = 0; i < Size * Size; i++) sum[i] += right[i];
        return sum;
    }

    public static Square3<T> operator -(in Square3<T> left, in Square3<T> right)
    {
        var difference = left;
        for (var i = 0; i < Size * Size; i++) difference[i] -= right[i];
        return difference;
    }

    public static Square3<T> operator -(in Square3<T> elements)
    {
        var flipped = elements;
        for (var i = 0; i < Size * Size; i++) flipped[i] = -flipped[i];
        return flipped;
    }

    public static Square3<T> operator *(in Square3<T> elements, T scale)
    {
        var scaled = elements;
        for (var i = 0; i < Size * Size; i++) scaled[i] *= scale;
        return scaled;
    }

    public static Square3<T> operator *(in Square3<T> left, in Square3<T> right)
    {
        Square3<T> product = default;
        // Here row is the flat index where a row starts: 0, 3 or 6. With row 3 and column 2,
        // product[5] is left[3] * right[2] + left[4] * right[5] + left[5] * right[8].
        for (var row = 0; row < Size * Size; row += Size)
        {
            for (var column = 0; column < Size; column++)
                product[row + column] = (left[row] * right[column]) + (left[row + 1] * right[Size + column]) + (left[row + 2] * right[Size + Size + column]);
        }
        return product;
    }

    /// <summary>Whether all elements are equal by a rule.</summary>
    public static bool AreEqual(in Square3<T> left, in Square3<T> right, Func<T, T, bool> rule)
    {
        for (var i = 0; i < Size * Size; i++)
        {
            // The first rejected pair ends the comparison, so the rule may not see later elements.
            if (!rule(left[i], right[i])) return false;
        }
        return true;
    }
}
