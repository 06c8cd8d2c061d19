/*
 * Reads a puppet file, lays it over the chain of files that it is like, and hands the result to
 * PuppetMaker. The maker gets the key of the file that was asked for, not of one further down the
 * chain, and its problems are logged here.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Puppets;

/// <summary>Makes puppets out of the files that join drawings and motions.</summary>
public sealed class PuppetReader(AssetLibrary library) : IAssetReader<PuppetData>
{
    private const string Extension = ".puppet.json";

    public bool Reads(ContentEntry entry) => entry.Is(Extension);

    /// <exception cref="PuppetException">The file can't be read or has no figure. Lesser mistakes are logged.</exception>
    public PuppetData Read(ContentEntry entry, string? part)
    {
        var data = new PuppetMaker(library, entry.Key, ReadFile(entry, [])).Make();
        foreach (var problem in data.Problems) Log.Error(problem);
        return data;
    }

    /// <summary>
    /// Goes down the chain first and merges on the way back, so the nearer file wins at each step.
    /// </summary>
    private PuppetFile ReadFile(ContentEntry entry, HashSet<string> above)
    {
        // The set holds the keys met so far: a like b like a throws at the second a instead of
        // recursing without end.
        if (!above.Add(entry.Key)) throw new PuppetException($"The puppet \"{entry.Key}\" is like itself.");
        PuppetFile file;
        try
        {
            // A file that holds just a JSON null counts as empty.
            file = AuthoredJson.Read<PuppetFile>(entry.File) ?? new PuppetFile();
        }
        catch (JsonException exception)
        {
            throw new PuppetException($"The puppet \"{entry.Key}\" can't be read: {exception.Message}", exception);
        }

        if (file.Like is null) return file;
        var below = library.Content.Matching(file.Like).FirstOrDefault(Reads)
            ?? throw new PuppetException($"The puppet \"{entry.Key}\" is like \"{file.Like}\", which isn't there.");
        return file.Over(ReadFile(below, above));
    }
}
