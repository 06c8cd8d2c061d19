/*
 * Checks how outlines are cut into triangles and how triangles grow together into polygons again.
 * TriangulateWithCuttingEars returns indices into the outline, three for each triangle, which are
 * compared directly or by their total area. Polygon is changed in place by its edits and by
 * TryMerge, so the order of the calls within a test matters. Flat turns pairs of x and y into
 * points in the plane z = 0, and Square is the counter-clockwise unit square.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class PolygonTests
{
    private static readonly Vector3[] Square = Flat(0, 0, 1, 0, 1, 1, 0, 1);

    /// <summary>Outlines in the plane, as x and y in turn, and the corners of their triangles.</summary>
    public static TheoryData<float[], int[]> Outlines => new()
    {
        { [0, 0, 1, 0], [] },
        { [0, 0, 1, 0, 0, 1], [0, 1, 2] },
        { [0, 0, 1, 0, 1, 1, 0, 1], [0, 1, 2, 0, 2, 3] },
        { [0, 0, 2, 1, 4, 0, 2, -1], [0, 1, 3, 1, 2, 3] },
        { [-1, 0, 0, 9, 1, 0, 0, 6], [0, 1, 3, 1, 2, 3] }, // the shorter way, from 0 to 2, is outside
        { [0, 9, 1, 0, 0, 6, -1, 0], [0, 1, 2, 0, 2, 3] }, // and here from 1 to 3
        { [0, 0, 0.5f, 0, 1, 0, 1, 1, 0, 1], [4, 0, 1, 1, 2, 3, 1, 3, 4] },
        { [3, 3, 10, 3, 10, 7, 8, 8, 8, 9, 6, 10], [5, 0, 1, 1, 2, 3, 5, 1, 3, 3, 4, 5] }, // a blunt corner is cut off third
    };

    /// <summary>
    /// The exact indices are compared, so the order of the cuts counts too. In the flat rhombus the
    /// cut runs from 1 to 3, with length 2, and not from 0 to 2, with length 4. The corner in the
    /// middle of a straight side is not cut off by itself, as that triangle would have no area.
    /// </summary>
    [Theory]
    [MemberData(nameof(Outlines))]
    public void Outlines_are_cut_into_triangles(float[] outline, int[] triangles) =>
        Assert.Equal(triangles, PolygonUtil.TriangulateWithCuttingEars(Flat(outline)));

    [Fact]
    public void A_vertex_given_twice_does_no_harm()
    {
        var outline = Flat(0, 0, 2, 0, 2, 0, 2, 2, 0, 2);
        var triangles = PolygonUtil.TriangulateWithCuttingEars(outline);
        // The doubled corner may take part in triangles, as long as together they fill the 2 by 2
        // square.
        Assert.Equal(4, triangles.Chunk(3).Sum(t => Math3D.TriangleArea(outline[t[0]], outline[t[1]], outline[t[2]])), 1e-5f);
    }

    [Fact]
    public void A_line_cannot_be_cut_into_triangles()
    {
        // The list already holds a value, because this overload adds to what is there. On failure
        // it must be left as it was, without triangles from a half-finished run.
        var triangles = new List<int> { 7 };
        var error = Assert.Throws<ArgumentException>(
            () => PolygonUtil.TriangulateWithCuttingEars(Flat(0, 0, 1, 0, 2, 0, 3, 0, 4, 0), triangles));
        Assert.Equal("This polygon cannot be triangulated.", error.Message);
        Assert.Equal([7], triangles);
    }

    [Fact]
    public void Measures_follow_every_edit()
    {
        var polygon = new Polygon(Square);
        Assert.Equal((1, new Vector3(0.5f, 0.5f, 0), Vector3.UnitZ), (polygon.Area, polygon.Center, polygon.Normal));
        polygon.Flip();
        Assert.Equal(-Vector3.UnitZ, polygon.Normal);
        Assert.Equal(Square.Reverse(), polygon);
        polygon.Translate(Vector3.One);
        Near.Equal(new(1.5f, 1.5f, 1), polygon.Center);
        // The flipped and moved square starts at (1, 2, 1). Raising that corner by 1 makes a
        // trapezoid with parallel sides of 2 and 1, so the area is 1.5.
        polygon[0] = new(1, 3, 1);
        Assert.Equal(1.5f, polygon.Area, 1e-5f);
        // The new vertex is the middle of the side from (1, 3, 1) to (2, 2, 1), so simplifying
        // takes it out again. One removal then leaves three vertices, the fewest allowed.
        polygon.InsertVertex(1, new(1.5f, 2.5f, 1));
        polygon.SimplifyShape();
        Assert.Equal(4, polygon.VertexCount);
        polygon.RemoveVertexAt(0);
        var error = Assert.Throws<InvalidOperationException>(() => polygon.RemoveVertexAt(0));
        Assert.Equal("Can't remove vertex from polygon. A polygon needs at least 3 vertices.", error.Message);
        Assert.Throws<ArgumentNullException>("other", () => new Polygon((Polygon)null!));
    }

    [Fact]
    public void Neighbours_merge_where_they_share_a_side()
    {
        var triangle = new Polygon(Square[0], Square[1], Square[2]);
        var tip = new Polygon(Square[2], new(2, 1, 0), new(2, 2, 0));
        // A common corner is not enough, nor is a polygon that covers the same place. A refused
        // merge leaves the vertices alone.
        Assert.False(triangle.TryMerge(tip, 1e-4f));
        Assert.False(triangle.TryMerge(triangle, 1e-4f));
        Assert.False(triangle.TryMerge(new Polygon(triangle), 1e-4f));
        Assert.Equal(3, triangle.VertexCount);
        // The common side runs from (1, 1) to (0, 0) in one triangle and back in the other, as it
        // does between neighbours of the same winding.
        Assert.True(triangle.TryMerge(new Polygon(Square[0], Square[2], Square[3]), 1e-4f));
        Assert.Equal(Square, triangle);
        Assert.Throws<ArgumentNullException>("other", () => triangle.TryMerge(null!, 1));

        var notch = new Polygon(Flat(0, 0, 4, 0, 4, 4, 2, 1, 0, 4));
        var filling = new Polygon(Flat(4, 4, 0, 4, 2, 1));
        // A copy is merged here, because filling is still needed unchanged for the merge the other
        // way round.
        Assert.True(new Polygon(filling).TryMerge(notch, 1e-4f));
        Assert.True(notch.TryMerge(filling, 1e-4f));
        // The two share two sides in a row, so the corner (2, 1) between them ends up inside and
        // has to vanish.
        Assert.Equal(Flat(0, 0, 4, 0, 4, 4, 0, 4), notch);
    }

    [Fact]
    public void Triangles_grow_together_again_plane_by_plane()
    {
        Assert.Equal(4, Assert.Single(Polygon.PolygonizeTriangles(Square, [0, 1, 2, 0, 2, 3])).VertexCount);

        var cube = Cube.Make(Matrix4x4.CreateFromYawPitchRoll(0.4f, 1.1f, 0.2f));
        var sides = Polygon.PolygonizeTriangles(cube.Vertices, cube.Triangles);
        // Twelve triangles become six squares: sides that meet at an edge of the cube lie in
        // different planes and stay apart.
        Assert.Equal(6, sides.Length);
        Assert.All(sides, side => Assert.Equal(1, side.Area, 1e-4f));

        // A frame round a hole: its last triangles touch the others at several places.
        var frame = Flat(0, 0, 3, 0, 3, 3, 0, 3, 1, 1, 2, 1, 2, 2, 1, 2);
        int[] triangles = [0, 1, 5, 0, 5, 4, 1, 2, 6, 1, 6, 5, 2, 3, 7, 2, 7, 6, 3, 0, 4, 3, 4, 7];
        foreach (var start in Enumerable.Range(0, 8))
        {
            // The list is turned by whole triangles, so each of the eight becomes the first once.
            // The area must be 3 × 3 - 1 = 8 every time, with the hole left out.
            int[] turned = [.. triangles[(start * 3)..], .. triangles[..(start * 3)]];
            Assert.Equal(8, Assert.Single(Polygon.PolygonizeTriangles(frame, turned)).Area, 1e-4f);
        }

        // Six tiles, three by two, in an order in which some touch at a corner before they share a side.
        Vector3[] grid = [.. Enumerable.Range(0, 12).Select(i => new Vector3(i % 4, i / 4, 0))];
        // For example, 2, 7, 6 meets the first triangle 1, 2, 5 only at point 2, and 2, 6, 5 comes
        // much later to join them.
        int[] tiles = [1, 2, 5, 6, 11, 10, 0, 1, 5, 2, 7, 6, 5, 10, 9, 6, 7, 11,
            5, 6, 10, 4, 5, 9, 4, 9, 8, 0, 5, 4, 2, 6, 5, 2, 3, 7];
        Assert.Equal(6, Assert.Single(Polygon.PolygonizeTriangles(grid, tiles)).Area, 1e-4f);
    }

    [Fact]
    public void Polygons_become_a_mesh_without_shared_vertices()
    {
        var mesh = PolygonUtil.ToMesh([new Polygon(Square)]);
        Assert.Equal("Generated polygon mesh", mesh.Name);
        // The corners 0 and 2 appear twice, once for each triangle, so the indices simply count
        // up.
        Assert.Equal([Square[0], Square[1], Square[2], Square[0], Square[2], Square[3]], mesh.Vertices);
        Assert.Equal([0, 1, 2, 3, 4, 5], mesh.Triangles);
        Assert.Throws<ArgumentException>("polygons", () => PolygonUtil.ToMesh([]));
    }

    private static Vector3[] Flat(params float[] outline) =>
        [.. outline.Chunk(2).Select(xy => new Vector3(xy[0], xy[1], 0))];

    /// <summary>
    /// With sides of 0.001 the cross product of two sides is only 0.000001 long. A fixed limit
    /// suited to unit shapes would take such a square for a line, and normals, merging and ray hits
    /// would fail.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1e-3f)]
    public void Small_shapes_are_shapes_too(float size)
    {
        Vector3[] outline = [Vector3.Zero, new(size, 0, 0), new(size, size, 0), new(0, size, 0)];
        Near.Equal(Vector3.UnitZ, Math3D.PlanarPolygonNormal(outline));
        var polygon = new Polygon(outline);
        polygon.SimplifyShape();
        Assert.Equal(4, polygon.VertexCount);
        Assert.Single(Polygon.PolygonizeTriangles(outline, [0, 1, 2, 0, 2, 3]));
        Assert.True(Math3D.RayTriangleIntersect(new(size / 4, size / 4, 1), -Vector3.UnitZ, outline[0], outline[1], outline[3], out _));
        Assert.False(new VolumePlane(outline[0], outline[1], outline[3]).ContainsPoint(Vector3.UnitZ));
    }
}
