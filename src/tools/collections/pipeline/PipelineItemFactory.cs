namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that makes a new item of each item.</summary>
/// <typeparam name="TIn">The type of the items it receives.</typeparam>
/// <typeparam name="TOut">The type of the items it makes.</typeparam>
public abstract class PipelineItemFactory<TIn, TOut> : PipelineWorker<TIn, TOut>
{
    /// <inheritdoc/>
    public override bool ProcessNextItem()
    {
        if (!HasWaitingItems) return false;
        PassOn(GetItem(GetNextItem()));
        return true;
    }

    /// <summary>Makes the new item.</summary>
    protected abstract TOut GetItem(TIn item);
}
