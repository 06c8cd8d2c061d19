using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <summary>An offer to watch a film for a reward.</summary>
public sealed class DepathDataIncentiveAd : INativeData
{
    /// <summary>The place of the offer.</summary>
    public string? ID { get; set; }

    /// <summary>Whether a film was known to be ready.</summary>
    public bool ready { get; set; }

    /// <summary>The hotel room that it is about, if any.</summary>
    public string? roomID { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(ID);
        writer.Write(ready);
        writer.WriteString(roomID);
    }

    public void Reader(NativeDataReader reader)
    {
        ID = reader.ReadString();
        ready = reader.ReadBoolean();
        roomID = reader.ReadString();
    }

    public override string ToString() => $"ID: {ID}, ready: {ready}, roomID: {roomID}";
}
