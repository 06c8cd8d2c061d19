/*
 * Carries a single text as a byte count and UTF-8 bytes; null and an empty text both come back as
 * null.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class StringNativeData : INativeData
{
    public StringNativeData()
    {
    }

    public StringNativeData(string? data) => Data = data;

    public string? Data { get; set; }

    public void Writer(NativeDataWriter writer) => writer.WriteString(Data);

    public void Reader(NativeDataReader reader) => Data = reader.ReadString();
}
