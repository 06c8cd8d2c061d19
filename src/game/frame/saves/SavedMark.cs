namespace BrassKey.Game.Frame.Saves;

/// <summary>
/// The moments that records keep as texts. One that lies ahead tells that the clock was set back since: it counts as now, or
/// whoever waits for it might wait for years.
/// </summary>
internal static class SavedMark
{
    /// <param name="text">What the record keeps.</param>
    /// <param name="moment">What was read from it before.</param>
    /// <returns>Null when nothing was marked.</returns>
    public static DateTime? Read(ref string? text, ref DateTime moment)
    {
        if (string.IsNullOrEmpty(text)) return null;
        if (moment == default) moment = Utils.StringToDateTime(text) ?? default;
        if (moment == default) return null;
        var now = Clock.Now;
        if (moment > now) Write(out text, out moment, now);
        return moment;
    }

    /// <summary>For what would never end without a mark: where there is none, it begins now.</summary>
    public static DateTime ReadOrBegin(ref string? text, ref DateTime moment)
    {
        if (Read(ref text, ref moment) is null) Write(out text, out moment, Clock.Now);
        return moment;
    }

    public static void Write(out string text, out DateTime moment, DateTime value)
    {
        moment = value;
        text = Utils.GetDateTimeStr(value);
    }

    public static void Clear(out string? text, out DateTime moment) => (text, moment) = (null, default);
}
