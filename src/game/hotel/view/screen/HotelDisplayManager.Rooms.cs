namespace BrassKey.Game.Hotel.View.Screen;

/// <content>Floors, and what the player can touch on them.</content>
public sealed partial class HotelDisplayManager
{
    /// <summary>A floor stays as long as the screen, so nobody gives one back.</summary>
    public Room PopRoom(RoomData data) => ResourcesUtils.Load<Template>(ResourcesType.hotel, TemplateOf(data.roomType))!.Create().Need<Room>();

    public FurnitureHighLight PopHighLight() => Pop<FurnitureHighLight>(HotelCommon.ADDRESS_FURNITURE_HIGHLIGHT_PATH);

    private static string TemplateOf(RoomType type) => type switch
    {
        RoomType.spa => HotelCommon.ADDRESS_ROOM_SPA_PATH,
        RoomType.plus => HotelCommon.ADDRESS_ROOM_PLUS_PATH,
        RoomType.gym => HotelCommon.ADDRESS_ROOM_GYM_PATH,
        RoomType.plant => HotelCommon.ADDRESS_ROOM_PLANT_PATH,
        _ => HotelCommon.ADDRESS_ROOM_PATH,
    };
}
