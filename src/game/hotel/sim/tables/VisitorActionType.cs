namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a guest does with what he was served.</summary>
public enum VisitorActionType
{
    none = 0,
    dance = 1,
    sleep = 2,
    toilet = 3,
    wash = 4,
    eat = 5,
    drink = 6,
    read = 7,
    nswitch = 8,
    toy = 9,
}
