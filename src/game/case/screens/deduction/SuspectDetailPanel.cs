/*
 * Lists the persons met in the current case as cards, together with the number still unmet.
 */
namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The file of all persons whom the player has met.</summary>
public sealed class SuspectDetailPanel : ClueListPanel
{
    [Authored] public TextBlend titleText { get; set; } = null!;

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        var met = curLevelSaveData.SusprectItemList;
        // With five persons in the case and two met, the last argument is 3.
        cards.Show(curData.key, met, isPerson: true, curInterrogateAsset.datas.Count - met.Count);
    }

    public override void UpdateText() => titleText.text = I18n.GetText("Case_text_file");
}
