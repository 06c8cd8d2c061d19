/*
 * Sorts the offers in HotelEventData; an unset 0 matches no name.
 */
namespace BrassKey.Game.Hotel.Sim.Tables;

public enum HotelEventType
{
    coin = 1,
    speed = 2,
    star = 3,
    publicity = 4,
}
