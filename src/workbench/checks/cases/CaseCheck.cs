/*
 * Goes through the case scenes of an asset library and yields one line of complaint for each rule
 * that a scene breaks. Run builds a scene from its template, wraps it in a CaseScene and hands
 * that same object to the hint check, then to the rules of the table in their order, and last to
 * the check of its drawing. A rule takes the scene and gives back complaints, so rules don't
 * depend on each other's results. Nearly all of them are lazy: the work is done while the caller
 * enumerates, and stops when the caller does.
 */
using System.Numerics;
using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Adapter;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Scripts.Frame;
using BrassKey.Game.Frame.Shared;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>The rules by which case scenes are written. Each complaint says what to do.</summary>
public static class CaseCheck
{
    /// <summary>
    /// Run finds scenes by this ending and cuts it off to get the case's key: "abc/CtrlPanel"
    /// belongs to the case "abc". The slash belongs to the ending, so that the key is left without
    /// one.
    /// </summary>
    private const string SceneName = "/CtrlPanel";
    /// <summary>
    /// Put behind the case's key, which has no slash at its end, to find the hints that belong to
    /// the scene.
    /// </summary>
    private const string HintsName = "/TipAsset.asset";

    /// <summary>Rubbing is sampled fifty times a second; a longer stroke than this between two samples takes a very fast hand.</summary>
    private const float LongestRub = 12;

    /// <summary>
    /// A rule runs only if it stands here, and complaints come out in this order. Hints is left out
    /// because it needs the hint asset besides the scene, so Run calls it by itself.
    /// </summary>
    private static readonly IReadOnlyList<Func<CaseScene, IEnumerable<string>>> Rules =
    [
        Numbers, Entrances, TouchesInRooms, WaysAndDoors, StandPoints, Decoration, Views, EndlessEvents, LostEvents, HiddenEvents, LoopedAnimations, Fingers, Rubbing, Items,
        BroughtItems, ItemsInRooms, WrongItems, OwnItems, Conversations, LeftConversations, Endings, Calls, Fields, MissingCheck.Run, BubbleCheck.Run, WayCheck.Run,
    ];

    /// <summary>
    /// Touches that TouchesInRooms forbids to things in a room. PressDown is missing on purpose:
    /// together with sceneMask it is what the complaint recommends.
    /// </summary>
    private static readonly HashSet<ActionType> FingerEvents =
        [ActionType.Click, ActionType.PressUp, ActionType.BeginDrag, ActionType.Drag, ActionType.EndDrag, ActionType.Slide];

    /// <summary>
    /// LostEvents looks for these: they come at one moment, so a condition that needs time to pass
    /// isn't met yet when they arrive, and they don't come again.
    /// </summary>
    private static readonly HashSet<ActionType> OnceOnly = [ActionType.SceneStart, ActionType.OnFocusShow, ActionType.OnTargetMoveCompleted];

    /// <summary>A step can wait for several of these; of any other kind only the first event is looked at.</summary>
    private static readonly HashSet<ActionType> SideBySide =
    [
        ActionType.PckItem, ActionType.Slide, ActionType.Shake, ActionType.Gyroscope, ActionType.GyroAttitude,
        ActionType.MultiFinger, ActionType.MultiSlide, ActionType.MultiPress,
    ];

    /// <summary>
    /// Fingers complains of a clause only if all its events are in this set. One event outside it,
    /// such as a Click, is enough as a way for a single finger.
    /// </summary>
    private static readonly HashSet<ActionType> HardGestures =
    [
        ActionType.MultiFinger, ActionType.MultiSlide, ActionType.MultiPress, ActionType.DoubleFingerZoom, ActionType.Shake,
        ActionType.Gyroscope, ActionType.GyroAttitude, ActionType.PhoneCharging,
    ];

