using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>What the objects of the running sub-scene mean for the floor.</summary>
public abstract partial class PathFinder
{
    private RectTransform scenePlane = null!;

    /// <summary>Things that stand on the floor, by their rectangles: the detective is drawn before or behind them.</summary>
    private QuadTree<VoTrigger> voTriggerTree = new(0, 0, default);

    /// <summary>Things that can be walked to, by the places where such a walk ends.</summary>
    private QuadTree<VoTrigger> stTriggerTree = new(0, 0, default);

    /// <summary>Reads the floor of the sub-scene that is active now.</summary>
    /// <returns>The door by which one comes in, unless something else was said.</returns>
    public VoTrigger? Init(RectTransform sceneRect)
    {
        KillAction();
        if (_Grids.Length == 0)
        {
            scenePlane = sceneRect;
            CreatGrid(SceneArea);
        }

        return SpawnRoadBlcok();
    }

    /// <summary>Reads the floor again after things were moved, shown or hidden.</summary>
    public void RefreshRoadBlocks() => SpawnRoadBlcok();

    private Quad SceneArea => new(scenePlane.LocalMin.X, scenePlane.LocalMin.Y, scenePlane.LocalMax.X, scenePlane.LocalMax.Y);

    private VoTrigger? SpawnRoadBlcok()
    {
        ClearFloor();
        voTriggerTree = new(width * height, 0, SceneArea);
        stTriggerTree = new(width * height, 0, SceneArea);
        VoTrigger? entrance = null;
        foreach (var trigger in scenePlane.Object.AllBelow<VoTrigger>())
        {
            var place = ScenePlace(trigger.Rect);
            var rect = trigger.Rect;
            if (trigger.sceneTrigger)
                stTriggerTree.Insert(trigger, ArrivalArea(place, rect.Size * rect.Scale, trigger.stOffSet, trigger.stDir));
            if (trigger.pathLink && !string.IsNullOrEmpty(trigger.plKey)) LinkFloor(trigger.plKey, place + trigger.plOffSet);
            if (trigger.roadBlock)
            {
                BlockFloor(RoadBlockArea(place, rect.Rotation, rect.Scale, trigger.rbOffSet, trigger.rbSize));
                voTriggerTree.Insert(trigger, Quad.Around(place, rect.Size / 2));
            }

            if (trigger.door) entrance = trigger;
        }

        return entrance;
    }

    private Vector2 ScenePlace(RectTransform rect) => scenePlane.ToLocal(rect.WorldPosition);
}
