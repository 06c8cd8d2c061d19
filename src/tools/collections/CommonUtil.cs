using System.Globalization;

namespace BrassKey.Tools.Collections;

/// <summary>Small operations on values: tolerant comparison, combined hashes, extremes, sorting of a few variables, number texts.</summary>
public static class CommonUtil
{
    /// <summary>The tolerance that <see cref="Equals(double, double)"/> uses.</summary>
    public const double DoubleEpsilon = 1e-9;

    /// <summary>The tolerance that <see cref="Equals(float, float)"/> uses.</summary>
    public const float FloatEpsilon = 1e-6f;

    /// <summary>The magnitude from which <see cref="NumberString(double)"/> and its overloads write an exponent.</summary>
    public const int SmallestScientificNumber = 1000;

    /// <summary>The hash that a null element adds to the hash of a collection.</summary>
    public const int NullHashCode = 999983;

    private const uint HashStart = 2166136261;
    private const uint HashFactor = 16777619;

    /// <summary>Whether two numbers differ by at most <see cref="FloatEpsilon"/>.</summary>
    public static bool Equals(float a, float b) => Equals(a, b, FloatEpsilon);

    /// <summary>Whether two numbers differ by at most <paramref name="epsilon"/>. Equal infinities are equal, NaN equals nothing.</summary>
    public static bool Equals(float a, float b, float epsilon) =>
        (float.IsInfinity(a) && a == b) || (float.IsFinite(a) && float.IsFinite(b) && float.Abs(a - b) <= epsilon);

    /// <summary>Whether two numbers differ by at most <see cref="DoubleEpsilon"/>.</summary>
    public static bool Equals(double a, double b) => Equals(a, b, DoubleEpsilon);

    /// <summary>Whether two numbers differ by at most <paramref name="epsilon"/>. Equal infinities are equal, NaN equals nothing.</summary>
    public static bool Equals(double a, double b, double epsilon) =>
        (double.IsInfinity(a) && a == b) || (double.IsFinite(a) && double.IsFinite(b) && double.Abs(a - b) <= epsilon);

    /// <summary>The combined hash of two values; their order matters.</summary>
    public static int HashCode<T>(T a, T b) where T : notnull =>
        (int)Combine(Combine(HashStart, a.GetHashCode()), b.GetHashCode());

    /// <summary>The combined hash of three values; their order matters.</summary>
    public static int HashCode<T>(T a, T b, T c) where T : notnull =>
        (int)Combine((uint)HashCode(a, b), c.GetHashCode());

    /// <summary>The combined hash of four values; their order matters.</summary>
    public static int HashCode<T>(T a, T b, T c, T d) where T : notnull =>
        (int)Combine((uint)HashCode(a, b, c), d.GetHashCode());

    /// <summary>The combined hash of all elements; their order matters, and nulls are allowed.</summary>
    /// <exception cref="ArgumentNullException"><paramref name="values"/> is null.</exception>
    public static int HashCode<T>(T[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        var hash = HashStart;
        foreach (var value in values) hash = Combine(hash, value?.GetHashCode() ?? NullHashCode);

        return (int)hash;
    }

    /// <inheritdoc cref="HashCode{T}(T[])"/>
    public static int HashCode<T>(IEnumerable<T> values)
    {
        ArgumentNullException.ThrowIfNull(values);
        var hash = HashStart;
        foreach (var value in values) hash = Combine(hash, value?.GetHashCode() ?? NullHashCode);

        return (int)hash;
    }

    /// <summary>The larger value; <paramref name="b"/> when both are equal.</summary>
    public static T Max<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) > 0 ? a : b;

    /// <summary>The largest value; the last of equal ones.</summary>
    public static T Max<T>(T a, T b, T c) where T : IComparable<T> => Max(Max(a, b), c);

    /// <summary>The largest value; the first of equal ones.</summary>
    /// <exception cref="ArgumentException"><paramref name="values"/> is null or empty.</exception>
    /// <exception cref="ArgumentNullException">An element is null.</exception>
    public static T Max<T>(T[] values) where T : IComparable<T>
    {
        CheckComparable(values);
        var max = values[0];
        foreach (var value in values) max = value.CompareTo(max) > 0 ? value : max;

        return max;
    }

