namespace BrassKey.Game.Store.Widgets;

/// <summary>Goods on a shelf: what one gets, and what it costs.</summary>
public sealed class StoreOption : MonoBase
{
    private const float HEIGHT_MIN = 320;
    private const float HEIGHT_MAX = 394;

    /// <summary>What a price says until the platform has told it.</summary>
    private const string UnknownPrice = "BUY";

    private static readonly Vector2 LOGO_POS_NORMAL = new(0, -111.4f);
    private static readonly Vector2 LOGO_POS_COIN = new(0, -130);

    private GoodsEnum curType;
    private bool mainStore;
    private int diamondCost;
    private BigNum coinReward;
    private Action? callBack;
    private string? adStr1;
    private string? adStr2;

    /// <summary>Goods, whether it is the main store, price, coins in the pack, and what to do when diamonds run short.</summary>
    public Action<GoodsEnum, bool, int, BigNum, Action?>? BtnClickCall { get; set; }

    /// <summary>Mark the row's upper and lower edge.</summary>
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;

    /// <summary>The film's label in place of the price.</summary>
    [Authored] public SceneObject adObj { get; set; } = null!;

    /// <summary>For a small, a middling and a large discount.</summary>
    [Authored] public Rgba[] offMarkCols { get; set; } = [];
    [Authored] public StoreGizmos gizmos { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>The five sets of furniture.</summary>
    [Authored] public Sprite[] detailSprites { get; set; } = [];
    [Authored] public Image bgImg { get; set; } = null!;

    /// <summary>For goods with a price, with a film, and without one.</summary>
    [Authored] public Sprite[] bgSprites { get; set; } = [];
    [Authored] public Image offImg { get; set; } = null!;
    [Authored] public TextBlend offText { get; set; } = null!;
    [Authored] public TextBlend furnitureText { get; set; } = null!;
    [Authored] public TextBlend adText { get; set; } = null!;
    [Authored] public TextBlend coinGuideText { get; set; } = null!;
    [Authored] public TextBlend priceText { get; set; } = null!;
    [Authored] public ButtonPro button { get; set; } = null!;

    private bool IsFilm => curType is GoodsEnum.diamond_1 or GoodsEnum.tip_1 or GoodsEnum.ap_30;

    private bool IsSuit => curType >= GoodsEnum.fur_xy;

    private bool IsHourPack => ABTestManager.CoinFlag && curType.Kind() == IncentiveType.coin;

    /// <param name="type">The goods.</param>
    /// <param name="mStore">Whether this is the main screen's store, or the one inside a case.</param>
    /// <param name="dCost">The price, where it isn't that of the table.</param>
    /// <param name="action">Runs when the diamonds don't suffice.</param>
    public void InitDisplay(GoodsEnum type, bool mStore, int dCost, Action? action)
    {
        (curType, mainStore, diamondCost, callBack) = (type, mStore, dCost, action);
        coinReward = BigNum.Zero;
        Object.Active = true;
        Rect.Scale = Vector2.One;
        OnRefreshText();
        button.RemoveListener(Click);
        button.AddListener(Click);
        priceText.Object.Active = !IsFilm;
        adObj.Active = IsFilm;
        bgImg.Sprite = bgSprites[0];
        ShowGoods();
        ShowDiscount(Common.GOODS_OFF[Utils.Index(type)]);
        RefreshPrice();
        if (!IsFilm) return;
        if (type == GoodsEnum.diamond_1) StoreManager.AddDiamondPerTimmerAction(DiamondPerTimmer);
        VideoOffer.For(type, mStore ? StoreManager.MainPlace : StoreManager.CasePlace).Show();
        SDKManager.AddIncentiveListener(UpdateBtn, true);
    }

    public void RefreshPrice()
    {
        var price = Common.GOODS_COST[Utils.Index(curType)];
        if (price >= 1)
        {
            if (diamondCost <= 0) diamondCost = price;
            priceText.text = string.Format(CultureInfo.InvariantCulture, Common.DIAMOND_TEXT_FORMAT, new BigNum(diamondCost));
        }
        else if (curType.Product() is { } product)
        {
            priceText.text = StoreManager.GetGoodsInfoWithKey(product)?.Price ?? UnknownPrice;
        }
    }

    public void UpdateBtn(bool value)
    {
        if (curType == GoodsEnum.diamond_1 && StoreManager.DiamondVideoClosed())
        {
            bgImg.Sprite = bgSprites[2];
            return;
        }

        var ready = curType == GoodsEnum.diamond_1 ? StoreManager.DiamondVideoText(adStr1) : adStr1;
        adText.text = value ? ready : adStr2;
        bgImg.Sprite = bgSprites[value ? 1 : 2];
    }

    public void DiamondPerTimmer(string value) => adText.text = value;

    /// <summary>Shows the row only while it is between the two marks of its list.</summary>
    public void Visible(RectTransform tAn, RectTransform bAn) => Object.Alpha = Utils.Overlap(tAnchor, bAnchor, tAn, bAn) ? 1 : 0;

    public override void OnUpdate()
    {
        if (curType == GoodsEnum.diamond_1 && StoreManager.DiamondDayWait() is { } wait) adText.text = wait;
    }

    public override void OnHide()
    {
        SDKManager.RemoveIncentiveListener(UpdateBtn);
        StoreManager.RemoveDiamondPerTimmerAction(DiamondPerTimmer);
    }

    public override void OnRefreshText()
    {
        if (IsSuit) furnitureText.text = I18n.GetText(HotelCommon.GetFurnitureSuitKey(curType));
        if (IsHourPack) coinGuideText.text = I18n.GetFormattedText("Shop_text_coinincome", StoreManager.GetAmount(curType));
        if (!IsFilm) return;
        adStr1 = I18n.GetText("Shop_button_get");
        adStr2 = I18n.GetText("Case_text_adloading");
    }

    private void Click() => BtnClickCall?.Invoke(curType, mainStore, diamondCost, coinReward, callBack);

    private void ShowGoods()
    {
        Rect.Height = IsSuit ? HEIGHT_MAX : HEIGHT_MIN;
        gizmos.Object.Active = !IsSuit;
        detailImg.Object.Active = IsSuit;
        furnitureText.Object.Active = IsSuit;
        coinGuideText.Object.Active = IsHourPack;
        if (IsSuit)
        {
            detailImg.Sprite = detailSprites[curType - GoodsEnum.fur_xy];
            detailImg.SetNativeSize();
            return;
        }

        var kind = curType.Kind();
        var amount = StoreManager.GetAmount(curType);
        gizmos.Rect.AnchoredPosition = IsHourPack ? LOGO_POS_COIN : LOGO_POS_NORMAL;
        if (IsHourPack) coinReward = PropertyManager.GetOfflineProfitWithSecondStore(amount * Common.SECONDS_PER_HOUR);
        object value = kind == IncentiveType.coin ? IsHourPack ? coinReward : new BigNum(amount) : amount;
        gizmos.Init(kind, value, IsHourPack, curType);
    }

    private void ShowDiscount(int percent)
    {
        offImg.Object.Active = percent > 0;
        offText.text = string.Format(CultureInfo.InvariantCulture, Common.STORE_OFF_FORMAT, percent);
        offImg.Color = offMarkCols[percent >= Common.OFF_MAX ? 2 : percent >= Common.OFF_MID ? 1 : 0];
    }
}
