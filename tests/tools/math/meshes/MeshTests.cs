/*
 * Checks the tests for convex and cuboid shapes and the volume of a mesh. Cubes from the Cube
 * helper are turned, moved, flattened or dented, and the answers must follow the shape and not its
 * place. The winding of a triangle tells its outer side, so the order of indices matters
 * throughout. A strip of tiny triangles covers the case where a cross product is almost zero.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;
using BrassKey.Tools.Math.Meshes;
using BrassKey.Tools.Tests.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Meshes;

public class MeshTests
{
    [Fact]
    public void A_cube_is_a_cube_however_it_is_turned()
    {
        var random = new Random(5);
        for (var i = 0; i < 50; i++)
        {
            var cube = Cube.Make(Cube.Turn(random) * Matrix4x4.CreateTranslation(new Vector3(random.NextSingle() * 900)));
            Assert.True(MeshUtil.IsConvex(cube.Vertices, cube.Triangles));
            // Up to 900 from the origin floats lose digits, hence the wide tolerance on the
            // volume.
            Assert.Equal(1, Math3D.VolumeOfMesh(cube), 0.01f);
            // Reversing the whole list also reverses the order within each triangle. All sides
            // then face inwards and the other vertices lie in front of them.
            Assert.False(MeshUtil.IsConvex(cube.Vertices, [.. cube.Triangles.Reverse()]));
        }
    }

    [Fact]
    public void Only_what_fills_its_box_is_a_cuboid()
    {
        var cube = Cube.Make(Matrix4x4.CreateScale(2, 3, 4));
        Assert.True(MeshUtil.IsCuboid(cube.Vertices, cube.Triangles, 0.01f));
        var farAway = Cube.Make(Matrix4x4.CreateTranslation(500.3f, 700.7f, -900.9f));
        Assert.True(MeshUtil.IsCuboid(farAway.Vertices, farAway.Triangles, 0.01f));
        // A cube without thickness has no volume to fill, so it isn't a cuboid.
        var flat = Cube.Make(Matrix4x4.CreateScale(2, 3, 0));
        Assert.False(MeshUtil.IsCuboid(flat.Vertices, flat.Triangles, 0.01f));
        // Moving a single corner off its place dents the cube, which ends both properties. Make
        // returns vertices that can be changed in place.
        cube.Vertices[7] = Vector3.One;
        Assert.False(MeshUtil.IsCuboid(cube.Vertices, cube.Triangles, 0.01f));
        Assert.False(MeshUtil.IsConvex(cube.Vertices, cube.Triangles));
        // Two indices don't make a triangle, and the volume refuses them instead of skipping the
        // rest.
        var incomplete = new List<int> { 0, 1 };
        Assert.Throws<ArgumentOutOfRangeException>(() => Math3D.VolumeOfMesh(cube.Vertices, incomplete));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Fine_triangles_tell_the_shape_as_well(float distance)
    {
        // A strip of 400 triangles and a corner behind it, or before it.
        var placement = Cube.Turn(new Random(3)) * Matrix4x4.CreateTranslation(distance, 0, 0);
        // Points alternate between the two long sides: 0 is (0, 0), 1 is (0, 0.002) and 2 is
        // (0.002, 0). The integer division gives both points of a pair the same x.
        Vector3[] strip = [.. Enumerable.Range(0, 402).Select(i => new Vector3(i / 2 * 0.002f, i % 2 * 0.002f, 0))];
        // Odd triangles would face the other way, so the even ones swap their last two indices.
        // All of them then face +z: 0, 2, 1 and 1, 2, 3 both run counterclockwise.
        int[] triangles = [.. Enumerable.Range(0, 400).SelectMany(i => i % 2 == 0 ? new[] { i, i + 2, i + 1 } : [i, i + 1, i + 2])];
        Assert.True(MeshUtil.IsConvex(Placed(new(0, 0, -1)), triangles));
        Assert.False(MeshUtil.IsConvex(Placed(new(0, 0, 1)), triangles));

        // The corner comes last, as index 402, which no triangle uses. IsConvex must therefore
        // look at all vertices and not only at those in triangles.
        Vector3[] Placed(Vector3 corner) => [.. strip.Append(corner).Select(vertex => Vector3.Transform(vertex, placement))];
    }
}
