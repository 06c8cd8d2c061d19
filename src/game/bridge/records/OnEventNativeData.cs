/*
 * Carries an analytics event without fields; DesktopLibrary writes it to its journal. Platform
 * holds flags, so Adjust and Firebase together go out as the int 3.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class OnEventNativeData : INativeData
{
    public OnEventNativeData()
    {
    }

    public OnEventNativeData(EventPlatform platform, string? name)
    {
        Platform = platform;
        Name = name;
    }

    public EventPlatform Platform { get; set; }

    public string? Name { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)Platform);
        writer.WriteString(Name);
    }

    public void Reader(NativeDataReader reader)
    {
        Platform = (EventPlatform)reader.ReadInt();
        Name = reader.ReadString();
    }
}
