using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Hints;

namespace BrassKey.Game.Case.Engine.Triggers;

/// <summary>All that triggers and case scripts can do outside the triggers themselves, and learn from there.</summary>
public interface IVoTriggerAdapter
{
    /// <summary>The panel that the triggers belong to.</summary>
    SceneObject This { get; }

    CtrlPanelBase GetCtrlPanel();

    /// <summary>Binds every trigger of the panel.</summary>
    void InitTriggers(
        DecodeLevelBase? levelBase,
        out VoTrigger[] allTriggers,
        out Dictionary<string, VoTrigger> focusTriggerPair,
        out List<VoTrigger> sceneTriggers,
        out List<VoTrigger> ctrlTriggers);

    /// <summary>The panel's object at a path of names.</summary>
    SceneObject? FindObjWithName(string name);

    /// <summary>Objects that the author grouped for the case script.</summary>
    AnyReference[] GetObjInHelpCtrl(string key, int id);

    VoTrigger? GetTriggerScriptByID(int id);

    VoTrigger? GetFocusTrigger(string focusKey);

    /// <summary>The door through which the player gets to a hint of another sub-scene.</summary>
    VoTrigger? GetCurHintExitDoor(TipAsset curTip, TipEntityAsset tipEntity);

    bool HintUnlock(string? hintID);

    bool SuspectCollect(string? susKey);

    bool PckItemCollect(string? pckItemKey);

    /// <summary>The player takes a clue or an item.</summary>
    void ClickGoalItemHandle(VoTrigger trigger);

    void UsePckItem(string tag);

    void DeletePckItems(string[] tags);

    void PlaySound(SoundClip clip, bool loop, float volume);

    void StopSound(SoundClip clip);

    void PauseSound(SoundClip clip);

    void ResumeSound(SoundClip clip);

    void KillSound(SoundClip clip);

    void PlayVibrate();

    void OpenDecodeIncentiveVideo(VoTrigger? trigger);

    /// <summary>Uncovers the control area.</summary>
    void FadeIn();

    void FadeOut();

    void OpenDialog(DialogAsset asset);

    void OpenMonolog(VoTrigger trigger, MonologAsset asset);

    void CloseMonolog();

    void RefreshRoadBlocks();

    void LevelCompleted();

    void SwitchLevels(int subLevelID);

    void LevelFreeze();

    void PlayerComeIn(float scale, SceneTargetDir playerDir, Rgba color);

    void ChangeDetectiveSkin(DetectiveSkin skin);

    void SwitchPlayerMove(bool canMove, bool kill);

    /// <param name="pos">Where the detective walks.</param>
    /// <param name="trigger">Shown when she has arrived.</param>
    void PlayerMove(Vector3 pos, VoTrigger? trigger);

    void ChangePlayerScale(float scale, bool anim);

    void PlayerAnimation(PlayerState state, bool filpX);

    void PlayerPosition(Vector3 pos, SceneTargetDir playerDir);

    void PlayerAlphaTrans(float duration);

    void DisplayCtrlFadeImg(bool display);

    void DramaFinish();

    void DramaCtrlMask(bool value);

    void ComicFinish();

    void TipMark(string key);

    void RemoveTipMark(string key);

    void TipMarkStep(string tipID, int step);

    void PlayCapture();

    void CtrlContent(bool show);

    void UnlockMap(bool unlock);

    void DialogMarkCtrl(VoTrigger? trigger, bool show);

    void DoorMarkCtrl(VoTrigger? trigger, bool open);

    void FocusMarkHide();

    void TutorialNextStep(string? value);

    void ChangeDoor(VoTrigger? entrance, VoTrigger? exit);

    void ChangePassExit(VoTrigger? trigger);
}
