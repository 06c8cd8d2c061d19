/*
 * Carries the request that InAppPurchase.Buy sends: the product id as a text, then the type as an
 * int.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

internal readonly record struct WriterOnlyInternalLaunchBuyData(string? Sku, InAppProductType ProductType) : INativeDataWriter
{
    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(Sku);
        writer.Write((int)ProductType);
    }
}
