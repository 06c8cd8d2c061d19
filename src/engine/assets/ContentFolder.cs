using System.Text.Json;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Assets;

/// <summary>
/// The authored content. Every folder lists what it holds in its own assets.json: keys with their files and labels.
/// </summary>
public sealed class ContentFolder
{
    /// <summary>What a folder's list is called.</summary>
    public const string ListName = "assets.json";

    private readonly Dictionary<string, List<ContentEntry>> byKey = [];
    private readonly Dictionary<string, List<ContentEntry>> byLabel = [];
    private readonly List<string> problems = [];

    public ContentFolder(string root)
    {
        Root = Path.GetFullPath(root);
        Include(Root);
    }

    public string Root { get; }

    public string FontFolder => Path.Combine(Root, "fonts");

    public IEnumerable<ContentEntry> Entries => byKey.Values.SelectMany(entries => entries);

    /// <summary>What is wrong with the lists, in plain sentences.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>The content beside the program, or that of the source tree which the program was built in.</summary>
    public static ContentFolder Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var candidate = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(candidate, ListName))) return new ContentFolder(candidate);
        }

        throw new DirectoryNotFoundException("The folder \"content\" is missing beside the program.");
    }

    /// <summary>Takes in another folder, whose things may build on what is here already.</summary>
    public ContentFolder Include(string folder)
    {
        foreach (var list in Directory.EnumerateFiles(folder, ListName, SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            Read(list, folder);
        return this;
    }

    /// <summary>Takes in another folder, whose things take the place of those of the same key and kind.</summary>
    public ContentFolder Overlay(string folder)
    {
        var above = new ContentFolder(folder);
        problems.AddRange(above.problems);
        foreach (var entry in above.Entries)
        {
            if (SameKind(entry.Key, entry.File) is { } hidden) Remove(hidden);
            Add(entry);
        }

        return this;
    }

    /// <summary>
    /// What has that key, else all that carry it as a label. Files of different kinds may share a key: a scene and the
    /// drawing that it shows.
    /// </summary>
    public IReadOnlyList<ContentEntry> Matching(string keyOrLabel) =>
        byKey.GetValueOrDefault(keyOrLabel) ?? byLabel.GetValueOrDefault(keyOrLabel) ?? [];

    /// <summary>How an entry's file is named to an author.</summary>
    public string Shown(ContentEntry entry) => Path.GetRelativePath(Root, entry.File);

    private void Read(string list, string root)
    {
        var folder = Path.GetDirectoryName(list)!;
        var shown = Path.GetRelativePath(root, list);
        try
        {
            foreach (var item in AuthoredJson.Read<AssetList>(list)?.Assets ?? []) Add(item, folder, root, shown);
        }
        catch (JsonException exception)
        {
            problems.Add($"{shown} can't be read: {exception.Message}");
        }
    }

    private void Add(AssetItem item, string folder, string root, string shown)
    {
        if (item.Key is not { Length: > 0 } key || item.File is not { Length: > 0 } file)
        {
            problems.Add($"{shown} has an entry without key or file.");
            return;
        }

        var path = Path.GetFullPath(Path.Combine(folder, file));
        if (!path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) || !File.Exists(path))
        {
            problems.Add($"{shown} names \"{file}\", which isn't there.");
            return;
        }

        if (SameKind(key, file) is { } same)
        {
            problems.Add($"{shown} uses the key \"{key}\", which {Path.GetRelativePath(Root, same.File)} has already.");
            return;
        }

        Add(new ContentEntry(key, path, item.Labels ?? []));
    }

    private void Add(ContentEntry entry)
    {
        Put(byKey, entry.Key, entry);
        foreach (var label in entry.Labels) Put(byLabel, label, entry);
    }

    private void Remove(ContentEntry entry)
    {
        byKey[entry.Key].Remove(entry);
        foreach (var label in entry.Labels) byLabel[label].Remove(entry);
    }

    private ContentEntry? SameKind(string key, string file) =>
        byKey.GetValueOrDefault(key)?.Find(other => other.Is(Path.GetExtension(file)));

    private static void Put(Dictionary<string, List<ContentEntry>> map, string key, ContentEntry entry)
    {
        if (!map.TryGetValue(key, out var entries)) map[key] = entries = [];
        entries.Add(entry);
    }

    private sealed record AssetList(List<AssetItem>? Assets);

    private sealed record AssetItem(string? Key, string? File, List<string>? Labels);
}
