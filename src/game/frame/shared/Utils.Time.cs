namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    private const string DateFormat = "MM/dd/yyyy HH:mm:ss";
    private const int SecondsOfClock = 3600;

    /// <summary>Every text of minutes and seconds that somebody needed: clocks ask in each frame, and must leave no garbage.</summary>
    private static readonly string?[] ClockTexts = new string?[SecondsOfClock];

    /// <summary>The text in which records keep a moment.</summary>
    public static string GetDateTimeStr(DateTime time) => time.ToString(DateFormat, CultureInfo.InvariantCulture);

    /// <returns>Null for an absent text, and for one that a damaged record has in its place.</returns>
    public static DateTime? StringToDateTime(string? dateTime) =>
        DateTime.TryParse(dateTime, CultureInfo.InvariantCulture, out var time) ? time : null;

    public static string ToStringFormat(TimeSpan timeSpan, string format)
    {
        if (format != Common.DT_FORMAT_MINUTE) return timeSpan.ToString(format, CultureInfo.InvariantCulture);
        var second = Math.Abs(timeSpan.Ticks / TimeSpan.TicksPerSecond % SecondsOfClock);
        return ClockTexts[second] ??= timeSpan.ToString(format, CultureInfo.InvariantCulture);
    }

    public static TimeSpan ToTimeSpan(int seconds) => TimeSpan.FromSeconds(seconds);

    /// <returns>-1, 0 or 1; an absent version counts as equal to every other.</returns>
    public static int CompareVersion(string? v1, string? v2)
    {
        if (string.IsNullOrEmpty(v1) || string.IsNullOrEmpty(v2)) return 0;
        var (first, second) = (Parts(v1), Parts(v2));
        for (var i = 0; i < Math.Max(first.Length, second.Length); i++)
        {
            var order = first.ElementAtOrDefault(i).CompareTo(second.ElementAtOrDefault(i));
            if (order != 0) return order;
        }

        return 0;

        // What is no number can only come from a damaged record, which must not stop the start.
        static int[] Parts(string version) => [.. version.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];
    }
}
