namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>What the figure of somebody with an offer is told. Places are local to what the figure stands in.</summary>
public sealed class EventAvatarCommand
{
    public required IFigure<EventAvatarCommand> avatar;
    public EventAvatarActionType actionType;
    public EventAvatarAnimationState animationState;

    /// <summary>Does it until told otherwise.</summary>
    public bool animationLoop;
    public EventAvatarWanderState wanderState;
    public Vector2[]? pathArray;

    /// <summary>Jumps to the beginning of the way first.</summary>
    public bool resetPos;

    /// <summary>Seconds for the way.</summary>
    public float duration;

    /// <summary>Runs when it is done.</summary>
    public Action? callBack;

    /// <summary>Whether the player can tap the figure from now on; null leaves it as it is.</summary>
    public bool? operate;

    /// <summary>Leaves, rather than comes.</summary>
    public bool leaves;

    /// <summary>The offer was accepted, and one can see it by the walk.</summary>
    public bool completed;

    /// <summary>Looks left (-1) or right (1); 0 keeps it.</summary>
    public int filpX;
}
