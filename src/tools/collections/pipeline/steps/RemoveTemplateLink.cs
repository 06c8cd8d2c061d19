using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>
/// Detaches objects from the templates they were made of where a program for authors keeps them attached. In the game
/// objects are copies anyway: here all of them go on unchanged, so that the same pipeline serves both.
/// </summary>
public sealed class RemoveTemplateLink : PipelineItemWorker<SceneObject>
{
    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject item)
    {
    }
}
