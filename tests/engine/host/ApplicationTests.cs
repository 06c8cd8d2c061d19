/*
 * Checks what reaches the disk when a game is left or stops suddenly. A HeadlessHost runs each
 * game on a temporary folder, and Saved opens a new store on that folder, so it sees what was
 * written and not what the host still holds in memory.
 */
using BrassKey.Engine.Host;
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Tests.Host;

public sealed class ApplicationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    [Fact]
    public void What_the_game_writes_when_it_is_left_reaches_the_disk()
    {
        using var host = new HeadlessHost(Game(() =>
        {
            var store = GameRun.Current.Need<KeyValueStore>();
            var app = Application.Current;
            app.Minimised += () => throw new InvalidOperationException("One listener must not cost the others their turn.");
            // Posted work runs after the event, yet has to be in the file when Minimise returns.
            app.Minimised += () => SynchronizationContext.Current!.Post(_ => store.SetInt("rests", store.GetInt("rests") + 1), null);
            app.Restored += () => store.SetInt("returns", store.GetInt("returns") + 1);
            app.Quitting += () => store.SetString("last", "goodbye");
        }));

        host.Minimise();
        // The second call finds the game already minimised and must raise nothing, so the count
        // stays 1.
        host.Minimise();
        Assert.Equal(1, Saved().GetInt("rests"));
        host.Restore();
        host.Dispose();

        Assert.Equal((1, "goodbye"), (Saved().GetInt("returns"), Saved().GetString("last")));
    }

    [Fact]
    public void A_crash_costs_less_than_a_second()
    {
        var found = 0;
        using var host = new HeadlessHost(Game(() => Application.Current.Saving += () => GameRun.Current.Need<KeyValueStore>().SetInt("found", found)));
        host.Advance(5);
        found = 1;
        host.Advance(0.7);

        // The host hasn't quit yet, so no save on quitting can help: Saving must have come within
        // the last 0.7 seconds.
        using (var writer = new StoreWriter(host.Session.Store)) writer.Write();

        Assert.Equal(1, Saved().GetInt("found"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private GameSetup Game(Action start) => new() { Start = start, DataFolder = folder, LogSink = static _ => { } };

    private KeyValueStore Saved() => new(folder);
}
