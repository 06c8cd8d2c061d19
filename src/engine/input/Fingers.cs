using System.Numerics;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Input;

/// <summary>
/// Turns what the host reports of mouse, fingers and back key into the game's pointer events. Everything is in canvas
/// units. What happened between two frames is told in order, but a move that a newer one follows is left out.
/// </summary>
public sealed partial class Fingers
{
    /// <summary>Units a finger may tremble before it drags.</summary>
    private const float DragThreshold = 10;

    // Clicks that are no further apart belong together, as those of a double click do.
    private const int FramesOfHaste = 30;
    private const float ReachOfHaste = 100;

    /// <summary>Sooner nobody can aim at what has just appeared.</summary>
    private const int FramesToSee = 18;

    /// <summary>What has stood for this long was seen even by somebody who never stopped tapping: she means it by now.</summary>
    private const int FramesToNotice = 180;

    private readonly Queue<Report> reports = new();
    private readonly List<Finger> down = [];
    private readonly List<Touch> touches = [];
    private readonly List<SceneObject> hits = [];
    private bool backReported;
    private bool isTakenAway;
    private bool isChanged;

    /// <summary>What the first of several hasty clicks was meant for. Kept for longer, it would hold a screen that was left.</summary>
    private SceneObject? firstClicked;
    private long firstClick;

    /// <summary>When the first of several hasty taps was pressed. It may have met nothing that takes clicks.</summary>
    private long firstPress;
    private (long Frame, Vector2 Position) lastClick;
    private (long Frame, Vector2 Position) lastPress = (-FramesToSee, default);

    /// <summary>When a screen last opened or closed.</summary>
    private long lastChange;

    public static Fingers Current => GameRun.Current.Get<Fingers>();

    /// <summary>The fingers that are down now, or were lifted in this frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Where the first finger is or was last.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>True in the one frame in which the back key went down.</summary>
    public bool BackPressed { get; private set; }

    /// <summary>Whether the click that is being told follows another one on the same thing, as the second half of a double click does.</summary>
    public bool IsRepeated { get; private set; }

    /// <summary>
    /// Whether something on the screen may want two fingers at once. Everywhere else the one that a right click sets down would
    /// only hold fast what scrolls, and buy what it lies on when it is lifted.
    /// </summary>
    public bool TakesTwo
    {
        get;
        set
        {
            if (field && !value) TakeAway();
            field = value;
        }
    }

    public void ReportDown(int id, Vector2 position) => reports.Enqueue(new Report(id, position, TouchPhase.Began));

    public void ReportMove(int id, Vector2 position) => reports.Enqueue(new Report(id, position, TouchPhase.Moved));

    public void ReportUp(int id, Vector2 position) => reports.Enqueue(new Report(id, position, TouchPhase.Ended));

    /// <summary>The finger is gone, but nobody has lifted it: the window was taken from under it.</summary>
    public void ReportLost(int id, Vector2 position) => reports.Enqueue(new Report(id, position, TouchPhase.Ended, IsLost: true));

    public void ReportBack() => backReported = true;

    /// <summary>Lets all fingers go of what they hold, for something has opened over it. They count again from their next press on.</summary>
    public void TakeAway() => isTakenAway = isChanged = true;

    /// <summary>A screen opens or closes, and hasty clicks on what was there aren't meant for what comes in its place.</summary>
    public void ChangeScreen() => isChanged = true;

    internal void Step(Stage stage)
    {
        BackPressed = backReported;
        backReported = false;
        if (stage.Frame - lastClick.Frame > FramesOfHaste) firstClicked = null;
        if (isChanged) (isChanged, lastChange) = (false, stage.Frame);
        touches.Clear();
        foreach (var finger in down) finger.Delta = Vector2.Zero;
        if (isTakenAway) LetGo(stage);
        while (reports.TryDequeue(out var report))
        {
            if (report.Phase == TouchPhase.Moved && MovesOn(report.Id)) continue;
            if (report.Id == 0) Position = report.Position;
            Take(stage, report);
        }

        Roll(stage);
        // Those that came down in this frame may have moved since.
        touches.RemoveAll(static touch => touch.Phase == TouchPhase.Began);
        foreach (var finger in down)
        {
            var phase = finger.IsNew ? TouchPhase.Began : finger.Delta == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
            touches.Add(new Touch(finger.Event.Id, finger.Event.Position, finger.Delta, phase));
            finger.IsNew = false;
        }

        // Gestures tell the first finger from the second, in the frame of a lift too.
        touches.Sort(static (one, other) => one.Id.CompareTo(other.Id));
    }

