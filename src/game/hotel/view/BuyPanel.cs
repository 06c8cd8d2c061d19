namespace BrassKey.Game.Hotel.View;

/// <summary>Offers something for coins, and tells how many stars come with it.</summary>
public abstract class BuyPanel : PopupPanel
{
    private const float MAX_SIZE = 240;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public Label? starText { get; set; }
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public TextBlend backText { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public ButtonPro backBtn { get; set; } = null!;

    protected static UIPanelManager Panels => UIPanelManager._Instance;

    public override void OnStart()
    {
        okBtn.AddListener(OkBtnClick);
        backBtn.AddListener(() => Escape());
    }

    public override void UpdateText() => backText.text = I18n.GetText("Hotel_button_backto");

    protected void Offer(Sprite? picture, int stars, int price)
    {
        if (picture is not null) detailImg.Fit(picture, MAX_SIZE);
        if (starText is not null) starText.Text = $"<sprite=0>+{stars}";
        coinText.Text = Price.Text(price);
    }

    /// <returns>False when the coins don't suffice; nothing has changed then.</returns>
    protected abstract bool Buy();

    /// <summary>It belongs to the player, and the panel is closed.</summary>
    protected abstract void Bought();

    private void OkBtnClick()
    {
        if (Buy())
        {
            Close();
            Bought();
            return;
        }

        Refusal.TooFewCoins();
    }
}
