/*
 * Lets the player serve one seat of a spa or gym by gesture. Focusing a seat hides its wish and
 * lays the one receiver over the machine; once enough taps or strokes are counted, the demand is
 * invoked and the hotel panel hears that the service has ended. Release undoes the focus, both
 * before another seat is taken and when the room loses focus.
 */
namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>A spa or gym, where the player serves with her own hands.</summary>
public sealed class FunctionRoom : Room
{
    private const float ReceiverHeight = 110;

    private int seat = -1;

    [Authored] public FurnitureCtrlReceiver receiver { get; set; } = null!;

    private static HotelLogicManager Logic => HotelManagers.I.HotelLogicManager;

    public override void FurnitureReceiverFocus(int selectIndex)
    {
        // Who touches the wish in the list once more goes on where she was.
        if (seat == selectIndex) return;
        Release();
        var isSpa = curRoomSaveData.RoomType == RoomType.spa;
        // Without such a furniture the room stays released, with seat at -1.
        if (GetFurniture(isSpa ? FurnitureType.spaFunction : FurnitureType.gymFunction, selectIndex) is not { } place) return;
        seat = selectIndex;
        Logic.ShowVisitorDemand(ID, seat, false);
        receiver.Rect.WorldPosition = place.Rect.ToWorld(new Vector2(0, ReceiverHeight));
        var machine = curRoomSaveData.CurFuncFurnSaveData[selectIndex].EquipType;
        receiver.Begin(isSpa && HotelCommon.ToSpaType(machine) == SpaEquipType.Bathe, () =>
        {
            Logic.InvokeVisitorDemand(ID, selectIndex);
            UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndService);
        });
    }

    public override void UnFocus()
    {
        base.UnFocus();
        Release();
    }

    private void Release()
    {
        // At -1 no seat is held, so a second release changes nothing.
        if (seat < 0) return;
        receiver.Object.Active = false;
        Logic.ShowVisitorDemand(ID, seat, true);
        seat = -1;
    }
}
