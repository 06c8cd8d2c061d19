/*
 * Keeps the lists of unlocked services, furniture and guests in one record, which is read at the
 * first access to UnlockData and then stays in memory. Every check and unlock goes through that
 * property, so none can meet a record that lacks the defaults. Unlocks only change the lists; Save
 * writes them later.
 */
namespace BrassKey.Game.Hotel.Sim.State;

/// <content>What the player has unlocked.</content>
public sealed partial class HotelDataManager
{
    private UnlockData? unlockData;

    public UnlockData UnlockData
    {
        get
        {
            if (unlockData is not null) return unlockData;
            // The defaults are copied into new lists, so later unlocks don't change the shared
            // ones.
            unlockData = FileUtils.ReadData<UnlockData>(Common.UnlockDataPath) ?? new UnlockData
            {
                ServiceIDS = [.. HotelCommon.SERVICE_DEFAULT_UNLOCK],
                FurnitureIDS = [.. HotelCommon.FURNITURE_DEFAULT_UNLOCK],
            };
            // Older saves don't have what came later.
            AddMissing(unlockData.ServiceIDS, [.. HotelCommon.DEMAND_BY_SPATYPE, HotelCommon.DEMAND_GYM]);
            AddMissing(unlockData.FurnitureIDS, HotelCommon.FURNITURE_DEFAULT_UNLOCK_NEW);
            return unlockData;
        }
    }

    public bool FurnitureIsUnlock(string id) => UnlockData.FurnitureIDS.Contains(id);

    public bool VisitorIsUnlock(int id) => UnlockData.VisitorIDS.Contains(id);

    public bool ServiceIsUnlock(string id) => UnlockData.ServiceIDS.Contains(id);

    public void FurnitureUnlock(string id)
    {
        // A second unlock ends here, so the list holds no duplicate and the album isn't marked as
        // new again.
        if (FurnitureIsUnlock(id)) return;
        UnlockData.FurnitureIDS.Add(id);
        DemandSaveData.illustrationsNewMark = true;
        UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
    }

    /// <returns>Whether the guest was never met before.</returns>
    public bool VisitorUnlock(int id)
    {
        if (VisitorIsUnlock(id)) return false;
        UnlockData.VisitorIDS.Add(id);
        DemandSaveData.illustrationsNewMark = true;
        SDKManager.OnEvent_UMeng("kd_game_hotel_guest", "guest_lv", $"{id}");
        return true;
    }

    public void ServiceUnlock(string id)
    {
        if (!ServiceIsUnlock(id)) UnlockData.ServiceIDS.Add(id);
    }

    /// <summary>A room's curtain comes with it, and into the album with the open room.</summary>
    public void CheckBathCurtainUnlock(RoomSaveData room)
    {
        // ChangeRoomSaveData calls this at each change of an open room; repeats are harmless, as
        // FurnitureUnlock skips known looks.
        if (room.CurRoomState is not (RoomState.free or RoomState.full)) return;
        if (room.CurFurnitureSaveData.GetValueOrDefault(FurnitureType.bathCurtain)?.ID is { } curtain) FurnitureUnlock(curtain);
    }

    /// <summary>
    /// Keeps the order and adds nothing twice: [a] with wanted [a, b, b] becomes [a, b].
    /// </summary>
    private static void AddMissing(List<string> ids, IEnumerable<string> wanted) => ids.AddRange(wanted.Except(ids).ToArray());
}
