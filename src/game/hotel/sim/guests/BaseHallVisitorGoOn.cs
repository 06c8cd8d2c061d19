namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>What a guest in the lobby does after a pause.</summary>
public enum BaseHallVisitorGoOn
{
    none = 0,
    wait = 1,
    enter = 2,
}
