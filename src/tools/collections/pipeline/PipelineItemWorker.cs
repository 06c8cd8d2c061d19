namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that does something with each item and hands it on.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public abstract class PipelineItemWorker<T> : PipelineWorker<T, T>
{
    /// <inheritdoc/>
    public override bool ProcessNextItem()
    {
        if (!HasWaitingItems) return false;
        var item = GetNextItem();
        WorkOnItem(item);
        PassOn(item);
        return true;
    }

    /// <summary>Does the step's work on an item.</summary>
    protected abstract void WorkOnItem(T item);
}
