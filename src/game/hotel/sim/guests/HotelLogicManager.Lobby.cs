namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>People before the door and in the lobby.</content>
public sealed partial class HotelLogicManager
{
    /// <summary>Who was called in from the street and is still in the lobby. Nobody queues behind himself.</summary>
    private readonly HashSet<int> baseHallVisitorCache = [];
    private float timmer;
    private float timeCold;
    private bool isTutorialVisitorPause;

    /// <summary>Everybody in the lobby who isn't on the way home, with what he does there.</summary>
    public Dictionary<IFigure<VisitorCommand>, BaseHallVisitorCommand> VisitorCommandPair { get; } = [];

    /// <summary>Draws a guest.</summary>
    /// <param name="id">Who comes, if that is clear already; else -1.</param>
    /// <param name="useExistsID">Only somebody whom the player has met.</param>
    /// <returns>Who comes, and whether he knows what he wants.</returns>
    public (int VisitorID, bool IsHobby) VisitorEnterData(int id, bool useExistsID)
    {
        Data.ReloadVisitorPool();
        var pool = Data.VisitorSaveData;
        if (id == -1 && useExistsID && Data.UnlockData.VisitorIDS.Except(baseHallVisitorCache).ToArray() is { Length: > 0 } met)
        {
            if (Array.FindAll(met, known => !LivesHere(known)) is { Length: > 0 } away) met = away;
            id = met[Dice.Current.Range(0, met.Length)];
        }

        if (id == -1) id = DrawFromPool(pool);
        pool.extractAll++;
        pool.extract++;
        return (id, pool.isHobby);
    }

    /// <summary>The player has tapped somebody before the door until the disguise fell.</summary>
    /// <returns>Whether there was room for him.</returns>
    public bool TapIn(IFigure<VisitorCommand> visitor)
    {
        if (!VisitorCommandPair.TryGetValue(visitor, out var order)) return false;
        var hasRoom = FreePlaces() > (Hotel.HotelEventManager.IsPublicityOfBeing() ? CountQueue() : 0);
        if (hasRoom)
        {
            Ring();
            SpawnVisitorEnter(visitor);
        }
        else
        {
            UIPanelManager._Instance.ShowTips(I18n.GetText("Hotel_text_fullhouse"));
        }

        order.idleToEnter = hasRoom;
        order.type = hasRoom ? BaseHallVisitorType.enter : BaseHallVisitorType.pause_to_idle;
        Stage.Lobby(order);
        return hasRoom;
    }

    /// <summary>Stops everybody who passes by, so that the player can be shown one of them.</summary>
    /// <returns>Who is nearest to the middle and in plain sight; null when nobody is there, and then nobody is stopped.</returns>
    public Component? PauseAllIdleVisitor()
    {
        // Whoever lives in the house already needs no tap.
        var passersBy = VisitorCommandPair.Values.Where(order => order.type == BaseHallVisitorType.idle).Select(order => order.visitor).OfType<Component>().ToArray();
        var nearest = passersBy.Where(visitor => !passersBy.Any(other => StandsBefore(other, visitor))).MinBy(visitor => Math.Abs(visitor.Rect.AnchoredPosition.X));
        if (nearest is null) return null;
        isTutorialVisitorPause = true;
        Turn(BaseHallVisitorType.idle, BaseHallVisitorType.pause);
        return nearest;
    }

    public void AllPauseVisitorGoOn()
    {
        isTutorialVisitorPause = false;
        Turn(BaseHallVisitorType.pause, BaseHallVisitorType.pause_to_idle);
    }

    /// <summary>
    /// Nobody meets himself in the house or before its door, as long as the pool knows somebody else. A guest of honour has a
    /// pool of his own: while he is around, somebody whom the player has met comes instead.
    /// </summary>
    private int DrawFromPool(VisitorPoolSaveData pool)
    {
        if (pool.Pool.TrueForAll(IsAround) && Data.UnlockData.VisitorIDS.FindAll(met => !IsAround(met)) is { Count: > 0 } away)
            return away[Dice.Current.Range(0, away.Count)];

        Predicate<int>[] wanted = [IsFirstStranger, id => !IsAround(id), id => !IsHere(id), _ => true];
        var suits = wanted.First(pool.Pool.Exists);
        int id;
        do id = pool.Pool[Utils.RandomNum(pool.cache, pool.Pool.Count, 0)];
        while (!suits(id));
        return id;
    }

