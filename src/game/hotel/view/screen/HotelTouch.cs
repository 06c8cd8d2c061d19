namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Tells what a finger on the house means, by what it touched first.</summary>
public sealed class HotelTouch : HotelPart, IEventSystemHelperPro
{
    public void OnPointerDown(PointerEvent pointer)
    {
    }

    public void OnPointerUp(PointerEvent pointer)
    {
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    /// <summary>Who looks around has finished with what the open panel is about.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        if (Hotel.Modes.CurMode == HotelMode.display) Panels.HidePanel(UICommon.HOTEL_DISPLAY_PANEL);
        else Hotel.Modes.ChangeMode(HotelMode.normal);
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.CloseStarDetail);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Pressed is { Tag: HotelCommon.TAG_FURNITURE } place) TouchPlace(place.Need<FurnitureHighLight>());
    }

    /// <summary>An empty place is for sale; what stands there can be exchanged.</summary>
    private void TouchPlace(FurnitureHighLight place)
    {
        place.AttentHide();
        if (Hotel.Modes.CurMode == HotelMode.display)
        {
            Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.FocusFurniture, place.RoomID, place.FType, place.FuncIndex);
            return;
        }

        if (!Object.Need<HotelLessons>().Allows(place.FType)) return;
        AudioManager.PlayOnce(AudioCommon.sfx_button);
        Panels.ShowPanel(UICommon.FURNITURE_OPEN_PANEL, place.RoomID, place.FType, place.FuncIndex);
    }
}
