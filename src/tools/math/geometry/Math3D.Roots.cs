namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>Solves x + u = 0.</summary>
    /// <returns>The number of roots, always 1.</returns>
    public static int SolveLinear(float u, out float x)
    {
        x = -u;
        return 1;
    }

    /// <summary>Solves a·x + b = 0.</summary>
    /// <returns>The number of roots; -1 when every x is one.</returns>
    public static int SolveLinear(float a, float b, out float x)
    {
        x = -b / a;
        if (!IsZero(a)) return 1;
        return IsZero(b) ? -1 : 0;
    }

    /// <summary>Solves x² + u·x + v = 0.</summary>
    /// <returns>The number of roots. The smaller comes first; a single one is given twice, a missing one is NaN.</returns>
    public static int SolveQuadratic(float u, float v, out float x1, out float x2)
    {
        var discriminant = u * u - 4 * v;
        if (discriminant < 0)
        {
            x1 = x2 = float.NaN;
            return 0;
        }
        var distance = IsZero(discriminant) ? 0 : MathF.Sqrt(discriminant) / 2;
        x1 = -u / 2 - distance;
        x2 = -u / 2 + distance;
        return distance == 0 ? 1 : 2;
    }

    /// <summary>Solves a·x² + b·x + c = 0, also when it is only linear.</summary>
    /// <returns>The number of roots; -1 when every x is one.</returns>
    public static int SolveQuadratic(float a, float b, float c, out float x1, out float x2)
    {
        if (!IsZero(a)) return SolveQuadratic(b / a, c / a, out x1, out x2);
        var count = SolveLinear(b, c, out x1);
        x2 = x1;
        return count;
    }

    /// <summary>Solves x³ + u·x² + v·x + w = 0.</summary>
    /// <returns>
    /// The number of roots. Of two, the one that the curve only touches comes last and is given twice; a missing one is NaN.
    /// </returns>
    public static int SolveCubic(float u, float v, float w, out float x1, out float x2, out float x3)
    {
        if (IsZero(w))
        {
            x1 = 0;
            return 1 + SolveQuadratic(u, v, out x2, out x3);
        }
        var q = (3 * v - u * u) / 9;
        var r = (4.5f * v - u * u) * u / 27 - 0.5f * w;
        var discriminant = q * q * q + r * r;
        var shift = u / 3;
        if (IsZero(discriminant))
        {
            var h = MathF.Cbrt(r);
            x1 = 2 * h - shift;
            x2 = x3 = -h - shift;
            return 2;
        }
        if (discriminant > 0)
        {
            var root = MathF.Sqrt(discriminant);
            x1 = MathF.Cbrt(r + root) + MathF.Cbrt(r - root) - shift;
            x2 = x3 = float.NaN;
            return 1;
        }
        var third = MathF.Acos(r / MathF.Sqrt(-q * q * q)) / 3;
        var size = 2 * MathF.Sqrt(-q);
        x1 = size * MathF.Cos(third) - shift;
        x2 = size * MathF.Cos(third + MathF.Tau / 3) - shift;
        x3 = size * MathF.Cos(third + MathF.Tau * 2 / 3) - shift;
        return 3;
    }

    /// <summary>Solves a·x³ + b·x² + c·x + d = 0, also when it is only quadratic or linear.</summary>
    /// <returns>The number of roots; -1 when every x is one.</returns>
    public static int SolveCubic(float a, float b, float c, float d, out float x1, out float x2, out float x3)
    {
        if (!IsZero(a)) return SolveCubic(b / a, c / a, d / a, out x1, out x2, out x3);
        var count = SolveQuadratic(b, c, d, out x1, out x2);
        x3 = x2;
        return count;
    }

    private static bool IsZero(float value) => VectorRules.Approximately(value, 0);
}
