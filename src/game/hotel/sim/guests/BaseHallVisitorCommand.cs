namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>What a guest is to do in the lobby.</summary>
public sealed class BaseHallVisitorCommand
{
    public required IFigure<VisitorCommand> visitor;
    public VisitorData? visitorData;
    public BaseHallVisitorType type;

    /// <summary>The player has tapped a passer-by in.</summary>
    public bool idleToEnter;

    /// <summary>Where he comes from or goes: -1 left, 1 right.</summary>
    public int side;

    /// <summary>Runs when he has left the lobby, wherever to.</summary>
    public Action? callBack;

    /// <summary>Runs when he stands in the queue.</summary>
    public Action? waitCallBack;

    /// <summary>Seconds before he starts.</summary>
    public float delay;

    /// <summary>His place in the queue.</summary>
    public int waitIndex;
    public bool newMark;
    public BaseHallVisitorGoOn goOn;
}
