namespace BrassKey.Game.Hotel.Sim.Staff;

public sealed class WaiterSaveDataInfo
{
    public int ID;

    /// <summary>Since when they work, or rest from it.</summary>
    public string? markDT;

    /// <summary>How often they were hired, for a film or for diamonds.</summary>
    public int adTimes;

    private DateTime dtMark;

    public DateTime GetDTMark() => SavedMark.ReadOrBegin(ref markDT, ref dtMark);

    public void SetDTMark() => SavedMark.Write(out markDT, out dtMark, Clock.Now);
}