    /// <summary>
    /// Endings and BubbleCheck ask AssetLibrary.Current and not this parameter, so the library
    /// handed in should be the current one, or the rules judge by two different contents.
    /// </summary>
    public static IEnumerable<string> Run(AssetLibrary library)
    {
        // Several entries can share a key, as a scene and its .svg drawing do. Taking only the
        // .json has the scene checked once.
        foreach (var entry in library.Content.Entries.Where(entry => entry.Is(".json") && entry.Key.EndsWith(SceneName, StringComparison.Ordinal)))
        {
            if (library.Load<Template>(entry.Key) is not { } template) continue;
            var scene = new CaseScene(entry.Key[..^SceneName.Length], library.Content.Shown(entry), template.Create());
            // Without DecodeCtrl the other rules would only pile up complaints about something
            // that isn't a case, so this one is given alone and the next entry follows.
            if (scene.Root.Get<DecodeCtrl>() is null)
            {
                yield return $"{scene.File}: \"{scene.Root.Name}\" is no case scene: give it the component DecodeCtrl.";
                continue;
            }

            // A case may lack hints: then this is null, and Hints yields nothing.
            var hints = library.Load<Template>(scene.Key + HintsName)?.Create().Get<TipAsset>();
            foreach (var complaint in Hints(scene, hints).Concat(Rules.SelectMany(rule => rule(scene)))) yield return complaint;
            // The drawing is the .svg entry with exactly the scene's key. A scene that has none
            // skips the search for unseen things.
            var drawing = library.Content.Entries.FirstOrDefault(other => other.Key == entry.Key && other.Is(".svg"));
            foreach (var complaint in drawing is null ? [] : UnseenCheck.Run(drawing.File, scene.File)) yield return complaint;
        }
    }

    /// <summary>
    /// Looks for ids that occur twice where they have to be unique: trigger ids, focusKeys and
    /// helper IDs in the whole scene, but animIDs only within one object.
    /// </summary>
    private static IEnumerable<string> Numbers(CaseScene scene)
    {
        foreach (var trigger in scene.Triggers.Where(trigger => trigger.id < 1)) yield return scene.Complain(trigger, "has an id below 1: leave it out, and its name stands for it.");
        // A group gives one complaint, however large it is. Of three triggers with the id 7, the
        // third is complained of and the first is named; the second comes up in the next run, once
        // the third has been changed.
        foreach (var same in scene.Triggers.GroupBy(trigger => trigger.id).Where(group => group.Count() > 1))
            yield return scene.Complain(same.Last(), $"can't be told from \"{same.First().Object.Name}\" in saved games: give it a name or an id of its own.");
        // Only close-ups are compared, as the focusKey of other triggers doesn't matter here.
        foreach (var same in scene.Triggers.Where(trigger => trigger.focus).GroupBy(trigger => trigger.focusKey).Where(group => group.Count() > 1))
            yield return scene.Complain(same.Last(), $"has the focusKey \"{same.Key}\" of another close-up: give it one of its own.");
        foreach (var same in scene.Root.AllBelow<HelperCtrl>(includeInactive: true).GroupBy(helper => helper.ID).Where(group => group.Count() > 1))
            yield return $"{scene.File}: two HelperCtrl have the ID {same.Key}: the script would find only one.";
        foreach (var trigger in scene.Triggers)
        {
            // Two objects may both have an animation 1, since LoopedAnimations shows how one is
            // found: first the object, then the animID among its components.
            var animations = trigger.Object.Components.OfType<BaseAnimation_Trigger>().GroupBy(animation => animation.animID);
            foreach (var same in animations.Where(group => group.Count() > 1))
                yield return scene.Complain(trigger, $"has two animations with the animID {same.Key}: number them.");
        }
    }

    private static IEnumerable<string> Entrances(CaseScene scene)
    {
        foreach (var room in scene.SubScenes)
        {
            // One trigger has to fulfil all of it: loopLogic, a SceneStart in any of its clauses,
            // and a letting-in among the results of that same event. Inactive triggers count too.
            var lets = room.AllBelow<VoTrigger>(includeInactive: true).Any(trigger => trigger.loopLogic && CaseScene.Events(trigger).Any(item =>
                item.actionType == ActionType.SceneStart && item.AllResults.Any(LetsIn)));
            if (!lets)
                yield return $"{scene.File}: nobody lets the detective into \"{room.Name}\": add a trigger with loopLogic whose SceneStart has the result PlayerComeIn.";
        }
    }

