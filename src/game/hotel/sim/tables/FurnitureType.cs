/*
 * Sorts places and looks of furniture by kind; of these, TakeFurniture pairs only plantMachine
 * rows with the plant's products.
 */
namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>The places for furniture in a room.</summary>
public enum FurnitureType
{
    none = -1,
    bathCurtain = 0,
    nightstool = 1,
    washbasin = 2,
    bed = 3,
    diningTable = 4,
    sofa = 5,
    wallLamp = 6,
    painting = 7,
    ceilingLamp = 8,
    television = 9,
    stair = 10,
    spaFunction = 11,
    gymFunction = 12,
    plantMachine = 13,
}
