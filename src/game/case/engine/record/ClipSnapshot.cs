using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;

namespace BrassKey.Game.Case.Engine.Record;

/// <summary>Writes down how a trigger's object stands, and puts it back.</summary>
public static class ClipSnapshot
{
    public static DecodeClipData Take(VoTrigger trigger)
    {
        var clip = Look(trigger);
        // On its way into the inventory an item is nowhere in the scene: it counts as taken, and its place as it was.
        if (trigger.packItemHome is not { } home || trigger.Object.Parent == trigger.packItemOriParent) return clip;
        home.logicID = clip.logicID;
        home.stateValue = clip.stateValue;
        home.found = clip.found && !trigger.reuseItem;
        return home;
    }

    /// <summary>Remembers an item's place in the scene before it flies away.</summary>
    public static void TakeHome(VoTrigger trigger)
    {
        trigger.packItemHome = Look(trigger);
        trigger.packItemHome.active = false;
    }

    public static void Restore(DecodeClipData clip, IVoTriggerAdapter adapter)
    {
        if (adapter.GetTriggerScriptByID(clip.voID) is not { } trigger) return;
        var rect = trigger.Rect;
        // What a damaged record lacks stays as it was written.
        if (clip.pos is { Count: > 1 }) rect.AnchoredPosition = GameUtility.ListToVector2(clip.pos);
        rect.Rotation = GameUtility.ListToVector3(clip.rot).Z;
        if (clip.scale is { Count: > 1 }) rect.Scale = GameUtility.ListToVector2(clip.scale);
        trigger.curentLogicID = clip.logicID;
        trigger.stateValue = clip.stateValue;
        trigger.found = clip.found;
        trigger.Object.Active = clip.active;
        if (clip.imgRaycast is { } takesTouches) trigger.ChangeRaycast(takesTouches);
        if (Rgba.TryParse(clip.color, out var colour)) trigger.ChangeColor(colour);
        foreach (var (action, way) in trigger.AllAdditions.Zip(clip.ways ?? [])) action.curValue = GameUtility.ListToVector3(way);
        if (clip.drag is { } drag) trigger.follower.Restore(drag, adapter.GetTriggerScriptByID(drag.voID));
        foreach (var info in clip.animInfos ?? [])
        {
            if (Animations(trigger).FirstOrDefault(animation => animation.animID == info.animID) is not { } animation) continue;
            animation.PlayAnimation(adapter.GetTriggerScriptByID(info.callTriggerID));
            if (info.heldAt is { } place) animation.Hold(place);
        }
    }

    /// <summary>Puts things that were sorted anew in their order, from the back to the front, so that each finds its place.</summary>
    public static void RestoreOrder(IEnumerable<DecodeClipData> clips, IVoTriggerAdapter adapter)
    {
        foreach (var clip in clips.Where(clip => clip.sibing is not null).OrderBy(clip => clip.sibing))
            adapter.GetTriggerScriptByID(clip.voID)?.ChangeSibing(clip.sibing!.Value);
    }

    private static DecodeClipData Look(VoTrigger trigger)
    {
        var rect = trigger.Rect;
        var clip = new DecodeClipData
        {
            voID = trigger.id,
            logicID = trigger.curentLogicID,
            stateValue = trigger.stateValue,
            active = trigger.Object.Active,
            imgRaycast = trigger.HasNewTouch ? trigger.thisGraphic?.Touch : null,
            color = trigger.thisGraphic is null ? null : trigger.GetCurrentColor().ToString(),
            pos = GameUtility.VectorToList(rect.AnchoredPosition),
            rot = [0, 0, rect.Rotation],
            scale = [rect.Scale.X, rect.Scale.Y, 1],
            animInfos = [],
            found = trigger.found,
            sibing = trigger.HasNewPlace ? Place(trigger.Object) : null,
            ways = [.. trigger.AllAdditions.Select(action => new List<double> { action.curValue.X, action.curValue.Y, action.curValue.Z })],
            drag = trigger.follower.Save(),
        };
        foreach (var animation in Animations(trigger).Where(animation => animation.OnPlayMode || animation.HeldAt is not null)) Add(clip, animation);
        return clip;
    }

    /// <summary>The animation is started anew later, so what it changes is saved as it was at its start.</summary>
    private static void Add(DecodeClipData clip, BaseAnimation_Trigger animation)
    {
        clip.animInfos!.Add(new()
        {
            animID = animation.animID, animType = animation.animType, callTriggerID = animation.callTriggerID, heldAt = animation.HeldAt,
        });
        switch (animation)
        {
            case DoMove_Trigger move:
                clip.pos = move.GetStartPos();
                break;
            case DoPath_Trigger path:
                clip.pos = path.GetStartPos();
                break;
            case DoRotate_Trigger rotate:
                clip.rot = rotate.GetStartRotate();
                break;
            case DoScale_Trigger grow:
                clip.scale = grow.GetStartScale();
                break;
            case DOColor_Trigger fade:
                clip.color = fade.GetStartColor();
                break;
        }
    }

    /// <summary>The detective and all marks, which come and go, bear other tags than what the scene was written with.</summary>
    private static int? Place(SceneObject item) => item.Parent?.Children.TakeWhile(other => other != item).Count(other => other.Tag == item.Tag);

    private static IEnumerable<BaseAnimation_Trigger> Animations(VoTrigger trigger) =>
        trigger.Object.Components.OfType<BaseAnimation_Trigger>();
}
