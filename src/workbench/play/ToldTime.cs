using BrassKey.Game.Bridge;
using BrassKey.Game.Frame.Time;

namespace BrassKey.Workbench.Play;

/// <summary>Answers in place of a time server, so that days can pass in a walk-through.</summary>
internal sealed class ToldTime : ITimeSource
{
    public long RequestTimestampFromNtp(string server) => KilnAgent.Timestamp;

    public long RequestTimestampFromHttp(string server) => KilnAgent.Timestamp;
}
