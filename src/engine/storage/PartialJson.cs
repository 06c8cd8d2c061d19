using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace BrassKey.Engine.Storage;

/// <summary>Reads records of which some values make no sense.</summary>
public static partial class PartialJson
{
    private static readonly JsonDocumentOptions Options = new()
    {
        AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip, AllowDuplicateProperties = false,
    };

    /// <param name="text">The record.</param>
    /// <param name="dropped">Takes what had to be left out: where it stood, and what was there.</param>
    /// <exception cref="JsonException">Nothing of it can be read.</exception>
    public static T? Read<T>(string text, ICollection<string> dropped)
    {
        var record = JsonNode.Parse(text, documentOptions: Options);
        while (true)
        {
            try
            {
                return Json.Read<T>(record?.ToJsonString() ?? text);
            }
            catch (JsonException exception) when (exception.Path is { } path && Drop(record, path) is { } value)
            {
                dropped.Add($"{path} = {value}");
            }
        }
    }

    /// <summary>The steps of a path as exceptions tell it, such as $.rooms[3].name or $.texts['a b'].</summary>
    [GeneratedRegex(@"\.([^.\[]+)|\[(\d+)\]|\['(.*?)'\]")]
    private static partial Regex Steps();

    /// <returns>What was there; null when there is no such place within the record.</returns>
    private static string? Drop(JsonNode? node, string path)
    {
        Action? remove = null;
        foreach (Match step in Steps().Matches(path))
        {
            var name = step.Groups[1].Value + step.Groups[3].Value;
            if (node is JsonArray list && int.TryParse(step.Groups[2].ValueSpan, CultureInfo.InvariantCulture, out var index) && index < list.Count)
                (node, remove) = (list[index], () => list.RemoveAt(index));
            else if (node is JsonObject entry && entry.TryGetPropertyValue(name, out node))
                remove = () => entry.Remove(name);
            else
                return null;
        }

        var value = node?.ToJsonString() ?? "null";
        remove?.Invoke();
        return remove is null ? null : value;
    }
}
