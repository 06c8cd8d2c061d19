/*
 * Looks up what the triggers and figures of a scene refer to, and complains about what isn't
 * there. Run joins four independent passes: texts that are said or shown, items that are waited
 * for, the skins and motions of the figures, and the motions that results start. The last two
 * share Complaint, which returns null when there is nothing to say.
 */
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>What a case says has to be written, and what it asks for has to be found in it.</summary>
internal static class MissingCheck
{
    public static IEnumerable<string> Run(CaseScene scene) => Texts(scene).Concat(Items(scene)).Concat(Figures(scene)).Concat(Motions(scene));

    private static IEnumerable<string> Texts(CaseScene scene)
    {
        // A case without texts of its own has nothing to compare with, so this pass is skipped.
        if (scene.Texts is not { } texts) yield break;
        foreach (var trigger in scene.Triggers)
        {
            // Distinct works per trigger: a missing key said twice by one trigger is reported
            // once, and again for another trigger that says it.
            foreach (var key in Said(trigger).Where(key => !TalkLines.IsPicture(key) && !texts.ContainsKey(key)).Distinct())
                yield return scene.Complain(trigger, $"says \"{key}\", which isn't written in texts/English.txt.");
        }

        foreach (var words in scene.Root.AllBelow<CaseText>(includeInactive: true).Where(words => !texts.ContainsKey(words.textKey)))
            yield return $"{scene.File}: \"{words.Object.Name}\" shows \"{words.textKey}\", which isn't written in texts/English.txt.";
    }

    /// <summary>
    /// Gathers the keys a trigger can bring up: those of the monologues and dialogues among its
    /// results and, if it is a clue with a tag, the two under which the clue is described. The tag
    /// "knife" needs Clue_name_knife and Clue_detail_knife.
    /// </summary>
    private static IEnumerable<string> Said(VoTrigger trigger)
    {
        foreach (var result in CaseScene.Results(trigger))
        {
            foreach (var key in result.monologAsset?.keys ?? []) yield return key;
            foreach (var key in result.dialogAsset?.dialogs.SelectMany(part => part.keys) ?? []) yield return key;
        }

        if (trigger is not { clueItem: true, itemTag: { } clue }) yield break;
        yield return $"Clue_name_{clue}";
        yield return $"Clue_detail_{clue}";
    }

    private static IEnumerable<string> Items(CaseScene scene)
    {
        // The tags are taken from the whole scene, close-ups included, so an item may be picked up
        // in one room and used in another.
        var found = scene.Triggers.Select(trigger => trigger.itemTag).ToHashSet();
        return from trigger in scene.Triggers
               from item in CaseScene.Events(trigger)
               where item is { actionType: ActionType.PckItem, packItemTag: { } wanted } && !found.Contains(wanted)
               select scene.Complain(trigger, $"waits for \"{item.packItemTag}\", which nobody can \"take\" in this case.");
    }

    private static IEnumerable<string> Figures(CaseScene scene)
    {
        foreach (var figure in scene.Root.AllBelow<Skeleton>(includeInactive: true))
        {
            if (figure.Data is not { } puppet) continue;
            if (figure.Skin.Length > 0 && !puppet.Skins.Contains(figure.Skin)) yield return $"{scene.File}: \"{figure.Object.Name}\" wears \"{figure.Skin}\", and {puppet.Key} only has {string.Join(", ", puppet.Skins)}.";
            // The figure's own animation is tested first, then those its DoSkeleton_Trigger
            // components would start.
            foreach (var name in figure.Object.Components.OfType<DoSkeleton_Trigger>().Select(animation => animation.animationName).Prepend(figure.Animation))
            {
                if (Complaint(puppet, name) is { } complaint) yield return $"{scene.File}: \"{figure.Object.Name}\" {complaint}";
            }
        }
    }

    private static IEnumerable<string> Motions(CaseScene scene) =>
        from trigger in scene.Triggers
        from result in CaseScene.Results(trigger)
        let complaint = result.skeleton?.Data is { } puppet ? Complaint(puppet, result.skeletonAnimationName) : null
        where complaint is not null
        select scene.Complain(trigger, complaint);

    /// <summary>
    /// An empty motion asks for nothing and passes. Otherwise the answer lists the motions the
    /// puppet has, so that the author can choose one.
    /// </summary>
    private static string? Complaint(PuppetData puppet, string? motion) => string.IsNullOrEmpty(motion) || puppet.Find(motion) is not null
        ? null : $"wants the motion \"{motion}\", and {puppet.Key} only has {string.Join(", ", puppet.Motions.Select(known => known.Name))}.";
}
