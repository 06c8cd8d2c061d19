/*
 * Checks how MeshBuilder numbers, merges and removes vertices, edges and faces, and how it becomes
 * a mesh. Faces refer to vertices by index, and adding a face also creates its edges. Removal
 * closes the gaps in the numbering, so indices obtained earlier may then mean something else. Most
 * tests start from the tetrahedron built at the end and rely on its order of insertion.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;
using BrassKey.Tools.Math.Meshes;
using BrassKey.Tools.Tests.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Meshes;

public class MeshBuilderTests
{
    [Fact]
    public void Vertices_next_to_each_other_become_one()
    {
        var builder = new MeshBuilder();
        Assert.Equal(0, builder.AddVertex(Vector3.Zero));
        // A vertex within the tolerance gets the index of the existing one. By default 1e-7 is
        // near enough and 1e-5 isn't.
        Assert.Equal(0, builder.AddVertex(new(1e-7f, 0, 0)));
        Assert.Equal(1, builder.AddVertex(new(1e-5f, 0, 0)));
        Assert.Equal(-1, builder.GetVertexIndex(Vector3.One));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.AddVertex(new(float.NaN, 0, 0)));
        // Index 2 proves that the refused NaN vertex left nothing behind.
        Assert.Equal(2, builder.AddVertex(Vector3.One));

        // The sign of the tolerance is ignored, and a distance of exactly 0.5 still counts as
        // near.
        var coarse = new MeshBuilder(-0.5f);
        Assert.Equal(coarse.AddVertex(Vector3.Zero), coarse.AddVertex(new(0.5f, 0, 0)));
    }

    [Fact]
    public void A_face_is_known_by_its_outline()
    {
        var builder = Tetrahedron();
        // Neither the starting vertex nor the direction matters: this one is rotated and the next
        // one reversed, yet both find face 0, which keeps its stored order.
        Assert.Equal(0, builder.AddFace(2, 0, 1));
        Assert.Equal(0, builder.AddFace(0, 2, 1));
        Assert.Equal([0, 1, 2], builder.GetFace(0));
        int[] outline = [3, 1, 2];
        Assert.Equal(3, builder.AddFace(outline));
        // The array overload reorders the caller's own array, so pass a copy if the order is still
        // needed.
        Assert.Equal([1, 2, 3], outline);
        Assert.Equal(-1, builder.GetFaceIndex(0, 1, 2, 3));
        // Both use the same four vertices, but the first outline has the edge from 0 to 1 and the
        // second doesn't. The order around a face therefore counts from four vertices on.
        Assert.NotEqual(builder.AddFace(0, 1, 2, 3), builder.AddFace(0, 2, 1, 3));
    }

    [Fact]
    public void A_closed_surface_has_two_faces_at_every_edge()
    {
        var builder = Tetrahedron();
        Assert.True(builder.IsTwoManifold());
        // An edge is found from either end and returned with the smaller index first.
        Assert.Equal(5, builder.GetEdgeIndex(3, 2));
        Assert.Equal((2, 3), builder.GetEdge(5));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetEdge(6));
        // The edges of the removed face stay, now with one face each, which opens the surface.
        builder.RemoveFace(3, 1, 2);
        Assert.False(builder.IsTwoManifold());

        var box = new MeshBuilder();
        for (var corner = 0; corner < 8; corner++) box.AddVertex(Cube.Corner(corner));
        foreach (var side in Cube.Sides) box.AddFace(side[0], side[1], side[2], side[3]);
        Assert.True(box.IsTwoManifold());
        var mesh = box.ToMesh();
        // Six sides give two triangles each, so 36 indices. They simply count up, which means that
        // triangles don't share vertices in the finished mesh.
        Assert.Equal(Enumerable.Range(0, 36), mesh.Triangles);
        Assert.Equal(1, Math3D.VolumeOfMesh(mesh), 1e-5f);
        Assert.True(MeshUtil.IsConvex(mesh.Vertices, mesh.Triangles));
    }

    [Fact]
    public void Removal_takes_along_what_depends_on_it_only_when_told()
    {
        var builder = Tetrahedron();
        var error = Assert.Throws<InvalidOperationException>(() => builder.RemoveVertex(0, false));
        Assert.Equal("The vertex is still part of some edges.", error.Message);
        // Three edges and three faces go along with vertex 0. The others move down by one, so the
        // face (1, 2, 3) becomes (0, 1, 2) and the edge (2, 3) becomes (1, 2).
        builder.RemoveVertex(0, true);
        Assert.Equal([0, 1, 2], builder.GetFace(0));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetFace(1));
        Assert.Equal((1, 2), builder.GetEdge(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetEdge(3));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetVertex(3));

        builder = Tetrahedron();
        error = Assert.Throws<InvalidOperationException>(() => builder.RemoveEdge(0, 1, false));
        Assert.Equal("Some faces still depend on this edge.", error.Message);
        // Faces 0 and 1 use this edge and go with it, so the former faces 2 and 3 become 0 and 1.
        // The vertices keep their numbers.
        builder.RemoveEdge(1, 0, true);
        Assert.Equal([[0, 2, 3], [1, 2, 3]], new[] { builder.GetFace(0), builder.GetFace(1) });
        Assert.Equal((2, 3), builder.GetEdge(4));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetEdge(5));

        builder.AddEdge(1, 1);
        builder.RemoveVertex(Vector3.UnitX, true);
        // Without vertex 1 the edges (0, 2), (0, 3) and (2, 3) remain and are renumbered. Nothing
        // may be left of the edge from 1 to itself.
        Assert.Equal((1, 2), builder.GetEdge(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => builder.GetEdge(3));
    }

    [Fact]
    public void Misuse_is_refused_and_changes_nothing()
    {
        var builder = Tetrahedron();
        var errors = new (Action Misuse, string Message)[]
        {
            (() => builder.AddFace(0, 1, 2, 0), "A face cannot have duplicate vertices."),
            (() => builder.AddFace(0, 1, 2, 1), "A face cannot have duplicate vertices."),
            (() => builder.AddFace(1, 2, 1), "A face cannot have duplicate vertices."),
            (() => builder.GetFaceIndex([0, 1]), "A face needs at least 3 vertices."),
            (() => builder.RemoveFace(0, 1, 2, 3), "No faces between vertices v0, v1, v2 and v3 exists."),
            (() => builder.RemoveFace([0, 1, 3, 2]), "No faces between the given vertices exists."),
            (() => builder.RemoveEdge(0, 0, true), "No edge between vertices v0 and v1 exists."),
            (() => builder.RemoveVertex(Vector3.One, true), "The mesh doesn't have a vertex that is equal to the provided vertex."),
        };
        Assert.All(errors, error => Assert.StartsWith(error.Message, Assert.Throws<ArgumentException>(error.Misuse).Message));
        // A face or edge left behind by a refused call would break the rule of two faces per edge.
        Assert.True(builder.IsTwoManifold());
    }

    /// <summary>
    /// The order of these calls fixes the numbers used in the tests: vertices 0 to 3, faces 0 to 3,
    /// and (2, 3) as the last of six edges.
    /// </summary>
    private static MeshBuilder Tetrahedron()
    {
        var builder = new MeshBuilder();
        foreach (var vertex in new[] { Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ }) builder.AddVertex(vertex);
        builder.AddFace(0, 1, 2);
        builder.AddFace(0, 1, 3);
        builder.AddFace(0, 2, 3);
        builder.AddFace(1, 2, 3);
        return builder;
    }
}
