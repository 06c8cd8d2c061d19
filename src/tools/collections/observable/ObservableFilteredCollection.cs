using System.Collections;
using System.Collections.Specialized;
using System.ComponentModel;

namespace BrassKey.Tools.Collections.Observable;

/// <summary>
/// A live view of the elements that pass a filter, in the order in which they came to pass. It follows additions, removals
/// and resets of a source that reports them, and elements that report changes of their properties. Changes made through
/// the view go to the source. Replacing and moving elements in the source leave the view as it is.
/// </summary>
/// <typeparam name="T">The type of the elements.</typeparam>
public class ObservableFilteredCollection<T> : ICollection<T>, INotifyCollectionChanged, INotifyPropertyChanged
{
    private static readonly bool IsItemObservable = typeof(INotifyPropertyChanged).IsAssignableFrom(typeof(T));

    private readonly ICollection<T> source;
    private readonly IFilter<T> filter;
    private readonly string[] usedProperties;
    private readonly List<T> data = [];

    /// <summary>The elements whose properties are followed, the hidden ones included, once for each place in the source.</summary>
    private readonly List<INotifyPropertyChanged> watched = [];

    private bool ignoreChange;

    /// <summary>Makes a view of the elements that pass now, and follows the source from then on.</summary>
    /// <param name="source">The collection to show and to change.</param>
    /// <param name="filter">Decides which elements are visible.</param>
    /// <param name="usedProperties">
    /// The properties that the filter reads: a change of another one is no reason to ask it again. None means all.
    /// </param>
    /// <exception cref="ArgumentNullException"><paramref name="source"/> or <paramref name="filter"/> is null.</exception>
    public ObservableFilteredCollection(ICollection<T> source, IFilter<T> filter, params string[]? usedProperties)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(filter);
        this.source = source;
        this.filter = filter;
        this.usedProperties = usedProperties ?? [];
        Fill();
        if (source is INotifyCollectionChanged observable) observable.CollectionChanged += Follow;
    }

    /// <inheritdoc cref="ObservableFilteredCollection{T}(ICollection{T}, IFilter{T}, string[])"/>
    public ObservableFilteredCollection(ICollection<T> source, Func<T, bool> filter, params string[]? usedProperties)
        : this(source, new FuncFilter(filter), usedProperties)
    {
    }

    /// <inheritdoc/>
    public event NotifyCollectionChangedEventHandler? CollectionChanged;

    /// <inheritdoc/>
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>The number of visible elements.</summary>
    public int Count => data.Count;

    /// <summary>Always false.</summary>
    public bool IsReadOnly => false;

    /// <summary>Adds an element to the source. It becomes visible if it passes the filter.</summary>
    public void Add(T item)
    {
        var before = source.Count;
        ChangeSource(() => source.Add(item));
        // A set has it already, or another view hides it for now.
        if (source.Count == before) return;
        Watch(item);
        if (!filter.Filter(item)) return;
        data.Add(item);
        Report(new(NotifyCollectionChangedAction.Add, item));
    }

    /// <summary>Removes a visible element from the source; false when there is none, even if the source has a hidden one.</summary>
    public bool Remove(T item)
    {
        var index = data.IndexOf(item);
        if (index < 0) return false;
        // The caller's may be another one that is only equal to it.
        var known = data[index];
        ChangeSource(() => source.Remove(known));
        data.RemoveAt(index);
        Release(known);
        Report(new(NotifyCollectionChangedAction.Remove, known, index));
        return true;
    }

    /// <summary>Removes the visible elements from the source and leaves the hidden ones there.</summary>
    public void Clear()
    {
        var removed = 0;
        try
        {
            ChangeSource(() =>
            {
                for (; removed < data.Count; removed++) source.Remove(data[removed]);
            });
        }
        finally
        {
            foreach (var item in data.Take(removed)) Release(item);
            data.RemoveRange(0, removed);
        }

        Report(new(NotifyCollectionChangedAction.Reset));
    }

    /// <summary>Whether the element is visible.</summary>
    public bool Contains(T item) => data.Contains(item);

    /// <summary>Copies the visible elements.</summary>
    public void CopyTo(T[] array, int arrayIndex) => data.CopyTo(array, arrayIndex);

    /// <inheritdoc/>
    public IEnumerator<T> GetEnumerator() => data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Tells the listeners about a change. When one of them fails, all are told to read the view anew, so that none is left
    /// with half of it.
    /// </summary>
    protected virtual void OnCollectionChanged(NotifyCollectionChangedEventArgs change)
    {
        try
        {
            CollectionChanged?.Invoke(this, change);
        }
        catch (Exception)
        {
            CollectionChanged?.Invoke(this, new(NotifyCollectionChangedAction.Reset));
        }
    }

    /// <summary>Tells the listeners about a changed property of the view.</summary>
    protected virtual void OnPropertyChanged(string propertyName) => PropertyChanged?.Invoke(this, new(propertyName));

    private void Report(NotifyCollectionChangedEventArgs change)
    {
        OnCollectionChanged(change);
        OnPropertyChanged(nameof(Count));
    }

    private void Fill()
    {
        foreach (var item in source)
        {
            if (filter.Filter(item)) data.Add(item);
            Watch(item);
        }
    }

    /// <summary>The view already knows what it does to the source, so it must not follow the report of it.</summary>
    private void ChangeSource(Action change)
    {
        ignoreChange = true;
        try
        {
            change();
        }
        finally
        {
            ignoreChange = false;
        }
    }

    private void Follow(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (ignoreChange) return;
        switch (change.Action)
        {
            case NotifyCollectionChangedAction.Add:
                FollowItems(change, change.NewItems!, Admit);
                break;
            case NotifyCollectionChangedAction.Remove:
                FollowItems(change, change.OldItems!, Dismiss);
                break;
            case NotifyCollectionChangedAction.Reset:
                foreach (var item in watched) item.PropertyChanged -= Retest;
                watched.Clear();
                data.Clear();
                Fill();
                Report(change);
                break;
        }
    }

    /// <param name="change">What the source reported.</param>
    /// <param name="items">The elements it is about.</param>
    /// <param name="isVisible">Follows one element, and says whether the view changed.</param>
    private void FollowItems(NotifyCollectionChangedEventArgs change, IList items, Func<T, bool> isVisible)
    {
        var visible = items.Cast<T>().Where(isVisible).ToList();
        if (visible.Count > 0) Report(visible.Count == items.Count ? change : new(change.Action, visible));
    }

    private bool Admit(T item)
    {
        Watch(item);
        if (!filter.Filter(item)) return false;
        data.Add(item);
        return true;
    }

    private bool Dismiss(T item)
    {
        Release(item);
        return data.Remove(item);
    }

    private void Watch(T item)
    {
        if (!IsItemObservable || item is not INotifyPropertyChanged observable) return;
        observable.PropertyChanged += Retest;
        watched.Add(observable);
    }

    private void Release(T item)
    {
        var index = WatchedIndex(item);
        if (index < 0) return;
        watched[index].PropertyChanged -= Retest;
        watched.RemoveAt(index);
    }

    private int WatchedIndex(object? item) => watched.FindIndex(known => ReferenceEquals(known, item));

    private void Retest(object? sender, PropertyChangedEventArgs change)
    {
        if (sender is not T item) return;
        var matters = usedProperties.Length == 0 || string.IsNullOrEmpty(change.PropertyName) || usedProperties.Contains(change.PropertyName);
        // Whoever heard of the change first may have taken the element away because of it.
        if (!matters || WatchedIndex(item) < 0) return;

        var passes = filter.Filter(item);
        if (passes == data.Contains(item)) return;
        if (passes) data.Add(item);
        else data.Remove(item);
        Report(new(passes ? NotifyCollectionChangedAction.Add : NotifyCollectionChangedAction.Remove, item));
    }

    private sealed class FuncFilter : IFilter<T>
    {
        private readonly Func<T, bool> function;

        public FuncFilter(Func<T, bool> function)
        {
            ArgumentNullException.ThrowIfNull(function);
            this.function = function;
        }

        public bool Filter(T item) => function(item);
    }
}
