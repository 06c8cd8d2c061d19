namespace BrassKey.Game.Hotel.Sim.Plant;

/// <summary>
/// Makes what the guests use up. A machine works by the clock, so it also works while the hotel is closed. What is done lies in
/// its room until somebody fetches it; from then on it can be served.
/// </summary>
public sealed class HotelPlantManager : Manager
{
    private bool ready;

    public static HotelPlantManager I => HotelManagers.I.HotelPlantManager;

    public HotelPlantSaveData HotelPlantSaveData => Hotel.HotelDataManager.HotelPlantSaveData;

    private static HotelManagers Hotel => HotelManagers.I;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void Init()
    {
    }

    /// <summary>All rooms are there: brings them what was made while the hotel was closed.</summary>
    public void Ready()
    {
        ready = true;
        OnUpdate();
    }

    public override void OnUpdate()
    {
        if (!ready) return;
        foreach (var (room, assignment) in HotelPlantSaveData.PlantAssignWithRoom)
        {
            foreach (var product in assignment.PlantQueue)
            {
                if (Hotel.HotelResources.GetServiceDataByPlantType(product) is not { } service) continue;
                Deliver(room, service, HotelPlantSaveData.GetOperateData(product).Advance(service.cd));
            }
        }

        if (Panels.CheckPanelShow(UICommon.HOTEL_PLANT_PANEL)) ReportProgress();
    }

    public override void Disposeable(bool disposing)
    {
    }

    public bool PlantIsUnlock(PlantEquipType type) => HotelPlantSaveData.UnlockPlantTypes.Contains(type);

    /// <summary>The player has bought the machine for a product.</summary>
    public void PlantUnlock(PlantEquipType type)
    {
        Panels.Notification(UICommon.HOTEL_PLANT_PANEL, HotelPlantPanelMessage.Reload);
        if (PlantIsUnlock(type)) return;
        HotelPlantSaveData.UnlockPlantTypes.Add(type);
        if (Hotel.HotelResources.GetServiceDataByPlantType(type) is { } service) Report(service);
    }

    /// <summary>Whether there is something left to serve.</summary>
    public bool HasStock(ServiceData service) => HotelPlantSaveData.GetOperateData(service.plantType).count > 0;

    /// <summary>Puts something in store, also for a house that has no plant at present.</summary>
    public void ServiceCountAdd(string id, int amount)
    {
        if (Hotel.HotelResources.GetServiceData(id) is { } service) ServiceCountAdd(service, amount);
    }

    public void ServiceCountAdd(ServiceData service, int amount)
    {
        HotelPlantSaveData.GetOperateData(service.plantType).count += amount;
        Report(service);
    }

    /// <summary>Somebody was served.</summary>
    public void ServiceCountReduce(ServiceData service)
    {
        if (!ABTestManager.PlantMode || !HasStock(service)) return;
        HotelPlantSaveData.GetOperateData(service.plantType).count--;
        Report(service);
    }

    /// <summary>Puts in store what lies in a room.</summary>
    /// <returns>The products, for whoever shows them flying there.</returns>
    public IReadOnlyCollection<PlantEquipType> Collect(int room)
    {
        var done = HotelPlantSaveData.GetAssignmentDataByRoom(room).PlantProfitPair;
        var products = done.ToArray();
        done.Clear();
        foreach (var (product, amount) in products)
        {
            if (Hotel.HotelResources.GetServiceDataByPlantType(product) is { } service) ServiceCountAdd(service, amount);
        }

        return [.. products.Select(product => product.Key)];
    }

    /// <summary>A film has ended all orders of a room.</summary>
    public void CompletedPlantAssign(int room)
    {
        foreach (var product in HotelPlantSaveData.GetAssignmentDataByRoom(room).PlantQueue)
        {
            var order = HotelPlantSaveData.GetOperateData(product);
            var made = order.queue;
            order.Clear();
            if (Hotel.HotelResources.GetServiceDataByPlantType(product) is { } service) Deliver(room, service, made);
        }
    }

    private static void Report(ServiceData service) =>
        Panels.Notification(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.ServiceUnlocked, service.ID);

    /// <summary>Lays in a room what was made there.</summary>
    private void Deliver(int room, ServiceData service, int made)
    {
        if (made <= 0) return;
        var (product, lying) = (service.plantType, HotelPlantSaveData.GetAssignmentDataByRoom(room).PlantProfitPair);
        lying[product] = lying.GetValueOrDefault(product) + made;
        var stars = Hotel.HotelDataManager.GetRoomPurse(room).PutStars(service.starReward, made);
        Hotel.HotelLogicManager.FurnitureBurstStar(room, product, stars);
        Report(service);
    }

    /// <summary>Tells the open panel how its machines get on.</summary>
    private void ReportProgress()
    {
        foreach (var product in HotelPlantSaveData.PlantAssignWithRoom.Values.SelectMany(assignment => assignment.PlantQueue))
        {
            if (Hotel.HotelResources.GetServiceDataByPlantType(product) is not { } service) continue;
            var order = HotelPlantSaveData.GetOperateData(product);
            Panels.Notification(UICommon.HOTEL_PLANT_PANEL, HotelPlantPanelMessage.Working, product, order.queue > 0);
            if (order.queue > 0) Panels.Notification(UICommon.HOTEL_PLANT_PANEL, HotelPlantPanelMessage.Countdown, product, order.NextLeft(service.cd));
        }

        Panels.Notification(UICommon.HOTEL_PLANT_PANEL, HotelPlantPanelMessage.RefreshQueue);
    }
}