    /// <summary>
    /// Whom the player lets in first, right after the lesson about the till, is somebody new. Her first guest isn't any more by then.
    /// </summary>
    private bool IsFirstStranger(int guest) => !TutorialManager.TutorialData.hotel_offline
        && guest != HotelCommon.VISITOR_BEGIN_ID && !Data.VisitorIsUnlock(guest) && !IsHere(guest);

    private bool IsHere(int guest) => baseHallVisitorCache.Contains(guest) || LivesHere(guest);

    /// <summary>Whether a guest is in the house or before its door.</summary>
    public bool IsAround(int guest) => IsHere(guest) || VisitorCommandPair.Keys.Any(visitor => visitor.ID == guest);

    /// <summary>Who is here with an offer doesn't come as a guest as well.</summary>
    private bool LivesHere(int guest) =>
        Hotel.HotelEventManager.Brings(guest) || Data.RoomSaveDataPair.Values.Any(room => room.Guests().Contains(guest));

    /// <summary>Who stands before somebody takes the taps that are meant for him.</summary>
    private static bool StandsBefore(Component other, Component visitor) =>
        other.Object.SiblingIndex > visitor.Object.SiblingIndex && Math.Abs(other.Rect.LocalPosition.X - visitor.Rect.LocalPosition.X) < visitor.Rect.Width;

    private static int AnySide() => Dice.Current.Range(0f, 1f) < 0.5f ? -1 : 1;

    private void Turn(BaseHallVisitorType from, BaseHallVisitorType to)
    {
        // Whoever stands there until the player has read who he is has a place in the house.
        foreach (var order in VisitorCommandPair.Values.Where(order => order.type == from && order.goOn == BaseHallVisitorGoOn.none).ToArray())
        {
            order.type = to;
            Stage.Lobby(order);
        }
    }

    private void SpawnPassersBy()
    {
        timmer += Hotel.StepSeconds;
        var most = Hotel.HotelEventManager.IsPublicityOfBeing() ? HotelCommon.MAX_IDLE_VISITOR_AD : HotelCommon.MAX_IDLE_VISITOR;
        if (timmer < timeCold || VisitorCommandPair.Count >= most || isTutorialVisitorPause) return;
        timmer = 0;
        timeCold = Dice.Current.Range(HotelCommon.BASEHALL_SPAWN_VISITOR_TIMECOLD_MIN, HotelCommon.BASEHALL_SPAWN_VISITOR_TIMECOLD_MAX);
        Send(BaseHallVisitorType.idle, VisitorEnterData(-1, false).VisitorID, null);
    }

    /// <summary>Sends somebody in disguise on his way through the lobby.</summary>
    private void Send(BaseHallVisitorType type, int id, Action? arrived)
    {
        if (OrderFor(type, id, arrived) is { } order) Stage.Lobby(order);
        else arrived?.Invoke();
    }

    private BaseHallVisitorCommand? OrderFor(BaseHallVisitorType type, int id, Action? arrived)
    {
        if (Stage.PopVisitor(id, true, type == BaseHallVisitorType.idle) is not { } visitor) return null;

        var order = new BaseHallVisitorCommand
        {
            visitor = visitor,
            visitorData = Hotel.HotelResources.GetVisitorData(id),
            type = type,
            side = AnySide(),
            delay = type == BaseHallVisitorType.enter ? Dice.Current.Range(0, 0.8f) : 0,
        };
        order.callBack = () =>
        {
            Stage.PushVisitor(visitor);
            VisitorCommandPair.Remove(visitor);
            arrived?.Invoke();
        };
        VisitorCommandPair[visitor] = order;
        return order;
    }
}
