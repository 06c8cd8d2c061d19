using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Takes every component of a type off each object.</summary>
/// <typeparam name="T">The type of the components.</typeparam>
public sealed class RemoveComponents<T> : PipelineItemWorker<SceneObject> where T : Component
{
    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject? item)
    {
        if (!item.Gone()) KilnObjectUtil.RemoveComponents<T>(item);
    }
}