    /// <summary>The smaller value; <paramref name="b"/> when both are equal.</summary>
    public static T Min<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) < 0 ? a : b;

    /// <summary>The smallest value; the last of equal ones.</summary>
    public static T Min<T>(T a, T b, T c) where T : IComparable<T> => Min(Min(a, b), c);

    /// <summary>The smallest value. When the first two are equal the second is preferred to the first, and both to later equals.</summary>
    /// <exception cref="ArgumentException"><paramref name="values"/> is null or empty.</exception>
    /// <exception cref="ArgumentNullException">An element is null.</exception>
    public static T Min<T>(T[] values) where T : IComparable<T>
    {
        CheckComparable(values);
        if (values.Length == 1) return values[0];

        var min = Min(values[0], values[1]);
        foreach (var value in values) min = value.CompareTo(min) < 0 ? value : min;

        return min;
    }

    /// <summary>Brings two variables into ascending order.</summary>
    public static void Sort<T>(ref T a, ref T b) where T : IComparable<T>
    {
        if (a.CompareTo(b) > 0) Swap(ref a, ref b);
    }

    /// <summary>Brings three variables into ascending order.</summary>
    public static void Sort<T>(ref T a, ref T b, ref T c) where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref b, ref c);
    }

    /// <summary>Brings four variables into ascending order.</summary>
    public static void Sort<T>(ref T a, ref T b, ref T c, ref T d) where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref a, ref d);
        Sort(ref b, ref c, ref d);
    }

    /// <summary>Brings five variables into ascending order.</summary>
    public static void Sort<T>(ref T a, ref T b, ref T c, ref T d, ref T e) where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref a, ref d);
        Sort(ref a, ref e);
        Sort(ref b, ref c, ref d, ref e);
    }

    /// <summary>Brings two variables into descending order.</summary>
    public static void SortDescending<T>(ref T a, ref T b) where T : IComparable<T> => Sort(ref b, ref a);

    /// <summary>Brings three variables into descending order.</summary>
    public static void SortDescending<T>(ref T a, ref T b, ref T c) where T : IComparable<T> =>
        Sort(ref c, ref b, ref a);

    /// <summary>Brings four variables into descending order.</summary>
    public static void SortDescending<T>(ref T a, ref T b, ref T c, ref T d) where T : IComparable<T> =>
        Sort(ref d, ref c, ref b, ref a);

    /// <summary>Brings five variables into descending order.</summary>
    public static void SortDescending<T>(ref T a, ref T b, ref T c, ref T d, ref T e) where T : IComparable<T> =>
        Sort(ref e, ref d, ref c, ref b, ref a);

    /// <summary>Reverses the order of two variables.</summary>
    public static void Revert<T>(ref T a, ref T b) => Swap(ref a, ref b);

    /// <summary>Reverses the order of four variables.</summary>
    public static void Revert<T>(ref T a, ref T b, ref T c, ref T d)
    {
        Swap(ref a, ref d);
        Swap(ref b, ref c);
    }

    /// <summary>Exchanges two variables.</summary>
    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>The remainder of <paramref name="x"/> by <paramref name="m"/> that is never negative: <c>Mod(-1, 3)</c> is 2.</summary>
    public static int Mod(int x, int m)
    {
        var remainder = x % m;
        return remainder < 0 ? remainder + m : remainder;
    }

    /// <summary>A short text in the current culture: 999, but 1e4 for 12345.</summary>
    public static string NumberString(int number) => NumberString((long)number);

    /// <inheritdoc cref="NumberString(int)"/>
    public static string NumberString(long number) =>
        number.ToString(number is > -SmallestScientificNumber and < SmallestScientificNumber ? "0" : "0e0", CultureInfo.CurrentCulture);

    /// <summary>A short text with at most four decimals in the current culture: 3.1416, or 1.2346e4 for 12345.678.</summary>
    public static string NumberString(float number) =>
        number.ToString(DecimalPattern(number), CultureInfo.CurrentCulture);

    /// <inheritdoc cref="NumberString(float)"/>
    public static string NumberString(double number) =>
        number.ToString(DecimalPattern(number), CultureInfo.CurrentCulture);

    private static string DecimalPattern(double number) =>
        double.Abs(number) < SmallestScientificNumber ? "0.####" : "0.####e0";

    private static uint Combine(uint hash, int next) => unchecked((hash * HashFactor) ^ (uint)next);

    private static void CheckComparable<T>(T[] values)
    {
        if (values is null || values.Length == 0)
        {
            throw new ArgumentException("Values cannot be null or empty.", nameof(values));
        }

        if (!typeof(T).IsValueType && Array.Exists(values, value => value is null))
        {
            throw new ArgumentNullException(nameof(values), "All items must not be null.");
        }
    }
}
