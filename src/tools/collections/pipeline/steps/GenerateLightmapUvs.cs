using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>
/// Lays out the surfaces of objects for stored light where a program for authors stores it. The game has no stored light:
/// here all objects go on unchanged, so that the same pipeline serves both.
/// </summary>
public sealed class GenerateLightmapUvs : PipelineItemWorker<SceneObject>
{
    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject item)
    {
    }
}
