/*
 * Holds one pair of a StringDictNativeData, which turns its map into an array of these to write
 * it.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class StringKeyValueNativeData : INativeData
{
    public StringKeyValueNativeData()
    {
    }

    public StringKeyValueNativeData(string? key, string? value)
    {
        Key = key;
        Value = value;
    }

    public string? Key { get; set; }

    public string? Value { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(Key);
        writer.WriteString(Value);
    }

    public void Reader(NativeDataReader reader)
    {
        // An empty key comes back as null, and StringDictNativeData then drops the pair.
        Key = reader.ReadString();
        Value = reader.ReadString();
    }
}