    /// <summary>A script that chooses among several doors brings her in itself.</summary>
    private static bool LetsIn(TriggerResult result) =>
        result.resultType == ResultType.PlayerComeIn || result.actParamsString?.FirstOrDefault()?.StartsWith("enterSub", StringComparison.Ordinal) == true;

    /// <summary>
    /// Complains for each event, not for each trigger: a thing that waits for both Click and Drag
    /// is named twice.
    /// </summary>
    private static IEnumerable<string> TouchesInRooms(CaseScene scene) =>
        from trigger in scene.RoomTriggers
        from item in CaseScene.Events(trigger)
        where FingerEvents.Contains(item.actionType)
        select scene.Complain(trigger, $"waits for {item.actionType}, which never reaches a room: let the detective walk there (sceneTrigger with OnTargetMoveCompleted), or use sceneMask with PressDown.");

    private static IEnumerable<string> WaysAndDoors(CaseScene scene)
    {
        foreach (var trigger in scene.RoomTriggers.Where(trigger => trigger.door || trigger.roadBlock))
        {
            // The parent itself has to be the room. A door inside a group that lies in the room is
            // complained of, although it is somewhere below it.
            if (!scene.SubScenes.Contains(trigger.Object.Parent))
                yield return scene.Complain(trigger, "is a door or road block inside something else: hang it straight into its room.");
        }
    }

    private static IEnumerable<string> StandPoints(CaseScene scene)
    {
        foreach (var trigger in scene.RoomTriggers.Where(trigger => trigger.sceneTrigger && trigger.stDir != SceneTargetDir.None))
        {
            // The thing is measured as if it lay at the origin, because only the extent of the
            // area matters and not its place. If the upper bound isn't above the lower one in
            // either direction, no point is left to stand on. The scale has to be multiplied in,
            // as Rect.Size is taken without it.
            var area = PathFinder.ArrivalArea(Vector2.Zero, trigger.Rect.Size * trigger.Rect.Scale, trigger.stOffSet, trigger.stDir);
            if (area.MaxX <= area.MinX || area.MaxY <= area.MinY)
                yield return scene.Complain(trigger, $"is never reached: to look {trigger.stDir} at it she stands on its other side, and the stand point (stOffSet) lies more than 20 short of that edge; move it out, or let her look another way.");
        }
    }

    private static IEnumerable<string> Decoration(CaseScene scene)
    {
        foreach (var room in scene.SubScenes)
        {
            // The first child of a room is its backdrop, which may take touches and is skipped.
            // That makes the order of the children matter: whatever else comes first goes
            // unchecked.
            foreach (var graphic in room.Children.Skip(1).SelectMany(child => child.AllBelow<Graphic>(includeInactive: true)))
            {
                // The trigger has to sit on the graphic's own object; one on its parent doesn't
                // excuse it.
                if (graphic.Touch && graphic.Object.Get<VoTrigger>() is null)
                    yield return $"{scene.File}: \"{graphic.Object.Name}\" swallows the taps on what lies below it: take its \"touch\" away, only the backdrop needs one.";
            }
        }
    }

    /// <summary>Walking to a thing without a close-up leaves the old one open, unless that one hides itself.</summary>
    private static IEnumerable<string> Views(CaseScene scene)
    {
        // Where every thing to walk to opens a close-up, or there is nothing to walk to, no view
        // can be left open in this way, and the rule doesn't apply.
        if (!scene.RoomTriggers.Any(trigger => trigger is { sceneTrigger: true, focusTrigger: null })) yield break;
        foreach (var view in scene.Triggers.Where(trigger => trigger.focus))
        {
            // The view has to name itself in hideItems at its own OnFocusHide. Being hidden by
            // another trigger, or at another event, doesn't count.
            var hides = CaseScene.Events(view).Any(item => item.actionType == ActionType.OnFocusHide
                && item.AllResults.Any(result => result.hideItems.Contains(view)));
            if (!hides) yield return scene.Complain(view, "stays open when the detective walks to a thing without a close-up: let it hide itself at OnFocusHide.");
        }
    }

