namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>The places for furniture, and the frames over them.</content>
public partial class Room
{
    private Furniture[] places = [];

    /// <summary>The place that the player has chosen.</summary>
    private Furniture? curFocusFurniture;

    /// <param name="type">Tells places apart in guest rooms.</param>
    /// <param name="seat">Tells them apart in all other rooms.</param>
    public Furniture? GetFurniture(FurnitureType type, int seat = 0) =>
        Array.Find(places, place => place.furnitureType == type && (!IsSeat(place) || place.FuncIndex == seat));

    public void FurnitureFocus(FurnitureType type, int selectIndex)
    {
        UnFocus();
        curFocusFurniture = GetFurniture(type, selectIndex);
        curFocusFurniture?.HighLight?.Focus(true);
    }

    public virtual void UnFocus()
    {
        curFocusFurniture?.HighLight?.Focus(false);
        curFocusFurniture = null;
    }

    /// <summary>Shows what was bought for the room, and where there is still room for something.</summary>
    public virtual void UpdateFurnitures()
    {
        var isOpen = curRoomSaveData.CurRoomState > RoomState.action;
        foreach (var place in places)
        {
            // Stairs are there from the beginning.
            place.Object.Active = isOpen || place.furnitureType == FurnitureType.stair;
            place.Show(curRoomSaveData);
            place.SpawnHighLight(ID, highLightContent);
            if (place.HighLight is not { } frame) continue;
            var isBought = curRoomSaveData.GetFurnitureSaveData(place.furnitureType, place.FuncIndex).openDisplay;
            if (!isBought) frame.Show(HighLightState.@lock);
            else if (curMode == HotelMode.display) frame.Show(HighLightState.display);
            else frame.Hide();
            if (place == curFocusFurniture) frame.Focus(true);
        }

        // A picture hangs behind everything, and would be hard to touch.
        GetFurniture(FurnitureType.painting)?.HighLight?.Object.ToFront();
    }

    private bool IsSeat(Furniture place) => HotelCommon.IsSeat(curRoomSaveData.RoomType, place.furnitureType);
}
