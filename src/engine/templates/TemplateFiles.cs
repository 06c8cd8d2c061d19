using System.Collections.Concurrent;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Templates;

/// <summary>The template files as plain JSON, each read once.</summary>
internal sealed class TemplateFiles(ContentFolder content, IShorthand? shorthand)
{
    private readonly ConcurrentDictionary<string, (JsonElement? Json, IReadOnlyCollection<string> Problems)> read = new();

    /// <summary>The words that only this file may use.</summary>
    public IReadOnlyCollection<string> Words(string key) => shorthand?.Words(key) ?? [];

    /// <param name="key">The template's key.</param>
    /// <param name="problems">Takes what can't be unfolded.</param>
    /// <exception cref="JsonException">The file is no JSON.</exception>
    public JsonElement? Find(string key, List<string> problems)
    {
        var (json, found) = read.GetOrAdd(key, Read);
        problems.AddRange(found);
        return json;
    }

    private (JsonElement? Json, IReadOnlyCollection<string> Problems) Read(string key)
    {
        var entry = content.Matching(key).FirstOrDefault(found => found.Key == key && found.Is(".json"));
        if (entry is null) return (null, []);
        var written = AuthoredJson.Read(entry.File);
        if (shorthand?.Words(key) is null) return (written, []);
        var problems = new List<string>();
        return (shorthand.Unfold(key, written, problems), problems);
    }
}
