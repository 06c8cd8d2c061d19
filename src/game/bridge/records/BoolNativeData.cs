/*
 * Carries a single bool as one byte; DesktopLibrary answers calls such as HasBanner with it.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class BoolNativeData : INativeData
{
    public BoolNativeData()
    {
    }

    public BoolNativeData(bool data) => Data = data;

    public bool Data { get; set; }

    public void Writer(NativeDataWriter writer) => writer.Write(Data);

    /// <summary>
    /// Any byte other than 0 reads as true.
    /// </summary>
    public void Reader(NativeDataReader reader) => Data = reader.ReadBoolean();
}
