/*
 * Runs CallProvider inside a RunningGame and checks which listeners a frame, a fixed step or a
 * drawn picture reaches, and how periodic listeners share a time limit. Each test gets a fresh
 * game, registers its listeners, moves the game on by Step or Draw, and then compares counters,
 * the string the listeners append to, or the logged messages. Lonely, an empty singleton
 * component, serves to check that a game keeps one instance and makes a new one on demand.
 */
using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections.Dispatch;

namespace BrassKey.Tools.Tests.Collections.Dispatch;

[Collection(RunningGame.Collection)]
public sealed class CallProviderTests : IDisposable
{
    private readonly RunningGame game = new();
    private string called = "";

    public void Dispose() => game.Dispose();

    [Fact]
    public void Listeners_follow_the_frames_of_the_game()
    {
        int frames = 0, steps = 0, pictures = 0;
        // A named function, because removal needs a delegate equal to the added one; a second
        // lambda with the same body would not match.
        void Count() => frames++;
        CallProvider.AddUpdateListener(Count);
        CallProvider.AddFixedUpdateListener(() => steps++);
        CallProvider.AddOnGuiListener(() => pictures++);
        game.Step(60);
        game.Draw();
        Assert.Equal((60, 1), (frames, pictures));
        // The number of fixed steps in 60 frames may differ by one, so no exact count is demanded.
        Assert.InRange(steps, 49, 50);
        CallProvider.RemoveUpdateListener(Count);
        game.Step();
        Assert.Equal(60, frames);
    }

    [Fact]
    public void Periodic_listeners_take_turns()
    {
        // Every second one uses up the time, so a third never begins, however slow the machine is.
        Action[] listeners = [.. "abc".Select(name => new Action(() =>
        {
            called += name;
            if (called.Length % 2 == 0) Thread.Sleep(160);
        }))];
        CallProvider.MaxPeriodicUpdateDuration = 150;
        foreach (var listener in listeners) CallProvider.AddPeriodicUpdateListener(listener);
        game.Step(4);
        // The pause of 160 ms exceeds the limit of 150 at each even length, so the four frames run
        // ab, ca, bc and ab: each one goes on where the last stopped.
        Assert.Equal("abcabcab", called);

        // The next pass would begin with c, the last one.
        CallProvider.RemovePeriodicUpdateListener(listeners[2]);
        // With c gone the turn passes to a; b then makes the length 10 and uses up the time.
        game.Step();
        Assert.Equal("abcabcabab", called);
    }

    [Fact]
    public void A_failing_periodic_listener_is_logged()
    {
        CallProvider.AddPeriodicUpdateListener(() => throw new InvalidDataException("broken"));
        CallProvider.AddPeriodicUpdateListener(() => called += "b");
        // Generous, so that the time spent on the failure cannot push b into a later frame.
        CallProvider.MaxPeriodicUpdateDuration = 10_000;
        game.Step();
        Assert.Equal("b", called);
        Assert.StartsWith(
            "Error: A periodic update listener threw an exception while being executed.\nSystem.IO.InvalidDataException: broken",
            Assert.Single(game.Logged));
    }

    [Fact]
    public void The_time_limit_is_positive_and_finite()
    {
        Assert.True(CallProvider.MaxPeriodicUpdateDuration > 0);
        CallProvider.MaxPeriodicUpdateDuration = -3;
        // A negative limit is raised to the smallest allowed one, whereas NaN, which no comparison
        // can order, is refused.
        Assert.Equal(0.0001f, CallProvider.MaxPeriodicUpdateDuration);
        var refused = Assert.Throws<ArgumentException>(() => CallProvider.MaxPeriodicUpdateDuration = float.NaN);
        Assert.StartsWith("The maximum periodic update duration cannot be NaN or infinite.", refused.Message);
    }

    [Fact]
    public void A_game_has_one_singleton_of_a_kind()
    {
        var first = new SceneObject("first", Stage.Current.Root).Add<Lonely>();
        Assert.Same(first, Lonely.Instance);
        var second = new SceneObject("second", Stage.Current.Root);
        second.Add<Lonely>();
        game.Step();
        Assert.Equal($"Message: Singleton instance of {typeof(Lonely).FullName} already exists.", Assert.Single(game.Logged));
        Assert.Empty(second.Components);
        Assert.Same(first, Lonely.Instance);

        first.Object.Destroy();
        // Reading Instance after its object was destroyed makes a new component on an object of
        // its own.
        var made = Lonely.Instance;
        Assert.NotSame(first, made);
        Assert.Equal("Singleton Container", made.Object.Name);
        Assert.True(Lonely.CanAccessInstance);
    }

    [Fact]
    public void A_removed_provider_calls_nobody()
    {
        CallProvider.AddOnGuiListener(() => called += "gui");
        var provider = CallProvider.Instance;
        provider.Object.Remove(provider);
        game.Step();
        game.Draw();
        Assert.Empty(called);
    }

    private sealed class Lonely : SingletonBehaviour<Lonely>;
}
