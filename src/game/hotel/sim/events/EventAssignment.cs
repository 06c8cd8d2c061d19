namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>Somebody with an offer who is in the house.</summary>
public sealed class EventAssignment
{
    public required IFigure<EventAvatarCommand> avatar;
    public required HotelEventData data;

    /// <summary>Where they are; <see cref="HotelCommon.LOBBY_ID"/> for those who come no farther.</summary>
    public int roomID = HotelCommon.LOBBY_ID;

    /// <summary>The room's place among the open ones.</summary>
    public int roomIndex = -1;

    /// <summary>Their time is over, but the player is still talking to them.</summary>
    public bool exitMark;

    /// <summary>The player has taken what was offered.</summary>
    public bool isAccepted;
}
