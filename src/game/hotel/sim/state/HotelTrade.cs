namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>
/// All that the player buys for the hotel. A purchase is paid and entered into the records in one step, and once, or nothing
/// happens at all.
/// </summary>
public static class HotelTrade
{
    private static HotelManagers Hotel => HotelManagers.I;

    private static HotelDataManager Data => Hotel.HotelDataManager;

    private static string DiamondPrice => $"Diamonds:{Common.DIAMOND_PER_FURNITURE}";

    /// <summary>Has a room built, if the hotel's level and the coins suffice.</summary>
    public static bool BuyRoom(int room)
    {
        if (HotelCrossResources.GetRoomData(room) is not { } data || PropertyManager.PropertySaveData.starLevel < data.unlockLevelLimit) return false;
        var record = Data.GetRoomSaveData(room);
        if (record.CurRoomState != RoomState.@lock || !Pay(data.unlockCoinCost)) return false;
        (record.CurRoomState, record.unlockTimeCold) = (RoomState.action, data.unlockTimeCold);
        record.SetUnlockMark();
        Change(record);
        Hotel.HotelLogicManager.ChangeRoomState(record);
        SDKManager.OnEvent_UMeng_Property(new EventProperty("Room_unlock", 1, data.unlockCoinCost));
        Close("floor_unlock", record, null, null, data.unlockCoinCost, data.starReward);
        return true;
    }

    /// <summary>A film has ended the building. Once the room is open, it changes nothing: a guest may live there by now.</summary>
    public static bool SkipBuilding(int room)
    {
        if (Hotel.HotelLogicManager.GetRoomDisplay(room) is not { curRoomSaveData.CurRoomState: RoomState.action } display) return false;
        display.RoomFree();
        return true;
    }

    /// <summary>Buys what belongs in a place of a room.</summary>
    /// <param name="room">The room.</param>
    /// <param name="type">The place in a guest room.</param>
    /// <param name="index">The seat in all other rooms.</param>
    public static bool BuyPlace(int room, FurnitureType type, int index = 0)
    {
        if (HotelCrossResources.GetRoomData(room)?.GetFurnitureData(type, index) is not { } place) return false;
        var record = Data.GetRoomSaveData(room);
        var piece = record.GetFurnitureSaveData(type, index);
        if (record.CurRoomState < RoomState.free || piece.openDisplay || !Pay(place.FCoinCost)) return false;
        piece.openDisplay = true;
        if (HotelCommon.HasSeats(record.RoomType)) record.AddFuncSeat(new RoomSeatSaveData { seatIndex = index });
        if (record.RoomType == RoomType.plant) Hotel.HotelPlantManager.PlantUnlock(HotelCommon.ToPlantType(piece.EquipType));
        // The album has no machines.
        else if (piece.ID is { } look) Data.FurnitureUnlock(look);
        TaskManager.Check_FurnitureBuy();
        Change(record);
        EventManager.RoomFurnitureBuy(record, piece);
        Close("furniture_unlock", record, $"{type}", piece.ID, place.FCoinCost, place.FStarReward);
        return true;
    }

    /// <summary>Learns a service.</summary>
    public static bool BuyService(string id)
    {
        if (Hotel.HotelResources.GetServiceData(id) is not { } service || Data.ServiceIsUnlock(id) || !Pay(service.cost)) return false;
        Data.ServiceUnlock(id);
        TaskManager.Check_ServiceUnlock();
        EventManager.ServiceUnlock(id);
        Close("services_buy", null, id, null, service.cost, service.starReward);
        return true;
    }

    /// <summary>Orders something from a machine of the plant, up to what it takes on at a time.</summary>
    public static bool OrderProducts(int room, PlantEquipType product, int count)
    {
        var plant = Hotel.HotelPlantManager;
        if (Hotel.HotelResources.GetServiceDataByPlantType(product) is not { } service || count < 1 || !plant.PlantIsUnlock(product)) return false;
        var order = plant.HotelPlantSaveData.GetOperateData(product);
        if (count > service.queueLimit - order.queue || !Pay(service.cost * count)) return false;
        order.Order(count);
        // Only what is listed there is made.
        var running = plant.HotelPlantSaveData.GetAssignmentDataByRoom(room).PlantQueue;
        if (!running.Contains(product)) running.Add(product);
        Close("plant_Operate", null, $"{product}", null, service.cost * count, 0);
        return true;
    }

    /// <summary>Unlocks a look of furniture, for diamonds or for a film that was watched to its end.</summary>
    /// <param name="room">Where the player saw it; she may use it everywhere.</param>
    /// <param name="id">The look.</param>
    /// <param name="film">Whether a film has paid for it.</param>
    public static bool BuyLook(int room, string id, bool film)
    {
        if (Hotel.HotelResources.GetFurnitureUnLockData(id) is not { IsForSale: true } look || Data.FurnitureIsUnlock(id)) return false;
        if (!film && !PayDiamonds()) return false;
        Data.FurnitureUnlock(id);
        var before = PropertyManager.UserStarLv();
        PropertyManager.UserAddStar(look.starReward, false);
        Report(room, look, before, film);
        return true;
    }

