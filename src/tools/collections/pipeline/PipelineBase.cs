namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that hands each item it is done with to all its follow-up steps.</summary>
/// <typeparam name="TOut">The type of the items it hands on.</typeparam>
public abstract class PipelineBase<TOut> : IPipelineNode
{
    private readonly List<IItemReceiver<TOut>> outputs = [];

    /// <summary>The steps that receive the items, in the order they were attached.</summary>
    public IReadOnlyList<IItemReceiver<TOut>> FollowupSteps => outputs.AsReadOnly();

    /// <summary>Attaches a follow-up step. Null and steps that are attached already change nothing.</summary>
    public void AddFollowupStep(IItemReceiver<TOut>? next)
    {
        if (next is not null && !outputs.Contains(next)) outputs.Add(next);
    }

    /// <summary>Detaches a follow-up step, if it is attached.</summary>
    public void RemoveFollowupStep(IItemReceiver<TOut>? next)
    {
        if (next is not null) outputs.Remove(next);
    }

    /// <inheritdoc/>
    public virtual void Initialize()
    {
    }

    /// <inheritdoc/>
    public abstract bool ProcessNextItem();

    /// <summary>Hands an item to every follow-up step.</summary>
    protected void PassOn(TOut item)
    {
        // A receiver may detach itself when it has what it wants, and the others get the item all the same.
        foreach (var output in outputs.ToArray()) output.AddItem(item);
    }
}
