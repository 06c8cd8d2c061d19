namespace BrassKey.Game.Frame.Variants;

/// <summary>Four switches between variants of the rules. They are set once, when the game starts.</summary>
public static class ABTestManager
{
    public static ABType_StoreAndUnlock ABType_StoreAndUnlock
    {
        get => Now.StoreAndUnlock;
        set => Now.StoreAndUnlock = value;
    }

    public static ABType_AP ABType_AP
    {
        get => Now.AP;
        set => Now.AP = value;
    }

    public static ABType_hotel ABType_Hotel
    {
        get => Now.Hotel;
        set => Now.Hotel = value;
    }

    public static ABType_plant ABType_Plant
    {
        get => Now.Plant;
        set => Now.Plant = value;
    }

    /// <summary>Whether coins are sold by the hour.</summary>
    public static bool CoinFlag => ABType_StoreAndUnlock == ABType_StoreAndUnlock.C;

    public static bool PlantMode => ABType_Plant == ABType_plant.B;

    private static Switches Now => GameRun.Current.Get<Switches>();

    public static void Init(ABType_plant plant)
    {
        ABType_Plant = plant;
        ABType_AP = ABType_AP.level;
        ABType_Hotel = ABType_hotel.levelFirst;
        ABType_StoreAndUnlock = ABType_StoreAndUnlock.A;
    }

    private sealed class Switches
    {
        public ABType_StoreAndUnlock StoreAndUnlock { get; set; }

        public ABType_AP AP { get; set; }

        public ABType_hotel Hotel { get; set; }

        public ABType_plant Plant { get; set; }
    }
}
