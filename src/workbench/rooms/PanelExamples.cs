/*
 * Gives the arguments with which a panel is opened for a picture, and the moment at which to take
 * it. For looks a panel up among those that need a plant, then those that need the hotel, then the
 * rest; a name found nowhere gets an empty list. The helpers below build the cases, stories,
 * sprites and rooms that the entries hand over. Many entries change shared state on the way, such
 * as the loaded words, the list of cases or the player's property, so asking for one panel can
 * affect what is shown later.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Screens.Results;
using BrassKey.Game.Case.Scripts.Stories;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Standins;
using BrassKey.Game.Frame.Tips;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Store.Offers;
using BrassKey.Game.Store.Skins;
using BrassKey.Workbench.Bench;

namespace BrassKey.Workbench.Rooms;

/// <summary>What a panel is shown with when it is only looked at. A panel that has to be told things brings its line here.</summary>
internal static class PanelExamples
{
    /// <summary>
    /// The values are functions, so nothing is loaded or looked up until a panel is asked for, and
    /// each call builds its arguments afresh. The order within a list is the order in which the
    /// panel gets them. As they are plain objects, the compiler can't check them against the panel:
    /// 700f travels as a float, and unboxing it as a double would fail.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, Func<object?[]>> Told = new Dictionary<string, Func<object?[]>>
    {
        [UICommon.BOX_REWARD_PANEL] = () => [new LevelRewardData { levelNum = 3, reward1 = new() { [LevelRewardType.diamond] = 8 } }],
        [UICommon.CLUE_PANEL] = () => [MurderExample.Open().Config, new PckItemCommand { tag = "c_sugar" }],
        [UICommon.CLUE_READY_PANEL] = () => MurderExample.Open().Found(),
        [UICommon.CLUE_RESULT_PANEL] = () => [MurderExample.Open().Answer(ClueResult.right)],
        [UICommon.CLUE_SORTOUT_PANEL] = () => MurderExample.Open().Found(),
        [UICommon.DECODE_SUBLEVEL_PANEL] = () => [Rooms("practice")],
        [UICommon.DECODE_SUSPECT_DETAIL_PANEL] = () => MurderExample.Open().Found(clues: 2, persons: 1),
        [UICommon.DECODE_TARGET_CLUE_DETAIL_PANEL] = () => MurderExample.Open().Found(clues: 2, persons: 1),
        [UICommon.INTERROGATE_PANEL] = () => [MurderExample.Open().Accusation()],
        [UICommon.MURDER_UNLOCK_PANEL] = () => MurderExample.Open().News(),
        [UICommon.COMIC_PANEL] = () => ["00"],
        [UICommon.DECODE_PANEL] = () => [Case("021")],
        [UICommon.DECODE_TARGET_DETAIL_PANEL] = () => [Rooms("021").curLvConfigAsset],
        [UICommon.FREEZE_PANEL] = () => [new LevelListData { status = LevelStatus.freeze, timeCold = 430 }, () => { }],
        [UICommon.MULTI_TARGET_DETAIL_PANEL] = () => [Rooms("058").curLvConfigAsset, new DecodeLevelSaveData(), Asset<MultiTargetAsset>("058/MultiTargetAsset.asset")],
        [UICommon.TIME_BUBBLE_PANEL] = () => [700f],
        [nameof(PagePanel)] = () => [I18n.GetText("Setting_text_service"), I18n.GetText("Page_text_terms")],
        [nameof(PosterPanel)] = () => [(bool _) => { }],
        [UICommon.COMPENSATE_PANEL] = () => [new CompensateData { coin = 1000, diamond = 20 }],
        [UICommon.DECODE_STORE_PANEL] = () => [StoreType.Tips, false],
        [nameof(IncentivePanel)] = () => [IncentiveType.ap],
        [UICommon.LOSE_PANEL] = () => [LoseType.Operate, Case("021").LevelListData.ID],
        [UICommon.MULTI_REWARD_PANEL] = () => [500, 7, "021"],
        [UICommon.REWARD_PANEL] = () => [new RewardPopData(IncentiveType.coin, GoodsEnum.none, new BigNum(1500), null, null)],
        [UICommon.SKIN_STORE_EXIT_PANEL] = () => [SkinStoreResources.TrialID],
        [UICommon.SKIN_STORE_NEW_PANEL] = () => [UIPanelManager._Instance.CanvasRoot, SkinStoreResources.GetTrialSkinData()],
        [UICommon.SKIN_STORE_TRIAL_PANEL] = () => [true],
        [UICommon.TAVG_PANEL] = () => [Story()],
        [UICommon.TAVG_FINISH_PANEL] = () => [new TAVGNode { roleID = TAVGCommon.SUCCESS_CODE, contents = "Chat_end_3" }, Writer("porter")],
        [UICommon.TAVG_IMAGE_PANEL] = () => [Picture("t01/Atlas#broom_in_bed"), Middle, new Vector2(520, 380)],
        [UICommon.TAVG_SKIP_PANEL] = () => [Writer("tower")],
        [UICommon.SKIN_STORE_WEAR_PANEL] = () => [true],
        [UICommon.TIPS_PANEL] = () => [I18n.GetText("Case_text_resting"), TipsMode.normal],
        [UICommon.TIPS_REWARD_PANEL] = () => [new TipsRewardData { mode = TipsRewardMode.coin, oriPos = Middle, tarPos = new Vector2(200, 1800), onlyFly = true }],
        [UICommon.TUTORIAL_PANEL] = () => [TutMode.winPanel],
        [UICommon.WIN_PANEL] = () => [Case("021")],
    };

    /// <summary>What is only seen over the open hotel.</summary>
    private static readonly IReadOnlyDictionary<string, Func<object?[]>> InHotel = new Dictionary<string, Func<object?[]>>
    {
        [UICommon.FURNITURE_OPEN_PANEL] = () => [TutorialManager.FIRST_ROOM_ID, FurnitureType.bed],
        [UICommon.HOTEL_DISPLAY_PANEL] = () => [TutorialManager.FIRST_ROOM_ID, FurnitureType.bed, 0],
        [UICommon.HOTEL_EVENT_PANEL] = () => [Hotel.HotelEventDataPair!.Values.First()],
        [UICommon.HOTEL_SERVICE_PANEL] = () => [ServiceType.cook],
        [UICommon.OFFLINE_PANEL] = () => [],
        [UICommon.SERVICE_GET_PANEL] = () => [Hotel.ServiceDataPair!.Values.First()],
        [UICommon.SERVICES_UNLOCK_PANEL] = () => [Hotel.ServiceDataPair!.Values.First()],
        [UICommon.STAR_LEVEL_UP_PANEL] = () => [(PropertyManager.PropertySaveData.starLevel = 2) - 1],
        [UICommon.TASK_PURE_PANEL] = () => [],
        [UICommon.VISITOR_UNLOCK_PANEL] = () => [Hotel.VisitorDataPair!.Keys.First()],
        [UICommon.WAITER_PANEL] = () => [],
        [UICommon.FURNITURE_PREVIEW_PANEL] = () => [Common.FURNITURE_SUITS.Values.Last()],
    };

    /// <summary>What is only seen over a hotel with a plant.</summary>
    private static readonly IReadOnlyDictionary<string, Func<object?[]>> InPlant = new Dictionary<string, Func<object?[]>>
    {
        [UICommon.HOTEL_PLANT_PANEL] = () => [Kitchen()],
        [UICommon.PLANT_OPERATE_PANEL] = () => [Hotel.ServiceDataPair!.Values.First(), Kitchen()],
    };

    /// <summary>When those that come and go by themselves show most, in seconds.</summary>
    private static readonly IReadOnlyDictionary<string, double> Moments = new Dictionary<string, double>
    {
        [UICommon.HOTEL_UNLOCK_PANEL] = 0.8, [UICommon.TIPS_REWARD_PANEL] = 0.4, [UICommon.STAR_LEVEL_UP_PANEL] = 3, [UICommon.TAVG_FINISH_PANEL] = 4,
        [UICommon.WIN_PANEL] = 5,
    };

    /// <summary>
    /// Only the entries of InHotel and InPlant use it, and For runs those after the house has been
    /// opened.
    /// </summary>
    private static HotelResources Hotel => HotelManagers.I.HotelResources;

    /// <summary>
    /// Worked out at each use from the stage's size: 1000 by 2000 would give (500, 1000).
    /// </summary>
    private static Vector2 Middle => new Vector2(Stage.Width, Stage.Height) / 2;

    /// <summary>How long after its opening a panel, or any other screen, is best pictured.</summary>
    public static double Moment(string panel) => Moments.GetValueOrDefault(panel, 1.5);

    /// <param name="panel">The panel.</param>
    /// <param name="frame">Lets a frame pass, as often as it takes to get there.</param>
    public static object?[] For(string panel, Action frame)
    {
        // The variant with plants is chosen before the house is furnished, so that it is in force
        // from the start. A panel of the hotel goes on below with its example, while any other
        // returns here without opening the hotel or letting a frame pass. This is why
        // TASK_PURE_PANEL has an entry although it takes no arguments: left out, it would get the
        // same empty list, but no hotel behind it.
        if (InPlant.TryGetValue(panel, out var example)) ABTestManager.ABType_Plant = ABType_plant.B;
        else if (!InHotel.TryGetValue(panel, out example)) return Told.TryGetValue(panel, out example) ? example() : [];
        HotelHouse.Furnish(frame);
        HotelHouse.Open(frame);
        // This must come last, as the examples read the tables of the open hotel and may change
        // the game. The one for STAR_LEVEL_UP_PANEL sets the saved level to 2 and hands over 1,
        // the level before.
        return example();
    }

    /// <summary>A room with machines at work, at rest, and still for sale.</summary>
    private static int Kitchen()
    {
        // Throws if the tables hold no room for plants; the kind of plant is then read from the
        // room's first piece of furniture.
        var room = HotelCrossResources.RoomDataList!.First(room => room.roomType == RoomType.plant);
        HotelManagers.I.HotelPlantManager.PlantUnlock(HotelCommon.ToPlantType(room.furnitures[0].equipType));
        // Only the last piece is changed, which leaves the others as the unlocking made them. The
        // list must not be empty, or ^1 throws.
        HotelManagers.I.HotelDataManager.GetRoomSaveData(room.ID).CurFuncFurnSaveData[^1].openDisplay = false;
        PropertyManager.UserAddProfit(new BigNum(1000), false);
        // The order names the same kind of plant that was unlocked above, so that there is work in
        // the room when the panel opens.
        HotelTrade.OrderProducts(room.ID, HotelCommon.ToPlantType(room.furnitures[0].equipType), 7);
        return room.ID;
    }

    /// <summary>
    /// Each call creates a new object from the template. The ! checks nothing: if no template is
    /// loaded, Create fails here rather than later in the panel.
    /// </summary>
    private static T Asset<T>(string key)
        where T : Component => AssetLibrary.Current.Load<Template>(key)!.Create().Need<T>();

    /// <summary>
    /// Unlike Asset, it passes a null on, so a wrong key shows as an argument without a picture.
    /// </summary>
    private static Sprite? Picture(string key) => AssetLibrary.Current.Load<Sprite>(key);

    /// <summary>Who writes in the pipe post, with the words of a story that would be open then.</summary>
    private static Sprite? Writer(string name)
    {
        // The words are added while the arguments are being put together, so they are there before
        // the panel is opened with a text key such as "Chat_end_3".
        I18n.Instance.AddExt(TAVGCommon.LANGUAGE_TAVG, AssetLibrary.Current.Load<byte[]>("Language/t01.bytes")!);
        return Picture($"{TAVGCommon.ADDRES_TAVG_HEAD}#{name}");
    }

    /// <summary>
    /// Made by hand without asking LevelManager, so the list of cases need not be ready. It loads
    /// no words itself, unlike Writer.
    /// </summary>
    private static DecodeLevelCommand Story() =>
        new() { curLvConfigAsset = new() { key = "t01", type = LevelType.TAVG }, LevelListData = new() { ID = "t01" } };

    /// <summary>
    /// A bare command: its configuration has only the key filled in, which spares the list of
    /// cases, but a panel that reads more of it needs Case instead.
    /// </summary>
    private static DecodeLevelCommand Rooms(string key)
    {
        I18n.Instance.AddExt(DecodeCommon.LANGUAGE_DECODE, AssetLibrary.Current.Load<byte[]>($"LvCommon/Language/{key}.bytes")!);
        return new() { curLvConfigAsset = new() { key = key }, LevelListData = new LevelListData(key, 0), subLevelIndex = 0 };
    }

    private static DecodeLevelCommand Case(string key)
    {
        var cases = LevelManager.Instance;
        // The list is repaired before the case is looked up, as the ! below counts on an entry
        // being there. Unlike Rooms, this takes the real configuration and data, but adds no words
        // of the case.
        cases.RepairListData(LevelListResources.LevelConfigAsset!.chapters);
        return new() { curLvConfigAsset = cases.GetLevelConfig(key), LevelListData = cases.GetLevelData(key)! };
    }
}
