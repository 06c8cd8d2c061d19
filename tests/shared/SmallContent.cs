using BrassKey.Engine.Assets;

namespace BrassKey.Tests.Shared;

/// <summary>Writes content that holds just what a test needs.</summary>
internal static class SmallContent
{
    /// <param name="folder">Where to write it; made if it isn't there.</param>
    /// <param name="files">The texts with their keys, and how their files' names end.</param>
    /// <param name="real">Folders of the real content to play with beside the fonts.</param>
    public static ContentFolder Write(string folder, IEnumerable<(string Key, string Ending, string Text)> files, params string[] real)
    {
        Directory.CreateDirectory(folder);
        var source = ContentFolder.Find().Root;
        foreach (var name in real.Append("fonts")) Directory.CreateSymbolicLink(Path.Combine(folder, name), Path.Combine(source, name));
        var entries = new List<string>();
        foreach (var (key, ending, text) in files)
        {
            var file = $"{entries.Count}{ending}";
            File.WriteAllText(Path.Combine(folder, file), text);
            entries.Add($$"""{"key": "{{key}}", "file": "{{file}}"}""");
        }

        File.WriteAllText(Path.Combine(folder, "assets.json"), $$"""{"assets": [{{string.Join(",", entries)}}]}""");
        return new ContentFolder(folder);
    }
}
