using System.Text.Json;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Scripts.Talk;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Play;

/// <summary>
/// A patient player who wants to win a case, whatever has happened in it: by the steps that she knows, by hints where these don't help,
/// and by trying what can be touched.
/// </summary>
internal sealed partial class Solver(Player player, Wanderer hand, string key, IReadOnlyList<JsonElement> steps)
{
    private const int Rounds = 3;

    /// <summary>Seconds in which something happens that is to happen.</summary>
    private const double Glance = 3;

    private static readonly string[] WaysBack = ["continueBtn", "closeBtn", "cancelBtn", "obtainBtn", "okBtn", "backBtn", "listBtn", "replayBtn"];

    /// <summary>Some want to know everything before they try it.</summary>
    private readonly bool asksFirst = hand.Dice.Next(2) == 0;

    public static bool IsInCase => Panels.CheckPanelShow(UICommon.DECODE_PANEL) || Panels.CheckPanelShow(UICommon.TAVG_PANEL);

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private DrivenHost Host => player.Host;

    /// <summary>The game may have been closed and opened since the last time.</summary>
    private Reach Reach => new(Host);

    /// <summary>Nothing is left to be searched.</summary>
    private bool IsOver => IsWon || IsThinking;

    private bool IsOnHerWay => Reach.All<DecodeCtrl>().FirstOrDefault() is { IsOnHerWay: true };

    private bool IsWon => LevelManager.Instance.GetLevelData(key) is { success: true } || Panels.CheckPanelShow(UICommon.WIN_PANEL);

    /// <exception cref="PlayFailure">It can't be won any more.</exception>
    public void Win()
    {
        for (var round = 0; round < Rounds && !IsWon; round++)
        {
            hand.Note($"round {round + 1}");
            Free();
            if (Panels.CheckPanelShow(UICommon.TAVG_PANEL)) WriteBack();
            else if (IsThinking) Accuse();
            else Search();
        }

        if (!IsWon) throw new PlayFailure($"{key} can't be won any more.");
    }

    private void Search()
    {
        if (asksFirst) FollowHints();
        FollowWalk(skipsDone: false);
        for (var tries = 0; tries < 2; tries++)
        {
            FollowHints();
            FollowWalk(skipsDone: true);
        }

        TouchAll();
        if (IsThinking) Accuse();
    }

    /// <param name="skipsDone">Whether to leave out what has led to its aim already, and might undo it.</param>
    private void FollowWalk(bool skipsDone)
    {
        player.Patience = skipsDone ? Player.UsualPatience : Glance;
        for (var number = 0; number < steps.Count && !IsOver; number++)
        {
            if (skipsDone && IsDeed(steps[number]) && Aim(number) is { } aim && player.Find(aim.Name) is not null) number = aim.Step;
            else Follow(steps[number]);
        }
    }

    private static bool IsDeed(JsonElement step) => step.EnumerateObject().First().Name is "tap" or "drag" or "turn" or "hold";

    /// <summary>What the walk-through waits for after some deeds, and where.</summary>
    private (string Name, int Step)? Aim(int number)
    {
        for (; number < steps.Count; number++)
        {
            if (steps[number].TryGetProperty("found", out var item)) return ($"{item.GetString()}(Clone)", number);
            if (steps[number].TryGetProperty("until", out var sight)) return sight.ValueKind == JsonValueKind.String ? (sight.GetString()!, number) : null;
        }

        return null;
    }

    /// <summary>Does a step of the walk-through, if there is still anything to do.</summary>
    private void Follow(JsonElement step)
    {
        if (IsDeed(step) ? !Prepare(step) : step.EnumerateObject().First().Name is not ("until" or "found" or "hear" or "upright" or "wait" or "again")) return;
        hand.Note($"> {step.GetRawText()}");
        try
        {
            player.Run(step);
        }
        catch (PlayFailure failure) when (!player.HasComplained)
        {
            // It has become needless, or is to be done in another way now.
            hand.Note($"  {failure.Message}");
        }

        WaitFor(() => !IsOnHerWay);
    }

    /// <summary>Brings what a deed needs within reach, first where it leads to.</summary>
    private bool Prepare(JsonElement deed)
    {
        var thing = deed.EnumerateObject().First();
        return (!deed.TryGetProperty("to", out var aim) || IsReady(aim, isPulled: false)) && IsReady(thing.Value, isPulled: thing.Name == "drag");

        bool IsReady(JsonElement place, bool isPulled) => place.ValueKind != JsonValueKind.String || Approach(place.GetString()!, isPulled);
    }

    /// <summary>Goes where something can be touched.</summary>
    private bool Approach(string name, bool isPulled)
    {
        if (player.Find(name) is null)
        {
            if (Host.Stage.Root.AllBelow<VoTrigger>(includeInactive: true).Find(trigger => trigger.Object.Name == name && trigger.Object.Active) is not { } hidden) return false;
            Free();
            if (!hidden.Gone()) Open(hidden.Object);
        }

        if (player.Find(name) is not { } thing) return false;
        if (IsAtHand(thing)) return true;
        Free();
        WaitFor(() => IsAtHand(thing));
        if (IsWon) return false;
        if (isPulled && !thing.IsDestroyed && IsLost(thing)) throw new PlayFailure($"{name} has left its picture, and no finger reaches it any more.");
        return !thing.IsDestroyed && thing.ActiveInTree;
    }

