namespace BrassKey.Engine.Assets;

/// <summary>Gives any file as it is, for those who know what stands in it.</summary>
internal sealed class BytesReader : IAssetReader<byte[]>
{
    public bool Reads(ContentEntry entry) => true;

    public byte[] Read(ContentEntry entry, string? part) => File.ReadAllBytes(entry.File);
}
