namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>What a guest is seen doing. The first two are orders to the figure.</summary>
public enum VisitorAnimationState
{
    pause = -2,
    idle_go_on = -1,
    none = 0,
    idle = 1,
    walk = 2,
    dance = 3,
    demand = 4,
    sleep = 5,
    toilet = 6,
    wash = 7,
    eat = 8,
    drink = 9,
    read = 10,
    think = 11,
    think_sit = 12,
    think_sitDown = 13,
    nswitch = 14,
    toy = 15,
    massage = 16,
    sauna = 17,
    bathe = 18,
    bike = 19,
    yoga = 20,
    dumbbell = 21,
    treadmill = 22,
    hotWheels = 23,
}
