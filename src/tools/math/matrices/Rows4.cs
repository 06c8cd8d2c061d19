using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>The rows of a 4 x 4 matrix in the form that the processor adds and multiplies four at a time.</summary>
internal readonly struct Rows4(Vector256<double> row0, Vector256<double> row1, Vector256<double> row2, Vector256<double> row3)
{
    /// <summary>An inverse is precise enough when its product with the matrix is this close to the identity.</summary>
    private const double Precision = 1e-10;

    public readonly Vector256<double> Row0 = row0;
    public readonly Vector256<double> Row1 = row1;
    public readonly Vector256<double> Row2 = row2;
    public readonly Vector256<double> Row3 = row3;

    public static Rows4 operator +(in Rows4 left, in Rows4 right) =>
        new(left.Row0 + right.Row0, left.Row1 + right.Row1, left.Row2 + right.Row2, left.Row3 + right.Row3);

    public static Rows4 operator -(in Rows4 left, in Rows4 right) =>
        new(left.Row0 - right.Row0, left.Row1 - right.Row1, left.Row2 - right.Row2, left.Row3 - right.Row3);

    public static Rows4 operator -(in Rows4 rows) => new(-rows.Row0, -rows.Row1, -rows.Row2, -rows.Row3);

    public static Rows4 operator *(in Rows4 rows, double scale) => new(rows.Row0 * scale, rows.Row1 * scale, rows.Row2 * scale, rows.Row3 * scale);

    /// <summary>The product of a row vector and the matrix.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<double> Transform(double x, double y, double z, double w)
    {
        var sum = Vector256.Create(x) * Row0;
        sum = Vector256.MultiplyAddEstimate(Vector256.Create(y), Row1, sum);
        sum = Vector256.MultiplyAddEstimate(Vector256.Create(z), Row2, sum);
        return Vector256.MultiplyAddEstimate(Vector256.Create(w), Row3, sum);
    }

    /// <summary>
    /// Inverts by cofactors, which is many times as fast as elimination but loses more digits. False when it has lost too many,
    /// or when elimination might find an element to divide by that is no larger than epsilon.
    /// </summary>
    public bool TryInvert(double epsilon, out Rows4 inverse)
    {
        var (a0, b0, c0) = Spread(Row0);
        var (a1, b1, c1) = Spread(Row1);
        var (a2, b2, c2) = Spread(Row2);
        var (a3, b3, c3) = Spread(Row3);
        var minors01 = (a0 * b1) - (b0 * a1);
        var minors02 = (a0 * b2) - (b0 * a2);
        var minors03 = (a0 * b3) - (b0 * a3);
        var minors12 = (a1 * b2) - (b1 * a2);
        var minors13 = (a1 * b3) - (b1 * a3);
        var minors23 = (a2 * b3) - (b2 * a3);

        var signs = Vector256.Create(1d, -1, 1, -1);
        var column0 = signs * ((c1 * minors23) - (c2 * minors13) + (c3 * minors12));
        var column1 = signs * ((c2 * minors03) - (c0 * minors23) - (c3 * minors02));
        var column2 = signs * ((c0 * minors13) - (c1 * minors03) + (c3 * minors01));
        var column3 = signs * ((c1 * minors02) - (c0 * minors12) - (c2 * minors01));
        var scale = Vector256.Create(1 / Vector256.Dot(column0, Row0));
        inverse = new Rows4(
            Vector256.Create(column0[0], column1[0], column2[0], column3[0]) * scale,
            Vector256.Create(column0[1], column1[1], column2[1], column3[1]) * scale,
            Vector256.Create(column0[2], column1[2], column2[2], column3[2]) * scale,
            Vector256.Create(column0[3], column1[3], column2[3], column3[3]) * scale);

        // Each divisor of the elimination is at least a quarter of the reciprocal of the inverse's largest element.
        return inverse.IsWithin(1 / (4 * epsilon)) && IsUndoneBy(inverse);
    }

    /// <summary>The row's elements in the order in which the cofactors of the four columns need them.</summary>
    private static (Vector256<double> A, Vector256<double> B, Vector256<double> C) Spread(Vector256<double> row) => (
        Vector256.Shuffle(row, Vector256.Create(2L, 2, 1, 1)),
        Vector256.Shuffle(row, Vector256.Create(3L, 3, 3, 2)),
        Vector256.Shuffle(row, Vector256.Create(1L, 0, 0, 0)));

    private bool IsWithin(double limit)
    {
        var largest = Vector256.Max(
            Vector256.Max(Vector256.Abs(Row0), Vector256.Abs(Row1)), Vector256.Max(Vector256.Abs(Row2), Vector256.Abs(Row3)));
        return Vector256.LessThanAll(largest, Vector256.Create(limit));
    }

    private bool IsUndoneBy(in Rows4 inverse) => new Rows4(
        inverse.Transform(Row0[0], Row0[1], Row0[2], Row0[3]) - Vector256.Create(1d, 0, 0, 0),
        inverse.Transform(Row1[0], Row1[1], Row1[2], Row1[3]) - Vector256.Create(0d, 1, 0, 0),
        inverse.Transform(Row2[0], Row2[1], Row2[2], Row2[3]) - Vector256.Create(0d, 0, 1, 0),
        inverse.Transform(Row3[0], Row3[1], Row3[2], Row3[3]) - Vector256.Create(0d, 0, 0, 1)).IsWithin(Precision);
}
