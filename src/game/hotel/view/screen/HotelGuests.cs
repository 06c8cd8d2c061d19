/*
 * Passes orders for guests on to the lobby, which ignores them until it is built, and taps on to
 * the rules. A guest seen for the first time is halted and listed while a panel introduces him;
 * VisitorsGoOn then releases all who are listed.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Hears of people before the door, and sends them on.</summary>
public sealed class HotelGuests : HotelPart
{
    /// <summary>Those who wait until the player has read who they are.</summary>
    private readonly List<IFigure<VisitorCommand>> pauseVisitorList = [];

    private static HotelLogicManager Logic => HotelManagers.I.HotelLogicManager;

    [Hears(HotelPanelMessage.VisitorOrder)]
    private void VisitorOrder(BaseHallVisitorCommand order) => Hotel.BaseHall?.Invoke((int)BaseHallMessage.VisitorOrder, order);

    [Hears(HotelPanelMessage.RefreshCashier)]
    private void RefreshCashier() => Hotel.BaseHall?.Invoke((int)BaseHallMessage.RefreshCashier);

    [Hears(HotelPanelMessage.VisitorTapped)]
    private void VisitorTapped(Visitor visitor) => Logic.TapIn(visitor);

    /// <summary>Whoever comes for the first time is introduced.</summary>
    [Hears(HotelPanelMessage.VisitorRevealed)]
    private void VisitorRevealed(Visitor visitor)
    {
        if (!Logic.VisitorCommandPair.TryGetValue(visitor, out var order) || !HotelManagers.I.HotelDataManager.VisitorUnlock(visitor.ID)) return;
        visitor.NewMark();
        pauseVisitorList.Add(visitor);
        // Has to be read from the type before the next line overwrites it: a waiting guest goes on
        // waiting, any other goes on to enter.
        order.goOn = order.type == BaseHallVisitorType.wait ? BaseHallVisitorGoOn.wait : BaseHallVisitorGoOn.enter;
        order.type = BaseHallVisitorType.pause;
        VisitorOrder(order);
        Panels.EnqueuePanelPop(UICommon.VISITOR_UNLOCK_PANEL, visitor.ID);
    }

    [Hears(HotelPanelMessage.VisitorsGoOn)]
    private void VisitorsGoOn()
    {
        foreach (var visitor in pauseVisitorList)
        {
            // His order may have gone while the panel was open.
            if (!Logic.VisitorCommandPair.TryGetValue(visitor, out var order)) continue;
            order.type = BaseHallVisitorType.close_detail_go_on;
            VisitorOrder(order);
        }

        // Otherwise the next round would release the same guests again.
        pauseVisitorList.Clear();
    }
}
