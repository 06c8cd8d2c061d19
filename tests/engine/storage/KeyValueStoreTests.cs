/*
 * Puts KeyValueStore through killed processes, a disk that refuses and damaged files, then opens
 * the folder with a new store to see which state comes back. The store keeps its newest state in
 * store.json and the one before in store.json.last, and the tests damage these directly. xUnit
 * makes a new instance for each case, so each has its own temporary folder, which Dispose deletes.
 */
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
                // Runs this test assembly as a program, with the folder as the argument that
                // EndlessSaver opens its store in.
                using var process = Process.Start(new ProcessStartInfo("dotnet", [Assembly.GetExecutingAssembly().Location, own])
                {
                    RedirectStandardOutput = true,
                })!;
                // Waits until a state divisible by ten has been flushed, so at least one new state
                // is on disk before the kill.
                Assert.NotNull(process.StandardOutput.ReadLine());
                Thread.Sleep(dice.Next(20));
                process.Kill();
                // Kill only asks for the end. Without the wait the process could still be writing
                // while the file is damaged or read.
                process.WaitForExit();
                // Whenever it ended, the file before the last is there and is another one. It may be as old as the process.
                var damaged = round % 2 == 1;
                if (damaged) File.WriteAllText(Path.Combine(own, "store.json"), "nonsense");

                var store = new KeyValueStore(own);
                var state = store.GetInt("state");
                // If last was 9 and the process got no further than 10, damaging store.json brings
                // back 9, which is why equal is allowed then.
                Assert.True(damaged ? state >= last : state > last, $"went back from {last} to {state}");
                // The x before the number keeps state 5 from matching a record that ends in 15.
                Assert.EndsWith($"x{state}", store.GetString("record")!, StringComparison.Ordinal);
                last = state;
            }
        });
    }

    [Fact]
    public void What_the_disk_refuses_is_told_once_and_saved_later()
    {
        var told = 0;
        // A folder under the name of the file the store writes first makes each save fail until it
        // is deleted.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "store.json.new"));
        using var store = new KeyValueStore(folder);
        store.Failed += () => told++;
        store.SetInt("coins", 7);
        store.Flush();
        // This fails as well, but told stays at 1.
        store.Flush();
        Assert.Equal((1, 0), (told, new KeyValueStore(folder).GetInt("coins")));

        obstacle.Delete();
        // Nothing was set since the failure, so the store must still hold the 7 as unsaved.
        store.Flush();
        Assert.Equal(7, new KeyValueStore(folder).GetInt("coins"));

        Directory.Delete(folder, recursive: true);
        store.SetInt("coins", 8);
        store.Flush();
        Assert.Equal(8, new KeyValueStore(folder).GetInt("coins"));
    }

    [Theory]
    [InlineData("whole", 2)]
    [InlineData("cut", 1)]
    [InlineData("changed", 1)]
    [InlineData("missing", 1)]
    [InlineData("all damaged", 0)]
    public void A_damaged_file_is_set_aside_and_the_one_before_it_taken(string state, int coins)
    {
        var (file, older) = (Path.Combine(folder, "store.json"), Path.Combine(folder, "store.json.last"));
        using (var store = new KeyValueStore(folder))
        {
            // Two flushes leave coins 2 in store.json and coins 1 in store.json.last, which the
            // expected numbers rest on.
            for (var i = 1; i <= 2; i++)
            {
                store.SetString("a", "ä\n\"");
                store.SetInt("coins", i);
                store.Flush();
            }
        }

        var text = File.ReadAllText(file);
        if (state is "cut" or "all damaged") File.WriteAllText(file, text[..^9]);
        // The text is still valid JSON, so parsing alone wouldn't notice the change.
        if (state == "changed") File.WriteAllText(file, text.Replace("\"coins\":2", "\"coins\":9", StringComparison.Ordinal));
        if (state == "missing") File.Delete(file);
        if (state == "all damaged") File.WriteAllText(older, string.Empty);

        using (var store = new KeyValueStore(folder))
            Assert.Equal((coins, coins > 0 ? "ä\n\"" : null, coins == 0), (store.GetInt("coins"), store.GetString("a"), store.IsLost));
        // A missing file leaves nothing to set aside, and when both are damaged still only one is
        // kept.
        Assert.Equal(state is "whole" or "missing" ? 0 : 1, Directory.GetFiles(folder, "*.damaged-*").Length);
        Assert.Equal(coins, new KeyValueStore(folder).GetInt("coins"));
    }
}
