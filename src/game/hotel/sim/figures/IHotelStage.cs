namespace BrassKey.Game.Hotel.Sim.Figures;

/// <summary>
/// Where the hotel is played. The hotel's rules know no scene: they ask the stage for figures, rooms and ways through the
/// lobby, and go on when the stage calls back. Panels are told what has happened, open or not.
/// </summary>
public interface IHotelStage
{
    /// <param name="id">The guest.</param>
    /// <param name="isUnknown">He comes in disguise.</param>
    /// <param name="canClick">The player can tap him.</param>
    /// <returns>Null when there is no such guest.</returns>
    IFigure<VisitorCommand>? PopVisitor(int id, bool isUnknown, bool canClick);

    /// <returns>Null when nobody of that number works here.</returns>
    IFigure<WaiterCommad>? PopWaiter(int id);

    /// <returns>Null when there is no such offer.</returns>
    IFigure<EventAvatarCommand>? PopEventAvatar(int id);

    /// <summary>The figure isn't needed any more.</summary>
    void PushVisitor(IFigure<VisitorCommand> visitor);

    void PushWaiter(IFigure<WaiterCommad> waiter);

    void PushEventAvatar(IFigure<EventAvatarCommand> avatar);

    /// <summary>Sends a guest through the lobby. An order that is sent again replaces itself.</summary>
    void Lobby(BaseHallVisitorCommand order);

    void Lobby(BaseHallWaiterCommand order);

    void Lobby(EventAvatarCommand order);

    /// <summary>Shows in the lobby what somebody gives, and lets it land.</summary>
    void Burst(RoomPurse purse, IReadOnlyList<Flight> gift, IFigure<EventAvatarCommand> from);

    /// <summary>Makes who presents a room from now on.</summary>
    /// <returns>Null for rooms that nobody presents.</returns>
    RoomDisplay? Display(RoomInfo room);

    /// <summary>The record of a room was changed: it looks different now.</summary>
    void Refresh(RoomSaveData room);
}
