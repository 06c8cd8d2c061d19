using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Brings every active object that the scene holds when the run begins.</summary>
public sealed class SceneObjectCollector : PipelineStart<SceneObject>
{
    private readonly List<SceneObject> allSceneObjects = [];
    private int index;

    /// <summary>How many objects are still to come.</summary>
    public int AmountLeft => allSceneObjects.Count - index;

    /// <summary>Notes the objects of the scene as it is now.</summary>
    public override void Initialize()
    {
        allSceneObjects.Clear();
        index = 0;
        AddBelow(Stage.Current.Root);
    }

    /// <inheritdoc/>
    public override bool HasItems() => AmountLeft > 0;

    /// <inheritdoc/>
    public override SceneObject GetNextItem() => allSceneObjects[index++];

    private void AddBelow(SceneObject parent)
    {
        foreach (var child in parent.Children)
        {
            if (!child.Active) continue;
            allSceneObjects.Add(child);
            AddBelow(child);
        }
    }
}