    private static void Call(SceneObject? handler, PointerEvent pointer, Action<Component, PointerEvent> call) =>
        handler?.Tell(pointer, call, "Touched");

    /// <summary>The nearest object on the way up that has such a handler.</summary>
    private static SceneObject? HandlerOf<T>(SceneObject? item)
        where T : class
    {
        for (; item is not null; item = item.Parent)
        {
            foreach (var component in item.Components)
            {
                if (component is T && component.Enabled) return item;
            }
        }

        return null;
    }

    /// <summary>A release tells its own last move, so that a frame has one drag event at most.</summary>
    private bool MovesOn(int id) => reports.TryPeek(out var next) && next.Id == id && next.Phase != TouchPhase.Began;

    private void Take(Stage stage, Report report)
    {
        var finger = down.Find(known => known.Event.Id == report.Id);
        switch (report.Phase)
        {
            case TouchPhase.Began:
                // A release that never came, as after a lost focus.
                if (finger is not null) Release(stage, finger, report.Position);
                Press(stage, report);
                break;
            case TouchPhase.Moved when finger is not null:
                Move(stage, finger, report.Position);
                break;
            case TouchPhase.Ended when finger is not null:
                Move(stage, finger, report.Position);
                finger.Event.IsTakenAway = report.IsLost;
                Release(stage, finger, report.Position);
                break;
        }
    }

    private void Press(Stage stage, Report report)
    {
        var top = Top(stage, report.Position);
        var finger = new Finger(new PointerEvent
        {
            Id = report.Id,
            Position = report.Position,
            PressPosition = report.Position,
            Pressed = top,
            Hovered = top,
        });
        down.Add(finger);
        touches.Add(new Touch(report.Id, report.Position, Vector2.Zero, TouchPhase.Began));
        var isSecondTap = stage.Frame - lastPress.Frame <= FramesToSee && Vector2.Distance(report.Position, lastPress.Position) <= ReachOfHaste;
        finger.Event.IsUnseen = isSecondTap && (top?.AppearedAt >= lastPress.Frame || lastChange > lastPress.Frame);
        lastPress = (stage.Frame, report.Position);
        finger.ClickTarget = HandlerOf<IPointerClickHandler>(top);
        finger.PressedScale = finger.ClickTarget?.Rect.Scale ?? Vector2.One;
        finger.PressedAt = stage.Frame;
        finger.TargetAppearedAt = finger.ClickTarget?.AppearedAt ?? 0;
        finger.DragTarget = HandlerOf<IDragHandler>(top);
        var downTarget = HandlerOf<IPointerDownHandler>(top);
        finger.UpTarget = downTarget is not null && downTarget.Get<IPointerUpHandler>() is not null ? downTarget : HandlerOf<IPointerUpHandler>(top);
        Call(downTarget, finger.Event, static (handler, pointer) => (handler as IPointerDownHandler)?.OnPointerDown(pointer));
        if (finger.DragTarget?.Get<IDragHandler>() is { IsRunning: true }) BeginDrag(finger);
    }

