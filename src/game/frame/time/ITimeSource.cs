namespace BrassKey.Game.Frame.Time;

/// <summary>Asks servers for the time. Blocks until they answer, so it is called on a thread of its own.</summary>
public interface ITimeSource
{
    /// <returns>Milliseconds since 1970, or 0 when there was no answer to rely on.</returns>
    long RequestTimestampFromNtp(string server);

    /// <returns>Milliseconds since 1970, or 0 when there was no answer to rely on.</returns>
    long RequestTimestampFromHttp(string server);
}
