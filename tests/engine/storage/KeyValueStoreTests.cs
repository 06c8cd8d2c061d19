using System.Diagnostics;
using System.Reflection;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Tests.Storage;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_process_killed_while_saving_leaves_its_last_good_state()
    {
        Parallel.For(0, 10, player =>
        {
            var own = Path.Combine(folder, $"{player}");
            var dice = new Random(player);
            var last = 0;
            for (var round = 0; round < 5; round++)
            {
                using var process = Process.Start(new ProcessStartInfo("dotnet", [Assembly.GetExecutingAssembly().Location, own])
                {
                    RedirectStandardOutput = true,
                })!;
                Assert.NotNull(process.StandardOutput.ReadLine());
                Thread.Sleep(dice.Next(20));
                process.Kill();
                process.WaitForExit();

                var store = new KeyValueStore(own);
                var state = store.GetInt("state");
                Assert.True(state > last, $"went back from {last} to {state}");
                Assert.EndsWith($"x{state}", store.GetString("record")!, StringComparison.Ordinal);
                last = state;
            }
        });
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_the_game_starts_anew()
    {
        File.WriteAllText(Path.Combine(folder, "store.json"), "{\"Strings\": {\"a\": ");
        using (var store = new KeyValueStore(folder))
        {
            Assert.False(store.Has("a"));
            store.SetString("a", "ä\n\"");
        }

        Assert.Equal("ä\n\"", new KeyValueStore(folder).GetString("a"));
        Assert.Single(Directory.GetFiles(folder, "*.damaged-*"));
    }
}
