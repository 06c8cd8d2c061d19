namespace BrassKey.Game.Bridge.Texts;

/// <summary>The beginning that all text files share: four letters and a version.</summary>
internal static class TextAssetHeader
{
    public const int Size = 8;

    private const uint Version = 1;
    private const uint FirstUnreadableVersion = 2;

    /// <summary>Reads the beginning; false says that a later game wrote the file, which then counts as empty.</summary>
    public static bool Read(BinaryReader reader, ReadOnlySpan<byte> magic)
    {
        Span<byte> found = stackalloc byte[magic.Length];
        if (reader.BaseStream.ReadAtLeast(found, found.Length, throwOnEndOfStream: false) < found.Length || !found.SequenceEqual(magic))
            throw new BadLanguageTextAsset();
        return reader.ReadUInt32() < FirstUnreadableVersion;
    }

    public static void Write(BinaryWriter writer, ReadOnlySpan<byte> magic)
    {
        writer.Write(magic);
        writer.Write(Version);
    }
}
