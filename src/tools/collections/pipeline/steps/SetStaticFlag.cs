using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>
/// Marks objects as never moving where a program for authors keeps such marks. The game itself has none: here all objects
/// go on unchanged, so that the same pipeline serves both.
/// </summary>
/// <param name="flag">Whether the objects never move.</param>
public sealed class SetStaticFlag(bool flag) : PipelineItemWorker<SceneObject>
{
    /// <summary>Whether the objects never move.</summary>
    public bool Flag => flag;

    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject item)
    {
    }
}
