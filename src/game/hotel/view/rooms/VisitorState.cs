namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>What a guest is seen doing in his room.</summary>
public enum VisitorState
{
    none = 0,
    idle_idle = 1,
    idle_walk = 2,
    idle_action = 3,
    action_dance = 4,
    action = 5,

    /// <summary>Stands still: the player looks at him, or somebody comes to serve him.</summary>
    demand = 6,
}
