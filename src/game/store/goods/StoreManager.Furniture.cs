namespace BrassKey.Game.Store.Goods;

/// <content>Sets of furniture. They are bought at any time, and unpacked when the hotel is open.</content>
public static partial class StoreManager
{
    /// <param name="fID">The set.</param>
    public static void UnlockFurniture(string fID)
    {
        var ledger = PurchasesTokenData;
        if (ledger.Furnitures.Contains(fID)) return;
        ledger.Furnitures.Add(fID);
        if (!ledger.FurnitureSuitReady.Contains(fID)) ledger.FurnitureSuitReady.Add(fID);
        Now.FurnitureBought?.Invoke(fID);
        SaveData();
    }

    /// <summary>Unpacks the sets that wait: their pieces can be put up, and bring their stars.</summary>
    public static void DealFurnitureSuitReady()
    {
        var waiting = PurchasesTokenData.FurnitureSuitReady;
        // Without the hotel's tables the stars would be lost.
        if (waiting.Count == 0 || HotelManagers.I.HotelResources.FurnitureUnlockDataPair is null) return;
        foreach (var suit in waiting) Unpack(Common.FURNITURE_SUITS.GetValueOrDefault(suit, []));
        waiting.Clear();
        SaveData();
        PropertyManager.SaveProperty();
    }

    private static void Unpack(IReadOnlyList<string> pieces)
    {
        var hotel = HotelManagers.I;
        var before = PropertyManager.UserStarLv();
        var unpacked = pieces.Where(piece => !hotel.HotelDataManager.FurnitureIsUnlock(piece)).ToArray();
        foreach (var piece in unpacked)
        {
            hotel.HotelDataManager.FurnitureUnlock(piece);
            PropertyManager.UserAddStar(hotel.HotelResources.GetFurnitureUnLockData(piece)?.starReward ?? 0, false);
        }

        var after = PropertyManager.UserStarLv();
        foreach (var piece in unpacked)
        {
            var type = hotel.HotelResources.GetFurnitureUnLockData(piece)?.type ?? FurnitureType.none;
            SDKManager.OnEvent_Depth_FloorData("furniture", null, type.ToString(), piece, before, after, "Diamonds", null);
        }
    }
}
