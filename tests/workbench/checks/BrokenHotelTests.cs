/*
 * Checks that HotelCheck notices wrong rows in the hotel's tables. Each row of the theory replaces
 * one whole table by a few lines of JSON, laid over the real content in a temporary folder, while
 * the other tables stay as they are. A headless host loads the result, and the check runs on the
 * current asset library.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks.Hotel;

namespace BrassKey.Workbench.Tests.Checks;

public sealed class BrokenHotelTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The tables are cut down to a row or two, so a single mistake can bring several complaints.
    /// The same ServicesData, with only "water" in it, stands in two rows: once for what the first
    /// guests ask for, once for what a served guest does. The task row asks for 99 unlocked rooms,
    /// and the doubled one gives two tasks the number 1.
    /// </summary>
    [Theory]
    [InlineData("VisitorPoolData", "[{\"id\": 1, \"operate\": 1, \"tarID\": 2, \"visitors\": [300001]}]", "pool 1 needs guests")]
    [InlineData("RoomData", "[{\"ID\": 100002, \"displayID\": 1, \"unlockCoinCost\": 1234}]", "the first room has to be 100001")]
    [InlineData("RoomData", "[{\"ID\": 100001, \"displayID\": 1, \"unlockCoinCost\": 1234}]", "the price 1234")]
    [InlineData("TaskData", "[{\"id\": 1, \"condition\": {\"roomUnlock\": 99}}]", "task 1 asks for 99 of")]
    [InlineData("TaskData", "[{\"id\": 1}, {\"id\": 1}]", "2 tasks are number 1")]
    [InlineData("VisitorData", "[{\"ID\": 300001, \"hobbies\": [\"wtaer\"]}]", "nobody can wish for \"wtaer\"")]
    [InlineData("ServicesData", "[{\"ID\": \"water\", \"type\": \"cook\", \"unlockLevel\": 1, \"cost\": 5}]", "\"water\" costs 5 to learn")]
    [InlineData("ServicesData", "[{\"ID\": \"water\", \"type\": \"cook\"}]", "the first guests ask for \"water\"")]
    [InlineData("ServicesData", "[{\"ID\": \"water\", \"type\": \"cook\"}]", "whoever is served \"water\" does nothing")]
    [InlineData("HotelEventData", "[{\"id\": 2, \"type\": \"speed\", \"value\": {\"coolDown\": [1, 2], \"incomeMultiple\": 2}}]", "offer 2 promises double")]
    [InlineData("FurnitureDisplayData", "[{\"ID\": \"ft_fg_shafa\", \"stamp\": \"nowhere\"}]", "\"ft_fg_shafa\" shows the picture \"nowhere\"")]
    public void The_check_says_what_is_wrong(string table, string rows, string complaint)
    {
        // The file's name is the same for each table; the key in assets.json decides which one it
        // replaces.
        File.WriteAllText(Path.Combine(folder, "table.json"), rows);
        File.WriteAllText(Path.Combine(folder, "assets.json"), $$"""{"assets": [{"key": "Assets/ArtResources/config/{{table}}.json", "file": "table.json"}]}""");
        using var host = new HeadlessHost(BrassKeyGame.Setup(Path.Combine(folder, "data")) with { Content = ContentFolder.Find().Overlay(folder), LogSink = _ => { } });
        host.Step();
        // One matching line is enough, and others may stand beside it, since a table this short
        // can upset more than the row is about.
        Assert.Contains(HotelCheck.Run(AssetLibrary.Current), line => line.Contains(complaint, StringComparison.Ordinal));
    }
}
