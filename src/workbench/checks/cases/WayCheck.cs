/*
 * Rebuilds the walkable floor of each room and tests whether the places of its scene triggers can
 * be reached from the door. Reached collects the cells connected with the door, and Run compares
 * them with the area in which the detective may arrive. Run changes the scene as it goes, in its
 * flags, positions and active rooms, and destroys the root at the end, so the scene is used up
 * afterwards.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Walks every room in thought: from its door the detective must get to everything she can be sent to.</summary>
internal static class WayCheck
{
    public static IEnumerable<string> Run(CaseScene scene)
    {
        if (scene.SubScenes.Count == 0) yield break;
        scene.Root.SetParent(scene.Root.Stage.Root, keepPlace: false);
        // What a result can take away is no obstacle for good.
        var removable = scene.Triggers.SelectMany(CaseScene.Results).SelectMany(result => result.hideItems).ToHashSet();
        // The flags have to be cleared before the first floor is made, as each floor is built once
        // and then only searched.
        foreach (var trigger in scene.RoomTriggers.Where(trigger => trigger.roadBlock && removable.Contains(trigger))) trigger.roadBlock = false;

        var area = scene.Root.Children[0].Rect;
        foreach (var room in scene.SubScenes)
        {
            // Init gets the same area in each round, so the active room is what makes one floor
            // differ from the next.
            foreach (var other in scene.SubScenes) other.Active = other == room;
            var floor = new JPSRoot();
            if (floor.Init(area) is not { } door)
            {
                yield return $"{scene.File}: \"{room.Name}\" has no door: give one trigger \"door\" and a \"doorOffSet\" on the floor.";
                continue;
            }

            var reached = Reached(floor, area.ToLocal(door.Rect.WorldPosition) + door.doorOffSet);
            foreach (var target in room.AllBelow<VoTrigger>(includeInactive: true).Where(trigger => trigger.sceneTrigger))
            {
                // What shows later may come from outside.
                if (!target.Object.Active && target.Object.Get<DoMove_Trigger>() is { } move) target.Rect.AnchoredPosition = new Vector2(move.EndPosition.X, move.EndPosition.Y);
                var place = area.ToLocal(target.Rect.WorldPosition);
                if (floor.quadTree.SearchPoint(place + target.stOffSet) is null)
                    yield return scene.Complain(target, "answers no tap: its \"walk\" ends outside the room.");

                var arrival = PathFinder.ArrivalArea(place, target.Rect.Size * target.Rect.Scale, target.stOffSet, target.stDir);
                // It is enough that the arrival area meets the square of one reached cell; the
                // cell's centre needn't lie in it.
                if (!reached.Any(cell => arrival.Intersects(Quad.Around(cell.position, new Vector2(Grid.Size / 2f)))))
                    yield return scene.Complain(target, "can't be walked to from the door: look at the floor with \"shot case:KEY --marks\", and change where its \"walk\" ends or what \"blocks\" the way.");
            }
        }

        scene.Root.Destroy();
    }

    private static HashSet<Grid> Reached(PathFinder floor, Vector2 start)
    {
        // A start outside the floor reaches nothing, so all targets of the room are reported. If
        // the door stands on a blocked cell, the search starts from the nearest one FindNearest
        // offers.
        if (floor.quadTree.SearchPoint(start) is not { } first) return [];
        return PathFinder.ReachedFrom(first.walkable ? first : floor.FindNearest(first, first) ?? first);
    }
}
