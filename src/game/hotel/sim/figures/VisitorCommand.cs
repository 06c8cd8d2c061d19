namespace BrassKey.Game.Hotel.Sim.Figures;

/// <summary>What the figure of a guest is told. Places are local to what the figure stands in.</summary>
public sealed class VisitorCommand
{
    public VisitorAnimationState animationState;

    /// <summary>Looks left (-1) or right (1); 0 keeps it.</summary>
    public int filpX;
    public Vector2[]? pathArray;

    public WalkState walkState;

    /// <summary>Goes the way once, rather than up and down.</summary>
    public bool setDestination;
    public bool showEnterIcon;
    public bool showNoRoomIcon;

    /// <summary>Seconds for the way.</summary>
    public float duration;

    /// <summary>Jumps to the beginning of the way first.</summary>
    public bool resetPos;

    /// <summary>Does something at each point of the way.</summary>
    public bool multiStep;

    /// <summary>Runs at the end of the way.</summary>
    public Action? callBack;

    /// <summary>Runs in its place when <see cref="isWait"/>.</summary>
    public Action? waitCallBack;

    /// <summary>Seconds before he starts.</summary>
    public float delay;

    /// <summary>Stops at the end of the way and waits.</summary>
    public bool isWait;

    /// <summary>The point at which he drops his disguise; -1 for never.</summary>
    public int showRealStep = -1;
}
