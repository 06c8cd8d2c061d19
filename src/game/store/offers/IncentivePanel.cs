/*
 * Offers one kind of goods for a film, stamina or a hint, as chosen by the type given to Show.
 * IsStamina derives the goods, the advert place, the texts and the picture from that type.
 * UpdateAdBtn follows the availability of films while the panel is shown, and RefreshLogo follows
 * the player's stock, also as the callback handed to WatchFor.
 */
namespace BrassKey.Game.Store.Offers;

/// <summary>Offers stamina or a hint for a film.</summary>
public sealed class IncentivePanel : PopupPanel
{
    /// <summary>
    /// Any type other than ap is treated as a hint.
    /// </summary>
    private IncentiveType curType;
    /// <summary>
    /// The first title is for an empty stock and the second for one that still holds something;
    /// RefreshLogo chooses between them.
    /// </summary>
    private string? titleStr1;
    private string? titleStr2;
    private string? adStr1;
    private string? adStr2;

    [Authored] public Image logoImg { get; set; } = null!;

    /// <summary>A hint, and stamina.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image adImg { get; set; } = null!;

    /// <summary>The button with a film, and without one.</summary>
    [Authored] public Sprite[] adSprites { get; set; } = [];
    [Authored] public ButtonPro adBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend adText { get; set; } = null!;

    private bool IsStamina => curType == IncentiveType.ap;

    private GoodsEnum Goods => IsStamina ? GoodsEnum.ap_30 : GoodsEnum.tip_1;

    /// <summary>
    /// The advert places are those that VideoOffer.For gives for the same goods, but the labels
    /// carry no place after the underscore, so analytics can tell this panel apart.
    /// </summary>
    private VideoOffer Offer => IsStamina ? new("ad_case_stamina", "体力") : new("ad_case_hint", "提示");

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        // Goods and Offer are read at the click, so this one listener serves both kinds though it
        // is added before Show has set the type.
        adBtn.AddListener(() => StoreManager.WatchFor(Goods, Offer, null, RefreshLogo));
    }

    /// <param name="type">Stamina or hints.</param>
    [Shown]
    public void Show(IncentiveType type)
    {
        curType = type;
        base.Show();
    }

    public override void UpdateText()
    {
        adStr2 = I18n.GetText("Case_text_adloading");
        if (IsStamina)
        {
            titleStr1 = I18n.GetText("Case_text_energylack");
            titleStr2 = I18n.GetText("Case_text_energyget");
            adStr1 = I18n.GetText("Case_button_energyad");
            detailText.text = I18n.GetFormattedText("Case_text_energyad", Common.REWARD_AP);
        }
        else
        {
            titleStr1 = I18n.GetText("Case_text_lenslack");
            titleStr2 = I18n.GetText("Case_text_lens");
            adStr1 = I18n.GetText("Case_button_lens");
            detailText.text = I18n.GetFormattedText("Case_text_lensad", Common.REWARD_TIPS);
        }

        adText.text = adStr1;
        // The titles have just been renewed, and titleText shows one of them.
        RefreshLogo();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        SDKManager.AddIncentiveListener(UpdateAdBtn, true);
        Offer.Show();
        logoImg.Sprite = sprites[IsStamina ? 1 : 0];
    }

    public override void OnHide() => SDKManager.RemoveIncentiveListener(UpdateAdBtn);

    private void RefreshLogo()
    {
        // Zero or less counts as empty, which greys the picture and picks the title about lacking.
        var isEmpty = (IsStamina ? PropertyManager.UserGetAP() : PropertyManager.UserGetTips()) <= 0;
        logoImg.Look = logoImg.Look with { Grey = isEmpty ? 1 : 0 };
        titleText.text = isEmpty ? titleStr1 : titleStr2;
    }

    private void UpdateAdBtn(bool value)
    {
        // Text and picture change together: with a film adStr1 and the first sprite, without one
        // adStr2 and the second.
        adText.text = value ? adStr1 : adStr2;
        adImg.Sprite = adSprites[value ? 0 : 1];
    }
}
