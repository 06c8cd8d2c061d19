namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>
/// A list of listeners that may be added and removed at any time, also by a listener that is being called: changes are
/// applied when the next pass begins. The same method of the same object is the same listener. Removing one may change the
/// order of the others.
/// </summary>
/// <typeparam name="TListener">The delegate type of the listeners.</typeparam>
public abstract class CallControllerBase<TListener> where TListener : Delegate
{
    private readonly List<TListener> itemsToAdd = [];
    private readonly List<TListener> itemsToRemove = [];
    private readonly List<TListener> activeItems = new(64);

    private protected CallControllerBase()
    {
    }

    /// <summary>
    /// The number of listeners after the changes that wait. It takes every waiting change at its word, so it is exact once
    /// a pass has begun.
    /// </summary>
    public int Count => activeItems.Count + itemsToAdd.Count - itemsToRemove.Count;

    /// <summary>Lets the listener be called from the next pass on.</summary>
    /// <exception cref="ArgumentNullException"><paramref name="listener"/> is null.</exception>
    public void AddListener(TListener listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        itemsToRemove.Remove(listener);
        if (!itemsToAdd.Contains(listener)) itemsToAdd.Add(listener);
    }

    /// <summary>Lets the listener no longer be called from the next pass on.</summary>
    /// <exception cref="ArgumentNullException"><paramref name="listener"/> is null.</exception>
    public void RemoveListener(TListener listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        itemsToAdd.Remove(listener);
        if (!itemsToRemove.Contains(listener)) itemsToRemove.Add(listener);
    }

    /// <summary>Whether the next pass will call the listener.</summary>
    public bool ContainsListener(TListener? listener) =>
        listener is not null
        && (itemsToAdd.Contains(listener) || (!itemsToRemove.Contains(listener) && activeItems.Contains(listener)));

    /// <summary>Removes all listeners at once.</summary>
    public void Clear()
    {
        itemsToAdd.Clear();
        itemsToRemove.Clear();
        activeItems.Clear();
    }

    /// <summary>Applies the waiting changes and gives the listeners to call. The list can shrink while they are called.</summary>
    private protected List<TListener> BeginPass()
    {
        foreach (var listener in itemsToRemove)
        {
            var index = activeItems.IndexOf(listener);
            if (index < 0) continue;
            activeItems[index] = activeItems[^1];
            activeItems.RemoveAt(activeItems.Count - 1);
        }

        itemsToRemove.Clear();
        foreach (var listener in itemsToAdd)
        {
            if (!activeItems.Contains(listener)) activeItems.Add(listener);
        }

        itemsToAdd.Clear();
        return activeItems;
    }
}
