namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Moves the house up and down before the player, by finger or by itself.</summary>
public sealed class ScrollRectHotel : AutoVelocityScrollRect
{
    /// <summary>How far the list of wishes hangs down on the right.</summary>
    private const float WishesHeight = 1100;

    /// <summary>How far the house can be pulled down behind the top bar, which would hide who sings on the roof.</summary>
    private const float RoomAboveRoof = 85;

    private Tween? floorTween;
    private bool isAllowed = true;
    private bool isHeld;

    private float Half => Rect.Height / 2;

    /// <summary>Lets the player scroll, or keeps the house where it is.</summary>
    [Hears(HotelPanelMessage.Scroll)]
    public void Allow(bool value)
    {
        isAllowed = value;
        Vertical = value && !isHeld;
    }

    /// <summary>A finger on the house does something else, and keeps it where it is, whatever is allowed meanwhile.</summary>
    public void Hold(bool value)
    {
        isHeld = value;
        Allow(isAllowed);
    }

    /// <summary>Who takes hold of the house while it moves by itself has it in her hand.</summary>
    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (Vertical) floorTween?.Kill();
        base.OnBeginDrag(pointer);
    }

    /// <summary>The house became higher.</summary>
    public void RefreshFloor()
    {
        var column = Content.Object.Need<LayoutGroup>();
        column.Padding = new Borders(0, Math.Max(0, UIPanelManager._Instance.GetSafeAreaTop()) + RoomAboveRoof, 0, MathF.Truncate(UICommon.MAIN_BOTTOM_HEIGHT));
        Content.Height = Math.Max(column.PreferredSize.Y, Rect.Height);
        column.Rebuild();
    }

    /// <summary>Puts a room above the panel that covers the lower part of the screen, and keeps it there.</summary>
    public void FocusRoom(Room room, float panelHeight)
    {
        Allow(false);
        MoveTo(room.Rect.LocalPosition.Y - (room.Rect.Height / 2) + Half - panelHeight, null, false);
    }

    /// <summary>Puts a room of seats below the list of wishes, which would lie over the machine on the right. Two storeys take all there is.</summary>
    public void FocusSeats(Room room)
    {
        var below = Math.Max(Rect.Height - WishesHeight - room.Rect.Height, 0);
        MoveTo(Fit(room.Rect.LocalPosition.Y - (room.Rect.Height / 2) + Half - below), null, false);
    }

    /// <param name="room">What to show in the middle, as far as the house reaches.</param>
    /// <param name="call">Runs when it is there.</param>
    /// <param name="force">Shows it at once.</param>
    public void SimpleFocusRoom(Room room, Action? call = null, bool force = false) => MoveTo(Fit(room.Rect.LocalPosition.Y), call, force);

    public void ShowLobby(Action? call, bool force = false) => MoveTo(Fit(0), call, force);

    public void ShowRoof() => MoveTo(Fit(Content.Height), null, false);

    private float Fit(float height) => Math.Clamp(height, Half, Content.Height - Half);

    /// <param name="height">The height of the house that comes to the middle of the screen.</param>
    private void MoveTo(float height, Action? call, bool force)
    {
        floorTween?.Kill();
        StopMoving();
        if (force)
        {
            Content.AnchoredPosition = new Vector2(0, -height);
            call?.Invoke();
            return;
        }

        floorTween = Content.TweenY(-height, CurvesManager.HOTEL_TWEEN_DURATION).SetEase(CurvesManager.HOTEL_TWEEN_EASE);
        if (call is not null) floorTween.OnComplete(call);
    }
}
