/*
 * Replaces the time source with scripted servers and watches how UnstableTimeManager asks them,
 * which states it announces and what Now returns afterwards. The constructor writes both kinds of
 * listener into one list, so their order is checked as well. Source must be set before RequestTime
 * is called. The answer is noticed while the host steps, so the test keeps stepping until it has
 * arrived.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Game.Bridge;
using BrassKey.Game.Frame.Time;

namespace BrassKey.Game.Tests.Frame.Time;

public sealed class UnstableTimeManagerTests : IDisposable
{
    private const long Told = 1_900_000_000_000;

    private readonly FrameGame game = new();
    private readonly List<string> heard = [];

    public UnstableTimeManagerTests()
    {
        Manager.Listeners += state => heard.Add($"{state}");
        Manager.ActualListeners += state => heard.Add($"actual {state}");
    }

    private static UnstableTimeManager Manager => UnstableTimeManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// When nobody answers, the manager still reports "Nice" and falls back on the device's time,
    /// but the actual listeners stay silent.
    /// </summary>
    [Theory]
    [InlineData("one", "one")]
    [InlineData("two", "one two")]
    [InlineData("three", "one two three")]
    [InlineData("nobody", "one two three")]
    public void Servers_are_asked_in_turn_until_one_answers(string answering, string asked)
    {
        var source = new Servers(answering);
        Manager.Source = source;
        Application.Current.InternetReachable = true;
        Manager.RequestTime();
        // The second request, made while the first is under way, must neither ask again nor
        // announce a second "Wait".
        Manager.RequestTime();
        var patience = Stopwatch.StartNew();
        // Real time has to pass between steps; after 20 seconds the loop gives up and the asserts
        // below fail.
        while (!heard.Contains("Nice") && patience.Elapsed < TimeSpan.FromSeconds(20))
        {
            Thread.Sleep(1);
            game.Host.Step();
        }

        game.Host.Step();
        var answered = answering != "nobody";
        Assert.Equal(asked, string.Join(' ', source.Asked));
        Assert.Equal(answered ? ["Wait", "Nice", "actual Nice"] : ["Wait", "Nice"], heard);
        var now = Manager.Now();
        // The 20,000 ms leave room for the time that passed while waiting.
        Assert.InRange(answered ? now - Told : KilnAgent.Timestamp - now, 0, 20_000);
        // Once set, the time must not follow the wall clock. Putting that back 400 days changes
        // nothing, and two seconds of play add exactly 2000.
        game.Host.Clock.SetWall(game.Host.Clock.Now.AddDays(-400));
        game.Host.Advance(2);
        Assert.Equal(now + 2000, Manager.Now());
    }

    /// <summary>
    /// InternetReachable is not switched on here, so the request fails at once and Now stays 0.
    /// </summary>
    [Fact]
    public void A_headless_game_asks_nobody()
    {
        var source = new Servers("one");
        Manager.Source = source;
        Manager.RequestTime();
        Assert.Equal(["Failed"], heard);
        Assert.Empty(source.Asked);
        Assert.Equal((false, 0), (Manager.Valid, Manager.Now()));
    }

    private sealed class Servers(string answering) : ITimeSource
    {
        public List<string> Asked { get; } = [];

        public long RequestTimestampFromNtp(string server) => Ask(server);

        public long RequestTimestampFromHttp(string server) => Ask(server);

        /// <summary>
        /// Notes each question in order; 0 is how a source says that it got no time.
        /// </summary>
        private long Ask(string server)
        {
            Asked.Add(server);
            return server == answering ? Told : 0;
        }
    }
}
