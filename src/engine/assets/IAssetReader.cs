namespace BrassKey.Engine.Assets;

/// <summary>Makes things of one kind out of files. May be called from several threads at once.</summary>
public interface IAssetReader<out T>
    where T : class
{
    bool Reads(ContentEntry entry);

    /// <param name="entry">The file.</param>
    /// <param name="part">What stands behind "#" in the key, for files that hold many things.</param>
    /// <returns>Null when the file has no such part.</returns>
    T? Read(ContentEntry entry, string? part);
}
