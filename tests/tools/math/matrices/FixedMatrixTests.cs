/*
 * Checks the 3x3 and 4x4 matrices: moving and turning, projections, views and inverses. Vectors
 * are rows and stand on the left, so in a product the left matrix acts first and a translation
 * sits in the last row. Known values come first, then random matrices test the algebraic laws.
 * Between matrices == allows a small error, whereas Assert.Equal is used where the numbers come
 * out exactly or must be unchanged.
 */
using System.Numerics;
using BrassKey.Tools.Math;
using BrassKey.Tools.Math.Matrices;

namespace BrassKey.Tools.Tests.Math.Matrices;

public class FixedMatrixTests
{
    private static readonly Vector4d Point = new(1, 2, 3, 1);

    [Fact]
    public void Row_vectors_are_moved_and_turned()
    {
        var moved = Matrix4x4d.Translation(new Vector3d(10, 20, 30));
        Assert.Equal(new Vector4d(11, 22, 33, 1), Point * moved);
        // On the right the vector counts as a column. The last row (10, 20, 30, 1) then gives 10 +
        // 40 + 90 + 1 = 141, and nothing is moved.
        Assert.Equal(new Vector4d(1, 2, 3, 141), moved * Point);
        Assert.True(new Vector4d(1, 0, 0, 1) * Matrix4x4d.RotationZ(double.Pi / 2) == new Vector4d(0, 1, 0, 1));
        // The axis needn't have length 1; only its direction matters.
        Assert.True(Matrix4x4d.Rotation(new Vector3d(0, 0, 2), 0.3) == Matrix4x4d.RotationZ(0.3));
        Assert.True(Matrix4x4d.Rotation(new Vector3d(0, 5, 0), 0.3) == Matrix4x4d.RotationY(0.3));
        Assert.True(Matrix4x4d.Rotation(new Vector3d(1, 0, 0), 0.3) == Matrix4x4d.RotationX(0.3));
        var nines = Matrix3x3d.FromRows(new(1, 2, 3), new(4, 5, 6), new(7, 8, 10));
        // A vector of ones on the left sums the columns to (12, 15, 19), and on the right, in the
        // next check, it sums the rows to (6, 15, 25).
        Assert.Equal(new Vector3d(30, 36, 45), Vector3d.Zero.Offset(1) * nines + new Vector3d(18, 21, 26));
        Assert.Equal(new Vector3d(6, 15, 25), nines * Vector3d.One);
        // The cast sends the left product through the general matrix code, which must agree with
        // the fixed one. Building from columns with the rows of nines is the same as transposing
        // it.
        Assert.Equal((MatrixD)nines * nines.Transpose(), nines * Matrix3x3d.FromColumns(nines.Row0, nines.Row1, nines.Row2));
        // An index past the end yields a zero vector instead of an exception.
        Assert.Equal((nines.Row2, Vector3d.Zero), (nines.Row(2), nines.Column(3)));
    }

    [Fact]
    public void Projections_map_their_corners_to_the_cube()
    {
        // The view looks along -z, so near 3 and far 9 are the planes z = -3 and z = -9, mapped to
        // -1 and 1. The last column leaves w at 1.
        var flat = Matrix4x4d.Orthographic(-2, 4, 1, 5, 3, 9);
        Assert.True(new Vector4d(-2, 1, -3, 1) * flat == new Vector4d(-1, -1, -1, 1));
        Assert.True(new Vector4d(4, 5, -9, 1) * flat == Vector4d.One);
        Assert.Equal((0, 1), (flat.X23, flat.X33));
        var deep = Matrix4x4d.Perspective(double.Pi / 2, 2, 1, 10);
        // X23 = -1 copies -z into w, which makes distant things smaller after the division by w.
        Assert.Equal((-1, 0), (deep.X23, deep.X33));
        Assert.True(new Vector4d(-2, -1, -1, 1) * deep == new Vector4d(-1, -1, -1, 1));
        // At depth 10 the half height is 10 and, with aspect 2, the half width 20. The result is
        // still undivided: (10, 10, 10, 10) stands for (1, 1, 1).
        Assert.True(new Vector4d(20, 10, -10, 1) * deep == new Vector4d(10, 10, 10, 10));
        Assert.True((Matrix4x4d)Matrix4x4f.Perspective(1, 2, 1, 10) != deep);
    }

