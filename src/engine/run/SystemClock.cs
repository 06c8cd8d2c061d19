namespace BrassKey.Engine.Run;

public sealed class SystemClock : IClock
{
    public DateTime Now => DateTime.Now;

    public DateTime UtcNow => DateTime.UtcNow;

    public long Milliseconds => Environment.TickCount64;
}