    private void Move(Stage stage, Finger finger, Vector2 position)
    {
        var pointer = finger.Event;
        var delta = position - pointer.Position;
        if (delta == Vector2.Zero) return;
        pointer.Delta = delta;
        pointer.Position = position;
        finger.Delta += delta;
        pointer.Hovered = Top(stage, position);
        if (finger.DragTarget is null) return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(position, pointer.PressPosition) < DragThreshold) return;
            BeginDrag(finger);
        }

        Call(finger.DragTarget, pointer, static (handler, moved) => (handler as IDragHandler)?.OnDrag(moved));
    }

    private static void BeginDrag(Finger finger)
    {
        finger.Event.IsDragging = true;
        Call(finger.DragTarget, finger.Event, static (handler, pointer) => (handler as IDragHandler)?.OnBeginDrag(pointer));
    }

    private static void EndDrag(Finger finger)
    {
        Call(finger.DragTarget, finger.Event, static (handler, pointer) => (handler as IDragHandler)?.OnEndDrag(pointer));
        finger.Event.IsDragging = false;
    }

    private void LetGo(Stage stage)
    {
        isTakenAway = false;
        foreach (var finger in down.ToArray())
        {
            finger.Event.IsTakenAway = true;
            Release(stage, finger, finger.Event.Position);
        }
    }

    private void Release(Stage stage, Finger finger, Vector2 position)
    {
        var pointer = finger.Event;
        down.Remove(finger);
        touches.Add(new Touch(pointer.Id, position, finger.Delta, TouchPhase.Ended));
        pointer.Hovered = TopAsPressed(stage, finger, position);
        Call(finger.UpTarget, pointer, static (handler, lifted) => (handler as IPointerUpHandler)?.OnPointerUp(lifted));
        if (pointer is { IsDragging: false, IsTakenAway: false } && HandlerOf<IPointerClickHandler>(pointer.Hovered) == finger.ClickTarget) Click(finger, stage.Frame);
        if (pointer.IsDragging) EndDrag(finger);
    }

    private void Click(Finger finger, long frame)
    {
        var pointer = finger.Event;
        if (frame - lastClick.Frame > FramesOfHaste || Vector2.Distance(pointer.Position, lastClick.Position) > ReachOfHaste)
            (firstClicked, firstPress) = (null, finger.PressedAt);
        lastClick = (frame, pointer.Position);
        if (finger.ClickTarget is not { } target) return;
        IsRepeated = firstClicked == target;
        if (firstClicked is null) (firstClicked, firstClick) = (target, frame);
        // Whoever taps on and on doesn't look at what appears there.
        var isUnseen = firstPress - finger.TargetAppearedAt < FramesToSee && finger.PressedAt - finger.TargetAppearedAt < FramesToNotice;
        var isOther = firstClicked != target;
        var isChange = lastChange > firstClick && frame - lastChange < FramesToNotice;
        pointer.IsHasty = (isOther && frame - firstClick < FramesToNotice) || isChange || isUnseen;
        // A double click that opens something must not close it again, nor the other way round.
        if (isOther && isChange && frame - lastChange <= FramesOfHaste) return;
        Call(target, pointer, static (handler, clicked) => (handler as IPointerClickHandler)?.OnPointerClick(clicked));
    }

    /// <summary>What a finger leaves. A button that gave way under it has not slipped away from it.</summary>
    private SceneObject? TopAsPressed(Stage stage, Finger finger, Vector2 position)
    {
        if (finger.ClickTarget is not { } target) return Top(stage, position);
        var scale = target.Rect.Scale;
        target.Rect.Scale = finger.PressedScale;
        var top = Top(stage, position);
        target.Rect.Scale = scale;
        return top;
    }

    private SceneObject? Top(Stage stage, Vector2 position)
    {
        stage.HitsAt(position, hits, firstOnly: true);
        var top = hits.Count > 0 ? hits[0] : null;
        hits.Clear();
        return top;
    }

    private readonly record struct Report(int Id, Vector2 Position, TouchPhase Phase, bool IsLost = false);

    private sealed class Finger(PointerEvent pointer)
    {
        public PointerEvent Event { get; } = pointer;

        public SceneObject? UpTarget { get; set; }

        public SceneObject? ClickTarget { get; set; }

        /// <summary>The size of what it clicks, before that gave way.</summary>
        public Vector2 PressedScale { get; set; }

        public long PressedAt { get; set; }

        /// <summary>Since when what it clicks was there as it was pressed.</summary>
        public long TargetAppearedAt { get; set; }

        public SceneObject? DragTarget { get; set; }

        /// <summary>The way made in this frame.</summary>
        public Vector2 Delta { get; set; }

        public bool IsNew { get; set; } = true;
    }
}
