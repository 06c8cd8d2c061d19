namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step whose items wait in a queue for their turn.</summary>
/// <typeparam name="TIn">The type of the items it receives.</typeparam>
/// <typeparam name="TOut">The type of the items it hands on.</typeparam>
public abstract class PipelineWorker<TIn, TOut> : PipelineBase<TOut>, IItemReceiver<TIn>
{
    private readonly Queue<TIn> queue = new();

    /// <summary>Whether items wait.</summary>
    public bool HasWaitingItems => queue.Count > 0;

    /// <summary>How many items wait.</summary>
    public int WaitingItemCount => queue.Count;

    /// <inheritdoc/>
    public virtual void AddItem(TIn item) => queue.Enqueue(item);

    /// <summary>Takes the item that has waited longest.</summary>
    protected TIn GetNextItem() => queue.Dequeue();
}
