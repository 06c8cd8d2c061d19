namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A service that was just served and can't be served again yet.</summary>
public sealed class ServiceSaveData
{
    public string ID = string.Empty;
    public string? cdMarkStr;

    private DateTime cdMark;

    /// <summary>When it was served.</summary>
    public DateTime GetCDMark() => SavedMark.ReadOrBegin(ref cdMarkStr, ref cdMark);

    public void SetCDMark() => SavedMark.Write(out cdMarkStr, out cdMark, Clock.Now);
}
