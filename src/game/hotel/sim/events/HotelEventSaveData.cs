namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>The offer that came last.</summary>
public sealed class HotelEventSaveData
{
    public int curID = -1;

    /// <summary>How many seconds it stays as it is.</summary>
    public int timeCold;
    public HotelEventStatus status;

    /// <summary>Since when.</summary>
    public string? markDT;

    /// <summary>The main screen says what it is about.</summary>
    public bool showDialog = true;

    private DateTime dtMark;

    public TimeSpan Left() => TimeSpan.FromSeconds(timeCold) - (Clock.Now - GetDTMark());

    public DateTime GetDTMark() => SavedMark.ReadOrBegin(ref markDT, ref dtMark);

    /// <summary>Something else begins.</summary>
    /// <param name="next">What.</param>
    /// <param name="seconds">How long it lasts.</param>
    /// <param name="since">Now, unless given.</param>
    public void Begin(HotelEventStatus next, int seconds, DateTime? since = null)
    {
        (status, timeCold) = (next, seconds);
        SavedMark.Write(out markDT, out dtMark, since ?? Clock.Now);
    }

    public void Clear()
    {
        (curID, timeCold, status, showDialog) = (-1, 0, HotelEventStatus.none, true);
        SavedMark.Clear(out markDT, out dtMark);
    }
}
