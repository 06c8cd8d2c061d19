using System.Numerics;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>
    /// The volume between the origin and a triangle, positive when the triangle is seen counter-clockwise from outside.
    /// </summary>
    public static float SignedVolumeOfTetrahedron(Vector3 p1, Vector3 p2, Vector3 p3) =>
        Vector3.Dot(p1, Vector3.Cross(p2, p3)) * (1f / 6);

    /// <summary>The volume inside a closed mesh.</summary>
    public static float VolumeOfMesh(MeshData mesh) => VolumeOfMesh(mesh.Vertices, mesh.Triangles);

    /// <summary>The volume inside a closed mesh, given as three vertex indices for each triangle.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The last triangle is incomplete.</exception>
    public static float VolumeOfMesh(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        // Far from the origin the parts are much larger than their sum, and single precision would lose it.
        var volume = 0d;
        for (var k = 0; k < triangles.Count; k += 3)
        {
            Vector3d a = vertices[triangles[k]], b = vertices[triangles[k + 1]], c = vertices[triangles[k + 2]];
            volume += Vector3d.Dot(a, Vector3d.Cross(b, c)) / 6;
        }
        return (float)double.Abs(volume);
    }

    /// <summary>The volume that a plane cuts off a ball. The height is not checked against the ball.</summary>
    public static float SphereSegmentVolume(float radius, float height) =>
        MathF.PI * height * height * (3 * radius - height) / 3;

    /// <summary>
    /// The volume that a plane cuts off a ball, with the height kept between nothing and the whole ball. The sign of the radius
    /// does not matter.
    /// </summary>
    public static float SphereSegmentVolumeClamped(float radius, float height)
    {
        radius = MathF.Abs(radius);
        return SphereSegmentVolume(radius, float.Clamp(height, 0, 2 * radius));
    }
}
