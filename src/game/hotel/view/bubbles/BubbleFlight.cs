namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>The way from a bubble to the counter, at whose end the wallet has what was in it.</summary>
internal static class BubbleFlight
{
    /// <summary>Timers of the hotel end with it.</summary>
    public static void Later(float seconds, Action call)
    {
        if (seconds <= 0) call();
        else Tween.Wait(Utils.RoutineHost(ResourcesType.hotel).Object, seconds, call);
    }

    /// <param name="purse">Where it is until it lands.</param>
    /// <param name="flight">What flies.</param>
    /// <param name="type">What it looks like.</param>
    /// <param name="from">In the world.</param>
    /// <param name="target">The counter, or who collects it.</param>
    /// <param name="layer">What it flies in; without one it flies over everything.</param>
    public static void Send(RoomPurse purse, Flight flight, OP_Type type, Vector2 from, RectTransform target, RectTransform? layer = null)
    {
        var panels = UIPanelManager._Instance;
        var effect = CommonResourcesManager.Pop<HotelCoinEffect>(Common.HOTEL_COIN_EFFECT);
        effect.Object.SetParent((layer ?? panels.HotelHandleContent()).Object, keepPlace: false);
        effect.Rect.WorldPosition = from;
        effect.Play(type, () =>
        {
            purse.Landed(flight);
            if (type == OP_Type.star)
            {
                panels.StarContainerShake();
                return;
            }

            AudioManager.PlayCollectCoin();
            panels.CoinContainerShake();
        }, target);
    }
}
