/*
 * Answers the messages of the scene and of other screens; Hears ties a method to its
 * DecodePanelMessage, and some of them return a value to the sender. Dialog, monolog, stamina
 * prompt and hint mask are made from templates when first needed and reused until they are gone. A
 * fading image covers the control area: RepairMasks lays it on in full, and FadeControlArea takes
 * it away or brings it back. Changes of sub-scene pass through curLevelCommand to StartSubScene.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>What the scene and other screens ask for.</content>
public sealed partial class DecodePanel
{
    /// <summary>Lies over the control area while there is nothing to see.</summary>
    [Authored] private Image ctrlFadeImg { get; set; } = null!;
    [Authored] private RectTransform sceneMask { get; set; } = null!;
    [Authored] private RectTransform ctrlMask { get; set; } = null!;
    [Authored] private RectTransform drama_sceneMask { get; set; } = null!;
    [Authored] private RectTransform drama_ctrlMask { get; set; } = null!;

    // Made when a case first needs them.
    [Authored] private Template dialogCtrlTemplate { get; set; } = null!;
    [Authored] private Template monologCtrlTemplate { get; set; } = null!;
    [Authored] private Template captureCtrlTemplate { get; set; } = null!;
    [Authored] private Template apGuideCtrlTemplate { get; set; } = null!;
    [Authored] private Template tipMaskCtrlTemplate { get; set; } = null!;

    private DialogCtrl? DialogCtrl;
    private MonologCtrl? MonologCtrl;
    private CaptureCtrl? CaptureCtrl;
    private ApGuideCtrl? ApGuideCtrl;
    private TipMaskCtrl? TipMaskCtrl;

    [Hears(DecodePanelMessage.ShowTips)]
    private void ShowItemDetail(string tag) => TellPck(PckOptionViewMessage.ShowDetail, tag);

    [Hears(DecodePanelMessage.CloseTips)]
    private void CloseItemDetail() => TellPck(PckOptionViewMessage.Close);

    [Hears(DecodePanelMessage.InitPck)]
    private void InitPck(string key, DecodeCtrl scene) => PckOptionView.Init(key, scene);

    [Hears(DecodePanelMessage.RefreshPck)]
    private void RefreshPck(PckItemCommand change) => TellPck(PckOptionViewMessage.Change, change);

    [Hears(DecodePanelMessage.OpenMonolog)]
    private void OpenMonolog(VoTrigger anchor, MonologAsset remark, Action? noted) => Remarks().Say(anchor, remark, noted);

    [Hears(DecodePanelMessage.AwaitTalk)]
    private void AwaitTalk(Action talk) => Remarks().Await(talk);

    private MonologCtrl Remarks()
    {
        // Opening and awaiting remarks both come through here, so they share one control and the
        // callbacks set below.
        if (!MonologCtrl.Gone()) return MonologCtrl;
        // Needs a loaded scene, because the remarks are placed in its content.
        MonologCtrl = monologCtrlTemplate.Create(DecodeCtrl!.GetSceneContent().Object).Need<MonologCtrl>();
        // These callbacks read the panel's fields when they are called, so they see the scene,
        // detective and dialog of that moment and not those of now.
        MonologCtrl.IsAway = () => DecodeCtrl is { IsOnHerWay: true };
        // Gives null while the detective is missing or inactive in the tree.
        MonologCtrl.Detective = () => DecodeCtrl is { TargetCtrl: { Object.ActiveInTree: true } detective } ? detective.Rect : null;
        MonologCtrl.Conversation = () => !DialogCtrl.Gone() && DialogCtrl.IsHeard ? DialogCtrl : null;
        MonologCtrl.Hide();
        return MonologCtrl;
    }

    /// <param name="byScene">Whether the scene takes back what it has said, and the player hasn't turned away.</param>
    [Hears(DecodePanelMessage.CloseMonolog)]
    private void CloseMonolog(bool byScene = false)
    {
        // Closing mustn't make a control just to hide it.
        if (MonologCtrl.Gone()) return;
        if (byScene) MonologCtrl.Hush();
        else MonologCtrl.Hide();
    }

    [Hears(DecodePanelMessage.CloseDialog)]
    private void CloseDialog()
    {
        if (!DialogCtrl.Gone()) DialogCtrl.Object.Active = false;
    }

    [Hears(DecodePanelMessage.ApGuide)]
    private void AskForStamina(Action open)
    {
        if (ApGuideCtrl.Gone()) ApGuideCtrl = InControlArea<ApGuideCtrl>(apGuideCtrlTemplate);
        // The control is reused, so the new action replaces the one from the last question.
        ApGuideCtrl.Init(open);
    }

    [Hears(DecodePanelMessage.HideApGuide)]
    private void HideApGuide()
    {
        if (!ApGuideCtrl.Gone()) ApGuideCtrl.Hide();
    }

    [Hears(DecodePanelMessage.CloseTipText)]
    private void CloseTipText() => TipTextCtrl.Hide();

    [Hears(DecodePanelMessage.ClockPlace)]
    private RectTransform ClockPlace() => tlRect_detail;

    [Hears(DecodePanelMessage.FreezeLevel)]
    private void Lose()
    {
        // Set before saving, so that the saved record holds the loss.
        CurLevelSaveData.freeze = true;
        SaveProgress();
        Panels.ShowPanel(UICommon.LOSE_PANEL, LoseType.Operate, CaseKey);
    }

    [Hears(DecodePanelMessage.ResetOperate)]
    private void ResetOperate() => DecodeCtrl?.Invoke((int)DecodeCommand.OperateReset);

    /// <param name="room">-1 opens the map.</param>
    [Hears(DecodePanelMessage.SwitchLevel)]
    private void SwitchLevel(int room)
    {
        // In a case with sub-scenes -1 opens the map and 2 enters sub-scene 2. In a case without
        // them EnterSubLevel turns back, so neither does anything.
        if (Config.multiple && room < 0) Panels.ShowPanel(UICommon.DECODE_SUBLEVEL_PANEL, curLevelCommand);
        else EnterSubLevel(room);
    }

    [Hears(DecodePanelMessage.EnterSubLevel)]
    private void EnterSubLevel(int room)
    {
        if (!Config.multiple) return;
        // StartSubScene takes no argument; the chosen room reaches it through the command.
        curLevelCommand.subLevelIndex = room;
        StartSubScene();
    }

    [Hears(DecodePanelMessage.DramaCtrlMask)]
    private void MaskDrama(bool show) => drama_ctrlMask.Object.Active = show;

    [Hears(DecodePanelMessage.RecordExit)]
    private bool RecordExit()
    {
        // Returns false, without recording an exit, when leaving counts as a win. With no scene
        // the comparison is false and the exit is recorded.
        if (DecodeCtrl?.WinOnLeaving() == true) return false;
        LevelManager.Instance.LevelExit(ListData);
        return true;
    }

    [Hears(DecodePanelMessage.MuteSounds)]
    private void MuteSounds(bool mute) => AudioManager.MuteAllSound(mute);

    /// <param name="banner">Whether the banner goes too.</param>
    [Hears(DecodePanelMessage.HideHud)]
    private void HideHud(bool banner = true)
    {
        // Only made transparent, not inactive; ReLoadingLevel sets it back to 1.
        canvasGroup.Alpha = 0;
        if (banner) SDKManager.HideBanner();
    }

    private void TellPck(PckOptionViewMessage message, params object?[] objs) => PckOptionView.Invoke((int)message, objs);

    [Hears(DecodePanelMessage.OpenDialog)]
    private void OpenDialog(DialogAsset talk, CtrlPanelBase scene, TriggerCtrlType kind, Action<string?> ended)
    {
        if (DialogCtrl.Gone()) DialogCtrl = InControlArea<DialogCtrl>(dialogCtrlTemplate);
        // Remarks and the stamina prompt are put away first, and then the control area is
        // uncovered for the talk.
        CloseMonolog();
        HideApGuide();
        FadeControlArea(true);
        DialogCtrl.Object.Active = true;
        DialogCtrl.Init(talk, scene, kind, ended);
    }

    [Hears(DecodePanelMessage.ShowTipText)]
    private void ShowTipText(string hint, TipInfo step)
    {
        if (TipMaskCtrl.Gone())
        {
            TipMaskCtrl = tipMaskCtrlTemplate.Create(DecodeCtrl!.GetSceneContent().Object).Need<TipMaskCtrl>();
            // The layout is set once for each mask made, while Init runs for every hint.
            TipMaskCtrl.InitLayout();
        }

        TipMaskCtrl.Init();
        TipTextCtrl.Init(hint, step);
    }

    private void HideTipMask()
    {
        if (!TipMaskCtrl.Gone()) TipMaskCtrl.Hide();
    }

    [Hears(DecodePanelMessage.RepairMask)]
    private void RepairMasks(RectTransform scene, RectTransform ctrl)
    {
        // The scene and the drama have masks of their own over the same two areas, so both pairs
        // must follow when the areas change.
        foreach (var (mask, area) in new[] { (sceneMask, scene), (drama_sceneMask, scene), (ctrlMask, ctrl), (drama_ctrlMask, ctrl) })
        {
            mask.Size = area.Size;
            mask.Scale = new Vector2(offScale);
            mask.WorldPosition = area.WorldPosition;
        }

        CoverControlArea();
        // The masks keep the area's size and are scaled, whereas here the size itself is
        // multiplied: 600 wide at an offScale of 0.9 gives 540.
        ctrlFadeImg.Rect.Size = ctrl.Size * offScale;
        ctrlFadeImg.Rect.WorldPosition = ctrl.WorldPosition;
    }

    private void CoverControlArea()
    {
        // A fade still running would go on changing the colour that is set next.
        ctrlFadeImg.Object.KillTweens();
        ctrlFadeImg.Color = DecodeCommon.DECODE_BG_COLOR;
        ctrlFadeImg.Touch = true;
        ctrlFadeImg.Object.Active = true;
    }

    [Hears(DecodePanelMessage.CtrlContentFade)]
    private void FadeControlArea(bool reveal)
    {
        // A new fade replaces the running one, so a quick change between covering and revealing
        // ends as last asked.
        ctrlFadeImg.Object.KillTweens();
        ctrlFadeImg.Object.Active = true;
        // Nobody takes what lies unseen under the paper, and nobody waits for the paper to be gone.
        ctrlFadeImg.Touch = !reveal;
        var fade = ctrlFadeImg.TweenAlpha(reveal ? 0 : 1, DecodeCommon.CTRL_FADE_DUR).SetEase(Ease.Flash);
        // Only a revealed area puts the image away; a covered one needs it active to hide what
        // lies below and take the touches.
        if (reveal) fade.OnComplete(() => ctrlFadeImg.Object.Active = false);
    }

    [Hears(DecodePanelMessage.UnlockMap)]
    private void UnlockMap(bool show)
    {
        // A case without sub-scenes has no map to unlock.
        if (!Config.multiple) return;
        CurLevelSaveData.showMap = show;
        LevelManager.Instance.SaveLevelDatas();
        // Reads the showMap just set, and has to come before the lesson that points at the button.
        RefreshMapBtn();
        Panels.ShowTips(I18n.GetText("Case_text_mapopen"), TipsMode.decode);
        GiveMapLesson();
    }
}
