namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that brings the items into the pipeline.</summary>
/// <typeparam name="TOut">The type of the items.</typeparam>
public abstract class PipelineStart<TOut> : PipelineBase<TOut>
{
    /// <inheritdoc/>
    public override bool ProcessNextItem()
    {
        if (!HasItems()) return false;
        PassOn(GetNextItem());
        return true;
    }

    /// <summary>The next item. Only called while <see cref="HasItems"/> is true.</summary>
    public abstract TOut GetNextItem();

    /// <summary>Whether there are items left.</summary>
    public abstract bool HasItems();
}
