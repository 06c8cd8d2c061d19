namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Tells what a finger on the house means, by what it touched first.</summary>
public sealed class HotelTouch : HotelPart, IEventSystemHelperPro
{
    /// <summary>The fingers that collect bubbles. Until all of them are lifted the house stays where it is.</summary>
    private readonly HashSet<PointerEvent> collecting = [];

    public void OnPointerDown(PointerEvent pointer)
    {
        CloseStarDetail();
        if (!Collect(pointer.Pressed)) return;
        collecting.Add(pointer);
        Hotel.Scroll.Hold(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        collecting.Remove(pointer);
        Hotel.Scroll.Hold(collecting.Count > 0);
    }

    /// <summary>The wheel, and a finger on a button, haven't pressed the house before they scroll it.</summary>
    public void OnBeginDrag(PointerEvent pointer) => CloseStarDetail();

    /// <summary>One stroke takes every bubble that it crosses.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        if (collecting.Contains(pointer))
        {
            Collect(pointer.Hovered);
            return;
        }

        Hotel.Modes.LookAway();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Pressed is { Tag: HotelCommon.TAG_FURNITURE } place) TouchPlace(Meant(place, pointer.PressPosition));
        else if (pointer.Pressed is { Tag: HotelCommon.TAG_PLANT_CTRL } machine) TouchMachine(machine.Need<PlantMachine>());
    }

    private static void CloseStarDetail() => Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.CloseStarDetail);

    private static bool Collect(SceneObject? touched)
    {
        if (touched is not { Tag: HotelCommon.TAG_COIN }) return false;
        touched.Need<CoinOption>().Select();
        return true;
    }

    /// <summary>The frames lie one over the other. Who touches the sign of one of them means that one.</summary>
    private static FurnitureHighLight Meant(SceneObject place, Vector2 finger) =>
        place.Parent!.AllBelow<FurnitureHighLight>().Find(frame => frame.IsSignAt(finger)) ?? place.Need<FurnitureHighLight>();

    /// <summary>An empty place is for sale; what stands there can be exchanged.</summary>
    private void TouchPlace(FurnitureHighLight place)
    {
        place.AttentHide();
        if (Hotel.Modes.CurMode == HotelMode.display && place.curState > HighLightState.lock_focus)
        {
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusFurniture, place.RoomID, place.FType, place.FuncIndex);
            return;
        }

        Offer(place.RoomID, place.FType, place.FuncIndex);
    }

    /// <summary>Those that the player has answer like their plates.</summary>
    private void TouchMachine(PlantMachine machine)
    {
        if (machine.CurLock)
        {
            Offer(machine.RoomID, FurnitureType.plantMachine, machine.FuncIndex);
            return;
        }

        AudioManager.PlayOnce(AudioCommon.sfx_button);
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenPlant, machine.RoomID);
    }

    private void Offer(int room, FurnitureType type, int index)
    {
        if (!Object.Need<HotelLessons>().Allows(type)) return;
        AudioManager.PlayOnce(AudioCommon.sfx_button);
        Panels.ShowPanel(UICommon.FURNITURE_OPEN_PANEL, room, type, index);
    }
}
