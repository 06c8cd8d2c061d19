namespace BrassKey.Game.Case.Screens.Results;

/// <summary>What a murder case is about, and the clues that were found so far. The clock stands still meanwhile.</summary>
public sealed class TargetClueDetailPanel : ClueListPanel
{
    [Authored] public TextBlend headText { get; set; } = null!;
    [Authored] public TargetDetail targetDetail { get; set; } = null!;

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        LevelManager.Instance.TimeLimitPause(true);
        targetDetail.InitDisplay(curData);
        var found = curLevelSaveData.ClueItemList;
        cards.Show(curData.key, found, isPerson: false, curInterrogateAsset.clues - found.Count);
    }

    public override void UpdateText() => headText.text = I18n.GetText("Case_text_clue");

    public override void OnHide() => LevelManager.Instance.TimeLimitPause(false);
}
