using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>
/// Free-standing 3D geometry in single precision. Angles are in degrees. Degenerate shapes are not refused: a direction without
/// length gives the zero vector, a division by an empty size gives numbers that are not finite.
/// </summary>
public static partial class Math3D
{
    private const float DegreesPerRadian = 57.29578f;
    private const float RadiansPerDegree = 0.017453292f;

    /// <summary>
    /// The direction and distance of a point seen from the origin. The azimuth turns from +x towards +z and lies between -90 and
    /// 270, the elevation rises towards +y.
    /// </summary>
    public static void CartesianToSpherical(Vector3 v, out float azimuth, out float elevation, out float radius)
    {
        if (v.X == 0) v.X = float.Epsilon;
        radius = v.Length();
        azimuth = MathF.Atan(v.Z / v.X);
        if (v.X < 0) azimuth += MathF.PI;
        azimuth *= DegreesPerRadian;
        elevation = MathF.Asin(v.Y / radius) * DegreesPerRadian;
    }

    /// <summary>The unit vector in a direction; the reverse of <see cref="CartesianToSpherical"/>.</summary>
    public static Vector3 SphericalToCartesian(float azimuth, float elevation)
    {
        var (azimuthSin, azimuthCos) = MathF.SinCos(azimuth * RadiansPerDegree);
        var (elevationSin, elevationCos) = MathF.SinCos(elevation * RadiansPerDegree);
        return new Vector3(elevationCos * azimuthCos, elevationSin, elevationCos * azimuthSin);
    }

    /// <summary>Moves every point of the list in place.</summary>
    public static void TranslatePoints(IList<Vector3> points, Vector3 offset)
    {
        for (var i = 0; i < points.Count; i++) points[i] += offset;
    }
}
