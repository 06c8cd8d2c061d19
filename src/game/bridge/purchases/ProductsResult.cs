/*
 * Brings the answer to InAppPurchase.QueryDetails: a state, a message and the products, written
 * and read in that order.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

public sealed class ProductsResult : INativeData
{
    public InAppState State { get; set; } = InAppState.OK;

    public string? Message { get; set; }

    public List<ProductDetails?> ProductsList { get; set; } = [];

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)State);
        writer.WriteString(Message);
        writer.WriteNativeDataList(ProductsList);
    }

    public void Reader(NativeDataReader reader)
    {
        State = (InAppState)reader.ReadInt();
        Message = reader.ReadString();
        // The reader gives null for a count of 0, so the empty list is restored here.
        ProductsList = reader.ReadNativeDataList<ProductDetails>() ?? [];
    }
}
