/*
 * Checks where a camera places things relative to its own view: centres for objects that must stay
 * out of sight, and points behind a pixel. Both tests build a CameraData from the shared View and
 * a projection, with a 900 by 600 picture that keeps the projections' aspect of 1.5. The results
 * are judged by distances in space, not by projecting them back.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class CameraUtilTests
{
    private static readonly Matrix4x4 View = Matrix4x4.CreateLookAt(new(3, 2, 9), new(1, 0, -2), Vector3.UnitY);

    public static TheoryData<Matrix4x4> Projections => new()
    {
        Matrix4x4.CreatePerspectiveFieldOfView(1, 1.5f, 0.1f, 100),
        Matrix4x4.CreateOrthographic(9, 6, 0.1f, 100),
    };

    [Theory]
    [MemberData(nameof(Projections))]
    public void An_object_at_any_edge_of_the_picture_is_not_seen(Matrix4x4 projection)
    {
        var camera = new CameraData(View * projection, 900, 600);
        var size = new Vector3(1, 2, 2);
        (float, float)[] edges = [(0, 0), (0, 0.5f), (0, 1), (0.5f, 1), (1, 1), (1, 0.5f), (1, 0), (0.5f, 0), (-3, 7)];
        foreach (var (h, v) in edges)
        {
            // The pair (-3, 7) lies beyond the range 0 to 1 and must give a hidden place too.
            var place = CameraUtil.GetPointOutsideFrustum(camera, size, 10, h, v);
            var (left, right, bottom, top) = camera.SidePlanes;
            // Inside the view all four distances are positive, so the least one tells how far out
            // the centre lies. The size (1, 2, 2) has a diagonal of 3, so a sphere of radius 1.5
            // round the object is hidden below -1.5; 0.03 is allowed for error.
            var depth = new[] { left, right, bottom, top }.Min(side => Plane.DotCoordinate(side, place));
            Assert.True(depth < 0.03f - size.Length() / 2, $"At {h}, {v} the object reaches {depth} into the view.");
        }
    }

    [Fact]
    public void A_pixel_looks_along_its_ray()
    {
        var camera = new CameraData(View * Matrix4x4.CreatePerspectiveFieldOfView(1, 1.5f, 0.1f, 100), 900, 600);
        var ahead = Vector3.Normalize(new Vector3(1, 0, -2) - new Vector3(3, 2, 9));
        // Pixel (450, 300) is the middle, so its ray is the viewing direction. The depth of 5
        // counts from the near plane at 0.1, hence 5.1 from the eye.
        Near.Equal(new Vector3(3, 2, 9) + ahead * 5.1f, camera.GetPointBehindPixel(450, 300, 5), 0.01f);
    }
}
