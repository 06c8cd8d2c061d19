/*
 * Tests whether the accusation at the end of a murder case fits what its scene hands out. Run
 * first compares the level list with the content entries, then takes each InterrogateAsset and
 * joins the complaints about its questions, persons, pictures and texts. Finds compares the asset
 * with the triggers of the case's CtrlPanel and is left out when there is no such template. The
 * helpers are lazy, so they do their work while the caller enumerates.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Whether murder cases can be solved with what their scenes give.</summary>
public static class MurderCheck
{
    private const string ListName = "LevelList/LevelConfigAsset.asset";
    private const string AssetName = "/InterrogateAsset.asset";
    private const string MapName = "/SubLevelAsset.asset";

    public static IEnumerable<string> Run(AssetLibrary library)
    {
        foreach (var complaint in Listed(library)) yield return complaint;
        foreach (var entry in library.Content.Entries.Where(entry => entry.Key.EndsWith(AssetName, StringComparison.Ordinal)))
        {
            if (library.Load<Template>(entry.Key)?.Create().Get<InterrogateAsset>() is not { } asset) continue;
            var key = entry.Key[..^AssetName.Length];
            // Without a CtrlPanel triggers stays null and clues is empty. Finds is skipped then,
            // because it would report each needed clue as missing from a scene that couldn't be
            // looked at.
            var triggers = library.Load<Template>(key + "/CtrlPanel")?.Create().AllBelow<VoTrigger>(includeInactive: true);
            var clues = triggers?.Where(trigger => trigger.clueItem).ToList() ?? [];
            var complaints = Questions(asset).Concat(Persons(asset)).Concat(Pictures(library, key, asset)).Concat(Words(library, key, asset, clues));
            if (triggers is not null) complaints = complaints.Concat(Finds(asset, triggers, clues));
            foreach (var complaint in complaints) yield return $"{library.Content.Shown(entry)}: {complaint}";
        }
    }

    private static IEnumerable<string> Listed(AssetLibrary library)
    {
        var sections = library.Load<Template>(ListName)?.Create().Get<LevelConfigAsset>()?.chapters ?? [];
        // A section with a murder is judged by that one entry, and its datas are passed over.
        foreach (var config in sections.SelectMany(section => section.murder is null ? section.datas : [section.murder]))
        {
            if (config.clue && !Has(library, config.key + AssetName))
                yield return $"{config.key} is listed with \"clue\", but nobody can be accused: give it an InterrogateAsset.json.";
            if (config.clue && config.coin <= 0) yield return $"{config.key} is listed without coins, so that its end never comes: set \"coin\".";
            if (config.multiple && !Has(library, config.key + MapName)) yield return $"{config.key} is listed with \"multiple\", but has no map: give it a SubLevelAsset.json.";
        }
    }

    /// <summary>
    /// Compares whole keys and loads nothing, so it tells that an entry exists, not that it can be
    /// read.
    /// </summary>
    private static bool Has(AssetLibrary library, string key) => library.Content.Entries.Any(entry => entry.Key == key);

    private static IEnumerable<string> Questions(InterrogateAsset asset)
    {
        if (asset.QADatas.Count == 0) yield return "asks nothing: give it one to five QADatas.";
        foreach (var same in asset.QADatas.GroupBy(question => question.QAType).Where(group => group.Count() > 1))
            yield return $"asks \"{same.Key}\" twice: each QAType has one button.";
        // The keys of all questions are thrown together, so a clue counts as used twice whether it
        // stands in two questions or two times in one.
        foreach (var same in asset.QADatas.SelectMany(question => question.AKeys).GroupBy(key => key).Where(group => group.Count() > 1))
            yield return $"needs \"{same.Key}\" for two answers, but a clue leaves the table with the first: give each clue one place.";
        // Each answer key is one place on the table. Five clues for five places are refused, while
        // six for five pass, since one clue is then left over to be rejected.
        var places = asset.QADatas.Sum(question => question.AKeys.Count);
        if (asset.clues <= places)
            yield return $"has {asset.clues} clues for {places} places, so that the last question answers itself: let the scene give one more, which a careful player rejects.";
    }

    private static IEnumerable<string> Persons(InterrogateAsset asset)
    {
        // Passers-by are among the persons but can't be accused. Four datas with one of them in
        // passerbyKeys leave three, which fits the row.
        var accusable = asset.datas.Select(person => person.key).Except(asset.passerbyKeys).ToList();
        if (accusable.Count is < 2 or > 3) yield return $"offers {accusable.Count} persons: the row has two or three places.";
        if (asset.targetKey.Count == 0) yield return "has no culprit: name one in targetKey.";
        // Except compares with the accusable persons, so this catches both a passer-by and a key
        // that datas doesn't have at all.
        foreach (var key in asset.targetKey.Except(accusable)) yield return $"names \"{key}\" as a culprit, who can't be accused: put them into datas, not among the passerbyKeys.";
    }

    private static IEnumerable<string> Finds(InterrogateAsset asset, IEnumerable<VoTrigger> triggers, IReadOnlyList<VoTrigger> clues)
    {
        // Two triggers that give the same tag count as one clue, so the asset's number has to
        // match the different tags and not the triggers.
        var tags = clues.Select(clue => clue.itemTag).Distinct().ToList();
        if (asset.clues != tags.Count) yield return $"counts {asset.clues} clues, and the scene gives {tags.Count}: the search would end at the wrong time.";
        foreach (var key in asset.QADatas.SelectMany(question => question.AKeys).Except(tags))
            yield return $"needs \"{key}\" for an answer, which no trigger of the scene gives as a clueItem.";
        foreach (var clue in clues.Where(clue => clue.reuseItem)) yield return $"\"{clue.itemTag}\" can be found again and again: take its reuseItem away.";

        // Collects the suspects whom some result can note down: it has to open a monologue, and
        // that monologue has to be marked isSuspect. A suspectKey without the mark doesn't count.
        var noted = triggers.SelectMany(CaseScene.Results)
            .Where(result => result.resultType == ResultType.OpenMonolog && result.monologAsset is { isSuspect: true })
            .Select(result => result.monologAsset!.suspectKey).ToHashSet();
        // Goes through all of datas, so passers-by must be noted down as well.
        foreach (var person in asset.datas.Where(person => !noted.Contains(person.key)))
            yield return $"\"{person.key}\" can't be noted down, so that the search never ends: let a monologAsset have isSuspect and this suspectKey.";
    }

    /// <summary>
    /// Two pictures are needed for each person: for "cook" these are SuspectItems/cook and
    /// SuspectItems/cook_c below the case's key.
    /// </summary>
    private static IEnumerable<string> Pictures(AssetLibrary library, string key, InterrogateAsset asset) =>
        from person in asset.datas
        from name in new[] { person.key, $"{person.key}_c" }
        where !Has(library, $"{key}/SuspectItems/{name}")
        select $"\"{person.key}\" has no picture \"{key}/SuspectItems/{name}\".";

    private static IEnumerable<string> Words(AssetLibrary library, string key, InterrogateAsset asset, IEnumerable<VoTrigger> clues)
    {
        var file = Path.Combine(library.Content.Root, "cases", key, "texts", "English.txt");
        if (!File.Exists(file)) yield break;
        var known = TextFile.Read(file).Texts;
        // Union joins the clues the answers need with those the scene gives, so a clue that serves
        // no answer still needs its name and detail.
        var needed = asset.QADatas.SelectMany(question => question.AKeys).Union(clues.Select(clue => clue.itemTag ?? "")).SelectMany(clue => new[] { $"Clue_name_{clue}", $"Clue_detail_{clue}" })
            .Concat(asset.datas.SelectMany(person => new[] { $"Suspect_name_{person.key}", $"Suspect_detail_{person.key}" }))
            .Concat(asset.QADatas.SelectMany(question => new[] { question.QdetailKey, question.winGuide }))
            .Append("Level_win_guide_interrogate");
        // An ID needed in several places is reported once.
        foreach (var id in needed.Distinct().Where(id => !known.ContainsKey(id))) yield return $"the case's texts lack \"{id}\".";
    }
}
