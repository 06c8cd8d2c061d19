namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>People with an offer who stroll through the house.</content>
public abstract partial class RoomDisplay
{
    /// <summary>Leads somebody through the room and back to its door, or out of it from wherever they are.</summary>
    public virtual void EventAvatarWalk(EventAvatarCommand order)
    {
        var (avatar, layer) = ((EventAvatar)order.avatar, RoomInfo.EventCon);
        var door = layer.ToLocal(RoomInfo.Door.WorldPosition);
        if (avatar.Object.Parent != layer.Object) avatar.Object.SetParent(layer.Object, keepPlace: false);
        (avatar.Rect.Scale, avatar.Object.Active) = (Vector2.One, true);
        var end = RoomInfo.anchors.Select(anchor => layer.ToLocal(anchor.WorldPosition)).MaxBy(place => Vector2.Distance(place, door));
        Vector2[] way = order.leaves ? [avatar.Rect.LocalPosition, door] : [door, end, door];
        (order.pathArray, order.resetPos, order.duration) = (way, true, new PathLine(way).Length / HotelCommon.EVENTAVATAR_MOVESPEED);
        avatar.Invoke(order);
    }

    /// <summary>Lets coins burst from somebody who gives them.</summary>
    public virtual void EventBurstProfit(RoomPurse purse, IReadOnlyList<Flight> gift, IFigure<EventAvatarCommand> from)
    {
        var layer = RoomInfo.CoinContent;
        var origin = layer.ToLocal(((EventAvatar)from).Rect.WorldPosition);
        var places = GiftBurst.Spread(gift.Count, HotelCommon.COIN_POS_X_OFF, HotelCommon.COIN_POS_Y_OFF);
        GiftBurst.Play(OP_Type.coin, purse, gift, layer, origin, [.. places.Select(place => origin + place)], HotelCommon.COIN_POS_BOW);
    }
}
