using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Dialogs;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>What the scene and other screens ask for.</content>
public sealed partial class DecodePanel
{
    /// <summary>Lies over the control area while there is nothing to see.</summary>
    [Authored] private Image ctrlFadeImg = null!;
    [Authored] private RectTransform sceneMask = null!;
    [Authored] private RectTransform ctrlMask = null!;
    [Authored] private RectTransform drama_sceneMask = null!;
    [Authored] private RectTransform drama_ctrlMask = null!;

    // Made when a case first needs them.
    [Authored] private Template dialogCtrlTemplate = null!;
    [Authored] private Template monologCtrlTemplate = null!;
    [Authored] private Template captureCtrlTemplate = null!;
    [Authored] private Template apGuideCtrlTemplate = null!;
    [Authored] private Template tipMaskCtrlTemplate = null!;

    private DialogCtrl? DialogCtrl;
    private MonologCtrl? MonologCtrl;
    private CaptureCtrl? CaptureCtrl;
    private ApGuideCtrl? ApGuideCtrl;
    private TipMaskCtrl? TipMaskCtrl;

    public override void Invoke(int id, params object?[] objs)
    {
        switch ((DecodePanelMessage)id)
        {
            case DecodePanelMessage.ShowTips:
                TellPck(PckOptionViewMessage.ShowDetail, objs);
                break;
            case DecodePanelMessage.CloseTips:
                TellPck(PckOptionViewMessage.Close);
                break;
            case DecodePanelMessage.InitPck:
                PckOptionView.Init(objs);
                break;
            case DecodePanelMessage.RefreshPck:
                TellPck(PckOptionViewMessage.Change, objs);
                break;
            case DecodePanelMessage.OpenMonolog:
                if (MonologCtrl.Gone()) MonologCtrl = monologCtrlTemplate.Create().Need<MonologCtrl>();
                MonologCtrl.Init((VoTrigger)objs[0]!, (MonologAsset)objs[1]!, (Action?)objs[2]);
                break;
            case DecodePanelMessage.CloseMonolog:
                if (!MonologCtrl.Gone()) MonologCtrl.Hide();
                break;
            case DecodePanelMessage.OpenDialog:
                OpenDialog(objs);
                break;
            case DecodePanelMessage.CloseDialog:
                if (!DialogCtrl.Gone()) DialogCtrl.Object.Active = false;
                break;
            case DecodePanelMessage.Capture:
                Capture(objs.FirstOrDefault() as PckItemCommand);
                break;
            case DecodePanelMessage.ShowFound:
                ShowFound((PckItemCommand)objs[0]!);
                break;
            case DecodePanelMessage.ApGuide:
                if (ApGuideCtrl.Gone()) ApGuideCtrl = InControlArea<ApGuideCtrl>(apGuideCtrlTemplate);
                ApGuideCtrl.Init(objs);
                break;
            case DecodePanelMessage.HideApGuide:
                if (!ApGuideCtrl.Gone()) ApGuideCtrl.Hide();
                break;
            case DecodePanelMessage.ShowTipText:
                ShowTipText(objs);
                break;
            case DecodePanelMessage.HideTipMask:
                HideTipMask();
                break;
            case DecodePanelMessage.CloseTipText:
                TipTextCtrl.Hide();
                break;
            case DecodePanelMessage.HintSkip:
                SkipHint((string)objs[0]!);
                break;
            case DecodePanelMessage.RepairMask:
                RepairMasks((RectTransform)objs[0]!, (RectTransform)objs[1]!);
                break;
            case DecodePanelMessage.CtrlContentFade:
                FadeControlArea((bool)objs[0]!);
                break;
            default:
                InvokeCase((DecodePanelMessage)id, objs);
                break;
        }
    }

    public override object? InvokeFunc(int id, params object?[] objs) =>
        id == (int)DecodePanelMessage.ClockPlace ? tlRect_detail : base.InvokeFunc(id, objs);

