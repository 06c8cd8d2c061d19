namespace BrassKey.Game.Bridge.Texts;

/// <summary>Where the main table's files come from. The program puts it into the run before the first text is asked for.</summary>
/// <param name="load">Gives the bytes of a built-in text resource by its path, or null.</param>
public sealed class TextResources(Func<string, byte[]?> load)
{
    public Stream? Open(string path) => load(path) is { } bytes ? new MemoryStream(bytes, writable: false) : null;
}
