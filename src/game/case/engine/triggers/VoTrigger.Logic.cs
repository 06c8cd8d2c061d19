using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Engine.Triggers.Results;

namespace BrassKey.Game.Case.Engine.Triggers;

public sealed partial class VoTrigger
{
    /// <summary>Seconds that the clause's timed conditions have seen; every change of clause starts it anew.</summary>
    internal float conditionTimer;

    /// <summary>The same, but running until a result resets it.</summary>
    internal float conditionTimerPro;

    private bool tempReturnPckItem;

    /// <summary>Null once the trigger has done its part.</summary>
    internal Clause? CurrentClause => (uint)curentLogicID < (uint)clauses.Count ? clauses[curentLogicID] : null;

    /// <summary>Whether the case is won here as soon as some time has passed.</summary>
    internal bool WinsByWaiting => CurrentClause?.First(ActionType.WaitTime) is { conditions.Count: 0 } wait && wait.results.Exists(IsWin);

    /// <summary>All conversations that can begin here.</summary>
    internal IEnumerable<DialogAsset> Talks =>
        clauses.SelectMany(clause => clause.events).SelectMany(item => item.AllResults).Select(result => result.dialogAsset).OfType<DialogAsset>();

    /// <summary>All that gestures on the object drive, clause by clause.</summary>
    internal IEnumerable<AdditionAction> AllAdditions => clauses.SelectMany(clause => clause.events).SelectMany(item => item.additionActions);

    /// <summary>Ties the trigger to its panel, before anything can happen to it.</summary>
    public void SetWindow(IVoTriggerAdapter window, DecodeLevelBase? levelBase)
    {
        this.window = window;
        foreach (var result in clauses.SelectMany(clause => clause.events).SelectMany(item => item.AllResults)) result.SpawnAction(levelBase);
    }

    /// <param name="value">The clause to go to; 0 goes to the next one.</param>
    public void ChangeLogicID(int value)
    {
        curentLogicID = value > 0 ? value : curentLogicID + 1;
        if (value <= 0 && loopLogic && curentLogicID >= clauses.Count) curentLogicID = 0;
        conditionTimer = 0;
    }

    public void CheckAction_OnSceneStart() => FireFirst(ActionType.SceneStart, FireRule.Success);

    /// <summary>The player did nothing for a while.</summary>
    public void CheckAction_OnTriggerEventTimeOut() => FireFirst(ActionType.TriggerEventTimeOut, FireRule.Success);

    public void CheckAction_OnOperateReset() => FireFirst(ActionType.OperateReset, FireRule.Success);

    public void CheckAction_OnFocusShow() => FireFirst(ActionType.OnFocusShow, FireRule.Success);

    public void CheckAction_OnFocusHide() => FireFirst(ActionType.OnFocusHide, FireRule.Success);

    public void CheckAction_OnDialogFocusChanged() => FireFirst(ActionType.Dialog_FocusChanged, FireRule.Success);

    public void CheckAction_OnDialogEffectEnd(string key)
    {
        if (!string.IsNullOrEmpty(key)) FireFirst(ActionType.Dialog_EffectCall, FireRule.Success, item => item.dialogAssetKey == key);
    }

    public void CheckAction_OnHintSkip(string hintID) => FireFirst(ActionType.OnHintSkip, FireRule.Success, item => item.tarHintID == hintID);

    public void CheckAction_OnSuspectCollect() => FireFirst(ActionType.OnSuspectCollect, FireRule.Success);

    public void CheckAction_OnPlayerComeIn() => FireFirst(ActionType.PlayerComeIn, FireRule.Success);

    /// <summary>The detective has walked here because the player tapped this object.</summary>
    public void CheckAction_OnTargetMoveCompleted() => FireFirst(ActionType.OnTargetMoveCompleted, FireRule.Success);

    /// <summary>The player drops an item from the inventory here.</summary>
    /// <returns>Whether the item is used up.</returns>
    public bool CheckAction_PckItem(string tag)
    {
        tempReturnPckItem = false;
        if (CurrentClause is not { } clause) return false;
        foreach (var item in clause.events)
        {
            if (!Takes(item, tag)) continue;
            var firing = Fire(clause, item, FireRule.NotFailed);
            if (firing != Firing.Nothing) return firing == Firing.Fired && !tempReturnPckItem;
        }

        return false;
    }

    /// <summary>Whether anything happens when the item is dropped here.</summary>
    internal bool Answers(string tag) => AnswerTo(tag) is not null;

    /// <summary>Whether the item is to be carried here before it is given.</summary>
    internal bool TakesFromNear(string tag) => AnswerTo(tag) is { fromNear: true };

    /// <summary>Whether the case is won here once a conversation has ended.</summary>
    internal bool WinsAfter(string talk)
    {
        if (CurrentClause is not { } clause) return false;
        foreach (var item in clause.events)
        {
            if (item.actionType == ActionType.Dialog_EffectCall && item.dialogAssetKey == talk)
                return item.conditions.Count == 0 && item.results.Exists(result => IsWin(result) || result.showItems.Exists(shown => shown.WinsByWaiting));
        }

        return false;
    }

    /// <summary>The item that is being dropped goes back to the inventory.</summary>
    internal void ReturnPckItem() => tempReturnPckItem = true;

    /// <summary>Lets an event's results run and the logic move on, if its conditions allow it.</summary>
    internal Firing Fire(Clause clause, VoEvent item, FireRule rule)
    {
        var state = ConditionCheck.Run(this, item, out var vice);
        if (state == ConditionState.Success || (state == ConditionState.Runing && rule == FireRule.NotFailed))
        {
            if (vice is not null) TriggerResultHandle(vice);
            TriggerResultHandle(item.results);
            ChangeLogicID(0);
            return Firing.Fired;
        }

        if (state != ConditionState.Fail || !clause.failBreak || rule == FireRule.SuccessOrStay) return Firing.Nothing;
        ChangeLogicID(0);
        return Firing.Broken;
    }

    private VoEvent? AnswerTo(string tag) =>
        CurrentClause?.events.Find(item => Takes(item, tag) && ConditionCheck.Run(this, item, out _) != ConditionState.Fail);

    private static bool Takes(VoEvent item, string tag) => item.actionType == ActionType.PckItem && (item.packItemTag ?? tag) == tag;

    private static bool IsWin(TriggerResult result) => result.resultType == ResultType.LevelCompleted;

    private void FireFirst(ActionType type, FireRule rule)
    {
        if (CurrentClause is { } clause && clause.First(type) is { } item) Fire(clause, item, rule);
    }

    private void FireFirst(ActionType type, FireRule rule, Predicate<VoEvent> fits)
    {
        if (CurrentClause is { } clause && clause.events.Find(item => item.actionType == type && fits(item)) is { } found) Fire(clause, found, rule);
    }

    /// <summary>Tries every such event of the clause, also after one of them has moved the logic on.</summary>
    private void FireAll(ActionType type)
    {
        if (CurrentClause is not { } clause) return;
        foreach (var item in clause.events)
        {
            if (item.actionType == type) Fire(clause, item, FireRule.NotFailed);
        }
    }

    private void TriggerResultHandle(List<TriggerResult> results)
    {
        foreach (var result in results) TriggerResults.Run(this, result);
    }
}
