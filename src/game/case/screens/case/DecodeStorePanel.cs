/*
 * Sells one kind of goods in a popup, with the player's holdings above the offers. Show stores the
 * kind and whether the full store is barred; UpdatePanel then rebuilds the rows from a pool,
 * registers for price changes and fits the height to the rows. OnHide ends what the rows and the
 * registration began, and UpdatePanel calls it too before a rebuild. The kind in curStoreType
 * picks the goods, the title and the amounts on show.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <summary>A shelf with four offers of one kind, for a player who runs short in the middle of something.</summary>
public sealed class DecodeStorePanel : PopupPanel
{
    /// <summary>
    /// What the popup needs in height beyond its rows: a grid 600 high makes it 828.
    /// </summary>
    private const float HEIGHT_OFF = 228;

    private PooledList<StoreOption> options = null!;
    private StoreType curStoreType;

    /// <summary>The way to the full store is closed.</summary>
    private bool banner;

    /// <summary>Coins, diamonds, stamina, hints.</summary>
    [Authored] public SceneObject[] topGizmos { get; set; } = [];
    [Authored] public Label[] topGizmosTexts { get; set; } = [];
    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public LayoutGroup gridGroup { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds the rows that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;

    /// <summary>
    /// A kind not listed gives no goods, so no rows are built and the diamond amount is hidden.
    /// </summary>
    private IReadOnlyList<GoodsEnum> Goods => curStoreType switch
    {
        StoreType.Diamond => [GoodsEnum.diamond_1, GoodsEnum.diamond_2, GoodsEnum.diamond_3, GoodsEnum.diamond_4],
        StoreType.Tips => [GoodsEnum.tip_1, GoodsEnum.tip_5, GoodsEnum.tip_6, GoodsEnum.tip_7],
        StoreType.Ap => [GoodsEnum.ap_30, GoodsEnum.ap_60, GoodsEnum.ap_90, GoodsEnum.ap_120],
        StoreType.Coins => [GoodsEnum.coins_1, GoodsEnum.coins_2, GoodsEnum.coins_3, GoodsEnum.coins_4],
        _ => [],
    };

    /// <summary>
    /// Rows are made from the template and wait under tempTran while unused.
    /// </summary>
    public override void Initialized() => options = new(optionTemplate, tempTran);

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        // Opens the full store at the same kind of goods, after this popup has closed.
        okBtn.AddListener(() =>
        {
            Close();
            UIPanelManager._Instance.ShowStorePanel(curStoreType, intern: false, banner: false);
        });
    }

    public override void InitLayout()
    {
        base.InitLayout();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_POS_Y - UIPanelManager._Instance.GetSafeAreaTop());
    }

    /// <param name="type">What the player lacks.</param>
    /// <param name="isAlone">Whether the way to the full store is closed.</param>
    [Shown]
    public void Show(StoreType type, bool isAlone)
    {
        (curStoreType, banner) = (type, isAlone);
        base.Show();
    }

    public override void UpdatePanel()
    {
        // Shown again while it is up, the panel still listens for its old offers.
        if (options.Count > 0) OnHide();
        // The rows are cleared only after OnHide, which walks this same list to reach them.
        options.Clear();
        okBtn.Object.Active = !banner;
        topGizmos[0].Active = curStoreType == StoreType.Coins;
        // Diamonds show for each kind that has offers: stamina lights gizmos 1 and 2, diamonds
        // only gizmo 1.
        topGizmos[1].Active = Goods.Count > 0;
        topGizmos[2].Active = curStoreType == StoreType.Ap;
        topGizmos[3].Active = curStoreType == StoreType.Tips;
        foreach (var goods in Goods)
        {
            var option = options.Add(gridGroup.Object);
            option.BtnClickCall = StoreManager.Payment;
            option.InitDisplay(goods, false, 0, DiamondCall);
        }

        StoreManager.RegisterGoodsRefreshCall(RefreshInfo);
        // The new rows must be laid out before PreferredSize is read, or the height would be that
        // of the former layout.
        gridGroup.Rebuild();
        TweenTarget!.Height = gridGroup.PreferredSize.Y + HEIGHT_OFF;
        RefreshProperty();
        base.UpdatePanel();
    }

    /// <summary>
    /// The last case names coins and also serves any kind not listed.
    /// </summary>
    public override void UpdateText()
    {
        okText.text = I18n.GetText("Case_button_shop");
        titleText.text = I18n.GetText(curStoreType switch
        {
            StoreType.Diamond => "Shop_diamond",
            StoreType.Tips => "Shop_text_item",
            StoreType.Ap => "Shop_stamina",
            _ => "Shop_coin",
        });
        foreach (var option in options) option.OnRefreshText();
    }

    public override void OnUpdate()
    {
        foreach (var option in options) option.OnUpdate();
    }

    /// <summary>
    /// Leaves the rows in the list, so the next UpdatePanel calls this once more for the same rows.
    /// Whatever is added here must bear being repeated.
    /// </summary>
    public override void OnHide()
    {
        foreach (var option in options) option.OnHide();
        StoreManager.UnRegisterGoodsRefreshCall(RefreshInfo);
    }

    /// <summary>
    /// Renews the prices in the rows that are there, without rebuilding them.
    /// </summary>
    private void RefreshInfo()
    {
        foreach (var option in options) option.RefreshPrice();
    }

    [Hears(DecodeStorePanelMessage.RefreshProperty)]
    private void RefreshProperty()
    {
        // The message may come while the popup is hidden; it can be ignored then, because
        // UpdatePanel fills in the amounts itself.
        if (!Object.Active) return;
        topGizmosTexts[0].Text = PropertyManager.ProfitText();
        topGizmosTexts[1].Text = PropertyManager.UserGetDiamond().ToString(CultureInfo.CurrentCulture);
        topGizmosTexts[2].Text = PropertyManager.UserGetAP().ToString(CultureInfo.CurrentCulture);
        topGizmosTexts[3].Text = PropertyManager.UserGetTips().ToString(CultureInfo.CurrentCulture);
    }

    /// <summary>
    /// Each row gets this as its callback. The guide panel is told whether the full store is
    /// barred.
    /// </summary>
    private void DiamondCall()
    {
        Close();
        UIPanelManager._Instance.ShowPanel(UICommon.DIAMOND_GUIDE_PANEL, banner);
    }
}
