/*
 * Carries a single int as four bytes; InAppPurchase.QueryPurchases sends the product type in it.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class IntNativeData : INativeData
{
    public IntNativeData()
    {
    }

    public IntNativeData(int data) => Data = data;

    public int Data { get; set; }

    public void Writer(NativeDataWriter writer) => writer.Write(Data);

    public void Reader(NativeDataReader reader) => Data = reader.ReadInt();
}
