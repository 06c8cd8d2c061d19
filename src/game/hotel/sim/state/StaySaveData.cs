namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A guest's stay as it is saved, with his room or with his seat in a spa or gym.</summary>
public abstract class StaySaveData
{
    /// <summary>-1 for nobody.</summary>
    public int CurVisitor = -1;

    /// <summary>The guest wishes for his hobbies first.</summary>
    public bool isHobby;

    /// <summary>The service that the guest wishes for.</summary>
    public string? CurDemand;

    /// <summary>How many wishes of the guest were granted.</summary>
    public int ServiceCount;

    /// <summary>How many seconds the present service lasts, and since when.</summary>
    public float serviceDur;
    public string? serviceMarkStr;

    private DateTime serviceMark;

    /// <summary>Rooms and seats save it under names of their own.</summary>
    internal abstract RoomVisitorState State { get; set; }

    /// <summary>When the present service began; long ago when that isn't known.</summary>
    public DateTime GetServiceMark() => SavedMark.Read(ref serviceMarkStr, ref serviceMark) ?? default;

    public void SetServiceMark() => SavedMark.Write(out serviceMarkStr, out serviceMark, Clock.Now);
}
