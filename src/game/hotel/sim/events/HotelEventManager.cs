namespace BrassKey.Game.Hotel.Sim.Events;

/// <summary>
/// Brings people with an offer, one after the other. Each waits a while for the player, who may accept, and leaves again; after
/// a pause the next one comes.
/// </summary>
public sealed partial class HotelEventManager : Manager
{
    /// <summary>Nobody comes into a house with fewer rooms.</summary>
    private const int UNLOCK_MIN = 2;

    private readonly Dictionary<HotelEventType, EventAssignment> assignPair = [];
    private bool if_Update;

    /// <summary>The player looks at an offer, and who made it waits.</summary>
    private bool avatarPause;

    public HotelEventSaveData HotelEventSaveData => Data.HotelEventSaveData;

    private static HotelManagers Hotel => HotelManagers.I;

    private static HotelDataManager Data => Hotel.HotelDataManager;

    private HotelEventData? Current => Hotel.HotelResources.GetEventData(HotelEventSaveData.curID);

    public override void Init()
    {
    }

    /// <summary>All rooms are there: whoever waited when the hotel closed still does, unless the time is over.</summary>
    public void Ready()
    {
        if_Update = true;
        var record = HotelEventSaveData;
        if (Data.OpenRoom.Count < UNLOCK_MIN || record.status is not (HotelEventStatus.idle or HotelEventStatus.action)) return;
        if (Current is not { } data)
        {
            EndPhase();
            return;
        }

        var left = record.Left();
        if (left > TimeSpan.Zero)
        {
            if (record.status == HotelEventStatus.idle) SpawnAssign(data, isRecover: false);
            else if (data.type == HotelEventType.publicity) SpawnAssign(data, isRecover: true);
            EventStatusChanged();
            return;
        }

        // The pause began in the player's absence, and may be over as well.
        PropertyManager.SetEventMulti(0);
        record.Begin(HotelEventStatus.timeCold, DrawPause(data), Clock.Now + left);
        if (record.Left() <= TimeSpan.Zero) record.Clear();
        EventStatusChanged();
    }

    public override void OnUpdate()
    {
        if (!if_Update || Data.OpenRoom.Count < UNLOCK_MIN) return;
        var record = HotelEventSaveData;
        if (record.status == HotelEventStatus.none)
        {
            if (Hotel.HotelResources.GetEventData(ExtractEvent()) is { } next) Come(next);
            return;
        }

        var left = record.Left();
        ShowLeft(left);
        if (left <= TimeSpan.Zero) EndPhase();
    }

    public override void Disposeable(bool disposing)
    {
    }

    /// <summary>The player has accepted what was offered. That counts once, however often she taps.</summary>
    public void ActivateEvent()
    {
        if (Current is not { } data || assignPair.GetValueOrDefault(data.type) is not { isAccepted: false } assignment) return;
        var (record, logic) = (HotelEventSaveData, Hotel.HotelLogicManager);
        (assignment.exitMark, assignment.isAccepted) = (false, true);
        if (data.type is HotelEventType.coin or HotelEventType.star)
        {
            record.Begin(HotelEventStatus.timeCold, DrawPause(data));
        }
        else
        {
            avatarPause = false;
            record.showDialog = false;
            record.Begin(HotelEventStatus.action, data.value.duration);
            var level = PropertyManager.UserStarLv();
            SDKManager.OnEvent_Depth_FloorData("special", null, $"{data.id}", null, level, level, null, null);
        }

        EventStatusChanged();
        if (data.type == HotelEventType.speed)
        {
            PropertyManager.SetEventMulti(data.value.incomeMultiple);
            UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.ShowRoom, HotelCommon.PLACE_ROOF);
        }
        else if (data.type == HotelEventType.publicity)
        {
            logic.SpawnALotOfVisitor();
        }

