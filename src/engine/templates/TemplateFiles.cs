using System.Collections.Concurrent;
using System.Text.Json;
using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Templates;

/// <summary>The template files as plain JSON, each read once.</summary>
internal sealed class TemplateFiles(ContentFolder content)
{
    private static readonly JsonDocumentOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly ConcurrentDictionary<string, JsonElement?> read = new();

    /// <exception cref="JsonException">The file is no JSON.</exception>
    public JsonElement? Find(string key) => read.GetOrAdd(key, wanted =>
    {
        var entry = content.Matching(wanted).FirstOrDefault(found => found.Key == wanted && found.Is(".json"));
        if (entry is null) return null;
        using var document = JsonDocument.Parse(File.ReadAllBytes(entry.File), Options);
        return document.RootElement.Clone();
    });
}
