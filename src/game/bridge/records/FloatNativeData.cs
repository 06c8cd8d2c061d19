/*
 * Carries a single float as four bytes; DesktopLibrary answers GetBannerHeight with it.
 */
namespace BrassKey.Game.Bridge.Records;

public sealed class FloatNativeData : INativeData
{
    public FloatNativeData()
    {
    }

    public FloatNativeData(float data) => Data = data;

    public float Data { get; set; }

    public void Writer(NativeDataWriter writer) => writer.Write(Data);

    public void Reader(NativeDataReader reader) => Data = reader.ReadFloat();
}
