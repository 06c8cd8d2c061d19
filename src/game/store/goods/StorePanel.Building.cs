/*
 * Fills the store's panel with boards and rows from pools, and puts them back. Initialized creates
 * the pools and has to run before Build, which opens the boards, adds a row for each of the goods
 * on offer and then registers for news of prices, the ledger and sold sets. New rows go to the
 * board that was opened last, so sections have to be filled one after another. Clear undoes Build
 * and has to come before the next one, because the dictionaries refuse a key twice.
 */
namespace BrassKey.Game.Store.Goods;

/// <content>What lies on the shelves.</content>
public sealed partial class StorePanel
{
    /// <summary>What a piece of a set takes off its price when the player has it already.</summary>
    private const int PieceDiscount = 15;

    private readonly Dictionary<GoodsEnum, StoreOption> optionPair = [];
    private readonly Dictionary<StoreType, StoreLayoutGroup> groupList = [];
    private readonly Dictionary<StoreType, LayoutTitle> titleList = [];
    private ObjPool<StoreOption> optionPool = null!;
    private ObjPool<StoreLayoutGroup> groupPool = null!;
    private ObjPool<LayoutTitle> titlePool = null!;
    /// <summary>
    /// Set only between Build and Clear. It is cardTemplate itself and not a pooled copy, so it is
    /// moved out of its board but never pushed to a pool.
    /// </summary>
    private NoadsDetail? card;
    private StoreLayoutGroup group = null!;
    private int groupIndex;

    /// <summary>The boards' colours, in turn.</summary>
    [Authored] public Rgba[] groupCols { get; set; } = [];
    [Authored] public SceneObject optionTemplate { get; set; } = null!;
    [Authored] public SceneObject groupTemplate { get; set; } = null!;
    [Authored] public SceneObject titleTemplate { get; set; } = null!;
    [Authored] public NoadsDetail cardTemplate { get; set; } = null!;

    /// <summary>Holds the views that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    public override void Initialized()
    {
        optionPool = new(optionTemplate);
        groupPool = new(groupTemplate);
        titlePool = new(titleTemplate);
        cardTemplate.BtnClickCall = StoreManager.Payment;
        cardTemplate.OnStart();
    }

    /// <returns>What goods cost; null when they aren't offered.</returns>
    private static int? PriceOf(GoodsEnum goods)
    {
        var price = Common.GOODS_COST[Utils.Index(goods)];
        if (goods < GoodsEnum.fur_xy) return price;
        var suit = Common.GOODS_FURNITURES[goods - GoodsEnum.fur_xy];
        // A bought set may still wait to be unpacked, with its pieces locked, so the ledger is
        // asked before the pieces are counted.
        if (StoreManager.PurchasesTokenData.Furnitures.Contains(suit)) return null;
        var pieces = Common.FURNITURE_SUITS[suit];
        var owned = pieces.Count(HotelManagers.I.HotelDataManager.FurnitureIsUnlock);
        // At a list price of 100 with 2 of 5 pieces owned, the set costs 100 - 2 * 15 = 70. With
        // all 5 owned there is nothing left to sell, hence null.
        return owned == pieces.Count ? null : price - (owned * PieceDiscount);
    }

    /// <summary>Nobody sees on the shelf what a set consists of, so it is unpacked before it is paid. Without the hotel's tables there is nothing to show.</summary>
    private static void ShowSet(GoodsEnum goods, bool isMain, int price, BigNum coins, Action? tooFew)
    {
        // Runs at once, or when the preview calls it. Payment charges for a set what its caller
        // passes and not the list price, so the discounted price has to travel along.
        void Sell() => StoreManager.Payment(goods, isMain, price, coins, tooFew);
        if (HotelManagers.I.HotelResources.FurnitureUnlockDataPair is null) Sell();
        else UIPanelManager._Instance.ShowPanel(UICommon.FURNITURE_PREVIEW_PANEL, Common.FURNITURE_SUITS[Common.GOODS_FURNITURES[goods - GoodsEnum.fur_xy]], (Action)Sell);
    }

    private void Build()
    {
        // Comes first, so that the card and the rows start from today's counters.
        StoreManager.CheckDaily();
        groupIndex = 1;
        OpenGroup(StoreType.Gift, null, 0);
        card = cardTemplate;
        group.SetChild(card.Rect, cell: false);
        card.Init();
        // This opens the board that the following tips go into, so it precedes the loop. The loop
        // counts through the enum's numbers: each value from tip_5 to fur_lg must be goods with a
        // cost, in the order of the shelves.
        AddRow(GoodsEnum.tip_1);
        for (var goods = GoodsEnum.tip_5; goods <= GoodsEnum.fur_lg; goods++) AddRow(goods);
        RepairScrollRect();
        // The first two registrations call their handlers at once, so the rows and the card must
        // exist by now.
        StoreManager.RegisterGoodsRefreshCall(RefreshShopInfo);
        StoreManager.RegisterDetailRefreshCall(RefreshDetails);
        StoreManager.RegisterFurnitureRefreshCall(RefreshFurnitureInfo);
        StoreManager.GetPurchases();
    }

