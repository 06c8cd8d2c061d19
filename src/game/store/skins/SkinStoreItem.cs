/*
 * Draws one cell of the wardrobe's grid, either an outfit or the closing "more" cell, which has no
 * data. Init or InitMoreItem sets the kind, and RefreshUI then repaints the outfit whenever the
 * selection or its status changes. A tap changes nothing here: it sends the ID to SkinStorePanel,
 * which selects it and calls RefreshUI on its cells.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>An outfit on the wardrobe's doors, or the hook that still waits for one.</summary>
public sealed class SkinStoreItem : MonoBase
{
    private static readonly Rgba WEAR_BG_COLOR = Rgba.Parse("#f2b84b");
    private static readonly Rgba OTHER_BG_COLOR = Rgba.White;
    private static readonly Rgba MORE_BG_COLOR = Rgba.Parse("#f7ecd6");

    private SkinData? data;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public SceneObject selectImg { get; set; } = null!;

    /// <summary>Hangs on what is for sale.</summary>
    [Authored] public SceneObject saleMark { get; set; } = null!;
    [Authored] public Image previewImg { get; set; } = null!;
    [Authored] public SceneObject moreCon { get; set; } = null!;
    [Authored] public TextBlend moreText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;

    /// <summary>The price, in place of the title.</summary>
    [Authored] public TextBlend buyText { get; set; } = null!;

    /// <summary>
    /// Gives 0 for the "more" cell, so a search through the cells by ID can run over it without a
    /// null check.
    /// </summary>
    public int ID => data?.ID ?? 0;

    public bool isMore => data is null;

    public bool isSelect { get; private set; }

    public void Init(int skinID, int selectID)
    {
        data = SkinStoreResources.GetSkinData(skinID);
        Object.Name = data.storeAssetName;
        previewImg.Sprite = SkinStoreResources.GetSkinPreviewSprite(data.previewImageName);
        // Comes before RefreshUI, which may hide the title again in favour of the price.
        ShowKind();
        RefreshUI(selectID);
    }

    public void InitMoreItem()
    {
        data = null;
        isSelect = false;
        ShowKind();
        bgImg.Color = MORE_BG_COLOR;
        // A pooled view may have been an outfit before, so its frame, sale mark and price have to
        // be switched off here.
        selectImg.Active = saleMark.Active = buyText.Object.Active = false;
        OnRefreshText();
    }

    public void RefreshUI(int selectID)
    {
        // The panel refreshes its cells in one loop, and the "more" cell is among them.
        if (data is null) return;
        isSelect = data.ID == selectID;
        selectImg.Active = isSelect;
        var status = SkinStoreManager.I.GetSkinStatus(data.ID);
        bgImg.Color = status == SkinStatus.wear ? WEAR_BG_COLOR : OTHER_BG_COLOR;
        saleMark.Active = buyText.Object.Active = status == SkinStatus.noBuy;
        titleText.Object.Active = status != SkinStatus.noBuy;
        buyText.text = data.FormatPrice();
        OnRefreshText();
    }

    public override void OnRefreshText()
    {
        moreText.text = I18n.GetText("Skin_text_more");
        if (data is null) return;
        // The worn state wins over the loan, so a borrowed outfit that she wears reads as worn.
        // One that is for sale gets no title, since RefreshUI shows the price instead.
        titleText.text = SkinStoreManager.I.GetSkinStatus(data.ID) switch
        {
            SkinStatus.wear => I18n.GetText("Skin_text_dress"),
            SkinStatus.trial => I18n.GetText("Skin_text_trycard"),
            // It goes back.
            SkinStatus.owned when data.isTrial && SkinStoreManager.I.SkinSaveData.isTrialing => I18n.GetText("Skin_text_trycard"),
            SkinStatus.owned => I18n.GetText("Skin_text_own"),
            SkinStatus.sign => I18n.GetText("Sign_text_signtoget"),
            _ => null,
        };
    }

    protected override void Start() => thisBtn.AddListener(() =>
    {
        if (!isMore && !isSelect) UIPanelManager._Instance.Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Select, ID);
    });

    private void ShowKind()
    {
        moreCon.Active = isMore;
        previewImg.Object.Active = !isMore;
        titleText.Object.Active = !isMore;
    }
}
