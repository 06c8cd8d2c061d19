/*
 * Writes save records straight into a key-value store in a temporary folder, then boots a headless
 * game on that folder and checks what it kept and loaded. Each store is disposed before the host
 * is created, so the writes are finished when the game opens the folder. The results are then read
 * through FileUtils and the static managers, which therefore speak for the host started last.
 * Dispose deletes the folder with everything the game wrote.
 */
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Storage;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;

namespace BrassKey.Game.Tests.Frame.Saves;

/// <summary>Starts the game on saves that older versions left, or that something has damaged.</summary>
public sealed class OldSavesTests : IDisposable
{
    /// <summary>
    /// The order counts: the test filters this array and compares the result as a sequence, so the
    /// names in a case's kept list must follow the same order.
    /// </summary>
    private static readonly string[] Records =
    [
        Common.FurnitureSaveDataPath, Common.VisitorSaveDataPath, Common.ServiceSaveDataPath, Common.UnlockDataPath, Common.DemandSaveDataPath,
        Common.TaskSaveDataPath, Common.HotelEventSaveDataPath, Common.ProfitSaveDataPath, Common.RoomSaveDataPath,
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("\"0.9.9.1\"", "RoomSaveData2", false, true, false)]
    [InlineData("\"0.9.9.2\"", "FurnitureSaveData UnlockData RoomSaveData2", false, true, true)]
    [InlineData("\"0.9.9.10\"", "FurnitureSaveData UnlockData RoomSaveData2", true, true, true)]
    [InlineData("\"0.9.9.30\"", "all", true, false, false)]
    [InlineData("null", "all", true, false, false)]
    public void Records_of_older_versions_give_way(string version, string kept, bool boxes, bool lessonsAgain, bool compensated)
    {
        using (var store = new KeyValueStore(folder))
        {
            // The version argument carries its own quotes, so that the null case writes a JSON
            // null and not the text "null". The vibrate value differs from the version on purpose:
            // it has to survive while the version is replaced by the current one.
            store.SetString(Common.UserDataPath, $$"""{"version": {{version}}, "vibrate": false}""");
            store.SetString(Common.TutorialDataPath, """{"hotel_demand": true}""");
            foreach (var record in Records) store.SetString(record, "{}");
        }

        using var host = new HeadlessHost(BrassKeyGame.Setup(folder, () => { }));
        host.Step();

        // A null from ReadData means that the record is gone; the "{}" written above counts as
        // present.
        var left = Records.Where(record => FileUtils.ReadData(record) is not null);
        Assert.Equal(kept == "all" ? Records : kept.Split(' '), left);
        Assert.Equal((boxes, false, Common.VERSION_CURRENT), (UserManager.UserData.boxReward, UserManager.UserData.vibrate, UserManager.UserData.version));
        Assert.Equal((lessonsAgain, compensated), (!TutorialManager.TutorialData.hotel_demand, UserManager.UserData.compensate));
    }

    /// <summary>
    /// JSON that breaks off after a key cannot be parsed. The broken text must remain readable
    /// under the record's name plus "_damaged", with one logged exception per record.
    /// </summary>
    [Fact]
    public void Damaged_records_are_set_aside_and_the_game_starts()
    {
        string[] damaged = [Common.UserDataPath, Common.PropertySaveDataPath, Common.EventDataPath, Common.TutorialDataPath, Common.PurchasesTokenDataPath];
        using (var store = new KeyValueStore(folder))
        {
            foreach (var record in damaged) store.SetString(record, "{\"version\": ");
        }

        var log = new List<LogEntry>();
        var started = false;
        using var host = new HeadlessHost(BrassKeyGame.Setup(folder, () => started = true) with { LogSink = log.Add });
        host.Step(2);

        Assert.True(started);
        Assert.All(damaged, record => Assert.Equal("{\"version\": ", FileUtils.ReadData($"{record}_damaged")));
        Assert.Equal(damaged.Length, log.Count(entry => entry.Kind == LogKind.Exception));
    }

    /// <summary>
    /// Here the JSON is well formed but tips holds text. The diamond value beside it must still
    /// load, so one bad member may not discard the whole record.
    /// </summary>
    [Fact]
    public void One_wrong_value_costs_the_player_nothing_else()
    {
        using (var store = new KeyValueStore(folder)) store.SetString(Common.PropertySaveDataPath, """{"diamond": 70, "tips": "many"}""");
        using var host = new HeadlessHost(BrassKeyGame.Setup(folder, () => { }) with { LogSink = _ => { } });
        host.Step(2);
        Assert.Equal(70, PropertyManager.PropertySaveData.diamond);
    }
}