    /// <summary>
    /// Only a trigger with a single clause is meant: with loopLogic it stays at that clause, and a
    /// None event without conditions has nothing to wait for.
    /// </summary>
    private static IEnumerable<string> EndlessEvents(CaseScene scene) =>
        from trigger in scene.Triggers
        where trigger is { loopLogic: true, clauses.Count: 1 }
        from item in CaseScene.Events(trigger)
        where item.actionType == ActionType.None && item.conditions.Count == 0
        select scene.Complain(trigger, "does its results in every frame: give its None event a condition, or take loopLogic away.");

    private static IEnumerable<string> LostEvents(CaseScene scene) =>
        from trigger in scene.Triggers
        from item in CaseScene.Events(trigger)
        where OnceOnly.Contains(item.actionType) && item.conditions.Exists(condition => condition.conditionType == ConditionType.DurationTime)
        select scene.Complain(trigger, $"waits for a DurationTime at {item.actionType}, which comes only once and is lost: put the delay into the next clause, with None or WaitTime.");

    /// <summary>
    /// Events are alike only if conversation and hint agree as well: waiting for the ends of two
    /// different conversations makes two groups of one and passes, while two Clicks that name
    /// neither make one group of two.
    /// </summary>
    private static IEnumerable<string> HiddenEvents(CaseScene scene) =>
        from trigger in scene.Triggers
        from clause in trigger.clauses
        from same in clause.events.GroupBy(item => (item.actionType, item.dialogAssetKey, item.tarHintID))
        where !SideBySide.Contains(same.Key.actionType) && same.Count() > 1
        select scene.Complain(trigger, $"waits for {same.Count()} events of the kind {same.Key.actionType} in one step, of which only the first counts: give each a thing of its own.");

    private static IEnumerable<string> LoopedAnimations(CaseScene scene)
    {
        foreach (var trigger in scene.Triggers)
        {
            foreach (var result in CaseScene.Results(trigger).Where(result => result is { resultType: ResultType.Animation, callItem: not null }))
            {
                // Without an animItem the trigger's own object is searched. If nothing there has
                // the animID, animation stays null, the pattern below doesn't match, and this rule
                // is silent.
                var animation = (result.animItem ?? trigger).Object.Components.OfType<BaseAnimation_Trigger>().FirstOrDefault(known => known.animID == result.animID);
                // A negative number of loops means without end, so the callItem would wait
                // forever. DoSkeleton_Trigger is exempt whatever its loops are.
                if (animation is { loops: < 0 } and not DoSkeleton_Trigger)
                    yield return scene.Complain(trigger, $"waits for the end of an animation ({result.animID}) that never ends: give it \"loops\": 1.");
            }
        }
    }

    /// <summary>
    /// TrueForAll holds for an empty list too, so the count comes first; it also protects the look
    /// at events[0].
    /// </summary>
    private static IEnumerable<string> Fingers(CaseScene scene) =>
        from trigger in scene.Triggers
        from clause in trigger.clauses
        where clause.events.Count > 0 && clause.events.TrueForAll(item => HardGestures.Contains(item.actionType))
        select scene.Complain(trigger, $"can only be solved by {clause.events[0].actionType}: offer a way with one finger in the same clause.");

    /// <summary>
    /// At fifty samples a second, a limit of 12 means 600 units a second. A disLimit of exactly 12
    /// still passes, 13 is complained of.
    /// </summary>
    private static IEnumerable<string> Rubbing(CaseScene scene) =>
        from trigger in scene.Triggers
        from item in CaseScene.Events(trigger)
        where item.actionType == ActionType.Erasure && item.erasure.disLimit > LongestRub
        select scene.Complain(trigger, $"counts only very fast rubbing: set the erasure's disLimit to {LongestRub} or less.");

