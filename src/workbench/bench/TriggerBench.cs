/*
 * Measures what waiting triggers cost in each step, in time and in memory. Run puts 300 triggers
 * into the scene of a host whose start does nothing, and updates them directly, without stepping
 * the host. Each has 5 clauses with one event for each of the 7 awaited types, 10,500 events in
 * all. Nothing may fire during the rounds, or the figures would no longer be those of waiting.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Workbench.Bench;

/// <summary>The triggers of a large case scene that all wait for something.</summary>
public static class TriggerBench
{
    private const int Triggers = 300;
    private const int Clauses = 5;
    private const int Frames = 200;
    private const int Rounds = 20;

    private static readonly ActionType[] Awaited =
        [ActionType.None, ActionType.Click, ActionType.WaitTime, ActionType.MultiPress, ActionType.Rotate, ActionType.Erasure, ActionType.Gyroscope];

    /// <summary>What was measured and what it may be at most.</summary>
    public static IReadOnlyList<(string Name, double Value, double Goal)> Run()
    {
        using var data = new TemporaryFolder();
        using var host = new HeadlessHost(new GameSetup { Start = () => { }, DataFolder = data.Path });
        var triggers = new VoTrigger[Triggers];
        // In the first pass triggers[0] is still null, so the first trigger watches itself; all
        // later ones watch the first.
        for (var i = 0; i < triggers.Length; i++) triggers[i] = MakeTrigger(host.Stage.Root, triggers[0]);

        var (best, bytes) = (double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var frame = 0; frame < Frames; frame++) Step(triggers);
            // The time is for one step, while the bytes below are for all 200 steps of a round.
            // Taking the least of 20 rounds drops what happens just once, such as compiling or
            // filling a cache.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
            bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - allocated);
        }

        return
        [
            ($"triggers: milliseconds for a step of {Triggers} with {Clauses} clauses each", best, 1),
            ($"triggers: bytes left behind in {Frames} steps while nothing fires", bytes, 0),
        ];
    }

    private static void Step(VoTrigger[] triggers)
    {
        foreach (var trigger in triggers)
        {
            // OnUpdate is called by hand here, so the test for an active object has to be made
            // here too.
            if (trigger.Object.ActiveInTree) trigger.OnUpdate(shake: false);
        }
    }

    private static VoTrigger MakeTrigger(SceneObject scene, VoTrigger? watched)
    {
        var trigger = new SceneObject("trigger", scene).Add<VoTrigger>();
        // The events are created anew for each clause, so no two clauses share an event's state.
        for (var i = 0; i < Clauses; i++) trigger.clauses.Add(new Clause { events = [.. Awaited.Select(type => MakeEvent(type, watched ?? trigger))] });
        return trigger;
    }

    /// <summary>
    /// The wait is as long as a float can hold, so it doesn't run out during the rounds. The second
    /// condition asks for state 1 of the watched trigger, which makes the check look at another
    /// object.
    /// </summary>
    private static VoEvent MakeEvent(ActionType type, VoTrigger watched) => new()
    {
        actionType = type,
        waitTime = float.MaxValue,
        conditions =
        [
            new ConditionTrigger { conditionType = ConditionType.DurationTime },
            new ConditionTrigger
            {
                conditionType = ConditionType.StateCheck,
                stateCheckTriggers = [new StateCheckTrigger { stateTriggers = [new StateTrigger { target = watched, stateValue = 1 }] }],
            },
        ],
    };
}
