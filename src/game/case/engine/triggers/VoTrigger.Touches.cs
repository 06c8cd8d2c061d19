using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Gestures;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers;

public sealed partial class VoTrigger : IItemTarget
{
    VoTrigger IItemTarget.Taker => this;

    private readonly ClickCounter clicks = new();
    internal readonly DragFollower follower = new();

    /// <summary>
    /// Whether a finger that moves does something of its own here. Everything else opens and is taken by a pull as by a tap.
    /// </summary>
    public bool KnowsPulls => CurrentClause?.events.Exists(item => item.actionType is ActionType.PressDown or ActionType.PressUp
        or ActionType.BeginDrag or ActionType.Drag or ActionType.EndDrag or ActionType.MultiSlide or ActionType.Rotate or ActionType.Erasure) == true;

    /// <param name="offset">The way from press to release.</param>
    internal bool KnowsSlide(Vector2 offset) => CurrentClause?.events.Exists(item => item.actionType == ActionType.Slide && Slides(item, offset)) == true;

    /// <summary>Whether a finger drags it about, with all that lies on it.</summary>
    internal bool IsDragged => CurrentClause?.First(ActionType.BeginDrag) is not null;

    internal bool IsRubbed => CurrentClause?.First(ActionType.Erasure) is not null;

    /// <summary>Whether a finger that was set down here is still down.</summary>
    internal bool IsPressed { get; private set; }

    public void CheckAction_PressDown()
    {
        IsPressed = true;
        rubbing.Begin();
        FireFirst(ActionType.PressDown, FireRule.NotFailed);
    }

    public void CheckAction_PressUp()
    {
        LetGo();
        FireFirst(ActionType.PressUp, FireRule.NotFailed);
    }

    internal void LetGo() => IsPressed = false;

    /// <summary>Tapped, or pulled where a pull means nothing else.</summary>
    public void CheckAction_Click()
    {
        if (IsUnfoundItem)
        {
            CallCollectPckItem();
            return;
        }

        if (CurrentClause is not { } clause || clause.First(ActionType.Click) is not { } item) return;
        if (item.clickSoundClip is { } sound) window?.PlaySound(sound, false, 1);
        if (clicks.Complete(item)) Fire(clause, item, FireRule.NotFailed);
    }

    /// <param name="offset">The way from press to release.</param>
    public void CheckAction_Slide(Vector2 offset)
    {
        if (CurrentClause is not { } clause) return;
        foreach (var item in clause.events)
        {
            if (item.actionType == ActionType.Slide && Slides(item, offset)) Fire(clause, item, FireRule.NotFailed);
        }
    }

    public void CheckAction_BeginDrag()
    {
        ClearConditionTimer();
        FireFirst(ActionType.BeginDrag, FireRule.NotFailed);
    }

    public void OnDrag(Vector2 screenPos)
    {
        if (CurrentClause is null) return;
        follower.Follow(screenPos);
        if (IsPressed) FireFirst(ActionType.Drag, FireRule.SuccessOrStay);
    }

    public void CheckAction_EndDrag() => FireFirst(ActionType.EndDrag, FireRule.NotFailed);

    /// <inheritdoc cref="DragFollower.Add"/>
    internal void AddToDragList(VoTrigger? item, float limitX, float limitY, bool moveScene) =>
        follower.Add(item, new Vector2(limitX, limitY), moveScene);

    internal void RemoveDragList(VoTrigger? item) => follower.Remove(item);

    /// <summary>Lets the clause's holding time count from now on, where it is to count from the touch.</summary>
    internal void ClearConditionTimer()
    {
        if (CurrentClause?.First(ActionType.MultiPress) is not { } item) return;
        foreach (var condition in item.conditions)
        {
            if (condition is { conditionType: ConditionType.DurationTime, perspective: true }) conditionTimer = 0;
        }
    }

    private static bool Slides(VoEvent item, Vector2 offset) => item.slideDir switch
    {
        Direction.Left => offset.X < -item.slideDis,
        Direction.Right => offset.X > item.slideDis,
        Direction.Up => offset.Y > item.slideDis,
        Direction.Down => offset.Y < -item.slideDis,
        Direction.None => offset.Length() > item.slideDis,
        _ => false,
    };
}
