namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>Offers looks of furniture for diamonds, one or several together. Nothing in the game opens it yet.</summary>
public sealed class FurniturePreviewPanel : PopupPanel
{
    private PooledList<FurniturePreOption> options = null!;
    private IReadOnlyList<string> tarFurnitureIDs = [];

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
    [Shown]
    public void Show(IReadOnlyList<string> looks)
    {
        tarFurnitureIDs = looks;
        base.Show();
    }

    public override void UpdateText() => multiBackText.text = I18n.GetText("Hotel_button_backto");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        options.Clear();
        var missing = HotelTrade.MissingLooks(tarFurnitureIDs);
        foreach (var look in missing) options.Add(multiOptionContent.Object).Show(look.ID);
        multiDiamondText.Text = $"<sprite=0>{missing.Length * Common.DIAMOND_PER_FURNITURE}";
        multiOptionContent.Rebuild();
    }

    private void OkBtnClick()
    {
        if (HotelTrade.BuyLooks(tarFurnitureIDs))
        {
            Close();
            return;
        }

        Refusal.TooFewDiamonds();
    }
}
