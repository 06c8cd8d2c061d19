using System.Xml.Linq;

namespace BrassKey.Workbench.Packing;

/// <summary>
/// The folder that holds all of one case. It lists nothing: its files' names say what they are, and every picture for the
/// bag is an item by itself.
/// </summary>
public sealed class CaseFolder(string path)
{
    private const string Home = "cases";

    /// <summary>What a scene's name ends with: its drawing is called like it.</summary>
    private const string Scene = "Panel";

    /// <summary>What a story of the pipe post has in place of a scene.</summary>
    private const string Notes = "Config.json";

    /// <summary>The picture of the solved case, which the win screen shows.</summary>
    private const string Photo = "result_photo";

    public string Key { get; } = System.IO.Path.GetFileName(path);

    public string Path => path;

    /// <summary>The case's texts, one file a language.</summary>
    public string Texts => System.IO.Path.Combine(path, "texts");

    /// <summary>Where the case stands on the list, and what it costs and pays; a case without it isn't listed.</summary>
    public string ListEntry => System.IO.Path.Combine(path, "case.json");

    /// <summary>The key under which the game asks for the packed texts.</summary>
    public string TextTable => $"{(IsStory ? string.Empty : "LvCommon/")}Language/{Key}.bytes";

    private bool IsStory => File.Exists(System.IO.Path.Combine(path, Notes));

    private string Items => System.IO.Path.Combine(path, $"{Key}_items.svg");

    /// <summary>What has a list of its own in that place belongs to no single case.</summary>
    public static IReadOnlyList<CaseFolder> In(string content) =>
    [
        .. Directory.EnumerateDirectories(System.IO.Path.Combine(content, Home))
            .Where(folder => !File.Exists(System.IO.Path.Combine(folder, "assets.json")))
            .Order(StringComparer.Ordinal)
            .Select(folder => new CaseFolder(folder)),
    ];

    /// <summary>The files by the keys under which the game asks for them.</summary>
    public IEnumerable<(string Key, string File)> Assets() =>
        from file in Directory.EnumerateFiles(path).Order(StringComparer.Ordinal)
        where file != ListEntry
        let key = KeyOf(System.IO.Path.GetFileName(file))
        where key is not null
        select (key, file);

    /// <summary>The templates of the items that are only drawn, by their keys.</summary>
    public IEnumerable<(string Key, string Template)> DrawnItems()
    {
        if (!File.Exists(Items)) yield break;
        foreach (var name in XDocument.Load(Items).Root!.Elements().Select(group => group.Attribute("id")?.Value))
        {
            var (item, size) = name == Photo ? ("WinThumb", 300) : (name, 120);
            if (item is null || !(name == Photo || IsItem(item)) || File.Exists(System.IO.Path.Combine(path, $"{item}.json"))) continue;
            yield return (SceneKey(item), $$"""{"name": "{{item}}", "component": "PckItem", "rect": [0, 0, {{size}}, {{size}}], "image": "{{Key}}_items#{{name}}"}""");
        }
    }

    /// <summary>Items are called p_key or c_stain; scripts know some by a mere number, p7.</summary>
    private static bool IsItem(string name) => name is ['p' or 'c', '_' or (>= '0' and <= '9'), ..];

    private string? KeyOf(string file)
    {
        var name = file[..file.IndexOf('.', StringComparison.Ordinal)];
        return file[name.Length..] switch
        {
            _ when file == Notes => $"{Key}/{file}",
            ".ogg" => name,
            ".svg" when name == "Atlas" => SceneKey(name),
            ".svg" when !name.EndsWith(Scene, StringComparison.Ordinal) => OwnKey(name),
            ".puppet.json" => OwnKey(name),
            ".suspect.json" => $"{Key}/SuspectItems/{name}",
            ".json" when name.EndsWith("_motion", StringComparison.Ordinal) => OwnKey(name),
            ".svg" or ".json" => SceneKey(name),
            _ => null,
        };
    }

    /// <summary>Drawings and figures of all cases are called by one name, so theirs begins with the case's.</summary>
    private string OwnKey(string name) => name.StartsWith($"{Key}_", StringComparison.Ordinal) ? name : $"{Key}_{name}";

    private string SceneKey(string name) =>
        IsItem(name) ? $"{Key}/PckItems/{name}"
        : name.EndsWith("Asset", StringComparison.Ordinal) ? $"{Key}/{name}.asset"
        : $"{Key}/{name}";
}
