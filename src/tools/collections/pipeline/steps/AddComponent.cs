using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Adds a new component to each object, also when it has such a one.</summary>
/// <typeparam name="T">The type of the component.</typeparam>
public sealed class AddComponent<T> : PipelineItemWorker<SceneObject> where T : Component, new()
{
    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject? item)
    {
        if (!item.Gone()) item.Add<T>();
    }
}
