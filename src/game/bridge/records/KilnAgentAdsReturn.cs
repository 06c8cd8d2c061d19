namespace BrassKey.Game.Bridge.Records;

/// <summary>How a rewarded video ended. Without a word from the other side it counts as failed.</summary>
public sealed class KilnAgentAdsReturn : INativeData
{
    public enum AdsStatus
    {
        /// <summary>Watched to the end: the reward is earned.</summary>
        Successful = 0,
        Failed = 1,
    }

    public AdsStatus Status { get; set; } = AdsStatus.Failed;

    public string? Error { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)Status);
        writer.WriteString(Error);
    }

    public void Reader(NativeDataReader reader)
    {
        Status = (AdsStatus)reader.ReadInt();
        Error = reader.ReadString();
    }
}
