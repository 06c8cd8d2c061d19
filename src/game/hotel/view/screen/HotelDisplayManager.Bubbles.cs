/*
 * Lends bubbles, effects and machines from pools that are kept by template path, and takes them
 * back. Whatever is borrowed has to return through the Push that uses the same path as its Pop.
 * The path of a machine depends on its type, so the machine carries it along.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <content>Bubbles, and what rises, shines and sparkles.</content>
public sealed partial class HotelDisplayManager
{
    public CoinOption PopCoinOption() => Pop<CoinOption>(HotelCommon.ADDRESS_COIN_OPTION_PATH);

    public void PushCoinOption(CoinOption bubble) => Push(HotelCommon.ADDRESS_COIN_OPTION_PATH, bubble);

    public CoinSum PopCoinSum() => Pop<CoinSum>(HotelCommon.ADDRESS_COIN_SUM_PATH);

    public void PushCoinSum(CoinSum sum) => Push(HotelCommon.ADDRESS_COIN_SUM_PATH, sum);

    public ToiletEffect PopToiletEffect() => Pop<ToiletEffect>(HotelCommon.ADDRESS_TOILET_EFFECT_PATH);

    public void PushToiletEffect(ToiletEffect effect) => Push(HotelCommon.ADDRESS_TOILET_EFFECT_PATH, effect);

    /// <summary>
    /// Shares its class with the toilet effect but not its pool, so it has to go back through
    /// PushWashEffect.
    /// </summary>
    public ToiletEffect PopWashEffect() => Pop<ToiletEffect>(HotelCommon.ADDRESS_WASH_EFFECT_PATH);

    public void PushWashEffect(ToiletEffect effect) => Push(HotelCommon.ADDRESS_WASH_EFFECT_PATH, effect);

    public LevelUpEffect PopLvUpEffect() => Pop<LevelUpEffect>(HotelCommon.ADDRESS_LEVELUP_EFFECT_PATH);

    public void PushLvUpEffect(LevelUpEffect effect) => Push(HotelCommon.ADDRESS_LEVELUP_EFFECT_PATH, effect);

    /// <param name="isGym">Tells the machines of both kinds of room apart.</param>
    /// <param name="type">A <see cref="GymEquipType"/> or <see cref="SpaEquipType"/>.</param>
    public Equipment PopEquipment(bool isGym, int type)
    {
        var path = isGym
            ? string.Format(CultureInfo.InvariantCulture, HotelCommon.ADDRESS_EQUIP_TITLE_GYM, HotelCommon.ToGymType(type))
            : string.Format(CultureInfo.InvariantCulture, HotelCommon.ADDRESS_EQUIP_TITLE_SPA, HotelCommon.ToSpaType(type));
        var equipment = Pop<Equipment>(path);
        // PushEquipment gets only the machine, so the path of its pool has to travel with it.
        equipment.Path = path;
        return equipment;
    }

    public void PushEquipment(Equipment equipment) => Push(equipment.Path, equipment);
}