    private static IEnumerable<string> Items(CaseScene scene)
    {
        foreach (var trigger in scene.Triggers.Where(trigger => trigger.packItem || trigger.clueItem))
        {
            // A trigger that is both clue and pack item is treated as a clue and needs the "c".
            var first = trigger.clueItem ? 'c' : 'p';
            // Comparing with true catches a missing itemTag as well, for which StartsWith isn't
            // called and the result is null.
            if (trigger.itemTag?.StartsWith(first) != true) yield return scene.Complain(trigger, $"needs an itemTag that begins with \"{first}\".");
        }
    }

    /// <summary>
    /// Either half missing is enough for a complaint: a thing that she walks to but that opens no
    /// close-up fails, and so does one with a close-up to which she can't walk.
    /// </summary>
    private static IEnumerable<string> BroughtItems(CaseScene scene) =>
        from trigger in scene.Triggers
        where trigger is not { sceneTrigger: true, focusTrigger: not null } && CaseScene.Events(trigger).Any(item => item.fromNear)
        select scene.Complain(trigger, "is brought something, but not from near: say with \"opens\" which close-up she sees, and with \"walk\" where she stops.");

    /// <summary>Whoever gives an item to a thing in the room means what its close-up shows.</summary>
    private static IEnumerable<string> ItemsInRooms(CaseScene scene) =>
        from places in scene.RoomTriggers.Where(place => place.focusTrigger is not null).GroupBy(place => place.focusTrigger!)
        from item in places.Key.Object.AllBelow<VoTrigger>(includeInactive: true).SelectMany(CaseScene.Events).Where(TakesItem).Select(item => item.packItemTag).Distinct()
        where !places.SelectMany(CaseScene.Events).Any(given => given.packItemTag == item)
        select scene.Complain(places.First(), $"doesn't want \"{item}\", but its close-up does: say with \"brought {item}\" what comes of it.");

    /// <summary>
    /// An event takes the item if at least one outcome has results and none of them hands it back.
    /// With one outcome that returns it and another that shows something, it counts as taken. The
    /// count is needed because All is true of an outcome without results.
    /// </summary>
    private static bool TakesItem(VoEvent item) =>
        item is { actionType: ActionType.PckItem, packItemTag: not null }
        && item.Outcomes.Any(outcome => outcome.Count > 0 && outcome.All(result => result.resultType != ResultType.ReturnPckItem));

    /// <summary>Every event that does something moves its trigger on, also one that hands a wrong item back.</summary>
    private static IEnumerable<string> WrongItems(CaseScene scene) =>
        from trigger in scene.Triggers
        where trigger is not { loopLogic: true, clauses.Count: 1 }
        from item in CaseScene.Events(trigger)
        where item.AllResults.Any(result => result.resultType == ResultType.ReturnPckItem)
            && !item.AllResults.Any(result => result.resultType == ResultType.ChangeLogicID)
        select scene.Complain(trigger, "waits no longer after a wrong item: give it one clause and loopLogic, or lead it back with ChangeLogicID.");

    /// <summary>
    /// A trigger that collects itself and has no GoalItemFound anywhere is fine. The complaint is
    /// for one that has it only in another clause than the collecting.
    /// </summary>
    private static IEnumerable<string> OwnItems(CaseScene scene) =>
        from trigger in scene.Triggers
        from clause in trigger.clauses
        where clause.events.SelectMany(item => item.AllResults).Any(result => result.resultType == ResultType.CollectPckItem && result.collect_pck_item == trigger)
            && clause.First(ActionType.GoalItemFound) is null
            && CaseScene.Events(trigger).Any(item => item.actionType == ActionType.GoalItemFound)
        select scene.Complain(trigger, "collects itself before it waits for GoalItemFound: put both into one clause.");

    /// <summary>
    /// What remains without the room triggers lies in close-ups and the like, which the
    /// conversation hides.
    /// </summary>
    private static IEnumerable<string> Conversations(CaseScene scene) =>
        from trigger in scene.Triggers.Except(scene.RoomTriggers)
        where CaseScene.Events(trigger).Any(item => item.actionType == ActionType.Dialog_EffectCall)
        select scene.Complain(trigger, "waits for the end of a conversation, which hides it meanwhile: put it into a room.");

