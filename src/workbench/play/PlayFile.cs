using System.Text.Json;
using BrassKey.Engine.Storage;

namespace BrassKey.Workbench.Play;

/// <summary>A written walk-through: a JSON list with one step a line.</summary>
public sealed record PlayFile(string Path, IReadOnlyList<JsonElement> Steps)
{
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>The first step that opens a case, and which one.</summary>
    public (int Step, string Case)? Entry
    {
        get
        {
            foreach (var (number, step) in Steps.Index())
            {
                if (step.TryGetProperty("enter", out var key) || step.TryGetProperty("case", out key)) return (number, key.GetString()!);
            }

            return null;
        }
    }

    /// <exception cref="PlayFailure">The file is no such list.</exception>
    public static PlayFile Read(string path)
    {
        try
        {
            return new PlayFile(path, [.. AuthoredJson.Read(path).EnumerateArray()]);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or IOException)
        {
            throw new PlayFailure($"{path} can't be read: {exception.Message}");
        }
    }
}
