/*
 * Extends the event of OnEventNativeData with a map of texts, written last behind a presence mark.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class OnEventPlusNativeData : INativeData
{
    public OnEventPlusNativeData()
    {
    }

    public OnEventPlusNativeData(EventPlatform platform, string? name, StringDictNativeData? data)
    {
        Platform = platform;
        Name = name;
        Data = data;
    }

    public EventPlatform Platform { get; set; }

    public string? Name { get; set; }

    /// <summary>
    /// Null costs a single 0 byte and reads back as null; DesktopLibrary then journals the name
    /// without fields.
    /// </summary>
    public StringDictNativeData? Data { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)Platform);
        writer.WriteString(Name);
        writer.WriteNativeData(Data);
    }

    public void Reader(NativeDataReader reader)
    {
        Platform = (EventPlatform)reader.ReadInt();
        Name = reader.ReadString();
        Data = reader.ReadNativeData<StringDictNativeData>();
    }
}
