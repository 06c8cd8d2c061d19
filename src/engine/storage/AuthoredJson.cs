using System.Text.Json;
using System.Text.Json.Serialization;

namespace BrassKey.Engine.Storage;

/// <summary>JSON as people write it: with comments, and with a comma behind the last item.</summary>
public static class AuthoredJson
{
    private static readonly JsonDocumentOptions Loose = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private static readonly JsonSerializerOptions Records = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <exception cref="JsonException">The file is no JSON.</exception>
    public static JsonElement Read(string file) => JsonElement.Parse(File.ReadAllBytes(file), Loose);

    /// <exception cref="JsonException">The file is no such record, or holds a member that the record doesn't know.</exception>
    public static T? Read<T>(string file) => JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), Records);
}
