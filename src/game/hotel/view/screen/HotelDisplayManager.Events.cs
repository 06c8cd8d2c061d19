namespace BrassKey.Game.Hotel.View.Screen;

/// <content>People with an offer.</content>
public sealed partial class HotelDisplayManager
{
    /// <returns>Null when there is no such offer.</returns>
    public EventAvatar? PopEventAvatar(int eId)
    {
        if (HotelManagers.I.HotelResources.GetEventData(eId) is not { } data) return null;
        var avatar = Pop<EventAvatar>(HotelCommon.ADDRESS_EVENT_AVATAR_PATH);
        avatar.Init(data);
        return avatar;
    }

    public void PushEventAvatar(EventAvatar avatar) => Push(HotelCommon.ADDRESS_EVENT_AVATAR_PATH, avatar);
}
