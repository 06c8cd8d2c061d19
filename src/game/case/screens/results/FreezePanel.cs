namespace BrassKey.Game.Case.Screens.Results;

/// <summary>What the player sees of a case on the list that is still closed after a loss.</summary>
public sealed class FreezePanel : FrozenCasePanel
{
    private Action? Call;

    protected override VideoOffer Offer { get; } = new("ad_case_skip", "冷却界面");

    /// <param name="frozen">The case's record.</param>
    /// <param name="open">Opens the case when the film was watched.</param>
    [Shown]
    public void Show(LevelListData frozen, Action open)
    {
        (levelData, Call) = (frozen, open);
        base.Show();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        titleText.text = I18n.GetText("Hotel_service_text_cooling");
        detailText.text = I18n.GetText("Case_text_resting");
    }

    /// <summary>The list opens the case when its time has come, and then there is nothing left to skip.</summary>
    public override void OnUpdate()
    {
        base.OnUpdate();
        if (levelData is { status: not LevelStatus.freeze }) Close();
    }

    protected override void Leave() => Close();

    protected override void Skip()
    {
        Close();
        Call?.Invoke();
    }
}