    /// <summary>Whoever turns away from a conversation on which the case depends has to find back to it.</summary>
    private static IEnumerable<string> LeftConversations(CaseScene scene)
    {
        // Where she can't walk to anything, there is nobody to walk back to, and the advice below
        // would be of no use.
        if (!scene.RoomTriggers.Any(trigger => trigger.sceneTrigger)) return [];
        // A conversation matters if its end wins the case or shows something. An end with other
        // results only isn't held to be needed for going on.
        var awaited = scene.Triggers.SelectMany(CaseScene.Events)
            .Where(item => item.actionType == ActionType.Dialog_EffectCall && item.AllResults.Any(result => result.resultType == ResultType.LevelCompleted || result.showItems.Count > 0))
            .Select(item => item.dialogAssetKey)
            .ToHashSet();
        // Two things are needed, and only the first that is missing is told: someone in "waits" to
        // whom she can walk, then loopLogic on the trigger that begins the talk. If both are
        // there, advice is null and the talk passes.
        return from trigger in scene.Triggers
               from result in CaseScene.Results(trigger)
               let talk = result.dialogAsset
               where talk is not null && awaited.Contains(talk.key)
               let advice = talk.waits is not { sceneTrigger: true } ? "name with \"waits\" to whom she can \"walk\" to hear it again"
                   : !trigger.loopLogic ? "say \"on\" in place of \"once\", or nobody hears it after a break" : null
               where advice is not null
               select scene.Complain(trigger, $"begins the conversation \"{talk.key}\", without whose end the case doesn't go on: {advice}.");
    }

    /// <summary>A murder case ends with the accusation.</summary>
    private static IEnumerable<string> Endings(CaseScene scene)
    {
        // Two ways to win are known: a result LevelCompleted anywhere in the scene, or an
        // interrogation asset under the case's key. One of them is enough.
        if (!scene.Triggers.SelectMany(CaseScene.Results).Any(result => result.resultType == ResultType.LevelCompleted)
            && AssetLibrary.Current.Content.Matching($"{scene.Key}/InterrogateAsset.asset").Count == 0)
            yield return $"{scene.File}: nobody can win: let something have the result \"win\".";
    }

    /// <summary>
    /// Each event, each condition and each result is checked against its own kind, and whatever is
    /// wrong with any of them is reported under the trigger that holds it.
    /// </summary>
    private static IEnumerable<string> Fields(CaseScene scene) =>
        from trigger in scene.Triggers
        from item in CaseScene.Events(trigger)
        from complaint in FieldCheck.Run(item, item.actionType)
            .Concat(item.conditions.SelectMany(condition => FieldCheck.Run(condition, condition.conditionType)))
            .Concat(item.AllResults.SelectMany(result => FieldCheck.Run(result, result.resultType)))
        select scene.Complain(trigger, complaint);

    private static IEnumerable<string> Calls(CaseScene scene)
    {
        // Null if there is no script for this key, or if it is no CaseScript. That is no complaint
        // in itself, only once something in the scene calls it.
        var script = ActionMessageBase.GetDecodeLevelBaseWithName(TriggerCtrlType.decode, scene.Key) as CaseScript;
        // Several helpers may use the same group key. The lookup accepts that, and the dictionary
        // made from it takes the first group of each key; building the dictionary directly would
        // throw on the second.
        var groups = scene.Root.AllBelow<HelperCtrl>(includeInactive: true).SelectMany(helper => helper.groups).ToLookup(group => group.key, group => group.paramMonoObj);
        foreach (var complaint in script?.Complaints(groups.ToDictionary(group => group.Key, group => group.First())) ?? [])
            yield return $"{scene.File}: the script Level_{scene.Key} {complaint}.";
        foreach (var trigger in scene.Triggers)
        {
            foreach (var result in CaseScene.Results(trigger).Where(result => result.resultType == ResultType.InvokeAction))
            {
                // Done before the complaint is worked out, which reads ActionLists and IsHeard
                // from the same result. The script may be null here.
                result.SpawnAction(script);
                // A call gets one complaint at most: that the script is missing, else what the
                // script itself says against the call, else that it doesn't hear this type of
                // parameter.
                var complaint = script is null ? "isn't there"
                    : script.Complaint(new ActionCall(result.actionTrigger, result.ActionLists)) ?? (result.IsHeard ? null : $"never hears it: let the class be an {InterfaceFor(result.paramType)}");
                if (complaint is not null) yield return scene.Complain(trigger, $"calls the script Level_{scene.Key}, which {complaint}.");
            }
        }
    }