    /// <summary>What is about the case as a whole.</summary>
    private void InvokeCase(DecodePanelMessage message, object?[] objs)
    {
        switch (message)
        {
            case DecodePanelMessage.LevelCompleted:
                Complete();
                break;
            case DecodePanelMessage.FreezeLevel:
                CurLevelSaveData.freeze = true;
                SaveProgress();
                Panels.ShowPanel(UICommon.LOSE_PANEL, LoseType.Operate, CaseKey);
                break;
            case DecodePanelMessage.ResetOperate:
                DecodeCtrl?.Invoke((int)DecodeCommand.OperateReset);
                break;
            case DecodePanelMessage.SwitchLevel when Config.multiple && objs[0] is < 0:
                Panels.ShowPanel(UICommon.DECODE_SUBLEVEL_PANEL, curLevelCommand);
                break;
            case DecodePanelMessage.SwitchLevel or DecodePanelMessage.EnterSubLevel when Config.multiple:
                curLevelCommand.subLevelIndex = (int)objs[0]!;
                StartSubScene();
                break;
            case DecodePanelMessage.UnlockMap when Config.multiple:
                UnlockMap((bool)objs[0]!);
                break;
            case DecodePanelMessage.DramaFinish:
                EndDrama();
                break;
            case DecodePanelMessage.DramaCtrlMask:
                drama_ctrlMask.Object.Active = (bool)objs[0]!;
                break;
            case DecodePanelMessage.TutorialNextStep:
                GoOnWithLesson(objs.FirstOrDefault() as string);
                break;
            case DecodePanelMessage.SaveProgress:
                SaveProgress();
                break;
            case DecodePanelMessage.RecordExit:
                LevelManager.Instance.LevelExit(ListData);
                break;
            case DecodePanelMessage.Restart:
                Restart(objs is [true, ..]);
                break;
            case DecodePanelMessage.TimeFree:
                FreeTime();
                break;
            case DecodePanelMessage.MuteSounds:
                AudioManager.MuteAllSound((bool)objs[0]!);
                break;
            case DecodePanelMessage.RefreshProperty:
                ShowProperty();
                break;
            case DecodePanelMessage.HideHud:
                canvasGroup.Alpha = 0;
                if (objs is not [false, ..]) SDKManager.HideBanner();
                break;
        }
    }

    private void TellPck(PckOptionViewMessage message, params object?[] objs) => PckOptionView.Invoke((int)message, objs);

    private void OpenDialog(object?[] objs)
    {
        if (DialogCtrl.Gone()) DialogCtrl = InControlArea<DialogCtrl>(dialogCtrlTemplate);
        Invoke((int)DecodePanelMessage.CloseMonolog);
        Invoke((int)DecodePanelMessage.HideApGuide);
        FadeControlArea(true);
        DialogCtrl.Object.Active = true;
        DialogCtrl.Init(objs);
    }

    private void ShowTipText(object?[] objs)
    {
        if (TipMaskCtrl.Gone())
        {
            TipMaskCtrl = tipMaskCtrlTemplate.Create(DecodeCtrl!.GetSceneContent().Object).Need<TipMaskCtrl>();
            TipMaskCtrl.InitLayout();
        }

        TipMaskCtrl.Init();
        TipTextCtrl.Init(objs);
    }

    private void HideTipMask()
    {
        if (!TipMaskCtrl.Gone()) TipMaskCtrl.Hide();
    }

    private void RepairMasks(RectTransform scene, RectTransform ctrl)
    {
        foreach (var (mask, area) in new[] { (sceneMask, scene), (drama_sceneMask, scene), (ctrlMask, ctrl), (drama_ctrlMask, ctrl) })
        {
            mask.Size = area.Size;
            mask.Scale = new Vector2(offScale);
            mask.WorldPosition = area.WorldPosition;
        }

        CoverControlArea();
        ctrlFadeImg.Rect.Size = ctrl.Size * offScale;
        ctrlFadeImg.Rect.WorldPosition = ctrl.WorldPosition;
    }

    private void CoverControlArea()
    {
        ctrlFadeImg.Object.KillTweens();
        ctrlFadeImg.Color = DecodeCommon.DECODE_BG_COLOR;
        ctrlFadeImg.Touch = true;
        ctrlFadeImg.Object.Active = true;
    }

    private void FadeControlArea(bool reveal)
    {
        ctrlFadeImg.Object.KillTweens();
        ctrlFadeImg.Object.Active = true;
        // Nobody takes what lies unseen under the paper, and nobody waits for the paper to be gone.
        ctrlFadeImg.Touch = !reveal;
        var fade = ctrlFadeImg.TweenAlpha(reveal ? 0 : 1, DecodeCommon.CTRL_FADE_DUR).SetEase(Ease.Flash);
        if (reveal) fade.OnComplete(() => ctrlFadeImg.Object.Active = false);
    }

    private void UnlockMap(bool show)
    {
        CurLevelSaveData.showMap = show;
        LevelManager.Instance.SaveLevelDatas();
        RefreshMapBtn();
        Panels.ShowTips(I18n.GetText("Case_text_mapopen"), TipsMode.decode);
        GiveMapLesson();
    }
}
