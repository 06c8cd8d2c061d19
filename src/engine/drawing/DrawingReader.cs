using System.Collections.Concurrent;
using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Drawing;

/// <summary>Reads whole drawings from the content folder.</summary>
internal sealed class DrawingReader : IAssetReader<Drawing>
{
    // A drawing never changes, so all games of a process share it. Only tests play more than one, but they play hundreds.
    private static readonly ConcurrentDictionary<(string File, DateTime Written), WeakReference<Drawing>> Known = new();

    public bool Reads(ContentEntry entry) => entry.Is(".svg");

    public Drawing Read(ContentEntry entry, string? part)
    {
        var key = (entry.File, File.GetLastWriteTimeUtc(entry.File));
        if (Known.TryGetValue(key, out var weak) && weak.TryGetTarget(out var known)) return known;
        var drawing = Drawing.Load(entry.File);
        Known[key] = new WeakReference<Drawing>(drawing);
        return drawing;
    }
}