    /// <summary>
    /// Only words for the complaint. Apart from the three special kinds, the enum member's own name
    /// becomes the element type, so those names have to read as C# types.
    /// </summary>
    private static string InterfaceFor(ActionParamType type) => type switch
    {
        ActionParamType.@void => "IActionEvent",
        ActionParamType.objectArray => "IActionEvent<object[]>",
        ActionParamType.Object => "IActionEvent<AnyReference[]>",
        _ => $"IActionEvent<{type}[]>",
    };

    /// <summary>The names that a script knows, such as those of the hints that it closes.</summary>
    private static IEnumerable<string?> Constants(DecodeLevelBase? script) =>
        from field in script?.GetType().GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic) ?? []
        where field.IsLiteral && field.FieldType == typeof(string)
        select (string?)field.GetRawConstantValue();

    private static IEnumerable<string> Hints(CaseScene scene, TipAsset? hints)
    {
        if (hints is null) yield break;
        // Has to come before the loop: the last check below reads the triggerID of the steps and
        // takes a value under 1 for a tipKey that no trigger has.
        hints.RefreshTriggerID(scene.Triggers);
        var script = ActionMessageBase.GetDecodeLevelBaseWithName(TriggerCtrlType.decode, scene.Key);
        // A result or the script may name the way out as the case goes on.
        var namesExits = scene.Triggers.SelectMany(CaseScene.Results).Any(result => result.door_exit is not null)
            || script is not null;
        // A hint can be closed by a result's tipMarkKey or by the script, of which only the string
        // constants are known, private ones included but not those of a base class. A result whose
        // tipMarkKey is null puts null into the set, and then a hint without a closeMark passes.
        var marks = scene.Triggers.SelectMany(CaseScene.Results).Select(result => result.tipMarkKey).Concat(Constants(script)).ToHashSet();
        foreach (var hint in hints.Tips)
        {
            foreach (var mark in hint.keyMarks.Append(hint.closeMark).Where(mark => !marks.Contains(mark)))
                yield return $"{scene.Key}: the hint \"{hint.id}\" waits for \"{mark}\", which nothing has as its \"solved\".";
            if (hint.tipInfos.Count(step => step.tipType == TipType.text) > 1)
                yield return $"{scene.Key}: the hint \"{hint.id}\" has several texts, of which only the last is seen: leave one.";
            // With several rooms both are needed: multiLevels, and a way to the room, either from
            // exitDoors or supposed because a result names a door or a script exists. Without
            // multiLevels the complaint comes in any case.
            if (scene.SubScenes.Count > 1 && (!hints.multiLevels || !(namesExits || hints.GetExitDoorIDs(hint.sceneID).Any())))
                yield return $"{scene.Key}: the hint \"{hint.id}\" shows nothing to whoever buys it in another room: set multiLevels, and name the ways to its room in exitDoors.";
            // Comparing with false keeps this silent if the scene has no texts at all, since the
            // lookup then gives null. A step without a textKey is looked up as an empty key,
            // because a dictionary refuses null.
            foreach (var step in hint.tipInfos.Where(step => step.tipType == TipType.text && scene.Texts?.ContainsKey(step.textKey ?? string.Empty) == false))
                yield return $"{scene.Key}: the hint \"{hint.id}\" says \"{step.textKey}\", which isn't written in texts/English.txt.";
            // The "or" belongs to the pattern and binds tighter than "&&", so the triggerID is
            // checked for both kinds of step.
            foreach (var step in hint.tipInfos.Where(step => step.tipType is TipType.seat or TipType.highLight && step.triggerID < 1))
                yield return $"{scene.Key}: the hint \"{hint.id}\" points at \"{step.tipKey}\", which no trigger with tipsHandle has as its tipKey.";
        }
    }
}
