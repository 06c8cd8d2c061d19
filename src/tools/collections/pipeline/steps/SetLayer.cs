using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections.Models;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Puts objects into a layer.</summary>
/// <param name="layerName">The name of the layer.</param>
public sealed class SetLayer(string? layerName) : PipelineItemWorker<SceneObject>
{
    private string layer = string.Empty;

    /// <summary>Makes the step for a layer that is known by its number.</summary>
    public SetLayer(int layer)
        : this(Layers.Current[layer])
    {
    }

    /// <summary>Looks the layer up.</summary>
    /// <exception cref="ArgumentException">The name is missing, or no layer has it.</exception>
    public override void Initialize()
    {
        base.Initialize();
        if (string.IsNullOrEmpty(layerName)) throw new ArgumentException("The layer name cannot be null or empty.");
        if (Layers.Current.NumberOf(layerName) < 0) throw new ArgumentException("There is no layer with the given layer name.");
        layer = layerName;
    }

    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject item) => item.Tag = layer;
}
