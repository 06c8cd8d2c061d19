namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>A job for somebody of the staff.</summary>
public sealed class WaiterAssignment
{
    /// <summary>-1 unless it is about a seat.</summary>
    public int seatIndex = -1;

    /// <summary>How much of what the job waits for has happened.</summary>
    public int stepCount;
    public required RoomDisplay roomDisplay;
    public required IFigure<WaiterCommad> waiter;
    public WaiterAssignmentType type;
    public WaiterSite site;
    public Action? callBack;

    /// <summary>Done, or called off. Nothing that was begun for it counts any more.</summary>
    public bool isOver;

    /// <summary>The figure is new and starts at the beginning of the way.</summary>
    public bool resetPos;

    public string KEY() => string.Format(CultureInfo.InvariantCulture, HotelCommon.ASSIGN_KEY_FORMAT, roomDisplay.ID, seatIndex);
}
