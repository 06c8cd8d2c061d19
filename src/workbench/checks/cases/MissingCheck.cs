using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>What a case says has to be written, and what it asks for has to be found in it.</summary>
internal static class MissingCheck
{
    public static IEnumerable<string> Run(CaseScene scene) => Texts(scene).Concat(Items(scene));

    private static IEnumerable<string> Texts(CaseScene scene)
    {
        if (scene.Texts is not { } texts) yield break;
        foreach (var trigger in scene.Triggers)
        {
            foreach (var key in Said(trigger).Where(key => !TalkLines.IsPicture(key) && !texts.ContainsKey(key)).Distinct())
                yield return scene.Complain(trigger, $"says \"{key}\", which isn't written in texts/English.txt.");
        }

        foreach (var words in scene.Root.AllBelow<CaseText>(includeInactive: true).Where(words => !texts.ContainsKey(words.textKey)))
            yield return $"{scene.File}: \"{words.Object.Name}\" shows \"{words.textKey}\", which isn't written in texts/English.txt.";
    }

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
        var found = scene.Triggers.Select(trigger => trigger.itemTag).ToHashSet();
        return from trigger in scene.Triggers
               from item in CaseScene.Events(trigger)
               where item is { actionType: ActionType.PckItem, packItemTag: { } wanted } && !found.Contains(wanted)
               select scene.Complain(trigger, $"waits for \"{item.packItemTag}\", which nobody can \"take\" in this case.");
    }
}
