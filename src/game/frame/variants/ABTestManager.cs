namespace BrassKey.Game.Frame.Variants;

/// <summary>Four switches between variants of the rules. They are set once, when the game starts.</summary>
public static class ABTestManager
{
    public static ref ABType_StoreAndUnlock ABType_StoreAndUnlock => ref Now.StoreAndUnlock;

    public static ref ABType_AP ABType_AP => ref Now.AP;

    public static ref ABType_hotel ABType_Hotel => ref Now.Hotel;

    public static ref ABType_plant ABType_Plant => ref Now.Plant;

    /// <summary>Whether stamina is paid for each closer look, instead of once for a case.</summary>
    public static bool LooksCost => ABType_AP == ABType_AP.focus;

    /// <summary>Whether coins are sold by the hour.</summary>
    public static bool CoinFlag => ABType_StoreAndUnlock == ABType_StoreAndUnlock.C;

    public static bool PlantMode => ABType_Plant == ABType_plant.B;

    private static Switches Now => GameRun.Current.Get<Switches>();

    public static void Init()
    {
        ABType_AP = ABType_AP.level;
        ABType_Hotel = ABType_hotel.levelFirst;
        ABType_StoreAndUnlock = ABType_StoreAndUnlock.A;
    }

    private sealed class Switches
    {
        public ABType_StoreAndUnlock StoreAndUnlock;
        public ABType_AP AP;
        public ABType_hotel Hotel;

        /// <summary>Who began with a plant keeps it.</summary>
        public ABType_plant Plant = (ABType_plant)GameRun.Current.Need<KeyValueStore>().GetInt(Common.PlantVariantPath);
    }
}
