/*
 * Arrives with the PurchaseUpdate message and is passed by InAppPurchase to its one listener: the
 * state as an int, then the purchase behind a presence mark.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Tells that a purchase changed its state.</summary>
public sealed class PurchaseResponse : INativeData
{
    public InAppTransactionState TransactionState { get; set; } = InAppTransactionState.Purchased;

    /// <summary>
    /// Null when the presence mark is 0 or missing, so a listener must check it.
    /// </summary>
    public PurchaseDetails? PurchaseDetails { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)TransactionState);
        writer.WriteNativeData(PurchaseDetails);
    }

    public void Reader(NativeDataReader reader)
    {
        TransactionState = (InAppTransactionState)reader.ReadInt();
        PurchaseDetails = reader.ReadNativeData<PurchaseDetails>();
    }
}
