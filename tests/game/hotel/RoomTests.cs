/*
 * Builds the real room template and checks that its pictures follow the room's record. The tables
 * and pictures are loaded first, then the hotel starts on a QuickStage, and purchases made through
 * HotelTrade must show once the room is told to refresh.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Rooms;

namespace BrassKey.Game.Tests.Hotel;

public sealed class RoomTests : RealGame
{
    [Fact]
    public void A_room_shows_what_its_record_has()
    {
        Open(() => { });
        Host.Step(3);
        var hotel = HotelManagers.I;
        // Counts the two loads down to 0; both must be done before the hotel starts.
        var waiting = 2;
        hotel.HotelResources.LoadTables(_ => waiting--);
        hotel.HotelResources.LoadPictures(false, () => waiting--);
        Host.Step(3);
        Assert.Equal(0, waiting);
        hotel.Stage = new QuickStage();
        hotel.OnStart();
        PropertyManager.UserAddProfit(new BigNum(900), false);

        var record = hotel.HotelDataManager.GetRoomSaveData(HotelCommon.ROOM_BEGIN_ID);
        var room = AssetLibrary.Current.Load<Template>(HotelCommon.ADDRESS_ROOM_PATH)!.Create(Panels.CanvasRoot.Object).Need<Room>();
        room.Init(record);
        Assert.Equal("rooms#room_101", room.bgImg.Sprite!.Name);
        Assert.Empty(Shown());

        HotelTrade.BuyRoom(record.ID);
        HotelTrade.SkipBuilding(record.ID);
        HotelTrade.BuyPlace(record.ID, FurnitureType.bed);
        // The room was drawn from the record as it was at Init, so it is refreshed after the
        // purchases.
        room.ChangeDisplayWithState();
        Assert.Equal([FurnitureType.bathCurtain, FurnitureType.bed], Shown());

        // Furniture counts as shown when at least one of its images is active together with all
        // its parents. The result is sorted by enum value, which the expected list has to follow.
        IEnumerable<FurnitureType> Shown() =>
            room.Object.AllBelow<Furniture>().Where(place => place.images.Any(image => image.Object.ActiveInTree)).Select(place => place.furnitureType).Order();
    }
}
