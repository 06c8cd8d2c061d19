namespace BrassKey.Game.Hotel.Sim.Figures;

/// <summary>What the figure of somebody of the staff is told. Places are local to what the figure stands in.</summary>
public sealed class WaiterCommad
{
    public BaseHallWaiterType actionType;
    public WaiterAnimationState animationState;

    /// <summary>Chooses how they walk and serve.</summary>
    public WaiterAssignmentType assignType;
    public Vector2[]? pathArray;

    /// <summary>In the lobby: the layers behind and before the wall of the staff's room.</summary>
    public RectTransform? hideCon;
    public RectTransform? fontCon;

    /// <summary>Jumps to the beginning of the way first.</summary>
    public bool resetPos;

    /// <summary>The way leads through the door of the staff's room.</summary>
    public bool baseHallDoorCtrl = true;

    /// <summary>Looks left (-1) or right (1) at the end; 0 keeps it.</summary>
    public int endFilpX;

    /// <summary>Seconds for the way.</summary>
    public float duration;

    /// <summary>Seconds before they start.</summary>
    public float delay;

    /// <summary>Runs when it is done.</summary>
    public Action? callBack;
}
