using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>What geometry needs to know of a camera: what it sees, and on how many pixels.</summary>
/// <param name="ViewProjection">
/// The product of the view and the projection matrix, perspective or orthographic, as <see cref="Matrix4x4"/> makes them.
/// </param>
/// <param name="PixelWidth">The width of the picture in pixels.</param>
/// <param name="PixelHeight">The height of the picture in pixels.</param>
public sealed record CameraData(Matrix4x4 ViewProjection, int PixelWidth, int PixelHeight)
{
    /// <summary>The planes at the sides of the view. Their unit normals point into it.</summary>
    public (Plane Left, Plane Right, Plane Bottom, Plane Top) SidePlanes
    {
        get
        {
            var columns = Matrix4x4.Transpose(ViewProjection);
            var (x, y, w) = (columns.GetRow(0), columns.GetRow(1), columns.GetRow(3));
            return (Unit(w + x), Unit(w - x), Unit(w + y), Unit(w - y));

            static Plane Unit(Vector4 plane) => Plane.Normalize(new Plane(plane));
        }
    }

    /// <summary>
    /// The point at a distance into the view behind a pixel, measured from the near end of the view. Pixels count from the lower
    /// left corner.
    /// </summary>
    /// <exception cref="InvalidOperationException">The matrix flattens space, so there is no view.</exception>
    public Vector3 GetPointBehindPixel(float x, float y, float distance)
    {
        if (!Matrix4x4.Invert(ViewProjection, out var toWorld))
            throw new InvalidOperationException("The camera's matrix cannot be inverted.");
        var near = ToWorld(0);
        return near + VectorRules.Normalize(ToWorld(1) - near) * distance;

        Vector3 ToWorld(float depth)
        {
            var point = Vector4.Transform(new Vector4(2 * x / PixelWidth - 1, 2 * y / PixelHeight - 1, depth, 1), toWorld);
            return point.AsVector3() / point.W;
        }
    }
}