    [Fact]
    public void The_view_looks_along_negative_z_even_when_up_is_no_help()
    {
        var view = Matrix4x4d.LookAt(new Vector3d(0, 0, 5), Vector3d.Zero, Vector3d.Up);
        Assert.True(new Vector4d(0, 0, 0, 1) * view == new Vector4d(0, 0, -5, 1));
        Assert.True(new Vector4d(1, 0, 0, 1) * view == new Vector4d(1, 0, -5, 1));
        // Up is parallel to the line of sight here, so their cross product is zero and can't give
        // the right axis. A substitute is chosen, and the float version must choose the same one.
        var parallel = Matrix4x4d.LookAt(new Vector3d(0, 0, 5), Vector3d.Zero, Vector3d.Forward);
        Assert.True((Vector3d)parallel.Column0 == Vector3d.Left);
        var single = Matrix4x4f.LookAt(new Vector3(0, 0, 5), Vector3.Zero, Vector3.UnitZ);
        Assert.True((Matrix4x4d)single == parallel);
        Assert.True(single * single.Invert() == Matrix4x4f.Identity());

        // Passing the eye as up makes it parallel to the line of sight for each of these
        // directions.
        foreach (var eye in new Vector3[] { new(5, 0, 0), new(0, 5, 0), new(1, 2, 3) })
        {
            foreach (var turn in new[] { Matrix4x4d.LookAt(eye, Vector3d.Zero, eye), Matrix4x4f.LookAt(eye, Vector3.Zero, eye) })
            {
                var (right, top, back) = ((Vector3d)turn.Column0, (Vector3d)turn.Column1, (Vector3d)turn.Column2);
                Assert.Equal(0, Vector3d.Distance(right, Vector3d.Cross(top, back)), 1e-6);
                // Axes that are all zero would pass the cross product check above, so the length
                // has to be checked too.
                Assert.Equal(1, right.Length, 1e-6);
            }
        }
    }

    [Fact]
    public void Singular_matrices_are_refused()
    {
        const string text = "is singular and cannot be inverted.";
        // The second row is twice the first and the fourth is the first plus the third, so no row
        // is zero and yet no inverse exists.
        var rankTwo = Matrix4x4d.FromRows(new(1, 2, 3, 4), new(2, 4, 6, 8), new(0, 1, 0, 1), new(1, 3, 3, 5));
        foreach (var matrix in new[] { new Matrix4x4d(), Matrix4x4d.Identity(1e-10), rankTwo })
        {
            // Invert must find out before it writes, since a refused matrix has to keep its
            // elements exactly.
            var before = matrix.Clone();
            Assert.Equal("Matrix " + text, Assert.Throws<InvalidOperationException>(matrix.Invert).Message);
            Assert.Equal(before, matrix);
        }
        Assert.Equal("MatrixUtil " + text, Assert.Throws<InvalidOperationException>(Matrix4x4f.Identity(1e-7f).Invert).Message);
    }

    [Fact]
    public void Random_matrices_obey_the_laws()
    {
        // The fixed seed repeats the same matrices in each run, so a failure can be reproduced.
        var random = new Random(11);
        for (var run = 0; run < 2000; run++)
        {
            var (a, b) = (Next(), Next());
            Vector4d v = new(Number(), Number(), Number(), 1);
            Assert.True((v * a) * b == v * (a * b));
            Assert.True((a * b).Transpose() == b.Transpose() * a.Transpose());
            Assert.True((MatrixD)a * (MatrixD)b == a * b);
            Assert.True(a + b - b == a && a * 2 == a + a && -a == a * -1);

            // The translation of 900 stands beside rotation parts of at most 1, which tries the
            // inverse with numbers of very different size.
            var turned = Matrix4x4d.Rotation(new Vector3d(Number(), Number(), Number()), Number())
                * Matrix4x4d.Translation(new Vector3d(Number(), Number(), 900));
            Assert.True(turned * turned.Invert() == Matrix4x4d.Identity());
            Assert.True(turned.Invert().Invert() == turned);
            Assert.True(a * Matrix4x4d.Identity() == a);

            // So close to singular that the quick way of inverting loses too many digits.
            var steep = Matrix4x4d.FromRows(a.Row0, a.Row0 + (b.Row0 * 1e-6), a.Row2, a.Row3);
            var error = (steep * steep.Invert()) - Matrix4x4d.Identity();
            // Errors up to 1e-6 are wiped out first, because the tolerance of == would be too
            // strict for a matrix whose first two rows are nearly parallel.
            error.CoerceZero(1e-6);
            Assert.True(error == new Matrix4x4d());

            var single = (Matrix4x4f)a;
            Assert.Equal((float)a.X12, single.X12);
            Assert.True((Matrix4x4f)(Matrix4x4d)single == single);
        }

        Matrix4x4d Next() => Matrix4x4d.FromRows(Row(), Row(), Row(), Row());
        Vector4d Row() => new(Number(), Number(), Number(), Number());
        double Number() => (random.NextDouble() * 10) - 5;
    }
}
