namespace BrassKey.Engine.Assets;

/// <summary>One thing in the content folder, as its folder's list names it.</summary>
public sealed record ContentEntry(string Key, string File, IReadOnlyList<string> Labels)
{
    public bool Is(string extension) => File.EndsWith(extension, StringComparison.OrdinalIgnoreCase);
}
