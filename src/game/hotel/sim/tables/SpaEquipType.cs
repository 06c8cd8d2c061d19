namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a place in the spa offers.</summary>
public enum SpaEquipType
{
    Massage = 0,
    Sauna = 1,
    Bathe = 2,
}
