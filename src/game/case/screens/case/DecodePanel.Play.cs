/*
 * Takes a case from its loaded resources to a running scene, and back to loading on a restart.
 * ResourcesCompleted prepares clock, buttons and music and initialises the scene; while a film is
 * pending it stops there, and EndDrama carries on, otherwise StartScene and ShowGoal follow at
 * once. ShowGoal leads through the goal popup and the time limit popup to StartClock, each step
 * running from the callback of the one before. The flags hasDrama, pause and ready, shared with
 * the rest of the class, decide which steps may run.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Scripts.Comics;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>How a case begins, and begins anew.</content>
public sealed partial class DecodePanel
{
    private const float DramaFade = 0.5f;

    /// <summary>Where on its way up from the scene's middle the clock's warning stands.</summary>
    private const float BubblePlace = 0.64f * 0.5f;

    [Authored] private SceneObject dramaGroup { get; set; } = null!;
    [Authored] private ButtonPro skipDramaBtn { get; set; } = null!;
    [Authored] private TextBlend skipGuideText { get; set; } = null!;

    /// <summary>
    /// Kept so that a fade still under way can be killed before the layer is shown again or the
    /// scene starts.
    /// </summary>
    private Tween? dramaTween;

    /// <summary>
    /// The old fade is killed before the alpha is set to 1, or it would go on lowering it. The skip
    /// button stays hidden until ResourcesCompleted has initialised the film.
    /// </summary>
    private void ShowDramaLayer()
    {
        dramaTween?.Kill();
        dramaGroup.Active = true;
        dramaGroup.Alpha = 1;
        skipDramaBtn.Object.Active = false;
    }

    /// <summary>
    /// Setting hasDrama makes ResourcesCompleted leave the start of the scene to EndDrama.
    /// </summary>
    private void TakeDrama(DramaCtrl drama)
    {
        hasDrama = true;
        DramaCtrl = drama;
        drama.Object.SetParent(dramaGroup, keepPlace: false);
        drama.Object.ToBack();
    }

    private void ResourcesCompleted()
    {
        // Escape does nothing while this is set, so it is cleared even when the case turns out to
        // be unplayable.
        isLoading = false;
        if (DecodeCtrl is null || TargetCtrl is null)
        {
            Log.Warning($"The case \"{CaseKey}\" lacks its scene or the detective.");
            Panels.DecodeExit(true);
            Panels.ShowTips(I18n.GetText("Main_text_furnishing"));
            return;
        }

        SDKManager.AddAppResumeListener(Panels.AppResumeDecode);
        topBtnCon.Object.Active = true;
        PrepareClock();
        ShowSearchButtons();
        PlayMusic();
        // When ResumeDeduction answers true, the scene is neither placed nor initialised here, and
        // ready isn't set.
        if (ResumeDeduction()) return;
        if (TutorialManager.TutorialData.decodeLevel_1) SDKManager.ShowBanner();
        Place(DecodeCtrl);
        DecodeCtrl.Init(this, curLevelCommand, CurLevelSaveData, TargetCtrl, curTipAsset);
        if (DramaCtrl is not null)
        {
            Place(DramaCtrl);
            DramaCtrl.Init(this, curLevelCommand, CurLevelSaveData);
            skipDramaBtn.Object.Active = true;
        }

        // OnUpdate turns back while pause is set and SaveProgress while ready isn't, so both flags
        // change only after the scene's Init.
        pause = false;
        ready = true;
        if (hasDrama) return;
        StartScene();
        ShowGoal();
    }

    private void Place(DecodeCtrlBase scene)
    {
        scene.Object.Active = true;
        scene.SetOffSet(offScale, offPosY);
    }

    private void PlayMusic()
    {
        // Config.clue outranks the chapter: the uneasy music plays only in a listed chapter whose
        // case lacks that flag.
        var isUneasy = AudioCommon.CHAPTER_HARROR.Contains(curLevelCommand.chapterID);
        AudioManager.PlayBGM(Config.clue ? AudioCommon.Case_master_murder : isUneasy ? AudioCommon.Case_master_harror : AudioCommon.Case_master_Case);
    }

    /// <summary>Ends the film, by the player's wish or because it is over.</summary>
    [Hears(DecodePanelMessage.DramaFinish)]
    private void EndDrama()
    {
        // A second call during the fade finds hasDrama cleared and turns back, so fade and goal
        // are started once. ShowGoal doesn't wait for the fade.
        if (pause || !hasDrama) return;
        hasDrama = false;
        // Whoever leaves in its midst sees it from its beginning when she comes back.
        CurLevelSaveData.showDrama = true;
        dramaTween = dramaGroup.TweenAlpha(0, DramaFade).OnComplete(StartScene);
        ShowGoal();
    }

    private void StartScene()
    {
        DramaCtrl?.OnDestrory();
        DramaCtrl = null;
        hasDrama = false;
        dramaTween?.Kill();
        dramaGroup.Active = false;
        // Set before the scene starts, because OnUpdate and Touches serve the scene only in this
        // status.
        SceneStatus = SceneStatus.decode;
        StartSubScene();
        GiveFirstLesson();
        if (!chooseSubLevel) return;
        // Cleared before the panel opens, so one request opens the choice of sub-scenes once.
        chooseSubLevel = false;
        Panels.ShowPanel(UICommon.DECODE_SUBLEVEL_PANEL, curLevelCommand);
    }

    private void StartSubScene()
    {
        CoverControlArea();
        DecodeCtrl?.SceneStart();
    }

    /// <summary>Tells the player once what the case is about, and then how much time there is.</summary>
    private void ShowGoal()
    {
        if (CurLevelSaveData.showGuide)
        {
            ShowTimeLimit();
            return;
        }

        Panels.ShowPanel(UICommon.DECODE_TARGET_DETAIL_PANEL, Config, (Action)(() =>
        {
            // Whoever closes the game over it hasn't read it.
            CurLevelSaveData.showGuide = true;
            ShowTimeLimit();
        }));
    }

    /// <summary>
    /// StartClock runs without a limit too, because it also gives the lessons.
    /// </summary>
    private void ShowTimeLimit()
    {
        if (Config.timeLimit && !ListData.timeFree) Panels.ShowPanel(UICommon.TIME_LIMIT_PANEL, (Action)StartClock);
        else StartClock();
    }

    private void PrepareClock()
    {
        timeFreeRect.Active = ListData.timeFree;
        tlRect_detail.Object.Active = false;
        if (ListData.timeFree) return;
        // The warning's callback reads the scene's position when it fires, not now. A scene at Y
        // 100 puts the warning at 100 × 0.32 = 32.
        LevelManager.Instance.TimeLimitInit(
            Config,
            ListData,
            time => tlText_detail.text = time,
            () => Panels.ShowPanel(UICommon.TIME_BUBBLE_PANEL, DecodeCtrl!.Rect.AnchoredPosition.Y * BubblePlace));
    }

    private void StartClock()
    {
        // The lessons come before the timeFree check, so a player without a clock gets them as
        // well.
        GiveHintLesson();
        // Who has found the map may have left before she opened it.
        if (CurLevelSaveData.showMap && !Config.showMap) GiveMapLesson();
        if (ListData.timeFree) return;
        tlRect_detail.Object.Active = Config.timeLimit;
        tlText_detail.text = LevelManager.Instance.GetTimeLimitValue();
        LevelManager.Instance.TimeLimitBegin();
    }

    [Hears(DecodePanelMessage.TimeFree)]
    private void FreeTime()
    {
        // A repeated message changes nothing. The flag is saved before the clock's display is
        // taken down.
        if (ListData.timeFree) return;
        ListData.timeFree = true;
        LevelManager.Instance.SaveLevelDatas();
        Panels.HidePanel(UICommon.TIME_BUBBLE_PANEL, destroy: true);
        tlRect_detail.Object.Active = false;
        timeFreeRect.Active = true;
        LevelManager.Instance.TimeLimitClear();
    }

    [Hears(DecodePanelMessage.Restart)]
    private void Restart(bool winRestart = false)
    {
        SDKManager.ShowInterstitialAds(ListData.index);
        Unload();
        (ListData.completed, ListData.restartMark, ListData.timeLimitTotal) = (false, false, 0);
        ListData.ResetStartDTMark();
        ListData.SetStartDTMark();
        // The list entry and the case's own record are stored separately, so both are reset and
        // written before loading begins again.
        LevelManager.Instance.SaveLevelDatas();
        CurLevelSaveData.ClearData();
        DecodeUtils.SaveData(CurLevelSaveData, CaseKey);
        BeginFirstLessonAnew();
        // Holds OnUpdate back until ResourcesCompleted lets the case go on.
        pause = true;
        ReLoadingLevel();
        LevelManager.Instance.LevelRestart(ListData, winRestart);
    }

    [Hears(DecodePanelMessage.LevelCompleted)]
    private void Complete()
    {
        // A case whose time ran out can't be won any more.
        if (ListData.restartMark) return;
        // A case already won isn't reported as completed again, but its win panel still opens.
        if (!ListData.completed) LevelManager.Instance.LevelCompleted(ListData, true);
        LevelManager.Instance.NextLevelWaitUnlock(ListData);
        SaveProgress();
        // Whoever comes back right before the end wins while the clock is still being announced.
        Panels.HidePanel(UICommon.TIME_LIMIT_PANEL, force: true);
        Panels.ShowPanel(UICommon.WIN_PANEL, curLevelCommand);
    }
}
