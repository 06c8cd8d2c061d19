using System.Diagnostics.CodeAnalysis;

namespace BrassKey.Tools.Collections.Mapped;

/// <summary>
/// A live view of a collection: each element is mapped at the moment it is read. Elements can be removed through the
/// view, and with a reverse mapping also added.
/// </summary>
/// <typeparam name="TIn">The source's elements.</typeparam>
/// <typeparam name="TOut">The view's elements.</typeparam>
public class CollectionMapper<TIn, TOut> : EnumerableMapper<TIn, TOut>, ICollection<TOut>
{
    private readonly ICollection<TIn> source;
    private Func<TOut, TIn>? reverseMapping;

    /// <summary>Makes a view of <paramref name="source"/>.</summary>
    /// <param name="source">The collection to show and to change.</param>
    /// <param name="mapping">Makes an element of the view.</param>
    /// <param name="reverseMapping">Makes an element of the source; without it nothing can be added.</param>
    /// <exception cref="ArgumentNullException"><paramref name="source"/> or <paramref name="mapping"/> is null.</exception>
    public CollectionMapper(ICollection<TIn> source, Func<TIn, TOut> mapping, Func<TOut, TIn>? reverseMapping = null)
        : base(source, mapping)
    {
        this.source = source;
        this.reverseMapping = reverseMapping;
    }

    /// <summary>Makes an element of the source. Once there it can be replaced, but not taken away.</summary>
    /// <exception cref="ArgumentNullException">The value is null.</exception>
    [DisallowNull]
    public Func<TOut, TIn>? ReverseMapping
    {
        get => reverseMapping;
        set => reverseMapping = value ?? throw new ArgumentNullException(null, "The reverse mapping must not be null.");
    }

    /// <inheritdoc/>
    public int Count => source.Count;

    /// <summary>Whether elements cannot be added. Removing them only needs a source that allows it.</summary>
    public bool IsReadOnly => source.IsReadOnly || reverseMapping is null;

    /// <summary>Adds an element to the source.</summary>
    /// <exception cref="NotSupportedException">There is no reverse mapping.</exception>
    public void Add(TOut item) => source.Add(ToSource(item));

    /// <summary>Empties the source.</summary>
    public void Clear() => source.Clear();

    /// <inheritdoc/>
    public virtual bool Contains(TOut item) =>
        reverseMapping is null ? this.Any(mapped => AreEqual(mapped, item)) : source.Contains(reverseMapping(item));

    /// <inheritdoc/>
    public void CopyTo(TOut[] array, int arrayIndex)
    {
        if (array is null) throw new ArgumentNullException(nameof(array), "Array is null.");
        if (arrayIndex < 0) throw new ArgumentOutOfRangeException(nameof(arrayIndex), "ArrayIndex is less than 0.");
        if (array.Length - arrayIndex < Count)
        {
            throw new ArgumentException(
                "The number of elements in the source collection is greater than the available space from arrayIndex to the end of the destination array.");
        }

        foreach (var item in this) array[arrayIndex++] = item;
    }

    /// <summary>Removes the first element that is equal from the source; false when there is none.</summary>
    public virtual bool Remove(TOut item)
    {
        if (reverseMapping is not null) return source.Remove(reverseMapping(item));
        foreach (var candidate in source)
        {
            if (AreEqual(Mapping(candidate), item)) return source.Remove(candidate);
        }

        return false;
    }

    /// <summary>Whether two elements of the view are the same.</summary>
    protected static bool AreEqual(TOut a, TOut b) => EqualityComparer<TOut>.Default.Equals(a, b);

    /// <summary>The source's element for an element of the view.</summary>
    /// <exception cref="NotSupportedException">There is no reverse mapping.</exception>
    protected TIn ToSource(TOut item) =>
        reverseMapping is not null
            ? reverseMapping(item)
            : throw new NotSupportedException(
                "Adding or replacing items in the mapped collection is not supported unless a reverse mapping is provided.");
}
