namespace BrassKey.Tools.Collections;

/// <summary>A closed interval: both ends belong to it.</summary>
/// <typeparam name="T">An ordered type.</typeparam>
public readonly record struct Interval<T> where T : IComparable<T>
{
    /// <summary>Makes the interval from <paramref name="min"/> to <paramref name="max"/>; they may be equal.</summary>
    /// <exception cref="ArgumentException"><paramref name="min"/> is greater than <paramref name="max"/>.</exception>
    public Interval(T min, T max)
    {
        if (min.CompareTo(max) > 0) throw new ArgumentException("Max needs to be larger or equal than min.", nameof(max));

        Min = min;
        Max = max;
    }

    /// <summary>The lower end.</summary>
    public T Min { get; }

    /// <summary>The upper end.</summary>
    public T Max { get; }

    /// <summary>Whether the whole interval lies below the value.</summary>
    public static bool operator <(Interval<T> interval, T value) => interval.Max.CompareTo(value) < 0;

    /// <summary>Whether the whole interval lies above the value.</summary>
    public static bool operator >(Interval<T> interval, T value) => interval.Min.CompareTo(value) > 0;

    /// <summary>Whether the value lies below the whole interval.</summary>
    public static bool operator <(T value, Interval<T> interval) => interval > value;

    /// <summary>Whether the value lies above the whole interval.</summary>
    public static bool operator >(T value, Interval<T> interval) => interval < value;

    /// <summary>Whether the element lies in the interval, ends included.</summary>
    public bool Contains(T element) => Min.CompareTo(element) <= 0 && element.CompareTo(Max) <= 0;
}
