namespace BrassKey.Workbench;

/// <summary>A folder for the saves of a game that nobody goes on with.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