    /// <summary>Whether a finger meets it, or what it lies on where it takes none itself.</summary>
    private bool IsAtHand(SceneObject thing) => Reach.CanTouch(thing) || (thing.Parent is { } holder && Reach.At(Reach.MiddleOf(thing.Rect)) == holder);

    /// <summary>Goes to the room or opens the close-up in which something is, if nothing else hides it.</summary>
    private void Open(SceneObject thing)
    {
        if (Reach.All<DecodeCtrl>().FirstOrDefault()?.GetSceneContent().Object is not { } scene) return;
        var hidden = thing;
        while (hidden.Parent is { ActiveInTree: false } parent) hidden = parent;
        if (hidden.Parent == scene) GoTo(hidden);
        else if (hidden.Get<VoTrigger>() is { focus: true } view) Reach.All<VoTrigger>().Exists(place => place.focusTrigger == view && Reach.Touch(place));
        WaitFor(() => thing.IsDestroyed || thing.ActiveInTree);
    }

    private void GoTo(SceneObject room)
    {
        if (!Tap("mapBtn"))
        {
            Reach.All<VoTrigger>().Exists(door => LeadsTo(door, room.SiblingIndex) && Reach.Touch(door));
            return;
        }

        Host.Advance(1);
        Reach.All<SubLevelOption>().Exists(option => option.Object.Name == $"room{room.SiblingIndex}" && Reach.Touch(option));
    }

    private static bool LeadsTo(VoTrigger door, int room) => door.clauses.SelectMany(clause => clause.events).SelectMany(item => item.results)
        .Any(result => result.resultType == ResultType.SwitchLevels && result.switchLevelID == room);

    /// <summary>Whether something was pulled out of its close-up, to where a finger only meets something else.</summary>
    private bool IsLost(SceneObject thing) =>
        thing.ActiveInTree && thing.Get<VoTrigger>() is { KnowsPulls: true } && ViewOf(thing) is { } view
        && !Reach.Meets(Reach.MiddleOf(thing.Rect), view.Object);

    /// <summary>The close-up in which something lies.</summary>
    private static VoTrigger? ViewOf(SceneObject thing)
    {
        for (var item = thing; item is not null; item = item.Parent)
        {
            if (item.Get<VoTrigger>() is { focus: true } view) return view;
        }

        return null;
    }

    private void WaitFor(Func<bool> holds)
    {
        for (var frames = player.Patience * 60; frames > 0 && !holds(); frames--) Host.Step();
    }

    /// <summary>Waits until she stands where she was sent.</summary>
    private void Arrive()
    {
        Host.Advance(0.4);
        WaitFor(() => !IsOnHerWay);
        Host.Advance(0.6);
    }

    /// <summary>Opens the case again, and puts away whatever lies over it.</summary>
    private void Free()
    {
        for (var tries = 0; tries < 80 && !IsWon; tries++)
        {
            if (Panels.CheckPanelShow(UICommon.LOADING_PANEL)) Host.Advance(0.5);
            else if (!IsInCase) GoIn();
            else if (Reach.All<TutorialPanel>().FirstOrDefault()?.hollowMask is { Object.ActiveInTree: true, targetRect: { } target } && Reach.CanTouch(target.Object)) Host.Tap(Reach.MiddleOf(target));
            else if (IsQuestion(Top)) return;
            else if (Top is not null) GoBack(tries);
            else if (HintBox is { } hint) Answer(hint, "closeBtn");
            else if (Reach.All<DialogCtrl>().FirstOrDefault() is { IsOver: false } talk) Host.Tap(talk.Rect.WorldPosition);
            else return;
            Host.Advance(0.5);
        }
    }

    private void GoBack(int tries)
    {
        var button = WaysBack.SelectMany(name => Top?.Object.AllBelow<Button>().Where(button => button.Object.Name == name) ?? []).FirstOrDefault(Reach.CanTouch);
        if (button is null || tries % 3 == 2) Host.Back();
        else Reach.Touch(button);
    }

    /// <summary>Whoever has lost it waits until it opens again.</summary>
    public void GoIn()
    {
        for (var tries = 0; tries == 0 || LevelManager.Instance.MaxLevel == 0; tries++)
        {
            if (tries > 9) throw new PlayFailure("the list of cases doesn't open.");
            new RestCheck(hand).GoHome();
            // The hotel's shelves may cover the way there.
            if (!Tap("decodeBtn")) Host.Back();
            Host.Advance(1);
        }

        if (LevelManager.Instance.GetLevelData(key) is { status: LevelStatus.freeze } lost)
        {
            hand.Rest(Math.Max(0, lost.FreezeLeft().TotalSeconds) + 1);
            LevelManager.Instance.Thaw(lost);
        }

        CaseDoor.Open(key);
        Host.Advance(1);
    }
}
