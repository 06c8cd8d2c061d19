using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>Leads the player through an open hint, step by step, wherever the detective is.</summary>
internal sealed class HintFlow(DecodeCtrl scene, TipAsset? asset, int subScenes, DecodeLevelCommand command, DecodeLevelSaveData record)
{
    /// <summary>The hint is for another sub-scene, so its steps can't be shown yet.</summary>
    private const int Elsewhere = -1;

    /// <summary>How far beyond the scene's edge something still counts as seen.</summary>
    private const float SceneMargin = 50;

    private readonly TipCtrl chooser = MakeChooser(scene, asset, record);

    /// <summary>The hint that is open in each sub-scene.</summary>
    private readonly TipEntityAsset?[] curTipEntities = new TipEntityAsset?[subScenes];
    private TipArrowCtrl? seatArrow;
    private TipArrowCtrl? hlArrow;

    /// <summary>The hint that the arrows belong to.</summary>
    private TipEntityAsset? pointed;
    private int curTipStep;
    private TipType lastTipType;

    /// <summary>Points at a place to go to.</summary>
    private TipArrowCtrl SeatArrow => seatArrow ??= DecodeResources.Create<TipArrowCtrl>(DecodeCommon.ADDRESS_TIPARROWCTRL, scene.Object);

    /// <summary>Points at things in close-ups, and at ways out.</summary>
    private TipArrowCtrl HlArrow => hlArrow ??= DecodeResources.Create<TipArrowCtrl>(DecodeCommon.ADDRESS_TIPARROWCTRL, scene.Object);

    private TipEntityAsset? Current => curTipEntities[scene.curSubIndex];

    private bool Scrolls => asset?.scrollScene == true;

    /// <param name="result">Whether the hint has to be paid for.</param>
    public TipEntityAsset? CheckTip(out bool result)
    {
        result = false;
        if (Current is { } undone && !chooser.IsAvailable(undone)) Close(scene.curSubIndex);
        if (Current is { } open)
        {
            Notice("Hotel_text_hintnotfin");
            curTipStep = FirstStep(open);
            ShowTipByStep(open);
            return null;
        }

        if (chooser.PopTip(scene.curFocusKey, scene.curSubIndex) is not { } next)
        {
            LeadToLastWords();
            return null;
        }

        result = !command.LevelListData.TipsUnlock(next.id);
        if (!result) Notice("Hotel_text_hintbought");
        return next;
    }

    public void OpenTip(TipEntityAsset? hint)
    {
        if (hint is null) return;
        EventManager.HintShow(command.curLvConfigAsset.key, hint.id);
        curTipEntities[hint.sceneID] = hint;
        command.LevelListData.AddUnlockTips(hint.id);
        curTipStep = Elsewhere;
        if (!asset!.multiLevels || hint.sceneID == scene.curSubIndex)
        {
            curTipStep = FirstStep(hint);
            if (IsFocused(hint))
            {
                lastTipType = TipType.seat;
                if (hint.GetFirstSeatInfo() is { } seat) PointInScene(seat.triggerID, SeatArrow);
            }
        }

        ShowTipByStep(hint);
    }

    public void SceneStarted()
    {
        if (Current is not { } hint) return;
        curTipStep = 0;
        ShowTipByStep(hint);
    }

    /// <summary>A close-up was opened.</summary>
    public void FocusOpened()
    {
        if (Current is not { } hint || !IsFocused(hint)) return;
        curTipStep = 1;
        ShowTipByStep(hint);
    }

    /// <summary>The detective stands at something. If it isn't what the hint means, the arrow there stays as a reminder.</summary>
    public void Arrived()
    {
        if (Current is not { } hint || IsFocused(hint)) return;
        if (hint.GetFirstSeatInfo() is { } seat)
        {
            if (lastTipType == TipType.pass && Scrolls && !InScene(seat.triggerID)) PointAtPass(isReached: true);
            else PointInScene(seat.triggerID, SeatArrow);
        }

        SeatArrow.ChangeMark();
    }

    /// <summary>Something was reached that hints lead to.</summary>
    public void Marked(string key)
    {
        for (var i = 0; i < curTipEntities.Length; i++)
        {
            if (curTipEntities[i]?.closeMark == key) Close(i);
        }

        EventManager.HintStep(command.curLvConfigAsset.key, key);
    }

    /// <summary>A step of some hint is done; the open one may go on.</summary>
    public void StepDone()
    {
        if (Current is { } hint) ShowTipByStep(hint);
    }

