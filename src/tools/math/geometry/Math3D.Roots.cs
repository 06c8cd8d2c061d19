namespace BrassKey.Tools.Math.Geometry;

public static partial class Math3D
{
    /// <summary>The part of a single-precision number that may be owed to rounding.</summary>
    private const double Rounding = 1e-7;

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
        var count = SolveQuadratic(u, v, Rounding, out var low, out var high);
        (x1, x2) = ((float)low, (float)high);
        return count;
    }

    /// <summary>Solves a·x² + b·x + c = 0, also when it is only linear.</summary>
    /// <returns>The number of roots; -1 when every x is one.</returns>
    public static int SolveQuadratic(float a, float b, float c, out float x1, out float x2)
    {
        int count;
        if (IsZero(a))
        {
            count = SolveLinear(b, c, out x1);
            x2 = x1;
            return count;
        }
        count = SolveQuadratic((double)b / a, (double)c / a, Rounding, out var low, out var high);
        (x1, x2) = ((float)low, (float)high);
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

        // Divided by the root that lies apart, the rest is quadratic. That tells surely whether the curve touches 0 or misses it.
        var apart = FindRootApart(u, v, w);

        // Both ways give the product of the other two. Which of them loses digits depends on the root's size.
        var isLarge = double.Abs(apart * apart * apart) > double.Abs(w);
        var product = isLarge ? -w / apart : v + apart * (u + apart);
        var count = SolveQuadratic(u + apart, product, 10 * Rounding, out var low, out var high);
        var (first, second, third) = count == 2 && apart < low ? (high, apart, low) : (apart, low, high);
        (x1, x2, x3) = ((float)first, (float)second, (float)third);
        return 1 + count;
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

    /// <summary>Works in double precision, so that a small root beside a large one isn't lost.</summary>
    private static int SolveQuadratic(double u, double v, double tolerance, out double low, out double high)
    {
        var middle = -u / 2;
        var square = middle * middle;
        var discriminant = double.Abs(square - v) <= tolerance * square ? 0 : square - v;
        var distance = double.Sqrt(discriminant);
        // Beside a root that is much larger, the other would vanish in a difference. Their product still has all its digits.
        var far = middle + double.CopySign(distance, middle);
        var near = distance == 0 ? far : v / far;
        (low, high) = (double.Min(far, near), double.Max(far, near));
        return discriminant switch
        {
            < 0 => 0,
            0 => 1,
            _ => 2,
        };
    }

    /// <summary>The root of x³ + u·x² + v·x + w = 0 that is furthest from the mean of all three.</summary>
    private static double FindRootApart(double u, double v, double w)
    {
        var mean = -u / 3;
        var q = v / 3 - mean * mean;
        var r = -mean * (v / 2 - mean * mean) - w / 2;
        var discriminant = q * q * q + r * r;
        if (discriminant < 0)
        {
            var angle = double.Acos(double.Abs(r) / double.Sqrt(-q * q * q)) / 3;
            return mean + double.CopySign(2 * double.Sqrt(-q) * double.Cos(angle), r);
        }
        var root = double.Cbrt(double.Abs(r) + double.Sqrt(discriminant));
        return root == 0 ? mean : mean + double.CopySign(root - q / root, r);
    }
}
