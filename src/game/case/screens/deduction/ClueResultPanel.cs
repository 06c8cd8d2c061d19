/*
 * Shows the verdict on an answer and moves the case on. A right answer advances the save record as
 * soon as the panel is filled; leaving then brings the next question or, after the last one,
 * replaces the table with the accusation. A wrong answer freezes the case and leaves the rest to
 * the base class, and once the case is thawed the same question is set again.
 */
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Tells whether an answer was right. A wrong one closes the case for a while.</summary>
public sealed class ClueResultPanel : LostCasePanel
{
    private ClueResultData result;

    [Authored] public Image logoImg { get; set; } = null!;

    /// <summary>For a right answer, and for a wrong one.</summary>
    [Authored] public Sprite[] logoSprites { get; set; } = [];

    /// <summary>How long the case stays closed, and the film that opens it.</summary>
    [Authored] public SceneObject failGroup { get; set; } = null!;

    /// <summary>What the right answer means.</summary>
    [Authored] public TextBlend winText { get; set; } = null!;

    protected override VideoOffer Offer { get; } = new("ad_case_skip", "失败界面_指认问题");

    protected override string Attribution => "case_skip_deduction";

    private bool IsWrong => result.type == ClueResult.wrong;

    [Shown]
    public void Show(ClueResultData shown)
    {
        result = shown;
        base.Show();
    }

    public override void UpdatePanel()
    {
        levelData = null;
        failGroup.Active = IsWrong;
        winText.Object.Active = !IsWrong;
        // Without a config and a record there is nothing to freeze or to save, so only the texts
        // are filled in.
        if (result is not { curConfig: { } config, decodeLvData: { } record })
        {
            UpdateText();
        }
        else if (IsWrong)
        {
            Freeze(config.key);
            base.UpdatePanel();
        }
        else
        {
            UpdateText();
            // A right answer to the third question turns 22 into 23, which is question index 3.
            // The last one jumps to 30 however many questions there were, and from there on no
            // question is asked.
            record.clueStep = result.type == ClueResult.rightAndLast ? DeductionSteps.Identification : record.clueStep + 1;
            DecodeUtils.SaveData(record, config.key);
        }
    }

    public override void UpdateText()
    {
        base.UpdateText();
        logoImg.Sprite = logoSprites[IsWrong ? 1 : 0];
        logoImg.SetNativeSize();
        titleText.text = I18n.GetText(IsWrong ? "Case_text_falseAnalyse" : "Case_text_rightAnalyse");
        detailText.text = I18n.GetText(IsWrong ? "Case_text_youarewrong" : "Case_text_youareright");
        winText.text = CaseTexts.Of(result.qaData.winGuide);
        listText.text = I18n.GetText(result.type switch
        {
            ClueResult.right => "Case_button_toanalyse",
            ClueResult.rightAndLast => "Case_button_toidentity",
            _ => "Case_button_backtolist",
        });
    }

    protected override void Thawed()
    {
        base.Thawed();
        // The wrong answer would still lie there, and could be given once more.
        ShowQuestion();
    }

    protected override void Leave()
    {
        if (IsWrong)
        {
            base.Leave();
            return;
        }

        Close();
        // The record already holds the next step, so telling the table is enough.
        if (result.type == ClueResult.right)
        {
            ShowQuestion();
            return;
        }

        UIPanelManager._Instance.HidePanel(UICommon.CLUE_SORTOUT_PANEL);
        // The command is there because Judge fills it in for a right answer to the last question.
        UIPanelManager._Instance.ShowPanel(UICommon.INTERROGATE_PANEL, result.interrogateCommand!);
    }

    /// <summary>
    /// Serves both verdicts: the table reads the step from the record, and a wrong answer left that
    /// unchanged.
    /// </summary>
    private static void ShowQuestion() => UIPanelManager._Instance.Notification(UICommon.CLUE_SORTOUT_PANEL, ClueSortOutPanelMessage.NextQuestion);
}
