using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Asks for products by their ids, which go out as bare texts without presence marks.</summary>
internal readonly record struct WriterOnlyQueryDetailsData(InAppProductType Type, IReadOnlyCollection<string>? Skus) : INativeDataWriter
{
    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)Type);
        writer.Write(Skus?.Count ?? 0);
        foreach (var sku in Skus ?? []) writer.WriteString(sku);
    }
}
