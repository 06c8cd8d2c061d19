using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections.Models;
using BrassKey.Tools.Math;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>
/// Gives each object the simplest solid shape that fits its mesh, in place of those it has: a box where the mesh is one, or
/// else the mesh itself. An object without a mesh loses its solid shape, which the log tells.
/// </summary>
public sealed class AddCollider : PipelineItemWorker<SceneObject>
{
    /// <summary>The part of its bounding box that a mesh may leave out and still count as a box.</summary>
    private const float BoxPrecision = 0.01f;

    /// <inheritdoc/>
    protected override void WorkOnItem(SceneObject? item)
    {
        if (item.Gone()) return;
        KilnObjectUtil.RemoveComponents<Collider>(item);
        if (item.Get<MeshFilter>() is not { } filter)
        {
            Log.Warning("Item has no mesh filter, can't generate a collider without mesh.");
            return;
        }

        switch (filter.SharedMesh)
        {
            case []:
                Log.Warning("There is no mesh defined in the item, can't generate a collider without mesh.");
                break;
            case [var mesh] when MeshUtil.IsCuboid(mesh.Vertices, mesh.Triangles, BoxPrecision):
                var bounds = VectorUtil.Bounds(mesh.Vertices);
                var box = item.Add<BoxCollider>();
                box.Center = bounds.Center;
                box.Size = bounds.Size;
                break;
            case var parts:
                var collider = item.Add<MeshCollider>();
                collider.SharedMesh = parts;
                collider.IsConvex = parts is [var single] && MeshUtil.IsConvex(single.Vertices, single.Triangles);
                break;
        }
    }
}
