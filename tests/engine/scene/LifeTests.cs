/*
 * Checks the order in which scene objects wake, start, update and are destroyed, and how routines
 * and clones behave. Recorder components write down their callbacks and run test code inside
 * Update, while Host.Step moves the game on by whole frames. Each test gets its own TestGame,
 * since xUnit makes a new instance of the class for each and disposes it afterwards.
 */
using BrassKey.Engine.Logging;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests.Scene;

public sealed class LifeTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_an_update_wakes_is_started_and_stepped_in_the_same_frame()
    {
        // The sleeper was added before the waker, so a single pass from front to back would
        // already have gone by it when it wakes.
        var sleeper = new SceneObject("sleeper", game.Root) { Active = false };
        var early = sleeper.Add<Recorder>();
        var waker = new SceneObject("waker", game.Root).Add<Recorder>();
        Recorder? made = null;
        waker.InUpdate = () =>
        {
            sleeper.Active = true;
            // Makes the object once, however often the update runs.
            made ??= new SceneObject("made", game.Root).Add<Recorder>();
        };

        game.Host.Step();

        Assert.Equal(["awake", "start", "update"], early.Calls);
        Assert.Equal(["awake", "start", "update"], made!.Calls);
    }

    [Fact]
    public void Destroyed_objects_are_gone_at_once_and_hear_of_it_at_the_end_of_the_frame()
    {
        var parent = new SceneObject("parent", game.Root);
        var child = new SceneObject("child", parent).Add<Recorder>();
        // Starting at -1 tells "the update never ran" apart from "no destroyed call yet", which is
        // 0.
        var seen = -1;
        new SceneObject("other", game.Root).Add<Recorder>().InUpdate = () =>
        {
            parent.Destroy();
            seen = child.Calls.Count(call => call == "destroyed");
        };

        game.Host.Step();

        Assert.Equal(0, seen);
        Assert.True(child.Gone());
        Assert.DoesNotContain(parent, game.Root.Children);
        Assert.Equal("destroyed", child.Calls[^1]);
    }

    [Fact]
    public void A_removed_component_leaves_the_others_their_turn()
    {
        var item = new SceneObject("item", game.Root);
        var first = item.Add<Recorder>();
        var second = item.Add<Recorder>();
        // Removing itself in the middle of the frame must not shift the list so that the second
        // component misses its turn.
        first.InUpdate = () => item.Remove(first);

        game.Host.Step(2);

        Assert.Equal(["awake", "start", "update", "destroyed"], first.Calls);
        Assert.Equal(["awake", "start", "update", "update"], second.Calls);
        Assert.True(first.Gone());
        Assert.Equal([second], item.Components);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_the_game_goes_on()
    {
        new SceneObject("bad", game.Root).Add<Recorder>().InUpdate = () => throw new InvalidOperationException("oops");
        var good = new SceneObject("good", game.Root).Add<Recorder>();

        game.Host.Step(2);

        Assert.Equal(2, good.Calls.Count(call => call == "update"));
        // One entry for each of the two frames, naming the object: a failure neither switches the
        // component off nor goes unreported after the first time.
        Assert.Equal(2, game.Log.Count(entry => entry.Kind == LogKind.Exception && entry.Text.Contains("bad", StringComparison.Ordinal)));
    }

    [Fact]
    public void Routines_wait_and_end_when_their_object_is_switched_off()
    {
        var host = new SceneObject("host", game.Root).Add<Recorder>();
        var log = new List<string>();
        // A routine runs up to its first wait at once, before any frame.
        host.StartRoutine(Steps(log));
        Assert.Equal(["first"], log);

        game.Host.Step();
        Assert.Equal(["first", "next frame"], log);
        // A tenth of a second is 6 frames at 60 a second, so nothing has happened after 5 and the
        // next step brings the line.
        game.Host.Step(5);
        Assert.Equal(2, log.Count);
        game.Host.Step();
        Assert.Equal("after a tenth", log[^1]);

        // Switching off ends the routine for good. Switching on again doesn't revive it, so
        // "never" isn't logged in the 10 frames that follow.
        host.Object.Active = false;
        host.Object.Active = true;
        game.Host.Step(10);
        Assert.Equal(3, log.Count);
        Assert.False(new SceneObject("off", game.Root) { Active = false }.Add<Recorder>().StartRoutine(Steps(log)).IsRunning);
    }

    [Fact]
    public void A_copy_takes_what_was_authored_and_points_into_itself()
    {
        var original = new SceneObject("original", game.Root);
        var child = new SceneObject("child", original) { Active = false, Tag = "Coin" };
        // One reference points inside the original and one outside. In the copy the first must
        // lead to the copied child and the second still to the root, while Running isn't authored
        // and goes back to 0.
        var link = original.Add<Link>();
        (link.Target, link.Others, link.Running) = (child, [child, game.Root], 5);

        var copy = original.Clone(game.Root).Need<Link>();

        Assert.NotSame(child, copy.Target);
        Assert.Same(copy.Object.Children[0], copy.Target);
        Assert.Equal<SceneObject?>([copy.Target, game.Root], copy.Others);
        Assert.Equal(("Coin", false, 0), (copy.Target!.Tag, copy.Target.Active, copy.Running));
    }

    private static IEnumerator<Wait> Steps(List<string> log)
    {
        log.Add("first");
        yield return Wait.Frame;
        log.Add("next frame");
        yield return Wait.Seconds(0.1f);
        log.Add("after a tenth");
        yield return Wait.Frame;
        log.Add("never");
    }
}
