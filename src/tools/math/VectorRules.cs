using System.Numerics;

namespace BrassKey.Tools.Math;

/// <summary>
/// The rules that all single-precision code of the library shares where the plain functions of <see cref="Vector3"/> are
/// too strict: very short vectors have no direction, and nearly equal counts as equal. Angles are in degrees.
/// </summary>
public static class VectorRules
{
    /// <summary>A vector of this length or less has no direction.</summary>
    public const float ShortestDirection = 1e-5f;

    private const float MatchingSqDistance = 9.9999994e-11f;
    private const float ShortestAngleArms = 1e-15f;

    /// <summary>The vector at length 1, or zero when it is too short to have a direction.</summary>
    public static Vector2 Normalize(Vector2 vector)
    {
        var length = vector.Length();
        return length > ShortestDirection ? vector / length : Vector2.Zero;
    }

    /// <inheritdoc cref="Normalize(Vector2)"/>
    public static Vector3 Normalize(Vector3 vector)
    {
        var length = vector.Length();
        return length > ShortestDirection ? vector / length : Vector3.Zero;
    }

    /// <inheritdoc cref="Normalize(Vector2)"/>
    public static Vector4 Normalize(Vector4 vector)
    {
        var length = vector.Length();
        return length > ShortestDirection ? vector / length : Vector4.Zero;
    }

    /// <summary>The angle between two directions, from 0 to 180 degrees; 0 when one of them is next to nothing.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        var arms = float.Sqrt(a.LengthSquared() * b.LengthSquared());
        return arms < ShortestAngleArms ? 0 : float.RadiansToDegrees(float.Acos(float.Clamp(Vector3.Dot(a, b) / arms, -1, 1)));
    }

    /// <summary>
    /// Whether two numbers differ by less than a millionth of the larger. Next to 0 only 0 itself is approximately equal.
    /// </summary>
    public static bool Approximately(float a, float b) =>
        a == b || float.Abs(b - a) < float.Max(1e-6f * float.Max(float.Abs(a), float.Abs(b)), 8 * float.Epsilon);

    /// <summary>Whether two positions are the same place: closer together than about 1e-5.</summary>
    public static bool Matches(Vector3 a, Vector3 b) => a == b || Vector3.DistanceSquared(a, b) < MatchingSqDistance;
}
