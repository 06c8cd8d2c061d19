/*
 * Describes one purchase, either within a PurchaseResponse or as an element of PurchasesResult.
 * The bytes follow the order purchase id, product id, time, further fields; a field moved in
 * Writer must move in Reader too.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

public sealed class PurchaseDetails : INativeData
{
    /// <summary>Unique for each purchase: goods are granted once for it.</summary>
    public string? PurchaseID { get; set; }

    public string? ProductID { get; set; }

    public long PurchaseTime { get; set; }

    public Dictionary<string, string?> Other { get; set; } = [];

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(PurchaseID);
        writer.WriteString(ProductID);
        writer.Write(PurchaseTime);
        ServiceFields.Write(writer, Other);
    }

    public void Reader(NativeDataReader reader)
    {
        PurchaseID = reader.ReadString();
        ProductID = reader.ReadString();
        // Throws EndOfStreamException when fewer than 8 bytes are left.
        PurchaseTime = reader.ReadLong();
        Other = ServiceFields.Read(reader);
    }

    public override string ToString() =>
        $"PurchaseID:{PurchaseID},ProductID:{ProductID},PurchaseTime:{PurchaseTime},Other:{ServiceFields.Text(Other)}";
}
