namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Shows how long a lost case stays closed, and offers a film that opens it at once.</summary>
public abstract class FrozenCasePanel : PopupPanel
{
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend listText { get; set; } = null!;
    [Authored] public Label timmerText { get; set; } = null!;
    [Authored] public ButtonPro listBtn { get; set; } = null!;
    [Authored] public ADButton ADButton { get; set; } = null!;

    protected LevelListData? levelData { get; set; }

    protected abstract VideoOffer Offer { get; }

    /// <summary>The name under which a watched film is attributed.</summary>
    protected virtual string Attribution => "case_skip_freeze";

    public override void OnStart()
    {
        listBtn.AddListener(Leave);
        ADButton.OnStart();
    }

    public override void UpdateText()
    {
        guideText.text = I18n.GetText("Case_text_waiting");
        listText.text = I18n.GetText("Case_button_backtolist");
        ADButton.OnRefreshText();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        ShowTime();
        Offer.Show();
        ADButton.Init("Case_button_adskip", "Case_text_adloading", AdBtnClick, true);
    }

    public override void OnUpdate()
    {
        if (levelData is null) return;
        ADButton.OnUpdate();
        if (levelData.status == LevelStatus.freeze && levelData.FreezeLeft() <= TimeSpan.Zero) Thawed();
        ShowTime();
    }

    public override bool Escape()
    {
        Leave();
        return true;
    }

    public override void OnHide() => ADButton.OnHide();

    protected abstract void Leave();

    /// <summary>The player watched the film.</summary>
    protected abstract void Skip();

    /// <summary>The time is up.</summary>
    protected virtual void Thawed()
    {
    }

    private void AdBtnClick() => Offer.Watch(() =>
    {
        Skip();
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token(Attribution));
    });

    /// <summary>The list may have opened the case behind the popup, after a night in which the computer slept.</summary>
    private void ShowTime() =>
        timmerText.Text = Utils.ToStringFormat(levelData is { status: LevelStatus.freeze } ? levelData.FreezeLeft() : TimeSpan.Zero, Common.DT_FORMAT_MINUTE);
}
