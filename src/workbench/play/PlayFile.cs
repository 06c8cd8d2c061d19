using System.Text.Json;

namespace BrassKey.Workbench.Play;

/// <summary>A written walk-through: a JSON list with one step a line.</summary>
public sealed record PlayFile(string Path, IReadOnlyList<JsonElement> Steps)
{
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <exception cref="PlayFailure">The file is no such list.</exception>
    public static PlayFile Read(string path)
    {
        try
        {
            var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
            using var document = JsonDocument.Parse(File.ReadAllBytes(path), options);
            return new PlayFile(path, [.. document.RootElement.Clone().EnumerateArray()]);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or IOException)
        {
            throw new PlayFailure($"{path} can't be read: {exception.Message}");
        }
    }
}
