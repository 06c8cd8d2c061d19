/*
 * Holds the addresses of the scene's templates, all beginning with Hotel/. Most are complete as
 * they stand; the two for equipment titles are patterns whose {0} must be filled with the name of
 * an enum member first. The compiler checks none of these strings, so an address and the template
 * it names have to be changed together.
 */
namespace BrassKey.Game.Hotel.Sim;

/// <content>Where the templates lie of which the hotel's scene is made.</content>
public static partial class HotelCommon
{
    public const string ADDRESS_VISITOR_PATH = "Hotel/Visitor";
    public const string ADDRESS_WAITER_PATH = "Hotel/Waiter";
    public const string ADDRESS_EVENT_AVATAR_PATH = "Hotel/EventAvatar";
    /// <summary>
    /// The plain room has no suffix; the variants add one in capitals, which is part of the address
    /// and must be kept exactly.
    /// </summary>
    public const string ADDRESS_ROOM_PATH = "Hotel/Room";
    public const string ADDRESS_ROOM_SPA_PATH = "Hotel/Room_SPA";
    public const string ADDRESS_ROOM_PLUS_PATH = "Hotel/Room_PLUS";
    public const string ADDRESS_ROOM_GYM_PATH = "Hotel/Room_GYM";
    public const string ADDRESS_ROOM_PLANT_PATH = "Hotel/Room_PLANT";
    public const string ADDRESS_COIN_OPTION_PATH = "Hotel/CoinOption";
    public const string ADDRESS_COIN_SUM_PATH = "Hotel/CoinSum";
    public const string ADDRESS_VISITOR_DEMAND_PATH = "Hotel/VisitorDemand";
    public const string ADDRESS_FURNITURE_HIGHLIGHT_PATH = "Hotel/FurnitureHighLight";
    public const string ADDRESS_SERVICE_HANDLE_PATH = "Hotel/ServiceHandle";
    public const string ADDRESS_FURNITURE_CTRL_RECEIVER_PATH = "Hotel/FurnitureCtrlReceiver";
    public const string ADDRESS_CTRL_SLIDER_PATH = "Hotel/CtrlSlider";
    public const string ADDRESS_PLANT_MACHINE_PATH = "Hotel/PlantMachine";
    public const string ADDRESS_PLANT_NPC_AVATAR_PATH = "Hotel/PlantNPCAvatar";

    /// <summary>
    /// Effects share the prefix with figures and rooms, so only the ending Effect tells them apart.
    /// </summary>
    public const string ADDRESS_LEVELUP_EFFECT_PATH = "Hotel/LevelUpEffect";
    public const string ADDRESS_ALL_LEVELUP_EFFECT_PATH = "Hotel/AllLevelUpEffect";
    public const string ADDRESS_ADRING_EFFECT_PATH = "Hotel/AdRingEffect";
    public const string ADDRESS_ROOM_ACTION_EFFECT_PATH = "Hotel/RoomActionEffect";
    public const string ADDRESS_TOILET_EFFECT_PATH = "Hotel/ToiletEffect";
    public const string ADDRESS_WASH_EFFECT_PATH = "Hotel/WashEffect";
    public const string ADDRESS_FINGER_EFFECT_PATH = "Hotel/FingerEffect";

    /// <summary>With the name of a <see cref="SpaEquipType"/>.</summary>
    public const string ADDRESS_EQUIP_TITLE_SPA = "Hotel/SpaEquip/SPA_{0}";

    /// <summary>With the name of a <see cref="GymEquipType"/>.</summary>
    public const string ADDRESS_EQUIP_TITLE_GYM = "Hotel/GymEquip/GYM_{0}";
}
