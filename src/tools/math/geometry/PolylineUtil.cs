using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>Measures that hold for every <see cref="IPolyline"/>.</summary>
public static class PolylineUtil
{
    /// <summary>The distance from a point to the line.</summary>
    public static float Distance(IPolyline polyline, Vector3 point) => Vector3.Distance(point, polyline.ClosestPoint(point));

    /// <summary>The squared distance from a point to the line, which is cheaper to compare.</summary>
    public static float SqrDistance(IPolyline polyline, Vector3 point) =>
        Vector3.DistanceSquared(point, polyline.ClosestPoint(point));
}
