/*
 * Checks that a folder admits one window at a time: a second one calls the first and fails, until
 * the first is disposed.
 */
using BrassKey.Engine.Host;

namespace BrassKey.Engine.Tests.Host;

public sealed class OnlyWindowTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_second_window_calls_the_first_and_gives_way()
    {
        using (var first = new OnlyWindow(folder))
        {
            // Runs on another thread, since the constructor waits while the first window takes the
            // call.
            var second = Task.Run(() => new OnlyWindow(folder));
            Assert.True(SpinWait.SpinUntil(first.TakeCall, 20_000));
            await Assert.ThrowsAsync<HostException>(() => second);
        }

        new OnlyWindow(folder).Dispose();
    }
}
