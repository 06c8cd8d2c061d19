/*
 * Turns .ogg entries into clips that keep a delegate, through which decoding later reads the file
 * again.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Logging;

namespace BrassKey.Engine.Sound;

internal sealed class SoundReader : IAssetReader<SoundClip>
{
    public bool Reads(ContentEntry entry) => entry.Is(".ogg");

    public SoundClip Read(ContentEntry entry, string? part) => SoundClip.FromOgg(entry.Key, () => File.ReadAllBytes(entry.File), Log.Warning);
}
