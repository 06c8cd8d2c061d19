using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Screen;

namespace BrassKey.Workbench.Bench;

/// <summary>The hotel at its fullest: all floors furnished, somebody in each room, people in the street.</summary>
internal static class HotelHouse
{
    /// <summary>Furniture of several sets, as players have it.</summary>
    private static readonly string[] Sets = ["fg", "xy", "bj", "aj", "xk", "lg"];

    /// <summary>Fills the records of a new game.</summary>
    /// <param name="frame">Lets a frame pass.</param>
    public static void Furnish(Action frame)
    {
        var lessons = TutorialManager.TutorialData;
        lessons.hotel_unlockRoom = lessons.hotel_unlockFurniture = true;
        var (hotel, isThere) = (HotelManagers.I, false);
        hotel.HotelResources.LoadTables(_ => isThere = true);
        while (!isThere) frame();
        var guests = hotel.HotelResources.VisitorDataPair!.Keys.ToArray();
        for (var floor = 0; floor < HotelCrossResources.RoomDataList!.Count; floor++)
        {
            var room = hotel.HotelDataManager.GetRoomSaveData(HotelCrossResources.RoomDataList[floor].ID);
            room.CurRoomState = RoomState.free;
            foreach (var piece in room.CurFurnitureSaveData.Values.Concat(room.CurFuncFurnSaveData)) Buy(piece, Sets[floor % Sets.Length]);
            if (!HotelCommon.HasSeats(room.RoomType)) new GuestStay(room).Enter(guests[floor % guests.Length], false);
            new GuestStay(room).Settle();
        }
    }

    /// <summary>Opens it as its tab does.</summary>
    public static ScrollRectHotel Open(Action frame)
    {
        var hotel = (HotelPanel)UIPanelManager._Instance.ShowPanel(UICommon.HOTEL_PANEL);
        while (hotel.Roof is null) frame();
        return hotel.Scroll;
    }

    private static void Buy(FurnitureSaveData piece, string set)
    {
        piece.openDisplay = true;
        if (piece.ID?.Replace("ft_fg", $"ft_{set}", StringComparison.Ordinal) is { } look && HotelManagers.I.HotelResources.GetFurnitureDisplayData(look) is not null) piece.ID = look;
    }
}
