/*
 * Runs a cycle of guest groups while publicity lasts. SpawnALotOfVisitor draws a group and sends
 * it to queue; once Queued has counted them all, StepPublicity waits, then has WaitVisitorNextStep
 * let each in or turn him away. LeftLobby counts them out, and after a second wait StepPublicity
 * calls the next group.
 */
namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>People whom somebody calls in from the street. They come in groups and queue before the door.</content>
public sealed partial class HotelLogicManager
{
    private readonly List<BaseHallVisitorCommand> adVisitorCommandList = [];
    private int adVisitorWaitCount;
    private int adVisitorHideCount;
    private bool beginWait;
    private float waitTimer;
    private bool beginSpawnAdVisitor;
    private float spawnAdVisitorTimer;

    /// <summary>Calls the next group.</summary>
    public void SpawnALotOfVisitor()
    {
        adVisitorCommandList.Clear();
        (adVisitorWaitCount, adVisitorHideCount, beginWait, beginSpawnAdVisitor) = (0, 0, false, false);
        for (var i = 1; i <= HotelCommon.VISITOR_SPAWN_BY_AD; i++)
        {
            // The last one may be somebody new.
            var (id, _) = VisitorEnterData(-1, i < HotelCommon.VISITOR_SPAWN_BY_AD);
            // Noted before the next draw, which leaves out whoever is in this set, so nobody comes
            // twice in a group as long as somebody else can be drawn.
            baseHallVisitorCache.Add(id);
            var order = OrderFor(BaseHallVisitorType.wait, id, () =>
            {
                baseHallVisitorCache.Remove(id);
                LeftLobby();
            });
            if (order is not null) adVisitorCommandList.Add(order);
        }

        Utils.ListRandom(adVisitorCommandList);
        // Nobody sets out before the list is full, because Queued and LeftLobby compare their
        // counts with its length.
        for (var i = 0; i < adVisitorCommandList.Count; i++)
        {
            var order = adVisitorCommandList[i];
            (order.waitIndex, order.side, order.waitCallBack) = (i, i == 1 ? -1 : 1, Queued);
            Stage.Lobby(order);
        }
    }

    /// <summary>How many still wait for a room.</summary>
    private int CountQueue() => adVisitorCommandList.Count(order => order.type is not (BaseHallVisitorType.wait_to_enter or BaseHallVisitorType.wait_to_exit));

    private void StepPublicity()
    {
        if (beginWait && (waitTimer += Hotel.StepSeconds) >= HotelCommon.AD_VISITOR_WAIT_DUA)
        {
            beginWait = false;
            WaitVisitorNextStep();
        }

        if (beginSpawnAdVisitor && (spawnAdVisitorTimer += Hotel.StepSeconds) >= HotelCommon.AD_VISITOR_WAIT_INTERVAL)
        {
            beginSpawnAdVisitor = false;
            // Asked only when the interval is over: if publicity has ended by then, the cycle
            // stops here.
            if (Hotel.HotelEventManager.IsPublicityOfBeing()) SpawnALotOfVisitor();
        }
    }

    private void Queued()
    {
        // With three orders, the third call makes 3 >= 3 and starts the wait from 0.
        if (++adVisitorWaitCount >= adVisitorCommandList.Count) (beginWait, waitTimer) = (true, 0);
    }

    private void LeftLobby()
    {
        if (++adVisitorHideCount >= adVisitorCommandList.Count) (beginSpawnAdVisitor, spawnAdVisitorTimer) = (true, 0);
    }

    /// <summary>Lets in as many of the queue as there are rooms.</summary>
    private void WaitVisitorNextStep()
    {
        if (Hotel.HaveFreeRoom()) Ring();
        foreach (var order in adVisitorCommandList)
        {
            // Asked again for each order: if rooms run out midway, those earlier in the shuffled
            // list go in and the rest leave.
            var hasRoom = Hotel.HaveFreeRoom();
            order.type = hasRoom ? BaseHallVisitorType.wait_to_enter : BaseHallVisitorType.wait_to_exit;
            if (hasRoom) SpawnVisitorEnter(order.visitor);
            Stage.Lobby(order);
        }
    }
}
