namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>Lets guests come, live and leave.</summary>
public sealed partial class HotelLogicManager : Manager
{
    private static HotelManagers Hotel => HotelManagers.I;

    private static HotelDataManager Data => Hotel.HotelDataManager;

    private static IHotelStage Stage => Hotel.Stage;

    public override void Init()
    {
    }

    public override void OnUpdate()
    {
        // Rooms that open meanwhile join at the end.
        for (var i = 0; i < displays.Count; i++) displays[i].OnUpdate();
        SpawnDemand();
        SpawnPassersBy();
        if (!Hotel.HotelEventManager.IsPublicityOfBeing()) SpawnVisitorControl();
        StepPublicity();
        WaiterControl();
    }

    public override void Disposeable(bool disposing)
    {
    }

    /// <summary>All rooms are there: makes up for the time in which the hotel was closed.</summary>
    public void Ready()
    {
        Data.DemandSaveData.RepairPauseDTMark();
        CatchUpArrivals();
        Data.PayFlights(withStars: true);
        Compensate();
    }

    /// <summary>Players of the first hotel, whose rooms couldn't be kept, get something for them.</summary>
    private static void Compensate()
    {
        if (!UserManager.UserData.compensate) return;
        var rooms = FileUtils.ReadData<List<RoomSaveData>>(Common.RoomSaveDataPath_old)?.Count(room => room.CurRoomState > RoomState.@lock) ?? 0;
        if (rooms == 0 || Hotel.HotelResources.CompensateDatas is not { Count: > 0 } rows) return;
        UIPanelManager._Instance.ShowPanel(UICommon.COMPENSATE_PANEL, rows[Math.Min(rooms, rows.Count) - 1]);
    }
}
