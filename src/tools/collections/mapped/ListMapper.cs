namespace BrassKey.Tools.Collections.Mapped;

/// <summary>
/// A live view of a list: each element is mapped at the moment it is read. Elements can be removed through the view,
/// and with a reverse mapping also added, inserted and replaced.
/// </summary>
/// <typeparam name="TIn">The source's elements.</typeparam>
/// <typeparam name="TOut">The view's elements.</typeparam>
public class ListMapper<TIn, TOut> : CollectionMapper<TIn, TOut>, IList<TOut>
{
    private readonly IList<TIn> source;

    /// <inheritdoc cref="CollectionMapper{TIn, TOut}(ICollection{TIn}, Func{TIn, TOut}, Func{TOut, TIn})"/>
    public ListMapper(IList<TIn> source, Func<TIn, TOut> mapping, Func<TOut, TIn>? reverseMapping = null)
        : base(source, mapping, reverseMapping) =>
        this.source = source;

    /// <summary>The element at an index. Replacing it needs a reverse mapping.</summary>
    /// <exception cref="NotSupportedException">An element is replaced without a reverse mapping.</exception>
    public TOut this[int index]
    {
        get => Mapping(source[index]);
        set => source[index] = ToSource(value);
    }

    /// <inheritdoc/>
    public int IndexOf(TOut item)
    {
        if (ReverseMapping is not null) return source.IndexOf(ReverseMapping(item));
        for (var i = 0; i < source.Count; i++)
        {
            if (AreEqual(Mapping(source[i]), item)) return i;
        }

        return -1;
    }

    /// <summary>Inserts an element into the source.</summary>
    /// <exception cref="NotSupportedException">There is no reverse mapping.</exception>
    public void Insert(int index, TOut item) => source.Insert(index, ToSource(item));

    /// <summary>Removes an element from the source.</summary>
    public void RemoveAt(int index) => source.RemoveAt(index);

    /// <inheritdoc/>
    public override bool Contains(TOut item) => IndexOf(item) >= 0;

    /// <inheritdoc/>
    public override bool Remove(TOut item)
    {
        var index = IndexOf(item);
        if (index < 0) return false;
        source.RemoveAt(index);
        return true;
    }
}
