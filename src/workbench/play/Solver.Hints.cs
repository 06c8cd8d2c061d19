using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Frame.Wallet;

namespace BrassKey.Workbench.Play;

/// <content>What she does when she doesn't know how to go on.</content>
internal sealed partial class Solver
{
    /// <summary>So many hints in a row that change nothing are of no use.</summary>
    private const int UselessHints = 3;

    private const int MostHints = 20;
    private const int StepsOfHint = 4;

    /// <summary>Touches that find the way for two knobs of a few places each.</summary>
    private const int MostTries = 60;

    /// <summary>Seconds for which an ending stands still at most.</summary>
    private const int LongestQuiet = 20;
    private const int LongestEnd = 90;

    private const float Stroke = 160;

    private static readonly Vector2[] Strokes = [new(0, Stroke), new(0, -Stroke), new(Stroke, 0), new(-Stroke, 0)];

    /// <summary>What the last hint led to.</summary>
    private VoTrigger? pointedBefore;

    private TipTextCtrl? HintBox => Reach.All<TipTextCtrl>().FirstOrDefault();

    private bool SeesHint => HintBox is not null || Pointed() is not null;

    private void FollowHints()
    {
        for (var (hints, useless) = (0, 0); hints < MostHints && useless < UselessHints && !IsOver; hints++)
        {
            var before = State();
            Free();
            TakeHint();
            useless = before == State() ? useless + 1 : 0;
        }
    }

    /// <exception cref="PlayFailure">There is none.</exception>
    private void TakeHint()
    {
        if (!AskForHint())
        {
            EndWithoutHint();
            return;
        }

        for (var seen = 0; seen < StepsOfHint && SeesHint; seen++)
        {
            // It says "Skip it" where there is a riddle.
            if (HintBox is { } box) Answer(box, "okBtn");
            Host.Advance(1);
            if (Pointed() is { } thing)
            {
                if (thing == pointedBefore) Fiddle(thing);
                else Use(thing, () => Pointed() != thing);
                pointedBefore = thing;
            }

            Free();
        }
    }

    private void Answer(TipTextCtrl box, string button) => Host.Tap(Reach.MiddleOf(box.Object.AllBelow<Button>().Find(answer => answer.Object.Name == button)!.Rect));

    /// <summary>Touches what lies beside a thing in its close-up, as one does with the knobs of a lock that has few of them.</summary>
    private void Fiddle(VoTrigger thing)
    {
        if (ViewOf(thing.Object) is not { } view) return;
        hand.Note($"fiddle at {view.Object.Name}");
        for (var tries = 0; tries < MostTries && view.Object.ActiveInTree; tries++)
        {
            var parts = view.Object.AllBelow<VoTrigger>().Where(Reach.CanTouch).ToList();
            if (parts.Count == 0) return;
            Host.Tap(Reach.MiddleOf(parts[hand.Dice.Next(parts.Count)].Rect));
            Host.Advance(0.4);
        }
    }

    /// <summary>Asks more than once: what was just being done may have been the answer.</summary>
    private bool AskForHint()
    {
        for (var tries = 0; tries < 3; tries++)
        {
            if (IsOver) return true;
            if (PropertyManager.UserGetTips() == 0) PropertyManager.UserAddTips(5, true);
            Tap("tipBtn");
            Host.Advance(0.5);
            if (SeesHint) return true;
            Host.Advance(2);
            Free();
        }

        return false;
    }

    /// <summary>Whoever has done all only has to listen to the end.</summary>
    private void EndWithoutHint()
    {
        var (quiet, before) = (0, State());
        for (var seconds = 0; seconds < LongestEnd && quiet < LongestQuiet && !IsOver; seconds++, quiet++)
        {
            Host.Advance(1);
            Free();
            if (before == State()) continue;
            (quiet, before) = (0, State());
        }

        if (!IsOver) throw new PlayFailure("no hint is left, but something is still to be done.");
    }

    /// <summary>What an arrow points at, rather in the close-up than in the room, else who has something to say.</summary>
    private VoTrigger? Pointed() =>
        (from arrow in Reach.All<TipArrowCtrl>()
         from sibling in arrow.Object.Parent!.Children
         let trigger = sibling.Get<VoTrigger>()
         where trigger is not null && Vector2.Distance(trigger.Rect.LocalPosition + trigger.tipOffSet, arrow.Rect.LocalPosition) < 1
         orderby ViewOf(trigger.Object) is null
         select trigger).FirstOrDefault() ?? Reach.All<DialogMarkCtrl>().FirstOrDefault()?.Speaker;

    /// <summary>Tries everything with something until it has served.</summary>
    private void Use(VoTrigger thing, Func<bool> isDone)
    {
        hand.Note($"use {thing.Object.Name}");
        var place = Reach.MiddleOf(thing.Rect);
        Host.Tap(place);
        Arrive();
        foreach (var tag in Reach.All<PckGridOption>().Select(cell => cell.Value).Where(tag => tag?.StartsWith("p_", StringComparison.Ordinal) == true).ToList())
        {
            if (isDone()) return;
            Free();
            if (thing.Gone() || IsWon) return;
            if (Reach.All<PckGridOption>().Find(cell => cell.Value == tag) is not { } cell) continue;
            Host.Drag(Reach.MiddleOf(cell.Rect), Reach.MiddleOf(thing.Rect));
            Arrive();
        }

        foreach (var stroke in Strokes)
        {
            if (isDone()) return;
            Host.Drag(place, place + stroke);
            Host.Advance(0.5);
        }
    }

    private void TouchAll()
    {
        foreach (var place in Reach.All<VoTrigger>().Where(trigger => trigger.sceneTrigger).ToList())
        {
            Free();
            if (place.Gone() || !place.Object.ActiveInTree || IsOver) continue;
            UseOnce(place);
            Free();
            foreach (var thing in Reach.All<VoTrigger>().Where(trigger => ViewOf(trigger.Object) is not null).ToList())
            {
                if (!thing.Gone() && thing.Object.ActiveInTree && Reach.CanTouch(thing)) UseOnce(thing);
                if (IsOver) return;
            }
        }
    }

    private void UseOnce(VoTrigger thing)
    {
        var before = State();
        Use(thing, () => before != State());
    }

    private Button? Button(string name) => Reach.All<Button>().Find(button => button.Object.Name == name && Reach.CanTouch(button));

    /// <summary>All that a player could have changed.</summary>
    private int State()
    {
        var state = default(HashCode);
        foreach (var trigger in Host.Stage.Root.AllBelow<VoTrigger>(includeInactive: true))
        {
            state.Add(trigger.Object.Active);
            state.Add(trigger.stateValue);
            state.Add(trigger.found);
        }

        return state.ToHashCode();
    }
}
