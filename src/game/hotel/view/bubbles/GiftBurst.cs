namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>What somebody with an offer gives: bubbles burst from them, hang in the air for a moment, and fly to the counter.</summary>
internal sealed class GiftBurst
{
    private const int BowSteps = 4;

    /// <summary>The pause before the first one flies on, counted in the pauses between two.</summary>
    private const int Rest = 10;

    private readonly OP_Type type;
    private readonly RoomPurse purse;
    private readonly RectTransform layer;
    private readonly List<(Flight Flight, CoinOption Bubble)> landed = [];
    private int missing;

    private GiftBurst(OP_Type type, RoomPurse purse, RectTransform layer) => (this.type, this.purse, this.layer) = (type, purse, layer);

    /// <param name="type">Coins or stars.</param>
    /// <param name="purse">Where the gift is until it lands.</param>
    /// <param name="gift">One part a bubble.</param>
    /// <param name="layer">Where the bubbles hang.</param>
    /// <param name="from">Who gives.</param>
    /// <param name="places">Where in the layer each of them hangs.</param>
    /// <param name="bow">How high over its place a bubble comes.</param>
    public static void Play(OP_Type type, RoomPurse purse, IReadOnlyList<Flight> gift, RectTransform layer, Vector2 from, IReadOnlyList<Vector2> places, float bow)
    {
        var burst = new GiftBurst(type, purse, layer) { missing = gift.Count };
        for (var i = 0; i < gift.Count; i++)
        {
            var (flight, place) = (gift[i], places[i]);
            var effect = CommonResourcesManager.Pop<HotelCoinEffect>(Common.HOTEL_COIN_EFFECT);
            effect.Object.SetParent(layer.Object, keepPlace: false);
            effect.Play(type, Utils.BezierCurveWithThree(from, place + new Vector2(0, bow), place, BowSteps), () => burst.Land(flight, place));
        }
    }

    /// <summary>Finds the bubbles their places, side by side and each at another height.</summary>
    public static Vector2[] Spread(int count, float halfWidth, float height) => [.. Enumerable.Range(0, count).Select(i => new Vector2(
        ((((i / (float)count) + Dice.Current.Range(-HotelCommon.COIN_FLOW_OFFX, HotelCommon.COIN_FLOW_OFFX)) * 2) - 1) * halfWidth,
        Dice.Current.Range(0, height)))];

    private void Land(Flight flight, Vector2 place)
    {
        // Each coin is heard, but stars only once: elsewhere they make no sound at all.
        if (type == OP_Type.coin || landed.Count == 0) AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_coin), AudioType.hotel);
        var bubble = HotelManagers.I.HotelDisplayManager.PopCoinOption();
        bubble.Object.SetParent(layer.Object, keepPlace: false);
        (bubble.Rect.LocalPosition, bubble.SelectCall) = (place, null);
        bubble.Init(type);
        landed.Add((flight, bubble));
        if (--missing > 0) return;
        for (var i = 0; i < landed.Count; i++)
        {
            var next = landed[i];
            BubbleFlight.Later((Rest + i) * HotelCommon.COIN_SELECT_INTERVAL, () => Collect(next.Flight, next.Bubble));
        }
    }

    private void Collect(Flight flight, CoinOption bubble)
    {
        var panels = UIPanelManager._Instance;
        var counter = type == OP_Type.star ? panels.StarContainer : panels.CoinContainer;
        if (counter is null) purse.Landed(flight);
        else BubbleFlight.Send(purse, flight, type, bubble.cellRect.WorldPosition, counter);
        HotelManagers.I.HotelDisplayManager.PushCoinOption(bubble);
    }
}
