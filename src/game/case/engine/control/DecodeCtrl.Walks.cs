using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Where the detective goes, and what she looks at there.</summary>
public sealed partial class DecodeCtrl
{
    private const int FramesOfDoubleClick = 20;

    /// <summary>What the player sent her to last; none for bare floor.</summary>
    private VoTrigger? lastTrigger;

    /// <summary>When she came there.</summary>
    private long arrivedAt = -FramesOfDoubleClick;

    /// <summary>Whatever happens now comes of her arrival there.</summary>
    private VoTrigger? metNow;

    /// <summary>What she carries to where she is on the way to. It stays in the bag until she is there.</summary>
    private string? broughtItem;

    /// <summary>The close-up that was open before a break or in the room that was left. Paper lies over it, but it lives on.</summary>
    private string? coveredFocusKey;

    /// <summary>What appears at the end of the walk under way.</summary>
    private VoTrigger? shownOnArrival;
    private bool CanMovePlayer = true;
    private bool TutorialHideCtrlValue;
    private Action<string?>? TutorialNextCallBack;

    /// <summary>The player has sent her somewhere, and she isn't there yet.</summary>
    public bool IsOnHerWay => CanMovePlayer && PathFinder is { Moving: true };

    /// <summary>She carries something to where it is wanted.</summary>
    internal bool IsBringing => broughtItem is not null;

    /// <summary>The first case's lesson hears of its own steps here.</summary>
    public void SetTutorialNextStepCall(Action<string?>? call) => TutorialNextCallBack = call;

    /// <summary>Whether the end of the next walk goes to the lesson, and nothing else comes of it.</summary>
    public void TutorialHideCtrl(bool value) => TutorialHideCtrlValue = value;

    /// <summary>The player tapped the scene.</summary>
    internal void Walk(VoTrigger? pressed, Vector2 place)
    {
        // Whoever taps the one who speaks doesn't turn away.
        if (!CanMovePlayer || IsSpeaking(pressed)) return;
        // A double click on what she stands at is one.
        if (pressed is { sceneTrigger: true } && pressed == lastTrigger && Stage.Current.Frame - arrivedAt < FramesOfDoubleClick) return;
        // Whoever taps the same thing once more is in a hurry and means the same.
        if (pressed != lastTrigger || PathFinder is not { Moving: true }) broughtItem = null;
        TurnTo(pressed);
        if (pressed is { sceneTrigger: true })
        {
            WalkTo(pressed);
            return;
        }

        LeaveTalk();
        Tell(DecodePanelMessage.CtrlContentFade, false);
        Walk(place, Vector2.Zero, SceneTargetDir.None, false, met =>
        {
            if (met is null) return;
            lastTrigger = met;
            Arrive(met);
        });
    }

    /// <summary>Lets her carry an item to where it is wanted.</summary>
    private void Bring(VoTrigger taker, string tag)
    {
        // The lesson forbids taps when it wants this. But whom the scene leads somewhere else must get there.
        if (!CanMovePlayer && PathFinder is { Moving: true }) return;
        TurnTo(taker);
        broughtItem = tag;
        WalkTo(taker);
    }

    private void Give(VoTrigger taker, string tag)
    {
        if (taker.CheckAction_PckItem(tag)) triggerAdapter!.UsePckItem(tag);
    }

    private void TurnTo(VoTrigger? aim)
    {
        // Bare floor is somewhere else, too, than what was seen before a break.
        if (aim == lastTrigger && coveredFocusKey is null) return;
        HideFocusMark();
        Tell(DecodePanelMessage.CtrlContentFade, false);
        lastTrigger = aim;
        isListening = false;
        HideLastFocus();
    }

    private void WalkTo(VoTrigger aim) => Walk(aim.Rect.WorldPosition, aim.stOffSet, aim.stDir, true, _ => Arrive(aim));

    private void Walk(
        Vector2 place, Vector2 offSet, SceneTargetDir dir, bool toTrigger, Action<VoTrigger?> arrived, VoTrigger? shown = null)
    {
        var begins = PathFinder?.PointDown(
            place,
            TargetCtrl,
            offSet,
            met =>
            {
                if (!TutorialHideCtrlValue)
                {
                    arrived(met);
                    return;
                }

                TutorialHideCtrlValue = false;
                TutorialNextCallBack?.Invoke(null);
            },
            dir,
            toTrigger);
        if (begins == true) shownOnArrival = shown;
    }

    private void Arrive(VoTrigger trigger)
    {
        arrivedAt = Stage.Current.Frame;
        LeaveTalk();
        Tell(DecodePanelMessage.CloseMonolog);
        Tell(DecodePanelMessage.HideApGuide);
        var item = broughtItem;
        broughtItem = null;
        if (HearAgain(trigger)) return;
        ctrlContent.Active = true;
        Tell(DecodePanelMessage.CtrlContentFade, true);
        if (trigger.focusTrigger is { focusKey: { } key }) CheckFocus(trigger, key);
        triggerEvent = true;
        var here = curSceneContent;
        // It may have found another place on the way.
        metNow = trigger;
        if (item is null || !CurLevelSaveData.PckItemList.Contains(item)) trigger.CheckAction_OnTargetMoveCompleted();
        else if (IsSeen(trigger.focusTrigger)) Give(trigger, item);
        metNow = null;
        // Behind a door the hint has begun anew.
        if (curSceneContent == here) hints.Arrived();
    }

    /// <summary>Whether the close-up is open, and no paper lies over it.</summary>
    private bool IsSeen(VoTrigger? view) => curFocusKey is not null && view?.Object.ActiveInTree == true;

    /// <summary>Opens a close-up, once it is paid for where it costs anything.</summary>
    private void CheckFocus(VoTrigger trigger, string key)
    {
        var list = CurLevelCommand.LevelListData;
        if (ABTestManager.LooksCost) ShowFocusMark(trigger);
        // Nobody pays before it was explained.
        var free = CurLevelCommand.curLvConfigAsset.key switch
        {
            TutorialManager.TUT_1_LEVEL => true,
            TutorialManager.TUT_2_LEVEL => !TutorialManager.TutorialData.decodeLevel_tips,
            _ => false,
        };
        if (free) list.AddUnlockFocus(key);
        if (ABTestManager.LooksCost && !list.FocusUnlock(key))
        {
            Tell(DecodePanelMessage.ApGuide, (Action)(() => ShowFocus(key)));
            return;
        }

        ShowFocus(key);
    }

    private void ShowFocus(string key)
    {
        curFocusKey = key;
        CurLevelCommand.LevelListData.AddUnlockFocus(key);
        TriggerCtrl!.ShowFocus(key);
        hints.FocusOpened();
    }

    private void HideLastFocus()
    {
        if ((curFocusKey ?? coveredFocusKey) is { } key) TriggerCtrl!.HideFocus(key);
        curFocusKey = coveredFocusKey = null;
    }
}
