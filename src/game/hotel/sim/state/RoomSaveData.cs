namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A room as it is saved, and who lives there if it is a guest room.</summary>
public sealed class RoomSaveData : StaySaveData
{
    public int ID;
    public RoomType RoomType;
    public int DisplayID;
    public RoomState CurRoomState;
    public RoomVisitorState RoomVisitorState;

    /// <summary>The guest is here for the first lesson, and soon content.</summary>
    public bool tutorialMark;

    /// <summary>The seats that were bought for a spa or gym.</summary>
    public Dictionary<int, RoomSeatSaveData>? equipSeatPair;

    /// <summary>Seats whose guests have no wish yet, the one that waits longest first.</summary>
    public List<int>? waitDemandSeatList;

    /// <summary>Since when it is built, and how many seconds that takes.</summary>
    public string? unlockMarkStr;
    public int unlockTimeCold;

    /// <summary>The furniture of a guest room, and the stair of a gym.</summary>
    public Dictionary<FurnitureType, FurnitureSaveData> CurFurnitureSaveData = [];

    /// <summary>What stands at the seats of all other rooms.</summary>
    public List<FurnitureSaveData> CurFuncFurnSaveData = [];

    private DateTime unlockMark;

    public RoomSaveData()
    {
    }

    /// <summary>A room that nobody has bought yet, with the furniture that it begins with.</summary>
    public RoomSaveData(int id)
    {
        var data = HotelCrossResources.GetRoomData(id) ?? throw new ArgumentException($"The hotel has no room {id}.", nameof(id));
        (ID, RoomType, DisplayID) = (id, data.roomType, data.displayID);
        var look = HotelManagers.I.HotelResources.GetRoomDisplayData(DisplayID);
        foreach (var type in Places())
        {
            var piece = type switch
            {
                FurnitureType.bathCurtain when look?.curtain is { } curtain => curtain,
                FurnitureType.stair => look?.stair,
                _ => HotelCommon.FURNITURE_DEFAULT_UNLOCK[(int)type],
            };
            CurFurnitureSaveData[type] = new FurnitureSaveData { ID = piece, FurnitureType = type, openDisplay = !HotelCommon.CanDisplay(type) };
        }

        if (HotelCommon.IsSeat(RoomType, FurnitureType.none)) CurFuncFurnSaveData = [.. data.furnitures.Select(Seat)];
    }

    internal override RoomVisitorState State
    {
        get => RoomVisitorState;
        set => RoomVisitorState = value;
    }

    public Dictionary<int, RoomSeatSaveData> EquipSeatPair => equipSeatPair ??= [];

    public List<int> WaitSeatList => waitDemandSeatList ??= [];

    /// <summary>Whoever lives here or sits here; -1 stands for nobody.</summary>
    public IEnumerable<int> Guests() => EquipSeatPair.Values.Select(seat => seat.CurVisitor).Append(CurVisitor);

    /// <summary>When the building began; long ago when that isn't known.</summary>
    public DateTime GetUnlockMark() => SavedMark.Read(ref unlockMarkStr, ref unlockMark) ?? default;

    public TimeSpan GetUnlockTimeColdTS() => TimeSpan.FromSeconds(unlockTimeCold);

    public void SetUnlockMark() => SavedMark.Write(out unlockMarkStr, out unlockMark, Clock.Now);

    /// <summary>How long the room is still being built.</summary>
    public TimeSpan UnlockLeft() => GetUnlockMark() + GetUnlockTimeColdTS() - Clock.Now;

    /// <summary>Brings the record in line with the tables: they may have changed, or it was damaged.</summary>
    public void Complete()
    {
        var whole = new RoomSaveData(ID);
        (RoomType, DisplayID) = (whole.RoomType, whole.DisplayID);
        foreach (var (place, piece) in whole.CurFurnitureSaveData) CurFurnitureSaveData.TryAdd(place, piece);
        CurFuncFurnSaveData.AddRange(whole.CurFuncFurnSaveData.Skip(CurFuncFurnSaveData.Count));
        if (HotelCommon.HasSeats(RoomType)) CompleteSeats(whole);
    }

