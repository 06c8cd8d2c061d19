/*
 * Connects the buttons above the scene to their handlers and keeps the hint and stamina counters
 * up to date. The handlers pass Config, the case's record and the loaded assets on to the panels
 * they open, and choose the panel by which asset is there. Hints take a longer way: BuyTip asks
 * the scene for the hint and whether it costs, settles the payment, and has the scene open it. The
 * stamina button, its number and its clock depend on ABTestManager.LooksCost.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>The buttons and counters above the scene.</content>
public sealed partial class DecodePanel
{
    /// <summary>The side of the box in which the goal's picture stands.</summary>
    private const float MAX_SIZE = 80;
    private const string HintSound = "sfx_hint";
    private const string NoHintSound = "sfx_noHint";

    [Authored] private ButtonPro backBtn { get; set; } = null!;
    [Authored] private ButtonPro tarBtn { get; set; } = null!;
    [Authored] private ButtonPro clueSortBtn { get; set; } = null!;
    [Authored] private ButtonPro suspectBtn { get; set; } = null!;
    [Authored] private ButtonPro mapBtn { get; set; } = null!;
    [Authored] private ButtonPro tipBtn { get; set; } = null!;
    [Authored] private ButtonPro apBtn { get; set; } = null!;
    [Authored] private Image tarDetailImg { get; set; } = null!;
    [Authored] private TextBlend tipsText { get; set; } = null!;
    [Authored] private TextBlend apText { get; set; } = null!;
    [Authored] private SceneObject apTimmerObj { get; set; } = null!;
    [Authored] private TextBlend apTimmerText { get; set; } = null!;
    [Authored] private RectTransform tlRect_detail { get; set; } = null!;
    [Authored] private TextBlend tlText_detail { get; set; } = null!;
    [Authored] private SceneObject timeFreeRect { get; set; } = null!;

    private static void OpenPause() => Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);

    private void WireButtons()
    {
        backBtn.AddListener(OpenPause);
        tarBtn.AddListener(ShowTarget);
        suspectBtn.AddListener(ShowSuspects);
        clueSortBtn.AddListener(SortClues);
        tipBtn.AddListener(TipBtnClick);
        apBtn.AddListener(() => Panels.ShowStorePanel(StoreType.Ap, intern: true, banner: true));
        skipDramaBtn.AddListener(EndDrama);
        mapBtn.AddListener(OpenMap);
        // The hint text belongs to another control, which reports back through these two
        // callbacks: its OK skips the hint in the scene, its close button hides the mask over the
        // scene.
        TipTextCtrl.OkClickCall = SkipHint;
        TipTextCtrl.CloseClickCall = HideTipMask;
    }

    private void ShowTarget()
    {
        // Only a case with Config.clue loads this asset, so its presence selects the panel for
        // clue cases. Without it, multiTarget decides between the other two.
        if (curInterrogateAsset is { } murder)
        {
            TutorialPanel.GoOn(TutMode.clueTarget);
            Panels.ShowPanel(UICommon.DECODE_TARGET_CLUE_DETAIL_PANEL, Config, CurLevelSaveData, murder);
        }
        else if (Config.multiTarget)
        {
            Panels.ShowPanel(UICommon.MULTI_TARGET_DETAIL_PANEL, Config, CurLevelSaveData, curMultiTargetAsset);
        }
        else
        {
            Panels.ShowPanel(UICommon.DECODE_TARGET_DETAIL_PANEL, Config);
        }
    }

    private void ShowSuspects()
    {
        // Without the asset there are no suspects to list, and the press does nothing.
        if (curInterrogateAsset is not { } murder) return;
        if (!Lessons.decodeLevel_suspectTarget) TutorialPanel.GoOn(TutMode.suspectTarget);
        Panels.ShowPanel(UICommon.DECODE_SUSPECT_DETAIL_PANEL, Config, CurLevelSaveData, murder);
    }

    private void SortClues()
    {
        if (curInterrogateAsset is { } murder) Panels.ShowPanel(UICommon.CLUE_READY_PANEL, Config, CurLevelSaveData, murder);
        // The box that points to this button has done its work; OfferDeduction shows it again.
        clueReadyGuideRect.Object.Active = false;
    }

    private void OpenMap()
    {
        Panels.ShowPanel(UICommon.DECODE_SUBLEVEL_PANEL, curLevelCommand);
        TutorialPanel.GoOn(TutMode.openMap);
    }

    /// <summary>
    /// Reads the record, so it has to run again after showMap changes, as UnlockMap does, and after
    /// OpenRecord has set the record of a newly opened case.
    /// </summary>
    private void RefreshMapBtn() => mapBtn.Object.Active = Config.multiple && CurLevelSaveData.showMap;

    private void TipBtnClick()
    {
        BuyTip();
        TutorialPanel.GoOn(TutMode.tips);
    }

    private void BuyTip()
    {
        // Without a scene there is no hint to open, so nothing may be charged.
        if (DecodeCtrl is not { } scene) return;
        // One call gives both the hint and whether it costs. With a price and 3 hints in hand, 2
        // are left and the hint opens; with 0 the store opens, or, during the hint lesson, the
        // hint opens without payment.
        var hint = scene.CheckTip(out var mustPay);
        var canPay = PropertyManager.UserGetTips() > 0;
        // Whoever has spent hers before the lesson couldn't close the store behind its mask.
        if (!mustPay || (TeachesHints && !canPay))
        {
            scene.OpenTip(hint);
            return;
        }

        if (!canPay)
        {
            AudioManager.PlayOnce(DecodeResources.GetAudioClip(NoHintSound), AudioType.decode);
            // The hint isn't opened after the purchase; the player has to press the button again.
            Panels.ShowStorePanel(StoreType.Tips, intern: true, banner: true);
            return;
        }

        AudioManager.PlayOnce(DecodeResources.GetAudioClip(HintSound), AudioType.decode);
        PropertyManager.UserReduceTips(1, true);
        scene.OpenTip(hint);
        SDKManager.OnEvent_UMeng_Property(new EventProperty("tips", 1, 1));
        // Reads the hint's fields, so the scene must give a hint whenever it asks for payment.
        StoreManager.ProfitDataEventReduce(1, LevelRewardType.hint, "hint", hint!.id, $"{CaseKey}:{hint.closeMark}");
    }

    /// <summary>
    /// Serves both the message and the OK of the hint text; without a scene it does nothing.
    /// </summary>
    [Hears(DecodePanelMessage.HintSkip)]
    private void SkipHint(string id) => DecodeCtrl?.Invoke((int)DecodeCommand.HintSkip, id);

    /// <summary>Fits the goal's picture onto its button.</summary>
    private void FitTarget()
    {
        // A case without a stamp leaves the picture as it was.
        if (Config.targetStamp is { } stamp) tarDetailImg.Fit(stamp, MAX_SIZE);
    }

    [Hears(DecodePanelMessage.RefreshProperty)]
    private void ShowProperty()
    {
        tipsText.text = PropertyManager.UserGetTips().ToString(CultureInfo.InvariantCulture);
        // The stamina number is written only where looking costs stamina, the same condition under
        // which ShowStamina shows its button.
        if (ABTestManager.LooksCost) apText.text = PropertyManager.UserGetAP().ToString(CultureInfo.InvariantCulture);
    }

    private void ShowStamina()
    {
        apBtn.Object.Active = ABTestManager.LooksCost;
        if (ABTestManager.LooksCost) staminaClock.Run();
    }
}
