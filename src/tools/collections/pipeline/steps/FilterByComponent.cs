using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Lets the objects through that have a component of a type.</summary>
/// <typeparam name="T">The type of the component.</typeparam>
public sealed class FilterByComponent<T> : PipelineFilter<SceneObject> where T : Component
{
    /// <inheritdoc/>
    protected override bool Test(SceneObject? item) => !item.Gone() && item.Get<T>() is not null;
}