    /// <summary>Unlocks several looks together, for diamonds. What the player has already costs nothing.</summary>
    public static bool BuyLooks(IEnumerable<string> ids)
    {
        var (looks, before) = (MissingLooks(ids), PropertyManager.UserStarLv());
        var price = looks.Length * Common.DIAMOND_PER_FURNITURE;
        if (looks.Length == 0 || PropertyManager.UserGetDiamond() < price) return false;
        PropertyManager.UserReduceDiamond(price, false);
        foreach (var look in looks) Data.FurnitureUnlock(look.ID);
        PropertyManager.UserAddStar(looks.Sum(look => look.starReward), false);
        SDKManager.OnEvent_Depth_FloorData(
            "furniture_unlock", null, null, string.Join(',', looks.Select(look => look.ID)), before, PropertyManager.UserStarLv(), $"Diamonds:{price}", null);
        return true;
    }

    public static FurnitureUnLockData[] MissingLooks(IEnumerable<string> ids) =>
        [.. ids.Distinct().Where(id => !Data.FurnitureIsUnlock(id)).Select(Hotel.HotelResources.GetFurnitureUnLockData).OfType<FurnitureUnLockData>()];

    /// <summary>Exchanges what stands in a place for another look that the player has.</summary>
    public static bool UseLook(int room, FurnitureType type, int index, string id)
    {
        var record = Data.GetRoomSaveData(room);
        var piece = record.GetFurnitureSaveData(type, index);
        if (!piece.openDisplay || piece.ID == id || !Data.FurnitureIsUnlock(id) || Hotel.HotelResources.GetFurnitureDisplayData(id) is not { } look) return false;
        (piece.ID, piece.EquipType) = (id, look.equipType);
        TaskManager.Check_FurnitureDisplay(id);
        Change(record);
        if (HotelCommon.HasSeats(record.RoomType)) Hotel.HotelLogicManager.ChangeEquipment(room, index);
        return true;
    }

    /// <summary>
    /// Hires somebody of the staff, for a film that was watched to its end, or for diamonds: these would be lost on somebody
    /// who is hired already.
    /// </summary>
    public static bool Hire(int waiter, bool film)
    {
        if (Hotel.HotelResources.GetWaiterData(waiter) is null) return false;
        if (!film && (!Hotel.WaiterManager.IsFree(waiter) || !PayDiamonds())) return false;
        var info = Data.GetWaiterSaveDataInfo(waiter);
        info.adTimes++;
        info.SetDTMark();
        Report(info, film);
        return true;
    }

    private static void Report(int room, FurnitureUnLockData look, int before, bool film)
    {
        var (key, type) = ("furniture", $"{look.type}");
        SDKManager.OnEvent_UMeng("kd_game_hotel_furniture", "furniture_id", look.ID);
        SDKManager.OnEvent_Depth_FloorData(key, $"{room}", type, look.ID, before, PropertyManager.UserStarLv(), film ? "incentive" : DiamondPrice, null);
        if (film) SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("furniture_unlock"));
        else ReportDiamonds("解锁家具", key, type, look.ID);
    }

    private static void Report(WaiterSaveDataInfo hired, bool film)
    {
        var (key, id) = ("waiter", $"{hired.ID}");
        SDKManager.OnEvent_Depth_FloorData(key, null, id, null, hired.adTimes - 1, hired.adTimes, film ? "incentive" : DiamondPrice, null);
        if (film)
        {
            SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token(key));
            SDKManager.OnEvent_UMeng("kd_game_hotel_service", "service", $"{id}_{hired.adTimes}");
            return;
        }

        ReportDiamonds("招募服务员", key, id, null);
    }

    private static void ReportDiamonds(string what, string key, string target, string? part)
    {
        SDKManager.OnEvent_UMeng("kd_diamond_detail", "other_detail", what);
        SDKManager.OnEvent_Depth_ProfitDataReduce(DiamondPrice, PropertyManager.GetProfitString(LevelRewardType.diamond), key, target, part);
    }

    private static bool Pay(int coins)
    {
        var price = new BigNum(coins);
        if (PropertyManager.UserGetProfit() < price) return false;
        PropertyManager.UserReduceProfit(price, false);
        return true;
    }

    private static bool PayDiamonds()
    {
        if (PropertyManager.UserGetDiamond() < Common.DIAMOND_PER_FURNITURE) return false;
        PropertyManager.UserReduceDiamond(Common.DIAMOND_PER_FURNITURE, false);
        return true;
    }

    private static void Change(RoomSaveData room)
    {
        Data.ChangeRoomSaveData(room);
        Hotel.Stage.Refresh(room);
    }

    /// <summary>Hands out the stars last: they may open a panel over everything.</summary>
    private static void Close(string key, RoomSaveData? room, string? target, string? part, int coins, int stars)
    {
        var before = PropertyManager.UserStarLv();
        PropertyManager.UserAddStar(stars, false);
        SDKManager.OnEvent_Depth_FloorData(
            key, room is null ? null : $"{room.ID}", target, part, before, PropertyManager.UserStarLv(), $"coins:{new BigNum(coins)}", null);
        SDKManager.OnEvent_Depth_ProfitDataReduce(
            PropertyManager.GetProfitString(new Dictionary<LevelRewardType, object> { [LevelRewardType.coin] = new BigNum(coins) }),
            PropertyManager.GetProfitString(LevelRewardType.coin),
            key,
            target ?? $"{room?.ID}",
            part);
    }
}
