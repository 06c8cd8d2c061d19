/*
 * Shows what was found under two tabs and leads on to the questions. Each fill starts on the clue
 * tab; choosing a tab restyles both and hands the matching list of the save record to the cards.
 * The confirm button moves the record to the first question, saves it, opens the sorting table
 * with the same case data and closes this panel.
 */
using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Everything that was found, once more before the thinking begins.</summary>
public sealed class ClueReadyPanel : ClueListPanel
{
    private static readonly Vector2 focu_Size = new(289, 100);
    private static readonly Vector2 unFocu_Size = new(216, 90);
    private static readonly Vector2 focu_POS = new(0, -59);
    private static readonly Vector2 unFocu_POS = new(0, -52);

    [Authored] public TargetReadyDetail targetDetail { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    /// <summary>Stands beside the tabs, whose widths change.</summary>
    [Authored] public LayoutGroup tabRow { get; set; } = null!;

    /// <summary>Clues and persons.</summary>
    [Authored] public RectTransform[] tabRects { get; set; } = [];
    /// <summary>
    /// Runs parallel to tabRects, tabImgs and tabTexts: an index means the same tab in all four,
    /// and index 1 is the tab of persons.
    /// </summary>
    [Authored] public ButtonPro[] tabBtns { get; set; } = [];
    [Authored] public Image[] tabImgs { get; set; } = [];
    [Authored] public TextBlend[] tabTexts { get; set; } = [];

    /// <summary>The chosen tab, and the other.</summary>
    [Authored] public Sprite[] tabSprites { get; set; } = [];
    [Authored] public Rgba focuColor { get; set; }
    [Authored] public Rgba unFocuColor { get; set; }

    public override void OnStart()
    {
        base.OnStart();
        okBtn.AddListener(Begin);
        for (var i = 0; i < tabBtns.Length; i++)
        {
            // Each listener needs its own copy. The loop variable is shared, so every button would
            // otherwise pass tabBtns.Length.
            var tab = i;
            tabBtns[i].AddListener(() => SelectTab(tab));
        }
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        targetDetail.InitDisplay(curData);
        SelectTab(0);
        Teacher.Ask(TutMode.clueReady, okBtn.Rect);
    }

    public override void UpdateText()
    {
        tabTexts[0].text = I18n.GetText("Case_text_clue");
        tabTexts[1].text = I18n.GetText("Case_text_file");
        okText.text = I18n.GetText("Case_button_analyse");
    }

    private void Begin()
    {
        if (!TutorialManager.TutorialData.decodeLevel_clueReady) TutorialPanel.GoOn(TutMode.clueReady);
        // Has to be set before the table opens, which works out its question from it: 20 - 20
        // gives question 0.
        curLevelSaveData.clueStep = DeductionSteps.Analysis;
        DecodeUtils.SaveData(curLevelSaveData, curData.key);
        UIPanelManager._Instance.ShowPanel(UICommon.CLUE_SORTOUT_PANEL, curData, curLevelSaveData, curInterrogateAsset);
        Close();
    }

    private void SelectTab(int chosen)
    {
        for (var i = 0; i < tabRects.Length; i++)
        {
            var focus = i == chosen;
            tabRects[i].Size = tabImgs[i].Rect.Size = focus ? focu_Size : unFocu_Size;
            tabImgs[i].Rect.AnchoredPosition = focus ? focu_POS : unFocu_POS;
            tabImgs[i].Sprite = tabSprites[focus ? 0 : 1];
            tabTexts[i].Color = focus ? focuColor : unFocuColor;
        }

        // The chosen tab is 289 wide and the other 216, so the row is laid out again after the
        // sizes change.
        tabRow.Rebuild();
        var isPerson = chosen == 1;
        cards.Show(curData.key, isPerson ? curLevelSaveData.SusprectItemList : curLevelSaveData.ClueItemList, isPerson);
    }
}
