using System.Collections;

namespace BrassKey.Tools.Collections.Mapped;

/// <summary>A live view of a sequence: each element is mapped at the moment it is read.</summary>
/// <typeparam name="TIn">The source's elements.</typeparam>
/// <typeparam name="TOut">The view's elements.</typeparam>
public class EnumerableMapper<TIn, TOut> : IEnumerable<TOut>
{
    private readonly IEnumerable<TIn> source;

    /// <summary>Makes a view of <paramref name="source"/>.</summary>
    /// <exception cref="ArgumentNullException">An argument is null.</exception>
    public EnumerableMapper(IEnumerable<TIn> source, Func<TIn, TOut> mapping)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(mapping);
        this.source = source;
        Mapping = mapping;
    }

    /// <summary>Makes an element of the view. A new mapping holds from the next element read on.</summary>
    /// <exception cref="ArgumentNullException">The value is null.</exception>
    public Func<TIn, TOut> Mapping
    {
        get;
        set => field = value ?? throw new ArgumentNullException(null, "The mapping must not be null.");
    }

    /// <inheritdoc/>
    public IEnumerator<TOut> GetEnumerator()
    {
        foreach (var item in source) yield return Mapping(item);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
