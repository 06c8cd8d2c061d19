/*
 * Lists which of the given looks HotelTrade reports as missing, and their price in diamonds. Show
 * stores the looks and the optional sale, UpdatePanel rebuilds the list and price from them, and
 * OkBtnClick either hands over to the sale or buys through HotelTrade. The options come from a
 * pool made in Initialized, which has to run before UpdatePanel.
 */
namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>Shows looks of furniture before they are paid with diamonds: a set of the store, or any others.</summary>
public sealed class FurniturePreviewPanel : PopupPanel
{
    private PooledList<FurniturePreOption> options = null!;
    private IReadOnlyList<string> tarFurnitureIDs = [];
    private Action? sale;

    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public LayoutGroup multiOptionContent { get; set; } = null!;
    [Authored] public Label multiDiamondText { get; set; } = null!;
    [Authored] public TextBlend multiBackText { get; set; } = null!;
    [Authored] public ButtonPro multiOkBtn { get; set; } = null!;
    [Authored] public ButtonPro multiBackBtn { get; set; } = null!;

    public override void Initialized() => options = new(optionTemplate, tempTran);

    public override void OnStart()
    {
        multiOkBtn.AddListener(OkBtnClick);
        multiBackBtn.AddListener(Close);
    }

    /// <param name="looks">Their ids.</param>
    /// <param name="sell">Sells them, where they aren't sold one by one.</param>
    [Shown]
    public void Show(IReadOnlyList<string> looks, Action? sell = null)
    {
        (tarFurnitureIDs, sale) = (looks, sell);
        base.Show();
    }

    public override void UpdateText() => multiBackText.text = I18n.GetText("Hotel_button_backto");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Without this, a second update would add its options to those of the first.
        options.Clear();
        var missing = HotelTrade.MissingLooks(tarFurnitureIDs);
        foreach (var look in missing) options.Add(multiOptionContent.Object).Show(look.ID);
        // Only missing looks count: of five looks with two missing, the price is 2 *
        // DIAMOND_PER_FURNITURE.
        multiDiamondText.Text = $"<sprite=0>{missing.Length * Common.DIAMOND_PER_FURNITURE}";
        multiOptionContent.Rebuild();
    }

    private void OkBtnClick()
    {
        // A given sale replaces BuyLooks, and the panel closes before it runs; when BuyLooks
        // returns false, the panel isn't closed here.
        if (sale is not null)
        {
            Close();
            sale();
        }
        else if (HotelTrade.BuyLooks(tarFurnitureIDs))
        {
            Close();
        }
        else
        {
            Refusal.TooFewDiamonds();
        }
    }
}
