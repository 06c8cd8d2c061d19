using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>Places things with regard to what a camera sees.</summary>
public static class CameraUtil
{
    /// <summary>A place for an object just outside the view, next to a point at the edge of the picture.</summary>
    /// <param name="camera">The camera that must not see the object.</param>
    /// <param name="size">The object's size.</param>
    /// <param name="distance">How far into the view the place lies.</param>
    /// <param name="horizontalPosition">The point of the picture, from 0 at the left to 1 at the right.</param>
    /// <param name="verticalPosition">The point of the picture, from 0 at the bottom to 1 at the top.</param>
    public static Vector3 GetPointOutsideFrustum(
        CameraData camera, Vector3 size, float distance, float horizontalPosition, float verticalPosition)
    {
        var h = float.Clamp(horizontalPosition, 0, 1);
        var v = float.Clamp(verticalPosition, 0, 1);
        var (left, right, bottom, top) = camera.SidePlanes;
        var edge = camera.GetPointBehindPixel(h * (camera.PixelWidth - 1), v * (camera.PixelHeight - 1), distance);
        var inwards = (1 - h) * left.Normal + h * right.Normal + (1 - v) * bottom.Normal + v * top.Normal;
        return edge - inwards * (size.Length() / 2);
    }
}
