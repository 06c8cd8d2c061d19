/*
 * Runs the wardrobe screen: two lists of outfits, the balances and the selected outfit's details.
 * UpdatePanel fills the list with the worn outfit selected and then moves to a requested one.
 * After that, cells and popups talk to this panel through messages: Select changes
 * curSelectSkinId, Refresh repaints cells and details, Leave closes everything. The cells,
 * details, preview and buttons all depend on curSelectSkinId, so it is assigned before they are
 * updated.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>The wardrobe: the detective in front of the mirror, and her outfits on the doors below.</summary>
public sealed partial class SkinStorePanel : ClosablePanel
{
    private const float OPTION_MOVE_DUA = 0.1f;
    private const float PAD_LEFT = 28;
    private const float PAD_RIGHT = 28;

    private PooledList<SkinStoreItem> items = null!;
    private PooledList<SkinAttribute> attributes = null!;
    private Tween? optionTween;
    /// <summary>
    /// The outfit being looked at, which need not be owned or worn. Buying and wearing act on it.
    /// </summary>
    private int curSelectSkinId;
    /// <summary>
    /// Null when the caller asks for no particular outfit; the selection then stays on the worn
    /// one.
    /// </summary>
    private int? wanted;

    [Authored] public RectTransform topRect { get; set; } = null!;
    [Authored] public RectTransform centerRect { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro coinBtn { get; set; } = null!;
    [Authored] public ButtonPro diamondBtn { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label diamondText { get; set; } = null!;
    [Authored] public ButtonPro allBtn { get; set; } = null!;
    [Authored] public ButtonPro mineBtn { get; set; } = null!;
    [Authored] public TextBlend allText { get; set; } = null!;
    [Authored] public TextBlend mineText { get; set; } = null!;
    [Authored] public RectTransform optionBar { get; set; } = null!;

    /// <summary>Lies behind the chosen one of the two lists.</summary>
    [Authored] public RectTransform selectBg { get; set; } = null!;
    [Authored] public ScrollView scrollRect { get; set; } = null!;
    [Authored] public LayoutGroup grid { get; set; } = null!;
    [Authored] public SceneObject itemTemplate { get; set; } = null!;

    /// <summary>Holds the views that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    private static SkinStoreManager Wardrobe => SkinStoreManager.I;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void Initialized()
    {
        // Built before the panel is filled, since each refresh clears and refills these pools.
        // Both park their unused views under the same holder.
        items = new(itemTemplate, tempTran);
        attributes = new(attributeTemplate, tempTran);
    }

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        coinBtn.AddListener(() => Panels.ShowStorePanel(StoreType.Coins, intern: true, banner: false));
        diamondBtn.AddListener(() => Panels.ShowStorePanel(StoreType.Diamond, intern: true, banner: false));
        allBtn.AddListener(() => RefreshOptionUI(SkinOption.all, isFirst: false));
        mineBtn.AddListener(() => RefreshOptionUI(SkinOption.mine, isFirst: false));
        previewBtn.AddListener(PreviewIdleAnim);
        wearBtn.AddListener(OnWearBtnClick);
        buyBtn.AddListener(OnBuyBtnClick);
        trialBtn.AddListener(OnTrialBtnClick);
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var safeTop = Panels.GetSafeAreaTop();
        // Moves the top bar below the screen's unsafe strip and starts the centre beneath it: a
        // strip of 60 and a bar of 120 give offsets of -60 and -180.
        topRect.AnchoredPosition = topRect.AnchoredPosition with { Y = -safeTop };
        centerRect.OffsetMax = centerRect.OffsetMax with { Y = -safeTop - topRect.Height };
    }

    /// <param name="skin">What the player comes to see; else what she wears.</param>
    [Shown]
    public void Show(int? skin = null)
    {
        wanted = skin;
        base.Show();
    }

    public override void UpdatePanel()
    {
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.Hide, true);
        // Done before the cells are added, so that the first rebuild of the grid already uses the
        // right padding.
        CentreGrid();
        // Opening the wardrobe counts as having seen the mark: it is cleared and saved first, then
        // the main screen is told to redraw it.
        if (Wardrobe.SkinSaveData.storeRedMark)
        {
            Wardrobe.MainSkinStoreRedMark(false);
            Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshSkinStoreMark);
        }

        // Must come before the figure and the texts, because it sets curSelectSkinId to the worn
        // outfit and both look that up.
        RefreshOptionUI(SkinOption.all, isFirst: true);
        ChangeSkeletonData();
        RefreshProperty();
        base.UpdatePanel();
        // Last, because filling the list has just put the selection on the worn outfit and would
        // override the request.
        if (wanted is { } skin) Select(skin);
    }

    public override void UpdateText()
    {
        allText.text = I18n.GetText("Skin_text_all");
        mineText.text = I18n.GetText("Skin_text_my");
        wearText.text = I18n.GetText("Skin_button_getdress");
        wearingText.text = I18n.GetText("Skin_text_dress");
        trialText.text = I18n.GetText("Skin_button_totry");
        defaultText.text = I18n.GetText("Skin_text_default");
        signText.text = I18n.GetText("Sign_text_signtoget");
        detailText.text = I18n.GetText(SkinStoreResources.GetSkinData(curSelectSkinId).skinName);
        // Cells hold translated texts of their own, so they have to be told as well.
        foreach (var item in items) item.OnRefreshText();
    }

    public override void OnHide()
    {
        // Takes back the Hide message that UpdatePanel sent; without it the main screen would stay
        // hidden.
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.Hide, false);
        smoke.OnHide();
    }

    /// <summary>Whoever leaves with an eye on something is asked whether to leave it there.</summary>
    protected override void Close()
    {
        // Depends on the selected outfit, not the worn one: with one that is for sale selected,
        // the exit popup opens and this panel stays until Leave is heard.
        if (Wardrobe.GetSkinStatus(curSelectSkinId) == SkinStatus.noBuy) Panels.ShowPanel(UICommon.SKIN_STORE_EXIT_PANEL, curSelectSkinId);
        else ExitStorePanel();
    }

    [Hears(SkinStorePanelMessage.Leave)]
    private void ExitStorePanel()
    {
        // Popups that the wardrobe may have opened go with it. The exit popup isn't listed, as it
        // hides itself after sending Leave.
        foreach (var panel in (ReadOnlySpan<string>)
            [UICommon.SKIN_STORE_WEAR_PANEL, UICommon.SKIN_STORE_NEW_PANEL, UICommon.SKIN_STORE_TRIAL_PANEL, UICommon.SKIN_STORE_PANEL])
            Panels.HidePanel(panel, destroy: true);
    }

    [Hears(SkinStorePanelMessage.Select)]
    private void Select(int skin)
    {
        curSelectSkinId = skin;
        // The cells and details change at once, while the figure waits for the smoke.
        Refresh();
        PlaySwitchSmoke();
    }

    [Hears(SkinStorePanelMessage.Refresh)]
    private void Refresh()
    {
        // Repaints the existing cells without adding or removing any, so the scroll position and
        // the cell that a new outfit flies to are kept.
        foreach (var item in items) item.RefreshUI(curSelectSkinId);
        RefreshSkinDetail(anim: true);
    }

    [Hears(SkinStorePanelMessage.RefreshProperty)]
    private void RefreshProperty()
    {
        coinText.Text = PropertyManager.ProfitText();
        diamondText.Text = PropertyManager.DiamondText();
    }

    private void CentreGrid()
    {
        var (width, gap) = (scrollRect.Rect.Width, grid.Spacing.X);
        var step = grid.Cell.X + gap;
        // The gap is added once because the last column has none after it. With a width of 720,
        // cells of 200 and a gap of 20, (720 - 56 + 20) / 220 gives 3 columns; they take 640,
        // which leaves 40 on each side.
        var columns = MathF.Floor((width - PAD_LEFT - PAD_RIGHT + gap) / step);
        var side = (int)((width - ((columns * step) - gap)) / 2);
        grid.Padding = grid.Padding with { Left = side, Right = side };
    }

    /// <summary>Shows all outfits or those that she owns, beginning with what she wears.</summary>
    private void RefreshOptionUI(SkinOption option, bool isFirst)
    {
        var worn = Wardrobe.SkinSaveData.curID;
        // Changing the list drops the selection. The smoke is needed if another outfit was in
        // view, but not on opening, when UpdatePanel sets the figure itself.
        var changes = !isFirst && curSelectSkinId != worn;
        curSelectSkinId = worn;
        if (changes) PlaySwitchSmoke();
        ShowOption(option == SkinOption.all, isFirst);
        items.Clear();
        foreach (var id in option == SkinOption.all ? SkinStoreResources.SkinDataList.Select(skin => skin.ID) : Wardrobe.SkinSaveData.ownIDs)
            items.Add(grid.Object).Init(id, worn);
        // Ends the full list and is left out of the player's own.
        if (option == SkinOption.all) items.Add(grid.Object).InitMoreItem();
        grid.Rebuild();
        // Stopped before the position is set, so that leftover movement doesn't carry the new list
        // away from its start.
        scrollRect.StopMoving();
        scrollRect.VerticalPosition = 1;
        RefreshSkinDetail(anim: !isFirst);
    }

    private void ShowOption(bool isAll, bool isFirst)
    {
        // The button of the list on show is disabled, so a tap can't rebuild the same list.
        allBtn.Interactable = !isAll;
        mineBtn.Interactable = isAll;
        allText.Color = isAll ? Rgba.Black : Rgba.White;
        mineText.Color = isAll ? Rgba.White : Rgba.Black;
        optionTween?.Kill();
        // With a bar of 400 and a background of 190, the X is 0 for all outfits and 210 for her
        // own, which puts it flush with the far end.
        var place = isAll ? 0 : optionBar.Width - selectBg.Width;
        // On opening it is placed directly, so that it doesn't slide into view; later changes are
        // animated.
        if (isFirst) selectBg.AnchoredPosition = selectBg.AnchoredPosition with { X = place };
        else optionTween = selectBg.TweenX(place, OPTION_MOVE_DUA);
    }
}
