using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>A line with a beginning and an end. Positions on it are lengths measured along it from its first point.</summary>
public interface IPolyline
{
    /// <summary>The whole length, which is also the last position.</summary>
    float Length { get; }

    /// <summary>The point of the line nearest to another point.</summary>
    Vector3 ClosestPoint(Vector3 point);

    /// <summary>The position of the point of the line nearest to another point.</summary>
    float ClosestPosition(Vector3 point);

    /// <summary>The point at a position.</summary>
    Vector3 GetPoint(float position);

    /// <summary>The direction of the line at a position.</summary>
    Vector3 GetTangent(float position);
}
