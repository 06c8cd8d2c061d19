/*
 * Builds the template of the level list and the texts that go with it, both from the case folders
 * that have a list entry. Join turns each entry into a record through Read, sorts and groups the
 * records, and hangs their JSON below the chapters, in the order of the chapter file. Texts works
 * apart from that and returns a function that gives one language's titles and details under names
 * that end with the case's key.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using BrassKey.Engine.Storage;

namespace BrassKey.Workbench.Packing;

/// <summary>
/// Joins what the cases say about themselves to the list that the player sees. A case whose chapter isn't there yet waits for it.
/// </summary>
internal static class CaseList
{
    private const string Title = "Level_title";
    private const string Detail = "List_detail";

    /// <param name="chapters">The file with the chapters in playing order.</param>
    /// <param name="cases">All cases.</param>
    /// <returns>The list's template.</returns>
    public static string Join(string chapters, IEnumerable<CaseFolder> cases)
    {
        // Sorting comes before grouping because a lookup keeps the order it is fed. A chapter
        // without cases later finds an empty group, not an error.
        var entries = cases.Where(item => File.Exists(item.ListEntry)).Select(Read).OrderBy(entry => entry.Place).ToLookup(entry => entry.Chapter);
        var sections = new JsonArray();
        foreach (var chapter in AuthoredJson.Read(chapters).EnumerateArray())
        {
            var section = JsonObject.Create(chapter)!;
            var here = entries[section["key"]!.GetValue<string>()].ToList();
            section["chapter"] = true;
            section["datas"] = new JsonArray([.. here.Where(entry => !entry.IsMurder).Select(entry => entry.Data)]);
            sections.Add(section);
            // A murder case has a place of its own behind its chapter.
            foreach (var entry in here.Where(entry => entry.IsMurder))
            {
                var murder = new JsonObject { ["murder"] = entry.Data };
                // The mask moves from the case's data to stand beside it. It must be taken out
                // first, since a JSON node can have only one parent.
                if (entry.Data.Remove("murderMask", out var mask)) murder["murderMask"] = mask;
                sections.Add(murder);
            }
        }

        return new JsonObject
        {
            ["name"] = "LevelConfigAsset",
            ["component"] = new JsonObject { ["type"] = "LevelConfigAsset", ["chapters"] = sections },
        }.ToJsonString();
    }

    /// <summary>The cases' titles on the list, by language.</summary>
    public static Func<string, IEnumerable<KeyValuePair<string, string>>> Texts(IEnumerable<CaseFolder> cases)
    {
        // The files are read once, here; the returned function only picks from them. For a case
        // c1, List_detail becomes Level_detail_c1.
        var texts = cases.Where(item => File.Exists(item.ListEntry)).Select(item => (item.Key, In: TextFile.ByLanguage(item.Texts))).ToList();
        return language =>
            from item in texts
            from text in item.In(language)
            where text.Key is Title or Detail
            select KeyValuePair.Create($"{(text.Key == Title ? "Level_title" : "Level_detail")}_{item.Key}", text.Value);
    }

    private static Entry Read(CaseFolder item)
    {
        try
        {
            var data = JsonObject.Create(AuthoredJson.Read(item.ListEntry))!;
            // Both values only group and sort, so they are taken out of what the list gets.
            if (!data.Remove("chapter", out var chapter) || !data.Remove("place", out var place))
                throw new InvalidDataException($"{item.ListEntry} needs a \"chapter\" and a \"place\" in it.");
            data["key"] = item.Key;
            var stamp = $"{item.Key}_stamp#stamp_{item.Key}";
            (data["stamp"], data["targetStamp"]) = (stamp, stamp);
            // A place written as text throws here, and the catch adds the file's path.
            return new Entry(chapter!.GetValue<string>(), place!.GetValue<int>(), data);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            throw new InvalidDataException($"{item.ListEntry}: {exception.Message}", exception);
        }
    }

    private sealed record Entry(string Chapter, int Place, JsonObject Data)
    {
        /// <summary>
        /// Without a clue this is false, and the case goes into its chapter's datas.
        /// </summary>
        public bool IsMurder => Data["clue"]?.GetValue<bool>() == true;
    }
}
