namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>What a machine of the plant is doing.</summary>
public enum PlanterState
{
    none = -1,

    /// <summary>It has to be bought first.</summary>
    @lock = 0,

    /// <summary>It waits for an order.</summary>
    open = 1,
    work = 2,
}
