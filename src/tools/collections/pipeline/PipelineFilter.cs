namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that hands on the items that pass a test and drops the others.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public abstract class PipelineFilter<T> : PipelineWorker<T, T>
{
    /// <inheritdoc/>
    public override bool ProcessNextItem()
    {
        if (!HasWaitingItems) return false;
        var item = GetNextItem();
        if (Test(item)) PassOn(item);
        return true;
    }

    /// <summary>Whether the item goes on.</summary>
    protected abstract bool Test(T item);
}
