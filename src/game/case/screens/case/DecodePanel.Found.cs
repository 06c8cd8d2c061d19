/*
 * Takes a find from the photograph to the deduction. Capture plays the picture-taking and then
 * calls ShowFound, which presents a clue or a suspect. The find carries CheckFound as its
 * animationCallBack, and that either offers the deduction or gives a lesson on the file.
 * IsAllFound compares the record with the interrogate asset, and the record's clueStep tells
 * ResumeDeduction at which stage to take the player up again.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Marks;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>Clues and suspects, and what comes when all of them are found.</content>
public sealed partial class DecodePanel
{
    private const float GuideMargin = 80;

    [Authored] private RectTransform clueReadyGuideRect { get; set; } = null!;
    [Authored] private TextBlend clueReadyGuideText { get; set; } = null!;

    /// <summary>Carries a suspect's picture to the file.</summary>
    [Authored] private Template suspectCtrlTemplate { get; set; } = null!;

    private SuspectOptionCtrl? SuspectOptionCtrl;

    /// <summary>
    /// False without an interrogate asset. If the asset asks for 5 clues and lists 2 suspects, the
    /// record needs at least 5 and 2; having 5 and 1 isn't enough.
    /// </summary>
    private bool IsAllFound =>
        curInterrogateAsset is { } asset
        && CurLevelSaveData.ClueItemList.Count >= asset.clues
        && CurLevelSaveData.SusprectItemList.Count >= asset.datas.Count;

    /// <summary>
    /// The state for searching, which OfferDeduction turns round: goal and suspects give way to the
    /// sorting button and its guide.
    /// </summary>
    private void ShowSearchButtons()
    {
        tarBtn.Object.Active = true;
        clueSortBtn.Object.Active = false;
        clueReadyGuideRect.Object.Active = false;
        suspectBtn.Object.Active = Config.clue;
    }

    /// <summary>Takes the player back to the deduction.</summary>
    /// <returns>Whether there is nothing left to do in the scene.</returns>
    private bool ResumeDeduction()
    {
        if (!IsAllFound) return false;
        // The division drops the steps within a stage: a clueStep from Found up to just under
        // twice Found gives 1, and one below Found gives 0.
        switch (CurLevelSaveData.clueStep / DeductionSteps.Found)
        {
            case 3:
                SDKManager.ShowBanner();
                Panels.ShowPanel(UICommon.INTERROGATE_PANEL, new InterrogateCommand
                {
                    asset = curInterrogateAsset!, lvConfig = Config, clues = CurLevelSaveData.ClueItemList,
                });
                return true;
            case 2:
                SDKManager.ShowBanner();
                Panels.ShowPanel(UICommon.CLUE_SORTOUT_PANEL, Config, CurLevelSaveData, curInterrogateAsset);
                return true;
            // Whoever left while looking at the last clue has found everything too.
            case 0 or 1:
                OfferDeduction();
                break;
        }

        // Also reached after the offer, since the player still has to press the sorting button in
        // the scene.
        return false;
    }

    private void OfferDeduction()
    {
        // Lifts a record from stage 0 to stage 1, and sets one within stage 1 back to its
        // beginning.
        CurLevelSaveData.clueStep = DeductionSteps.Found;
        tarBtn.Object.Active = false;
        suspectBtn.Object.Active = false;
        clueSortBtn.Object.Active = true;
        clueReadyGuideRect.Object.Active = true;
        clueReadyGuideText.text = I18n.GetText("Case_guide_identity_text_step3");
        clueReadyGuideText.SetLayout(horizontal: false);
        // The height follows from the text, so text and layout must be set first; a preferred
        // height of 120 makes a box of 200.
        clueReadyGuideRect.Height = clueReadyGuideText.preferredHeight + GuideMargin;
    }

    /// <summary>Takes a picture, and then shows what is on it.</summary>
    [Hears(DecodePanelMessage.Capture)]
    private void Capture(PckItemCommand? found = null)
    {
        if (CaptureCtrl.Gone()) CaptureCtrl = InControlArea<CaptureCtrl>(captureCtrlTemplate);
        CaptureCtrl.Object.ToFront();
        // Set before the picture is taken, because ShowFound and what it opens receive the find
        // with its callback. Without a find only the picture is played.
        if (found is not null) found.animationCallBack = () => CheckFound(found.itemType);
        CaptureCtrl.PlayCapture(found is null ? null : () => ShowFound(found));
    }

    [Hears(DecodePanelMessage.ShowFound)]
    private void ShowFound(PckItemCommand found)
    {
        if (found.itemType == PckItemType.clue)
        {
            Panels.ShowPanel(UICommon.CLUE_PANEL, Config, found, tarBtn.Rect);
        }
        else if (found.itemType == PckItemType.suspect)
        {
            if (SuspectOptionCtrl.Gone()) SuspectOptionCtrl = suspectCtrlTemplate.Create(Object).Need<SuspectOptionCtrl>();
            SuspectOptionCtrl.Init(CaseKey, found, suspectBtn.Rect, DecodeCtrl!.GetCtrlContent());
        }
        else
        {
            // Other kinds have nothing to show here, so what follows the animation runs at once.
            found.animationCallBack?.Invoke();
        }
    }

    private void CheckFound(PckItemType type)
    {
        // With everything found, the buttons that the lessons are about are gone.
        if (IsAllFound) OfferDeduction();
        else if (Config.clue) GiveFileLesson(type);
    }
}
