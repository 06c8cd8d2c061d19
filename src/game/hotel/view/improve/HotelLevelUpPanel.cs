namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>
/// Improves the furniture of a room. Nothing in the game opens it yet: what a better piece is worth isn't decided, so nothing
/// has a price.
/// </summary>
public sealed class HotelLevelUpPanel : PopupPanel
{
    private const float T_POSY = 559;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public FurnitureOptionView optionView { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>From one piece back to all.</summary>
    [Authored] public ButtonPro backBtn { get; set; } = null!;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        backBtn.AddListener(() => ShowFurniture(FurnitureType.none, 0));
        optionView.OnStart();
    }

    public override void EnterAnimation() => SlideIn(T_POSY);

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        ShowFurniture(FurnitureType.none, 0);
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Hotel_update_text_main");
        optionView.OnRefreshText();
    }

    [Hears(HotelLevelUpPanelMessage.ShowFurniture)]
    private void ShowFurniture(FurnitureType type, int seat)
    {
        backBtn.Object.Active = type != FurnitureType.none;
        optionView.RefreshView(type, seat);
    }
}
