using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Storage;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Talk;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Play;

/// <summary>The ways that every walk through a case takes: into it, back into it, and past what it shows for a find.</summary>
public sealed partial class Player
{
    private const string Lessons = "TutorialData";

    /// <summary>Somebody who has had the first lessons.</summary>
    private const string LessonsDone = """{"decodeLevel_1": true, "hotel_enter": true, "decode_Open": true}""";

    /// <summary>So long one reads before one taps for more.</summary>
    private const int ReadingFrames = 120;

    private const float TurnRadius = 120;
    private const float DegreesPerFrame = 6;

    private string? playedCase;

    /// <summary>Starts the game, if need be, and opens a case as far as its first tap.</summary>
    private void Enter(string key)
    {
        if (running is null) KnowLessons();
        Until("decodeBtn", 12);
        // The gift of the day would open over the case.
        TutorialManager.PopDaily = true;
        Host.Tap(Place("decodeBtn"));
        Host.Advance(1);
        CaseDoor.Open(playedCase = key);
        Host.Advance(3);
        // What the case is about covers it until it is tapped away.
        for (var taps = 0; taps < 4 && (Find(UICommon.DECODE_TARGET_DETAIL_PANEL) ?? Find(UICommon.MULTI_TARGET_DETAIL_PANEL)) is not null; taps++)
        {
            Host.Tap(new(Stage.Width / 2, 60));
            Host.Advance(1);
        }

        Host.Advance(1);
    }

    /// <summary>Closes the game in the midst of a case, and goes on there.</summary>
    private void Reenter(double secondsClosed)
    {
        if (playedCase is null) throw new PlayFailure("no case was entered before.");
        Restart(secondsClosed);
        Enter(playedCase);
    }

    /// <summary>Waits for an item to lie in the bag, or for a clue to be shown, and puts its picture away.</summary>
    private void Found(string tag)
    {
        if (!tag.StartsWith("c_", StringComparison.Ordinal))
        {
            Until($"{tag}(Clone)");
            Host.Advance(1);
            return;
        }

        Until("CluePanel");
        if (!Host.Stage.Root.AllBelow<VoTrigger>(includeInactive: true).Exists(trigger => trigger.found && trigger.itemTag == tag)) throw new PlayFailure("another clue was found.");
        Host.Advance(1);
        Host.Tap(Place("CluePanel/closeBtn"));
        Until("!CluePanel");
        Host.Advance(1);
    }

    /// <summary>Reads the conversation in which these words are said to its end, at a reader's pace.</summary>
    private void Hear(string words, double seconds)
    {
        DialogCtrl? Talk() => Host.Stage.Root.AllBelow<DialogCtrl>().FirstOrDefault();
        WaitUntil(() => Talk() is { } talk && Reads(talk.Object, words), seconds);
        while (Talk() is { IsOver: false } talk)
        {
            for (var frames = ReadingFrames; frames > 0 && !talk.IsOver; frames--) Host.Step();
            LookAtTexts();
            // A tap after the last words would hurry what follows, but only in languages in which they are short.
            if (!talk.IsOver) Host.Tap(talk.Rect.WorldPosition);
        }
    }

    /// <summary>Lets a finger go round something, clockwise, as one does with a crank.</summary>
    internal void Turn(Vector2 middle, float degrees)
    {
        Vector2 Place(float angle) => middle + (TurnRadius * new Vector2(MathF.Sin(float.DegreesToRadians(angle)), MathF.Cos(float.DegreesToRadians(angle))));
        Host.Press(Place(0));
        for (var angle = DegreesPerFrame; angle < MathF.Abs(degrees); angle += DegreesPerFrame) Host.Move(Place(MathF.CopySign(angle, degrees)));
        Host.Move(Place(degrees));
        Host.Lift(Place(degrees));
    }

    private void KnowLessons()
    {
        using var store = new KeyValueStore(dataFolder);
        if (!store.Has(Lessons)) store.SetString(Lessons, LessonsDone);
    }
}
