namespace BrassKey.Game.Store.Goods;

/// <summary>Asks before a pack is paid: its whole card sells it, and diamonds take long to earn.</summary>
public sealed class PackPanel : BuyPanel
{
    private IncentiveType kind;
    private Sprite? heap;
    private string? amount;
    private int price;
    private Action sell = null!;

    [Authored] public TextBlend guideText { get; set; } = null!;

    /// <param name="goods">The pack.</param>
    /// <param name="picture">What is in it.</param>
    /// <param name="content">How much of that.</param>
    /// <param name="diamonds">What it costs.</param>
    /// <param name="sale">Sells it.</param>
    [Shown]
    public void Show(GoodsEnum goods, Sprite? picture, string? content, int diamonds, Action sale)
    {
        (kind, heap, amount, price, sell) = (goods.Kind(), picture, content, diamonds, sale);
        base.Show();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        titleText.text = I18n.GetText(kind switch
        {
            IncentiveType.tips => "Shop_text_item",
            IncentiveType.ap => "Shop_stamina",
            _ => "Shop_coin",
        });
        guideText.text = amount;
        Offer(heap, 0, price);
    }

    protected override bool Buy() => true;

    protected override void Bought() => sell();
}
