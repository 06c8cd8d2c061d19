namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>The step that collects what comes out of a pipeline.</summary>
/// <typeparam name="T">The type of the items.</typeparam>
public sealed class PipelineEnd<T> : IItemReceiver<T>
{
    private readonly List<T> collected = [];

    /// <summary>The items received since the last <see cref="Initialize"/>, in the order they came.</summary>
    public IReadOnlyList<T> Collected => collected.AsReadOnly();

    /// <inheritdoc/>
    public void AddItem(T item) => collected.Add(item);

    /// <summary>Forgets what was collected.</summary>
    public void Initialize() => collected.Clear();

    /// <summary>Always false: items are collected as they come.</summary>
    public bool ProcessNextItem() => false;
}