    private void Clear()
    {
        StoreManager.UnRegisterGoodsRefreshCall(RefreshShopInfo);
        StoreManager.UnRegisterNoadsRefreshCall(RefreshDetails);
        StoreManager.UnRegisterFurnitureRefreshCall(RefreshFurnitureInfo);
        // The card leaves its board before RemoveGroup pools that board; otherwise it would turn
        // up inside whichever section takes the board next.
        if (card is not null) PutAway(card);
        card?.OnHide();
        card = null;
        // The keys are copied because RemoveRow takes them out of the dictionary being walked.
        // Rows go before boards, so that the boards return to their pool empty.
        foreach (var goods in optionPair.Keys.ToArray()) RemoveRow(goods);
        foreach (var type in groupList.Keys.ToArray()) RemoveGroup(type);
    }

    private void AddRow(GoodsEnum goods)
    {
        // Null comes only for sets that were bought or are fully owned. As this precedes the
        // switch, the furniture board opens with the first set still on offer, and not at all if
        // none is left.
        if (PriceOf(goods) is not { } price) return;
        switch (goods)
        {
            case GoodsEnum.tip_1:
                OpenGroup(StoreType.Tips, "Shop_text_item", 1);
                break;
            case GoodsEnum.ap_30:
                OpenGroup(StoreType.Ap, "Shop_stamina", 1);
                break;
            case GoodsEnum.coins_1:
                OpenGroup(StoreType.Coins, ABTestManager.CoinFlag ? "Shop_text_coinmax" : "Shop_coin", 1);
                break;
            case >= GoodsEnum.fur_xy when !groupList.ContainsKey(StoreType.Furnitures):
                OpenGroup(StoreType.Furnitures, "Shop_text_furnitureSuit", 2);
                break;
        }

        var row = optionPool.PopOne();
        optionPair.Add(goods, row);
        row.Object.Name = $"{goods}";
        row.BtnClickCall = goods < GoodsEnum.fur_xy ? StoreManager.Payment : ShowSet;
        row.InitDisplay(goods, true, price, null);
        group.SetChild(row.Rect, cell: true);
    }

    private void OpenGroup(StoreType type, string? title, int layout)
    {
        group = groupPool.PopOne();
        groupList.Add(type, group);
        group.Object.SetParent(allLayout.Object, keepPlace: false);
        group.Object.ToFront();
        group.Object.Active = true;
        // The index moves on only after a titled board. It starts at 1, so the gift board and the
        // tips board share colour 1, and with three colours the next titled boards take 2, 0 and
        // 1. At least one colour is needed, since a remainder by zero throws.
        group.InitDisplay(ScrollRect.Rect.Width, groupCols[groupIndex % groupCols.Length], layout);
        if (title is null) return;
        groupIndex++;
        var heading = titlePool.PopOne();
        titleList.Add(type, heading);
        heading.Object.Active = true;
        group.SetChild(heading.Rect, cell: false);
        heading.InitDisplay(title);
    }

    private void RepairScrollRect()
    {
        // The boards come first, because the list around them is laid out by their sizes.
        foreach (var section in groupList.Values) section.RepairLayout();
        allLayout.Rebuild();
    }

    private void PutAway(Component view) => view.Object.SetParent(tempTran, keepPlace: false);

    private void RemoveRow(GoodsEnum goods)
    {
        // Goods without a row are passed over, such as a set that wasn't on offer when the shelves
        // were filled.
        if (!optionPair.Remove(goods, out var row)) return;
        row.OnHide();
        PutAway(row);
        optionPool.PushOne(row);
    }

    private void RemoveGroup(StoreType type)
    {
        // The heading sits inside the board, so it is taken out before the board is pooled. The
        // gift board has none.
        if (titleList.Remove(type, out var title))
        {
            PutAway(title);
            titlePool.PushOne(title);
        }

        if (!groupList.Remove(type, out var section)) return;
        PutAway(section);
        groupPool.PushOne(section);
    }

    /// <summary>
    /// Runs once on registration, when prices may still be missing, and again when the list brings
    /// new products.
    /// </summary>
    private void RefreshShopInfo()
    {
        foreach (var row in optionPair.Values) row.RefreshPrice();
    }

    private void RefreshDetails() => card?.OnRefreshText();

    /// <summary>A set is sold once. With the last one goes its section.</summary>
    private void RefreshFurnitureInfo(string suit)
    {
        // Reverses the subtraction in PriceOf: the suit at index 2 belongs to fur_xy + 2.
        RemoveRow(GoodsEnum.fur_xy + Common.GOODS_FURNITURES.ToList().IndexOf(suit));
        if (!optionPair.Keys.Any(goods => goods >= GoodsEnum.fur_xy)) RemoveGroup(StoreType.Furnitures);
        RepairScrollRect();
    }
}
