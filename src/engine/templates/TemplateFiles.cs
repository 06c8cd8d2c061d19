using System.Collections.Concurrent;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Templates;

/// <summary>The template files as plain JSON, each read once.</summary>
internal sealed class TemplateFiles(ContentFolder content)
{
    private readonly ConcurrentDictionary<string, JsonElement?> read = new();

    /// <exception cref="JsonException">The file is no JSON.</exception>
    public JsonElement? Find(string key) => read.GetOrAdd(key, wanted =>
    {
        var entry = content.Matching(wanted).FirstOrDefault(found => found.Key == wanted && found.Is(".json"));
        return entry is null ? null : AuthoredJson.Read(entry.File);
    });
}