    /// <summary>The scene was scrolled: another way leads to what is out of sight.</summary>
    public void ChangePassExit(VoTrigger? trigger)
    {
        if (trigger is not null) record.pass_Exit = trigger.id;
        if (Current?.GetFirstSeatInfo() is not { } seat) return;
        if (lastTipType != TipType.pass || !Scrolls || InScene(seat.triggerID)) HlArrow.Hide();
        else PointAtPass(isReached: true);
    }

    private static TipCtrl MakeChooser(DecodeCtrl scene, TipAsset? asset, DecodeLevelSaveData record)
    {
        asset?.RefreshTriggerID(scene.TriggerCtrl!.Triggers);
        return new TipCtrl(record, asset);
    }

    private void Close(int subScene)
    {
        var hint = curTipEntities[subScene];
        curTipEntities[subScene] = null;
        var isHere = subScene == scene.curSubIndex;
        // What a way leads to may be reached behind it: whoever comes back mustn't be sent there again.
        if (isHere || hint == pointed)
        {
            seatArrow?.Hide();
            hlArrow?.Hide();
            lastTipType = TipType.none;
        }

        if (isHere) scene.Tell(DecodePanelMessage.CloseTipText);
    }

    private static void Notice(string text) => UIPanelManager._Instance.ShowTips(I18n.GetText(text), TipsMode.decode);

    private bool IsFocused(TipEntityAsset hint) => (hint.focusKey ?? "") == (scene.curFocusKey ?? "");

    /// <summary>
    /// Whoever has done all and left finds nobody elsewhere: the case ends where its last hint led to. A murder is talked over anywhere.
    /// Who is there only has to hear somebody out.
    /// </summary>
    private void LeadToLastWords()
    {
        var isMurder = command.curLvConfigAsset.clue;
        if (!isMurder && asset is { multiLevels: true, Tips: [.., { closeMark: { } mark } last] } && last.sceneID != scene.curSubIndex && record.TipMarks.Contains(mark))
            PointAtDoor(last);
        else
            scene.NudgeSpeechMarks();
    }

    private int FirstStep(TipEntityAsset hint) => IsFocused(hint) ? hint.tipStep : 0;

    private void ShowTipByStep(TipEntityAsset hint)
    {
        pointed = hint;
        if (curTipStep == Elsewhere)
        {
            PointAtDoor(hint);
            return;
        }

        var index = curTipStep;
        if (record.TipStepMarksWithIDPair.TryGetValue(hint.id, out var done))
        {
            while (done.Contains(index)) index++;
        }

        HideLastTip();
        if (index >= hint.tipInfos.Length) return;
        var step = hint.tipInfos[index];
        lastTipType = step.tipType;
        switch (step.tipType)
        {
            case TipType.seat:
                if (Scrolls && !InScene(step.triggerID)) PointAtPass(isReached: false);
                PointInScene(step.triggerID, SeatArrow);
                break;
            case TipType.highLight:
                scene.TriggerCtrl!.PointInCtrl(step.triggerID, HlArrow);
                break;
            case TipType.text or TipType.skip or TipType.contents:
                scene.Tell(DecodePanelMessage.ShowTipText, hint.id, step);
                // A text doesn't keep the next arrow waiting.
                curTipStep = index + 1;
                ShowTipByStep(hint);
                break;
        }
    }

    private void HideLastTip()
    {
        if (lastTipType == TipType.highLight) HlArrow.Hide();
        else if (lastTipType == TipType.seat) SeatArrow.ChangeMark();
        else if (lastTipType == TipType.pass) HlArrow.ChangeMark();
        lastTipType = TipType.none;
    }

    private void PointAtDoor(TipEntityAsset hint)
    {
        if (scene.GetCurHintExitDoor(asset!, hint) is { } door) record.door_Exit = door.id;
        PointInScene(record.door_Exit, HlArrow);
        lastTipType = TipType.none;
    }

    private void PointAtPass(bool isReached)
    {
        PointInScene(record.pass_Exit, HlArrow);
        lastTipType = TipType.pass;
        if (isReached) HlArrow.ChangeMark();
    }

    private void PointInScene(int triggerID, TipArrowCtrl arrow) => scene.TriggerCtrl!.PointInScene(triggerID, arrow);

    private bool InScene(int triggerID)
    {
        if (scene.GetVoTriggerByID(triggerID) is not { } trigger) return false;
        var area = scene.GetSceneContent();
        var place = Vector2.Abs(area.ToLocal(trigger.Rect.WorldPosition));
        var reach = (area.Size / 2) + new Vector2(SceneMargin);
        return place.X <= reach.X && place.Y <= reach.Y;
    }
}
