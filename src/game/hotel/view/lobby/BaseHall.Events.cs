/*
 * Turns an order for an event avatar into a walk. EventOrder picks the layer and the list by the
 * action type, writes path, duration and callback into the order itself, and hands it to the
 * avatar. The two lists are shared with visitors and waiters; OnUpdate sorts them and opens the
 * door by them. BurstStars starts its stars at the giver's place, converted into the space of
 * coinContent.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <content>People with an offer who come no farther than the lobby: one from the street, and one who works here.</content>
public sealed partial class BaseHall
{
    /// <summary>Where the one from the street waits.</summary>
    [Authored] public RectTransform eventAnchor { get; set; } = null!;

    /// <summary>Where stars hang that somebody gives.</summary>
    [Authored] public RectTransform coinContent { get; set; } = null!;

    /// <summary>From the door to where somebody cheers.</summary>
    [Authored] public RectTransform[] cheerPaths { get; set; } = [];

    [Hears(BaseHallMessage.EventOrder)]
    private void EventOrder(EventAvatarCommand order)
    {
        var avatar = (EventAvatar)order.avatar;
        var isGuest = order.actionType == EventAvatarActionType.baseHall;
        var (layer, people) = isGuest ? (VisitorContent, enterVisitorList) : (WaiterContent, forwordWaiterList);
        if (avatar.Object.Parent != layer.Object) avatar.Object.SetParent(layer.Object, keepPlace: false);
        (avatar.Rect.Scale, avatar.Object.Active) = (Vector2.One, true);
        if (!people.Contains(avatar)) people.Add(avatar);
        // Nobody walks here: he is put at cheerPaths[1], and the order goes on before a path is
        // built for it.
        if (order.actionType == EventAvatarActionType.recover)
        {
            (avatar.Rect.LocalPosition, order.filpX) = (cheerPaths[1].LocalPosition, -1);
            avatar.Invoke(order);
            return;
        }

        var way = isGuest ? StreetTo(eventAnchor.LocalPosition) : [cheerPaths[0].LocalPosition, cheerPaths[1].LocalPosition];
        // The same way backwards, with his present place instead of its end: [street end, corner,
        // place] becomes [present place, corner, street end].
        if (order.leaves) way = [avatar.Rect.LocalPosition, .. way.Reverse().Skip(1)];
        (order.pathArray, order.resetPos, order.duration) = (way, true, new PathLine(way).Length / HotelCommon.EVENTAVATAR_MOVESPEED);
        // Joined in front of the order's own callback, which thus finds him off the list already.
        if (order.leaves) order.callBack = (() => people.Remove(avatar)) + order.callBack;
        avatar.Invoke(order);
    }

    private Vector2[] StreetTo(Vector2 place)
    {
        var street = linePaths[0].LocalPosition.Y;
        return [new Vector2(place.X + Width, street), place with { Y = street }, place];
    }

    [Hears(BaseHallMessage.BurstStars)]
    private void BurstStars(RoomPurse purse, IReadOnlyList<Flight> gift, EventAvatar from) => GiftBurst.Play(
        OP_Type.star,
        purse,
        gift,
        coinContent,
        coinContent.ToLocal(from.Rect.WorldPosition),
        GiftBurst.Spread(gift.Count, HotelCommon.STAR_POS_X_OFF, HotelCommon.STAR_POS_Y_OFF),
        HotelCommon.COIN_BURST_HEIGHT);
}
