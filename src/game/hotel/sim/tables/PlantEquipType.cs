/*
 * Keys services and machines by product in HotelResources; a service row without a plantType
 * counts as hamburger, which is 0.
 */
namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What the house's own plant makes.</summary>
public enum PlantEquipType
{
    hamburger = 0,
    water = 1,
    pizza = 2,
    milk = 3,
    cake = 4,
    coke = 5,
    lobster = 6,
    radio = 7,
    book = 8,
    videoGame = 9,
    toy = 10,
    towel = 11,
    pillow = 12,
    toothbrush = 13,
    toiletRoll = 14,
    massage = 15,
    bathe = 16,
    sauna = 17,
    gym = 18,
}
