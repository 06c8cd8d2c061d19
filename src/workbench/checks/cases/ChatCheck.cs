/*
 * Reads the stories among the library's content entries, those whose key ends in /Config.json, and
 * yields a complaint for each rule they break. Read parses a file strictly, and only when it
 * reports no mistake does Look go on with the parsed story. Look judges the links between the
 * notes through Ways, follows them from note 1 through Ends if they hold, and has Contents look up
 * the texts, pictures and roles. The work is done while the caller enumerates the result.
 */
using System.Globalization;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Storage;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Scripts.Stories;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>The rules by which the stories of the pipe post are written.</summary>
public static class ChatCheck
{
    private const string StoryName = "/Config.json";
    private const int First = 1;

    /// <summary>
    /// Read returns null once it has a story, so story! is set wherever Look gets it. Cutting
    /// StoryName off the entry's key leaves the key of the case: "abc/Config.json" becomes "abc".
    /// </summary>
    public static IEnumerable<string> Run(AssetLibrary library) =>
        from entry in library.Content.Entries
        where entry.Key.EndsWith(StoryName, StringComparison.Ordinal)
        from complaint in Read(entry.File, out var story) is { } mistake ? [mistake] : Look(library, entry.Key[..^StoryName.Length], story!)
        select $"{library.Content.Shown(entry)}: {complaint}";

    private static string? Read(string file, out TAVGData? story)
    {
        story = null;
        try
        {
            story = (TAVGData?)Json.ReadStrictly(File.ReadAllText(file), typeof(TAVGData));
            return story is null ? "holds no story." : null;
        }
        catch (JsonException exception)
        {
            return exception.Message;
        }
    }

    private static IEnumerable<string> Look(AssetLibrary library, string key, TAVGData story)
    {
        foreach (var same in story.nodes.GroupBy(node => node.ID).Where(group => group.Count() > 1)) yield return $"two notes have the ID {same.Key}.";
        // Keeps the first note of each ID, because ToDictionary would throw on the doubles
        // reported above.
        var nodes = story.nodes.DistinctBy(node => node.ID).ToDictionary(node => node.ID);
        if (!nodes.ContainsKey(First)) yield return "the story starts at note 1, which isn't there.";
        var ways = nodes.Values.SelectMany(node => Ways(story, nodes, node)).ToList();
        // What a wrong way cuts off is no mistake of its own.
        foreach (var complaint in (ways.Count > 0 ? ways : Ends(nodes)).Concat(Contents(library, key, story))) yield return complaint;
    }

    private static IEnumerable<string> Ways(TAVGData story, Dictionary<int, TAVGNode> nodes, TAVGNode node)
    {
        // Notes with a negative ID are endings, so they need nothing that follows them.
        if (node.ID < 0) yield break;
        if (node.nextID.Count is 0 or > 2) yield return $"note {node.ID} needs one or two that follow it.";
        foreach (var lost in node.nextID.Where(next => !nodes.ContainsKey(next))) yield return $"note {node.ID} leads to {lost}, which isn't there.";
        // Only two followers make a choice, and both must exist before the lookup below, which
        // would throw on a missing one.
        if (node.nextID.Count != 2 || !node.nextID.All(nodes.ContainsKey)) yield break;
        TAVGNode[] replies = [.. node.nextID.Select(next => nodes[next])];
        if (replies.Any(reply => reply.roleID != story.protagonist)) yield return $"of the replies to note {node.ID} one isn't the player's.";
        // They are explained in this order.
        if (replies[0].optionType == TAVGCommon.REPLY_OPTION_TYPE_LIE) yield return $"of the replies to note {node.ID} the truth has to stand first.";
    }

    private static IEnumerable<string> Ends(Dictionary<int, TAVGNode> nodes)
    {
        // Walks from note 1 to whatever can be reached. met.Add is false for a note already
        // visited, so a story that leads back to an earlier note doesn't keep the walk going for
        // ever.
        var met = new HashSet<int>();
        var open = new Queue<int>([First]);
        while (open.TryDequeue(out var id))
        {
            if (nodes.TryGetValue(id, out var node) && met.Add(id)) node.nextID.ForEach(open.Enqueue);
        }

        foreach (var lonely in nodes.Keys.Except(met)) yield return $"nothing leads to note {lonely}.";
        // On an ending, roleID holds the outcome instead of a writer.
        if (!met.Any(id => id < 0 && nodes[id].roleID == TAVGCommon.SUCCESS_CODE)) yield return "the story can't be won.";
    }

    private static IEnumerable<string> Contents(AssetLibrary library, string key, TAVGData story)
    {
        if (library.Load<byte[]>(Address(TAVGCommon.ADDRES_LANGUAGE)) is not { } table)
        {
            yield return "the story has no texts.";
            yield break;
        }

        var texts = new TextAssetTextHolder(table);
        // Splits the contents into picture names (true) and text IDs (false). A lookup gives an
        // empty sequence for a missing key, so a story without pictures needs no case of its own.
        var contents = story.nodes.Where(node => node.contents.Length > 0).ToLookup(node => node.contentsType == TAVGCommon.CONTENTS_IMAGE, node => node.contents);
        foreach (var id in contents[false].Concat(story.namePair.Values).Append(TAVGCommon.CHAT_TITLE).Distinct())
        {
            texts.FindText(id, out var found);
            if (!found) yield return $"the text \"{id}\" isn't written.";
        }

        var pictures = contents[true].Select(name => $"{Address(TAVGCommon.ADDRES_DISPLAY_ATLAS)}#{name}");
        var heads = story.headPair.Values.Select(name => $"{TAVGCommon.ADDRES_TAVG_HEAD}#{name}");
        foreach (var picture in pictures.Concat(heads).Distinct())
        {
            if (library.Load<Sprite>(picture) is null) yield return $"there is no picture \"{picture}\".";
        }

        // Endings are left out, since their roleID names no writer. The player needs a name too,
        // but no head.
        foreach (var role in story.nodes.Where(node => node.ID > 0).Select(node => node.roleID).Distinct())
        {
            if (!story.namePair.ContainsKey(role)) yield return $"role {role} writes, but has no name.";
            if (role != story.protagonist && !story.headPair.ContainsKey(role)) yield return $"role {role} writes, but has no picture.";
        }

        string Address(string address) => string.Format(CultureInfo.InvariantCulture, address, key);
    }
}
