using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections.Models;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Gives all objects that show a mesh the same materials.</summary>
public sealed class SetMaterial : PipelineItemWorker<SceneObject>
{
    private readonly string[]? materialPaths;
    private Material?[] materials = [];

    /// <summary>Makes the step with ready materials; null stands for none.</summary>
    public SetMaterial(Material?[]? materials) => this.materials = materials ?? [];

    /// <summary>Makes the step with materials of the content folder, which are loaded when the run begins; null stands for none.</summary>
    public SetMaterial(string[]? materialPaths) => this.materialPaths = materialPaths ?? [];

    /// <summary>Loads the materials that are known by their paths. One that isn't there stays empty.</summary>
    public override void Initialize()
    {
        base.Initialize();
        if (materialPaths is null) return;
        MaterialReader.Register();
        materials = [.. materialPaths.Select(path => AssetLibrary.Current.Load<Material>(path))];
    }

    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject? item)
    {
        if (item?.Get<MeshRenderer>() is { } renderer) renderer.SharedMaterials = materials;
    }
}
