namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A seat in a spa or gym, and who sits there.</summary>
public sealed class RoomSeatSaveData
{
    public int seatIndex;

    /// <summary>-1 for nobody.</summary>
    public int CurVisitor = -1;
    public RoomVisitorState VisitorState;

    /// <summary>The guest wishes for his hobbies first.</summary>
    public bool isHobby;
    public string? CurDemand;

    /// <summary>How many wishes of the guest were granted.</summary>
    public int ServiceCount;

    /// <summary>How many seconds the present service lasts, and since when.</summary>
    public float serviceDur;
    public string? serviceMarkStr;

    private DateTime serviceMark;

    /// <summary>The guest is gone.</summary>
    public void Clear()
    {
        (CurVisitor, VisitorState, isHobby) = (-1, RoomVisitorState.none, false);
        (CurDemand, ServiceCount) = (null, 0);
    }

    public DateTime GetServiceMark() => SavedMark.Read(ref serviceMarkStr, ref serviceMark) ?? default;

    public void SetServiceMark() => SavedMark.Write(out serviceMarkStr, out serviceMark, Clock.Now);
}
