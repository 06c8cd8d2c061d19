using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <summary>How much of the screen's edges is hidden, in pixels.</summary>
public sealed class SaveArea : INativeDataReader
{
    public int top;
    public int bottom;

    public void Reader(NativeDataReader reader)
    {
        top = reader.ReadInt();
        bottom = reader.ReadInt();
    }
}
