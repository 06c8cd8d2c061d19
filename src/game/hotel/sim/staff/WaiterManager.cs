namespace BrassKey.Game.Hotel.Sim.Staff;

/// <summary>
/// Knows who of the staff works at present, and leads them through their jobs: out of the staff's room, to a guest or to
/// coins, and back.
/// </summary>
public sealed partial class WaiterManager : Manager
{
    private readonly Dictionary<int, WaiterStatus> waiterStatusPair = [];
    private readonly List<int> employee = [];
    private readonly List<int> waiterList = [];
    private Action<int>? waiterStatusChangeCall;
    private Action<int, int>? waiterCountChangeCall;

    /// <summary>Who can be sent, the one who has waited longest first.</summary>
    public IReadOnlyList<int> WaiterList => waiterList;

    private static HotelManagers Hotel => HotelManagers.I;

    private static int CountAll => Hotel.HotelResources.WaiterDataPair?.Count ?? 0;

    public override void Init()
    {
    }

    /// <summary>Whoever was hired before the hotel closed may still be at work.</summary>
    public override void OnStart() => RefreshWaiterStatus();

    public override void OnUpdate() => RefreshWaiterStatus();

    public override void Disposeable(bool disposing)
    {
    }

    public WaiterStatus GetWaiterStatus(int id) => waiterStatusPair.GetValueOrDefault(id);

    /// <summary>Whether somebody can be hired. Unlike the status it counts from the moment of the hiring on.</summary>
    public bool IsFree(int id) => Hotel.HotelResources.GetWaiterData(id) is { } waiter && StatusOf(waiter) == WaiterStatus.idle;

    /// <param name="call">Hears how many are hired, and of how many; also at once.</param>
    public void AddWaiterCountChange(Action<int, int> call)
    {
        RemoveWaiterCountChange(call);
        waiterCountChangeCall += call;
        waiterCountChangeCall?.Invoke(employee.Count, CountAll);
    }

    public void RemoveWaiterCountChange(Action<int, int> call) => waiterCountChangeCall -= call;

    /// <param name="call">Hears whose status is another one now.</param>
    public void AddWaiterStatusChange(Action<int> call)
    {
        RemoveWaiterStatusChange(call);
        waiterStatusChangeCall += call;
    }

    public void RemoveWaiterStatusChange(Action<int> call) => waiterStatusChangeCall -= call;

    private static WaiterStatus StatusOf(WaiterData waiter)
    {
        var info = Hotel.HotelDataManager.GetWaiterSaveDataInfo(waiter.id);
        if (info.adTimes <= 0) return WaiterStatus.idle;
        var elapsed = (Clock.Now - info.GetDTMark()).TotalSeconds;
        if (elapsed <= waiter.workTime) return WaiterStatus.work;
        if (elapsed <= waiter.workTime + waiter.restTime) return WaiterStatus.rest;
        if (info.adTimes < waiter.adMax) return WaiterStatus.idle;
        // They stay for good, and go back to work by themselves.
        info.SetDTMark();
        return WaiterStatus.work;
    }

    private void RefreshWaiterStatus()
    {
        // Before the player has met them nobody works here.
        if (!TutorialManager.TutorialData.hotel_waiter || Hotel.HotelResources.WaiterDataPair is not { } staff) return;
        var (rooms, spas, gyms) = (0f, 0f, 0f);
        foreach (var waiter in staff.Values)
        {
            var status = StatusOf(waiter);
            ChangeWaiterStatus(waiter.id, status);
            if (status != WaiterStatus.work) continue;
            rooms += waiter.offlineMultiple[0];
            spas += waiter.offlineMultiple[1];
            gyms += waiter.offlineMultiple[2];
        }

        PropertyManager.SetOfflineMulti(rooms, RoomType.normal, false, false);
        PropertyManager.SetOfflineMulti(spas, RoomType.spa, false, false);
        PropertyManager.SetOfflineMulti(gyms, RoomType.gym, false, false);
    }

    private void ChangeWaiterStatus(int id, WaiterStatus status)
    {
        if (status != WaiterStatus.work || WaiterHasAssignment(id)) waiterList.Remove(id);
        else if (!waiterList.Contains(id)) waiterList.Add(id);
        var changed = !waiterStatusPair.TryGetValue(id, out var before) || before != status;
        if (!changed) return;
        waiterStatusPair[id] = status;
        if (status == WaiterStatus.idle ? employee.Remove(id) : Join(id)) waiterCountChangeCall?.Invoke(employee.Count, CountAll);
        waiterStatusChangeCall?.Invoke(id);
    }

    private bool Join(int id)
    {
        if (employee.Contains(id)) return false;
        employee.Add(id);
        return true;
    }
}
