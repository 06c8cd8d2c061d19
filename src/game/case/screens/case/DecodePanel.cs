using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Scripts.Comics;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Screens.Case;

/// <summary>
/// The screen on which a case is played. It loads the case, hands it frames and fingers, shows what belongs to it, and puts
/// everything away afterwards.
/// </summary>
public sealed partial class DecodePanel : UIPanelBase
{
    private const float offTH = 155;
    private const float offBH = 235;

    /// <summary>The height of scene and control area at their full size.</summary>
    private const float offLimit = 1530;

    /// <summary>How high above the lower edge the film's skip button stands.</summary>
    private const float SkipHeight = 124;

    [Authored] private RectTransform topBtnCon { get; set; } = null!;
    [Authored] private SceneObject canvasGroup { get; set; } = null!;
    [Authored] private PckOptionView PckOptionView { get; set; } = null!;
    [Authored] private TipTextCtrl TipTextCtrl { get; set; } = null!;

    private DecodeLevelCommand curLevelCommand = null!;
    private DecodeLevelSaveData CurLevelSaveData = new();
    private StaminaClock staminaClock = null!;
    private DecodeCtrl? DecodeCtrl;
    private DramaCtrl? DramaCtrl;
    private TargetCtrl? TargetCtrl;
    private SceneStatus SceneStatus;
    private float offScale = 1;
    private float offPosY;

    /// <summary>The case's film is on, or waits for its begin.</summary>
    private bool hasDrama;

    /// <summary>Nothing of the case moves on.</summary>
    private bool pause = true;

    /// <summary>The case was loaded and handed to its scene.</summary>
    private bool ready;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    /// <summary>Time can't run out on who rests or looks for help, nor on what is won already, or as soon as the scene gets a word in.</summary>
    private bool IsClockHeld =>
        Panels.IsPopupOpen || (!MonologCtrl.Gone() && MonologCtrl.HasMore) || DecodeCtrl?.TriggerCtrl?.OnlyWordsAreLeft(DialogCtrl.Gone() ? null : DialogCtrl.Talk) == true;

    private string CaseKey => Config.key;

    private LevelConfigAssetData Config => curLevelCommand.curLvConfigAsset;

    private LevelListData ListData => curLevelCommand.LevelListData;

    public override void Initialized() => staminaClock = new StaminaClock(apTimmerObj, text => apTimmerText.text = text);

    public override void OnStart()
    {
        PckOptionView.OnStart();
        TipTextCtrl.OnStart();
        WireButtons();
        Application.Current.Saving += SaveProgress;
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var top = Panels.GetSafeAreaTop();
        var bottom = SDKManager.GetBannerHeight() + Panels.GetSafeAreaBottom();
        offPosY = (Math.Max(top, 0) - Math.Max(bottom, 0)) / 2;
        offScale = Math.Min(1, (Panels.RealCanvasSize.Y - offTH - offBH - top - bottom) / offLimit);
        topBtnCon.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - top);
        skipDramaBtn.Rect.AnchoredPosition = new Vector2(0, bottom + SkipHeight);
        PckOptionView.InitLayout(bottom);
    }

    [Shown]
    public void Show(DecodeLevelCommand command)
    {
        pause = true;
        curLevelCommand = command;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Fingers.Current.TakesTwo = true;
        ShowStamina();
        if (curLevelCommand is not null) ReLoadingLevel();
    }

    public override void UpdateText()
    {
        skipGuideText.text = I18n.GetText("Case_button_opskip");
        TipTextCtrl.OnRefreshText();
    }

    public override void OnUpdate()
    {
        if (pause) return;
        if (SceneStatus == SceneStatus.decode) DecodeCtrl?.OnUpdate();
        // It is shown once, and must not end behind the player's pause.
        else if (!Panels.IsPopupOpen) DramaCtrl?.OnUpdate();
        if (!Panels.IsPopupOpen) LetRead();
        if (Config.timeLimit && !IsClockHeld) LevelManager.Instance.OnUpdate();
    }

    private void LetRead()
    {
        if (!DialogCtrl.Gone()) DialogCtrl.OnUpdate();
        if (!MonologCtrl.Gone()) MonologCtrl.OnUpdate();
    }

    public override bool Escape()
    {
        // While a case loads, there is nothing to pause and nothing to go back to.
        if (isLoading) return true;
        if (TipTextCtrl.Object.Active) TipTextCtrl.Hide();
        else if ((tutorialCtrl.Gone() || !tutorialCtrl.CloseTarget()) && !PckOptionView.Close()) OpenPause();
        return true;
    }

    public override void OnHide()
    {
        Fingers.Current.TakesTwo = false;
        Unload();
        staminaClock.Stop();
    }

    /// <summary>The first place in the inventory that holds something.</summary>
    public RectTransform? GetPckFirstOption() => PckOptionView.GetFirstGridOption();

    /// <param name="value">Whether the top bar shows.</param>
    public void TutorialHideTop(bool value) => topBtnCon.Object.Active = value;

    protected override void Destroyed() => Application.Current.Saving -= SaveProgress;

    [Hears(DecodePanelMessage.SaveProgress)]
    private void SaveProgress()
    {
        if (!ready) return;
        DecodeCtrl?.SaveLevelProgress();
        // The list keeps the time that is left.
        if (Config.timeLimit && !ListData.completed) LevelManager.Instance.SaveLevelDatas();
    }

    /// <summary>Makes a part of the screen that only some cases need, in the control area.</summary>
    private T InControlArea<T>(Template template)
        where T : MonoCtrlBase
    {
        var made = template.Create().Need<T>();
        DecodeCtrl!.InCtrlContent(made);
        return made;
    }
}
