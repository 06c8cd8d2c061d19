/*
 * Brings the answer to InAppPurchase.QueryPurchases in the same layout as ProductsResult, with
 * purchases in place of products.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

public sealed class PurchasesResult : INativeData
{
    /// <summary>
    /// DesktopLibrary answers with these defaults, OK and no purchases, unless its Answer method
    /// replaces them.
    /// </summary>
    public InAppState State { get; set; } = InAppState.OK;

    public string? Message { get; set; }

    public List<PurchaseDetails?> Purchases { get; set; } = [];

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)State);
        writer.WriteString(Message);
        writer.WriteNativeDataList(Purchases);
    }

    public void Reader(NativeDataReader reader)
    {
        State = (InAppState)reader.ReadInt();
        Message = reader.ReadString();
        Purchases = reader.ReadNativeDataList<PurchaseDetails>() ?? [];
    }
}