    public void AddWaitSeat(int seatIndex)
    {
        if (!WaitSeatList.Contains(seatIndex)) WaitSeatList.Add(seatIndex);
    }

    public void RemoveWaitSeat(int seatIndex) => WaitSeatList.Remove(seatIndex);

    public void AddFuncSeat(RoomSeatSaveData vsd) => EquipSeatPair[vsd.seatIndex] = vsd;

    public RoomSeatSaveData? GetRSSDBySeat(int index) => EquipSeatPair.GetValueOrDefault(index);

    /// <summary>Where a guest without a wish can sit down.</summary>
    /// <param name="floor">The storey of a room that has two.</param>
    /// <returns>Null in rooms without such places.</returns>
    public List<FurnitureType>? GetThinkSeat(int floor)
    {
        FurnitureType[]? seats = (RoomType, floor) switch
        {
            (RoomType.normal, _) => [FurnitureType.bed, FurnitureType.diningTable, FurnitureType.sofa],
            (RoomType.plus, 0) => [FurnitureType.sofa],
            (RoomType.plus, 1) => [FurnitureType.bed, FurnitureType.diningTable],
            (RoomType.plus, _) => [],
            _ => null,
        };
        return seats?.Where(seat => CurFurnitureSaveData.GetValueOrDefault(seat)?.openDisplay == true).ToList();
    }

    /// <param name="type">Tells the places of guest rooms apart, and the gym's stair from its machines.</param>
    /// <param name="seatIndex">Tells the places of all other rooms apart.</param>
    public FurnitureSaveData GetFurnitureSaveData(FurnitureType type, int seatIndex) =>
        HotelCommon.IsSeat(RoomType, type) ? CurFuncFurnSaveData[seatIndex] : CurFurnitureSaveData[type];

    private void CompleteSeats(RoomSaveData whole)
    {
        foreach (var lost in EquipSeatPair.Keys.Where(seat => seat < 0 || seat >= CurFuncFurnSaveData.Count).ToArray()) EquipSeatPair.Remove(lost);
        for (var seat = 0; seat < CurFuncFurnSaveData.Count; seat++)
        {
            var piece = CurFuncFurnSaveData[seat];
            if (HotelManagers.I.HotelResources.GetFurnitureDisplayData(piece.ID ?? string.Empty) is { } look) piece.EquipType = look.equipType;
            else if (seat < whole.CurFuncFurnSaveData.Count) (piece.ID, piece.EquipType) = (whole.CurFuncFurnSaveData[seat].ID, whole.CurFuncFurnSaveData[seat].EquipType);

            // Two places tell that it was bought. One is enough.
            piece.openDisplay |= EquipSeatPair.ContainsKey(seat);
            if (piece.openDisplay) EquipSeatPair.TryAdd(seat, new RoomSeatSaveData());
            if (GetRSSDBySeat(seat) is { } bought) bought.seatIndex = seat;
        }
    }

    private IEnumerable<FurnitureType> Places() => RoomType switch
    {
        RoomType.normal => Enumerable.Range(0, (int)FurnitureType.painting + 1).Select(place => (FurnitureType)place),
        RoomType.plus => Enumerable.Range(0, (int)FurnitureType.stair + 1).Select(place => (FurnitureType)place),
        RoomType.gym => [FurnitureType.stair],
        _ => [],
    };

    private FurnitureSaveData Seat(FurnitureData place) => new()
    {
        ID = RoomType switch
        {
            RoomType.spa => HotelCommon.EQUIP_DEFAULT_UNLOCK_SPA[place.equipType],
            RoomType.gym => HotelCommon.EQUIP_DEFAULT_UNLOCK_GYM[place.equipType],
            _ => HotelManagers.I.HotelResources.GetFurnitureDisplayDataByPlantType(HotelCommon.ToPlantType(place.equipType))?.ID,
        },
        FurnitureType = place.furnitureType,
        EquipType = place.equipType,
    };
}
