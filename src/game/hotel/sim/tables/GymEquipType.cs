namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a place in the gym offers.</summary>
public enum GymEquipType
{
    Bike = 0,
    Yoga = 1,
    Dumbbell = 2,
    Treadmill = 3,
    HotWheels = 4,
}
