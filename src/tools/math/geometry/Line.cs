using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>A straight line without ends.</summary>
/// <param name="origin">Any point of the line.</param>
/// <param name="direction">The line's direction, of any length.</param>
public readonly struct Line(Vector3 origin, Vector3 direction)
{
    /// <summary>The point that the line was made with.</summary>
    public Vector3 Origin { get; } = origin;

    /// <summary>The line's direction, of length 1.</summary>
    public Vector3 Direction { get; } = VectorRules.Normalize(direction);

    /// <summary>The point of the line nearest to another point.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Origin + Direction * Vector3.Dot(point - Origin, Direction);
}