        logic.EventAvaterActive(assignment, () => Leave(assignment, completed: true));
    }

    /// <summary>Somebody calls guests in from the street.</summary>
    public bool IsPublicityOfBeing() => HotelEventSaveData.status == HotelEventStatus.action && Current is { type: HotelEventType.publicity };

    /// <summary>Whether a guest is in the house with an offer now.</summary>
    public bool Brings(int guest) => HotelEventSaveData.status is HotelEventStatus.idle or HotelEventStatus.action && Current?.visitor == guest;

    /// <summary>Leads the player to whoever is there, or to what came of it.</summary>
    public void FocusEventRoom()
    {
        int? room = Current?.type switch
        {
            HotelEventType.star or HotelEventType.publicity => HotelCommon.PLACE_LOBBY,
            HotelEventType.speed when HotelEventSaveData.status == HotelEventStatus.action => HotelCommon.PLACE_ROOF,
            { } type => assignPair.GetValueOrDefault(type)?.roomID,
            null => null,
        };
        if (room is { } place) UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.ShowRoom, place);
    }

    /// <param name="value">Whether the player looks at the offer; who makes it stands still meanwhile, and stays.</param>
    public void FocusEventAvatar(bool value)
    {
        if (Current is not { } data || assignPair.GetValueOrDefault(data.type) is not { } assignment) return;
        avatarPause = value;
        HotelLogicManager.EventAvatarPause(assignment, value);
        if (!value && assignment.exitMark) Leave(assignment, completed: false);
    }

    private static int DrawPause(HotelEventData data) =>
        data.value.coolDown is [var least, var most] ? Dice.Current.Range(least, Math.Max(least + 1, most)) : 0;

    /// <summary>Nobody is in two places.</summary>
    private static bool IsHereAnyway(HotelEventData data) => data.visitor is { } guest && Hotel.HotelLogicManager.IsAround(guest);

    /// <returns>-1 for nobody.</returns>
    private static int ExtractEvent()
    {
        if (StoreManager.PurchasesTokenData.ADTIMES_ALL_DEILY >= HotelCommon.EVENT_ADTIMES_LIMIT) return -1;
        var rooms = Data.OpenRoom.Count;
        var known = Hotel.HotelResources.HotelEventDataPair?.Values.Where(data => data.unlockFloor <= rooms && !IsHereAnyway(data)).ToArray() ?? [];
        return Utils.GetRandomByWeight([.. known.Select(data => data.id)], [.. known.Select(data => data.weight)]);
    }

    private void Come(HotelEventData next)
    {
        var record = HotelEventSaveData;
        record.Clear();
        record.curID = next.id;
        record.Begin(HotelEventStatus.idle, next.value.leaveTime);
        EventStatusChanged();
        if (assignPair.GetValueOrDefault(next.type) is { } before) Leave(before, completed: false, () => SpawnAssign(next, isRecover: false));
        else SpawnAssign(next, isRecover: false);
    }

    private void EndPhase()
    {
        var (record, data) = (HotelEventSaveData, Current);
        // What the tables don't know any more is over at once.
        if (data is null)
        {
            record.Clear();
        }
        else if (record.status == HotelEventStatus.timeCold)
        {
            record.Begin(avatarPause ? HotelEventStatus.timeCold : HotelEventStatus.none, record.timeCold);
        }
        else
        {
            record.Begin(HotelEventStatus.timeCold, DrawPause(data));
            if (assignPair.GetValueOrDefault(data.type) is { } assignment)
            {
                if (avatarPause) assignment.exitMark = true;
                else Leave(assignment, completed: false);
            }
        }

        PropertyManager.SetEventMulti(0);
        EventStatusChanged();
    }

    private void Leave(EventAssignment assignment, bool completed, Action? call = null) => Hotel.HotelLogicManager.EventAvatarExit(
        assignment,
        () =>
        {
            avatarPause = false;
            assignPair.Remove(assignment.data.type);
            call?.Invoke();
        },
        completed);

    private void SpawnAssign(HotelEventData data, bool isRecover)
    {
        if (Hotel.Stage.PopEventAvatar(data.id) is not { } avatar) return;
        var assignment = assignPair[data.type] = new EventAssignment { avatar = avatar, data = data };
        if (isRecover) Hotel.HotelLogicManager.EventAvatarRecover(assignment);
        else Hotel.HotelLogicManager.EventAvatarEnter(assignment);
    }
}
