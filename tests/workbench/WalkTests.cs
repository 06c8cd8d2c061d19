/*
 * Runs each JSON walk in the walks folder as a test case of its own, played by a Player over a
 * fresh temporary data folder that is deleted afterwards.
 */
using System.Runtime.CompilerServices;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Tests;

/// <summary>Plays every written walk-through on the real screens.</summary>
public sealed class WalkTests
{
    public static TheoryData<string> Walks() => [.. Directory.EnumerateFiles(Folder(), "*.json").Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)];

    [Theory]
    [MemberData(nameof(Walks))]
    public void Can_be_played_to_its_end(string walk)
    {
        var data = Directory.CreateTempSubdirectory("brasskey").FullName;
        // The usings end before the data folder is deleted, the watch's first and then the
        // player's.
        using (var player = new Player(data))
        using (new StallWatch(player).Start())
            player.Run(PlayFile.Read(Path.Combine(Folder(), walk)));
        Directory.Delete(data, recursive: true);
    }

    private static string Folder([CallerFilePath] string self = "") => Path.Combine(Path.GetDirectoryName(self)!, "..", "walks");
}
