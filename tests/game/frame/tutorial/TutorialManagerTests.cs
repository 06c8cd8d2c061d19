/*
 * Prepares saved data, restarts the game and checks which tutorial flags it keeps, resets or fills
 * in. A restart makes the managers load again, so TutorialData and UserData must be fetched afresh
 * afterwards. The last test works within one run and uses the hotel's room data instead. Anything
 * set on the static data must be saved before the restart to have an effect.
 */
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;

namespace BrassKey.Game.Tests.Frame.Tutorial;

public sealed class TutorialManagerTests : IDisposable
{
    private static readonly string[] HotelLessons =
    [
        "hotel_unlockRoom", "hotel_demand", "hotel_coin", "hotel_offline", "hotel_publicity_click", "hotel_task",
        "hotel_unlockFurniture", "hotel_unlockFurniture2", "hotel_waiter",
    ];

    private readonly FrameGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Versions below 30 teach the hotel again, and those from 2 to 29 are also compensated. 29 and
    /// 30 mark the edge. A missing version is not taken for an old one.
    /// </summary>
    [Theory]
    [InlineData("0.9.9.1", true, false)]
    [InlineData("0.9.9.2", true, true)]
    [InlineData("0.9.9.29", true, true)]
    [InlineData("0.9.9.30", false, false)]
    [InlineData(null, false, false)]
    public void A_rebuilt_hotel_teaches_anew(string? version, bool again, bool compensated)
    {
        Assert.Null(FileUtils.ReadData("TutorialData"));
        // Reflection sets every bool flag, so a reset that touched a flag outside the hotel
        // lessons would show up in the comparison too.
        var flags = typeof(TutorialData).GetFields().Where(field => field.FieldType == typeof(bool)).ToList();
        foreach (var flag in flags) flag.SetValue(TutorialManager.TutorialData, true);
        TutorialManager.SaveData();
        UserManager.UserData.version = version;
        UserManager.SaveData();

        game.Restart();
        var forgotten = flags.Where(flag => flag.GetValue(TutorialManager.TutorialData) is false).Select(flag => flag.Name);
        Assert.Equal(again ? HotelLessons.Order() : [], forgotten.Order());
        Assert.Equal((false, compensated), (TutorialManager.Reset_hotel, UserManager.UserData.compensate));

        // By now the reset has been saved: hotel_demand stays false where it was forgotten, and
        // the compensation is still marked.
        game.Restart();
        Assert.Equal((!again, compensated), (TutorialManager.TutorialData.hotel_demand, UserManager.UserData.compensate));
    }

    /// <summary>
    /// Members absent from an old record take their defaults, which are false for flags but 1 for
    /// both step counters.
    /// </summary>
    [Fact]
    public void Old_records_lack_what_came_later()
    {
        GameRun.Current.Need<KeyValueStore>().SetString("TutorialData", """{"decodeLevel_1": true}""");
        game.Restart();
        var data = TutorialManager.TutorialData;
        Assert.Equal((true, false, 1, 1), (data.decodeLevel_1, data.hotel_enter, data.DecodeTutStep, data.TutStep));
    }

    [Fact]
    public void Decorating_begins_with_the_last_piece_of_the_first_room()
    {
        // The hotel's tables arrive.
        game.Host.Step();
        var room = HotelManagers.I.HotelDataManager.GetRoomSaveData(TutorialManager.FIRST_ROOM_ID);
        // Opens every piece from bathCurtain to sofa except the last, so the first check finds the
        // room unfinished and shows nothing.
        for (var type = FurnitureType.bathCurtain; type <= FurnitureType.sofa; type++)
            room.CurFurnitureSaveData[type] = new FurnitureSaveData { openDisplay = type != FurnitureType.sofa };
        TutorialManager.CheckOpenDisplay();
        Assert.Empty(game.Panels);
        room.CurFurnitureSaveData[FurnitureType.sofa].openDisplay = true;
        // The second call must stay silent: the first has set hotel_display and saved it, so the
        // gift panel appears once.
        TutorialManager.CheckOpenDisplay();
        TutorialManager.CheckOpenDisplay();
        Assert.Single(game.Panels, panel => panel.StartsWith("FurnitureGiftPanel", StringComparison.Ordinal));
        Assert.True(FileUtils.ReadData<TutorialData>("TutorialData")!.hotel_display);
    }
}
