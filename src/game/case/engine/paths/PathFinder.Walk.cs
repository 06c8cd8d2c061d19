using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Leads the detective over the floor.</summary>
public abstract partial class PathFinder
{
    /// <summary>Frames between two looks at who stands in front of whom.</summary>
    private const int FrameLimit = 6;

    private readonly List<VoTrigger> stCollisions = [];
    private TargetCtrl tarRect = null!;
    private Sequence? tarTweener;
    private int frameCount;

    /// <summary>Whether the detective is on the way.</summary>
    public bool Moving => tarTweener is { IsAlive: true };

    /// <summary>Sends the detective somewhere. A place that can't be reached changes nothing, also not the walk under way.</summary>
    /// <param name="desPos">The place in the world.</param>
    /// <param name="tarTran">The detective.</param>
    /// <param name="offset">From there to where she is to stand, in scene units.</param>
    /// <param name="call">Runs on arrival; a walk over bare floor tells what it happened to end at.</param>
    /// <param name="stDir">Where she looks then.</param>
    /// <param name="sceneTarget">The walk has an object as its aim.</param>
    /// <returns>Whether a walk begins.</returns>
    public bool PointDown(
        Vector2 desPos, TargetCtrl tarTran, Vector2 offset, Action<VoTrigger?>? call, SceneTargetDir stDir, bool sceneTarget)
    {
        tarRect = tarTran;
        // Things have come and gone since she last walked.
        RefreshRoadBlocks();
        var end = scenePlane.ToLocal(desPos) + offset;
        var start = ScenePlace(tarTran.Rect);
        if (quadTree.SearchPoint(end) is not { } endCell) return false;
        var startCell = quadTree.SearchPoint(start);
        if (startCell is { walkable: false })
        {
            startCell = FindNearest(startCell, endCell);
            if (startCell is null) return false;
            start = startCell.position;
        }

        if (!endCell.walkable)
        {
            // Behind things there may be floor to which nobody comes.
            if (FindNearest(endCell, endCell, startCell is null ? null : ReachedFrom(startCell)) is not { } free) return false;
            endCell = free;
            end = free.position;
        }

        if (startCell is null)
        {
            Log.Error($"The detective stood outside the floor at {start} and was put back.");
            KillAction();
            Place(endCell.position);
            tarTran.Object.ToFront();
            MoveCompletedCall(call, stDir, sceneTrigger: true);
            return false;
        }

        if (FindWay(startCell, start, endCell, end) is not { } way) return false;
        Walk(way, () => MoveCompletedCall(call, stDir, sceneTarget));
        return true;
    }

    /// <summary>Ends the walk where the detective is. Nobody hears of an arrival.</summary>
    public void KillAction()
    {
        tarTweener?.Kill();
        tarTweener = null;
    }

    public void OnUpdate()
    {
        if (!Moving || ++frameCount < FrameLimit) return;
        frameCount = 0;
        ChangePlayerLayer(tarRect);
    }

    /// <summary>The points to walk through, cut where a link carries the detective over; null when there is no way.</summary>
    private Vector2[][]? FindWay(Grid startCell, Vector2 start, Grid endCell, Vector2 end)
    {
        if (startCell == endCell) return [[start, end]];
        (startNode, endNode) = (startCell, endCell);
        FindPath();
        if (pathList.Count == 0) return null;
        Vector2[][] way = [.. pathList.Select(cells => cells.Select(cell => cell.position).ToArray())];
        way[0][0] = start;
        return way;
    }

    private void Walk(Vector2[][] way, Action arrived)
    {
        KillAction();
        Place(way[0][0]);
        frameCount = 0;
        var speed = DecodeCommon.MoveSpeed();
        var walk = tarTweener = Sequence.Create(tarRect.Object);
        foreach (var points in way)
        {
            var line = new PathLine(points);
            // Each piece begins at its own first point, so a link is crossed at once.
            var piece = Tween.Path(tarRect.Object, line, line.Length / speed, Place).OnPoint(index =>
            {
                if (index < points.Length - 1) tarRect.FaceStep(points[index + 1] - points[index]);
            });
            walk.Append(piece.SetEase(Ease.Linear));
        }

        walk.OnComplete(arrived);
    }

    private void Place(Vector2 scenePoint) => tarRect.Rect.WorldPosition = scenePlane.ToWorld(scenePoint);

    private void MoveCompletedCall(Action<VoTrigger?>? call, SceneTargetDir stDir, bool sceneTrigger)
    {
        // The last steps may have led past something, also past what came on the way, and here she stays.
        RefreshRoadBlocks();
        ChangePlayerLayer(tarRect);
        var met = sceneTrigger ? null : TriggerAt(ScenePlace(tarRect.Rect));
        tarRect.Face(met?.stDir ?? stDir);
        call?.Invoke(met);
    }

    /// <summary>What a walk over the floor ended at. Of several things the one counts whose stand point is nearest.</summary>
    private VoTrigger? TriggerAt(Vector2 place)
    {
        stTriggerTree.SearchPoint(place, stCollisions);
        return stCollisions
            .Where(trigger => trigger.thisGraphic is { Touch: true })
            .Reverse()
            .MinBy(trigger => Vector2.Distance(ScenePlace(trigger.Rect) + trigger.stOffSet, place));
    }
}
