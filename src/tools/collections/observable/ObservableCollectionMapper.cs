using System.Collections;
using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace BrassKey.Tools.Collections.Observable;

/// <summary>
/// Keeps one object of its own for every element of an observable list, in the list's order. It follows its source for
/// its whole life, and reports its changes one element at a time.
/// </summary>
/// <typeparam name="TSource">The source's elements.</typeparam>
/// <typeparam name="TTarget">The objects made for them.</typeparam>
public sealed class ObservableCollectionMapper<TSource, TTarget> : IReadOnlyList<TTarget>, INotifyCollectionChanged
{
    private readonly IList<TSource> source;
    private readonly Func<TSource, TTarget> factory;
    private readonly Action<TTarget> removeAction;
    private readonly ObservableCollection<TTarget> target;

    /// <summary>Makes the objects for all present elements and follows the source from then on.</summary>
    /// <param name="source">The list to follow, such as an <see cref="ObservableCollection{T}"/>.</param>
    /// <param name="newItemFactory">Makes the object for an element.</param>
    /// <exception cref="ArgumentNullException">An argument is null.</exception>
    /// <exception cref="ArgumentException"><paramref name="source"/> doesn't report its changes.</exception>
    public ObservableCollectionMapper(IList<TSource> source, Func<TSource, TTarget> newItemFactory)
        : this(source, newItemFactory, _ => { })
    {
    }

    /// <inheritdoc cref="ObservableCollectionMapper{TSource, TTarget}(IList{TSource}, Func{TSource, TTarget})"/>
    /// <param name="removeAction">Is handed every object that leaves, before it leaves.</param>
    public ObservableCollectionMapper(IList<TSource> source, Func<TSource, TTarget> newItemFactory, Action<TTarget> removeAction)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(newItemFactory);
        if (source is not INotifyCollectionChanged observable)
            throw new ArgumentException($"The source must implement {nameof(INotifyCollectionChanged)}.", nameof(source));

        ArgumentNullException.ThrowIfNull(removeAction);
        this.source = source;
        this.removeAction = removeAction;
        factory = newItemFactory;
        target = new ObservableCollection<TTarget>(source.Select(newItemFactory));
        observable.CollectionChanged += Follow;
    }

    /// <inheritdoc/>
    public event NotifyCollectionChangedEventHandler? CollectionChanged
    {
        add => target.CollectionChanged += value;
        remove => target.CollectionChanged -= value;
    }

    /// <inheritdoc/>
    public int Count => target.Count;

    /// <inheritdoc/>
    public TTarget this[int index] => target[index];

    /// <inheritdoc/>
    public IEnumerator<TTarget> GetEnumerator() => target.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void Follow(object? sender, NotifyCollectionChangedEventArgs change)
    {
        switch (change.Action)
        {
            case NotifyCollectionChangedAction.Add when change.NewStartingIndex >= 0:
                Insert(change.NewItems!, 0, change.NewStartingIndex);
                break;
            case NotifyCollectionChangedAction.Remove when change.OldStartingIndex >= 0:
                Remove(change.OldStartingIndex, change.OldItems!.Count);
                break;
            case NotifyCollectionChangedAction.Replace when change.OldStartingIndex >= 0:
                Replace(change.OldStartingIndex, change.OldItems!.Count, change.NewItems!);
                break;
            case NotifyCollectionChangedAction.Move when change.OldStartingIndex >= 0 && change.NewStartingIndex >= 0:
                Move(change.OldStartingIndex, change.NewStartingIndex, change.OldItems!.Count);
                break;
            default:
                // A reset, or a change that doesn't say where it happened.
                Rebuild();
                break;
        }
    }

    private void Insert(IList items, int first, int index)
    {
        for (var i = first; i < items.Count; i++) target.Insert(index++, factory((TSource)items[i]!));
    }

    private void Remove(int index, int count)
    {
        for (var i = index + count - 1; i >= index; i--)
        {
            removeAction(target[i]);
            target.RemoveAt(i);
        }
    }

    private void Replace(int index, int oldCount, IList items)
    {
        var common = int.Min(oldCount, items.Count);
        for (var i = 0; i < common; i++)
        {
            removeAction(target[index + i]);
            target[index + i] = factory((TSource)items[i]!);
        }

        Remove(index + common, oldCount - common);
        Insert(items, common, index + common);
    }

    private void Move(int from, int to, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Moving up, each element leaves from the same place and pushes those before it down into theirs.
            if (to > from) target.Move(from, to + count - 1);
            else target.Move(from + i, to + i);
        }
    }

    private void Rebuild()
    {
        CollectionUtil.ForAll(target, removeAction);
        target.Clear();
        foreach (var item in source) target.Add(factory(item));
    }
}
