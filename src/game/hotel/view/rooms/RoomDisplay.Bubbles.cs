namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>
/// The bubbles in which lies what guests have paid. The room's purse knows what is in them; here they are seen, and a bubble
/// only ever shows what the purse still holds.
/// </content>
public abstract partial class RoomDisplay
{
    private const int BowSteps = 6;

    private readonly Dictionary<int, Vector2> coinDisplayPosPair = [];
    private readonly Dictionary<int, Vector2> starDisplayPosPair = [];

    /// <summary>The bubbles that can be touched, by their places.</summary>
    public Dictionary<int, CoinOption> coinDisplayPair { get; } = [];

    public Dictionary<int, CoinOption> starDisplayPair { get; } = [];

    /// <summary>The player has touched a bubble: all of the room fly to the counters.</summary>
    public virtual void SelectCoin(int selID)
    {
        var panels = UIPanelManager._Instance;
        SelectCoin(selID, panels.CoinContainer, panels.StarContainer, false);
    }

    /// <summary>Collects all bubbles of the room, the touched one first.</summary>
    /// <param name="selID">The touched bubble's place.</param>
    /// <param name="coinCon">Where coins fly to. Without a place to go to they are paid at once.</param>
    /// <param name="starCon">Where stars fly to.</param>
    /// <param name="waiter">Somebody of the staff collects them.</param>
    public virtual void SelectCoin(int selID, RectTransform? coinCon, RectTransform? starCon, bool waiter)
    {
        var purse = HotelManagers.I.HotelDataManager.GetRoomPurse(ID);
        var taken = purse.Take();
        if (taken.Count > 0) FirstGuestLesson.End();
        if (!waiter && coinCon is not null) ShowSum(taken, selID);
        foreach (var flight in taken)
        {
            var isStar = flight.stars > 0;
            (isStar ? starDisplayPair : coinDisplayPair).Remove(flight.seat, out var bubble);
            if ((isStar ? starCon : coinCon) is not { } target)
            {
                if (bubble is not null) HotelManagers.I.HotelDisplayManager.PushCoinOption(bubble);
                purse.Landed(flight);
                continue;
            }

            BubbleFlight.Later(Math.Abs(selID - flight.seat) * HotelCommon.COIN_SELECT_INTERVAL, () => Send(purse, flight, bubble, target, waiter));
        }
    }

    /// <summary>Lets a payment burst from where the guest is into its bubbles.</summary>
    /// <param name="paid">What went where.</param>
    /// <param name="from">The guest.</param>
    public void BurstProfit(IReadOnlyList<Bubble> paid, RectTransform from)
    {
        foreach (var bubble in paid) Burst(bubble.Type, from, PlaceOf(bubble.Type, bubble.Seat), () => Landed(bubble));
    }

    /// <summary>Lets one thing fly in a bow to where its bubble will hang.</summary>
    protected void Burst(OP_Type type, RectTransform from, Vector2 place, Action landed, Sprite? picture = null)
    {
        var origin = RoomInfo.CoinContent.ToLocal(from.WorldPosition);
        var path = Utils.BezierCurveWithThree(
            origin + new Vector2(0, HotelCommon.COIN_BURST_Y), place + new Vector2(0, HotelCommon.COIN_BURST_HEIGHT), place, BowSteps);
        var effect = CommonResourcesManager.Pop<HotelCoinEffect>(Common.HOTEL_COIN_EFFECT);
        effect.Object.SetParent(RoomInfo.CoinContent.Object, keepPlace: false);
        effect.Play(type, path, landed, picture);
    }

    /// <summary>Finds places for the bubbles of a room that is on the stage, and shows those that were left there.</summary>
    protected void SpawnCoinDisplaySeat()
    {
        var (left, right) = (RoomInfo.coinAnchors[0].LocalPosition.X, RoomInfo.coinAnchors[1].LocalPosition.X);
        for (var seat = 0; seat < HotelCommon.COIN_COUNT_MAX; seat++)
        {
            coinDisplayPosPair[seat] = Draw(seat, HotelCommon.COIN_RANDOM_Y);
            starDisplayPosPair[seat] = Draw(seat, HotelCommon.STAR_RANDOM_Y);
        }

        var record = HotelManagers.I.HotelDataManager.GetRoomProfitData(ID);
        foreach (var seat in record.CoinProfitPair.Keys) ShowBubble(OP_Type.coin, seat);
        foreach (var seat in record.StarProfitPair.Keys) ShowBubble(OP_Type.star, seat);

        Vector2 Draw(int seat, float depth) => new(
            float.Lerp(left, right, (seat / (float)HotelCommon.COIN_COUNT_MAX) + Dice.Current.Range(-HotelCommon.COIN_FLOW_OFFX, HotelCommon.COIN_FLOW_OFFX)),
            Dice.Current.Range(depth, 0));
    }

    private void Send(RoomPurse purse, Flight flight, CoinOption? bubble, RectTransform target, bool waiter)
    {
        var type = flight.stars > 0 ? OP_Type.star : OP_Type.coin;
        var from = bubble?.cellRect.WorldPosition ?? RoomInfo.CoinContent.ToWorld(PlaceOf(type, flight.seat));
        // The staff also collects while the player sees something else.
        BubbleFlight.Send(purse, flight, type, from, target, waiter ? RoomInfo.CoinContent : null);
        if (bubble is not null) HotelManagers.I.HotelDisplayManager.PushCoinOption(bubble);
    }

    private void ShowSum(IReadOnlyList<Flight> taken, int seat)
    {
        var coins = RoomPurse.CoinsIn(taken);
        if (coins == BigNum.Zero) return;
        var sum = HotelManagers.I.HotelDisplayManager.PopCoinSum();
        sum.Object.SetParent(RoomInfo.CoinContent.Object, keepPlace: false);
        sum.Object.ToFront();
        sum.Play(coins, PlaceOf(OP_Type.coin, seat));
    }

    private Vector2 PlaceOf(OP_Type type, int seat) => (type == OP_Type.star ? starDisplayPosPair : coinDisplayPosPair)[seat];

    private void Landed(Bubble paid)
    {
        if (paid.Type == OP_Type.coin) AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_coin), AudioType.hotel);
        // The player may have collected the room while it was in the air.
        var record = HotelManagers.I.HotelDataManager.GetRoomProfitData(ID);
        var isStar = paid.Type == OP_Type.star;
        if (!(isStar ? record.StarProfitPair.ContainsKey(paid.Seat) : record.CoinProfitPair.ContainsKey(paid.Seat))) return;
        ShowBubble(paid.Type, paid.Seat);
        if (!isStar) FirstGuestLesson.ShowCoin(RoomInfo.room, coinDisplayPair[paid.Seat]);
    }

    private void ShowBubble(OP_Type type, int seat)
    {
        var shown = type == OP_Type.star ? starDisplayPair : coinDisplayPair;
        if (!shown.ContainsKey(seat)) shown[seat] = HangBubble(type, seat, PlaceOf(type, seat));
    }

    protected CoinOption HangBubble(OP_Type type, int seat, Vector2 place, Sprite? picture = null)
    {
        var bubble = HotelManagers.I.HotelDisplayManager.PopCoinOption();
        bubble.Object.SetParent(RoomInfo.CoinContent.Object, keepPlace: false);
        // The first one is what a lesson points at, so nothing may cover it.
        bubble.Object.ToBack();
        bubble.Rect.LocalPosition = place;
        (bubble.ID, bubble.SelectCall) = (seat, SelectCoin);
        bubble.Init(type, picture);
        return bubble;
    }
}
