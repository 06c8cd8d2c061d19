namespace BrassKey.Game.Bridge.Records;

/// <summary>A map of texts, as a row of pairs. Pairs without a key cannot be kept and are passed over.</summary>
public sealed class StringDictNativeData : INativeData
{
    public StringDictNativeData()
    {
    }

    public StringDictNativeData(Dictionary<string, string?>? data) => Data = data;

    public Dictionary<string, string?>? Data { get; set; }

    public void Writer(NativeDataWriter writer) =>
        writer.WriteNativeDataArray(Data?.Select(pair => new StringKeyValueNativeData(pair.Key, pair.Value)).ToArray());

    public void Reader(NativeDataReader reader)
    {
        Data = null;
        if (reader.ReadNativeDataArray<StringKeyValueNativeData>() is not { } pairs) return;
        Data = [];
        foreach (var pair in pairs)
        {
            if (pair?.Key is { } key) Data[key] = pair.Value;
        }
    }
}
