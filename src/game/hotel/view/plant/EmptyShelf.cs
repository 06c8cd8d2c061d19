namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>Tells where more is made of something that has run out.</summary>
public static class EmptyShelf
{
    public static void Tell(ServiceData missing)
    {
        var maker = HotelCrossResources.RoomDataList!.First(room =>
            room.roomType == RoomType.plant && room.furnitures.Exists(machine => HotelCommon.ToPlantType(machine.equipType) == missing.plantType));
        Refusal.Tell(I18n.GetFormattedText("Hotel_plant_text_nostock", I18n.GetText(maker.NameKey)));
    }
}
