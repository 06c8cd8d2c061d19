using System.Runtime.InteropServices;

namespace BrassKey.Engine.Run;

internal sealed partial class SystemClock : IClock
{
    /// <summary>The one of Linux's clocks that counts on while the machine sleeps; the runtime asks another.</summary>
    private const int BootTime = 7;

    public DateTime Now => DateTime.Now;

    public DateTime UtcNow => DateTime.UtcNow;

    /// <summary>A night with the lid closed is a night also for a game that was left open.</summary>
    public long Milliseconds => OperatingSystem.IsLinux() && GetTime(BootTime, out var time) == 0
        ? (time.Seconds * 1000L) + (time.Nanoseconds / 1_000_000)
        : Environment.TickCount64;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment time);

    private readonly struct Moment
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
