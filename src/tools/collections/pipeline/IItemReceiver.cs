namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step that others hand items to.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public interface IItemReceiver<in T> : IPipelineNode
{
    /// <summary>Hands the step an item, to be handled when its turn comes.</summary>
    void AddItem(T item);
}
