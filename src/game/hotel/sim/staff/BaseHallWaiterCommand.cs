namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>What somebody of the staff is to do in the lobby.</summary>
public sealed class BaseHallWaiterCommand
{
    public required IFigure<WaiterCommad> waiter;
    public BaseHallWaiterType type;
    public WaiterAssignmentType assignType;

    /// <summary>Runs when the way through the lobby ends.</summary>
    public Action? callBack;

    /// <summary>The figure is new and starts at the beginning of the way.</summary>
    public bool resetPos;

    /// <summary>Seconds before it starts.</summary>
    public float delay;
}
