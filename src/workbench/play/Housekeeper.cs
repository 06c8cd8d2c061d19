using System.Numerics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Frame.Widgets;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.Plant;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.Sim.Tasks;
using BrassKey.Game.Hotel.View.Baths;
using BrassKey.Game.Hotel.View.Bubbles;
using BrassKey.Game.Hotel.View.Guests;
using BrassKey.Game.Hotel.View.Lobby;
using BrassKey.Game.Hotel.View.Plant;
using BrassKey.Game.Hotel.View.Rewards;
using BrassKey.Game.Hotel.View.Rooms;
using BrassKey.Game.Hotel.View.Screen;
using BrassKey.Game.Hotel.View.Services;
using TaskStatus = BrassKey.Game.Hotel.Sim.Tasks.TaskStatus;

namespace BrassKey.Workbench.Play;

/// <summary>
/// Somebody who runs the hotel by its screen alone: follows lessons, serves, collects, lets guests in, and buys what there is
/// money for. Her finger goes only where something can be touched.
/// </summary>
internal sealed class Housekeeper(DrivenHost host)
{
    private readonly Reach reach = new(host);

    /// <summary>Seconds in which she sees what there is to do next.</summary>
    private const double Glance = 0.4;

    private const float Stroke = 80;

    /// <summary>Coins for which she goes to the till.</summary>
    private const int WorthTheWalk = 100;

    /// <summary>How many she orders when fewer are in store.</summary>
    private const int Batch = 5;

    /// <summary>Buttons that answer a panel. Who can't pay goes back.</summary>
    private static readonly string[] Answers = ["obtainBtn", "okBtn", "backBtn", "closeBtn"];

    private string? answeredPanel;
    private int answers;
    private int tries;
    private bool looksUp;

    private static HotelDataManager Data => HotelManagers.I.HotelDataManager;

    private static bool TaskIsDone => TaskManager.CheckCompleted() == TaskStatus.completed;

    private static BigNum Coins => PropertyManager.UserGetProfit();

    public void DoNext()
    {
        host.Advance(Glance);
        var isDone = FollowLesson() || Serve() || Order() || Answer() || Handle() || Touch<CoinOption>() || FetchReward()
            || Touch<VisitorDemand>(wish => wish.CurCtrl && !wish.bigMark.Active) || Invite() || Buy() || SeeWhatIsMissing();
        if (!isDone) LookAround();
    }

    private bool FollowLesson()
    {
        var pointed = All<HollowOutImage>().FirstOrDefault()?.targetRect;
        if (pointed is not null) host.Tap(Reach.MiddleOf(pointed));
        return pointed is not null;
    }

    /// <summary>Takes from the shelves what the guest wishes for, or learns it.</summary>
    private bool Serve()
    {
        if (All<ServiceOptionView>().FirstOrDefault() is not { CurRoomSaveData: { } room } shelf) return false;
        if (shelf.GetOption(room.CurDemand ?? string.Empty) is not { ServiceData: var wish } option) return false;
        var stay = new GuestStay(room);
        return (stay.ServiceReady ? stay.FurnitureReady && stay.TimeColdReady : CanPay(wish.cost)) && Touch(option);
    }

    /// <summary>Has idle machines make what the store runs out of.</summary>
    private bool Order()
    {
        return Touch<PlanterOption>(machine => machine.CurState == PlanterState.open && RunsOut(machine.ServiceData))
            || All<HotelPlantPanel>().Any(panel => Touch(panel.closeBtn))
            || All<PlantMachine>().Any(machine => machine is { CurLock: false, ServiceData: { } product } && RunsOut(product) && Touch(machine.taskBtn));

        static bool RunsOut(ServiceData product) =>
            HotelPlantManager.I.HotelPlantSaveData.GetOperateData(product.plantType) is { queue: 0, count: < Batch } && CanPay(product.cost * Batch);
    }

    /// <summary>One guest after the other: what this one misses may be too dear, and what that one wants free.</summary>
    private bool SeeWhatIsMissing()
    {
        var asking = All<VisitorDemand>().FindAll(wish => wish.CurCtrl);
        return asking.Count > 0 && Touch(asking[tries++ % asking.Count]);
    }

    private bool Answer()
    {
        var panel = All<UIPanelBase>().LastOrDefault(panel => panel is not TutorialPanel && (panel.PanelLayer == PanelLayer.top || panel.PanelLevel == PanelLevel.popup));
        if (panel is null) return All<MainPanel>().Any(screen => Touch(screen.displayCloseBtn));
        (answeredPanel, answers) = (panel._PanelName, answeredPanel == panel._PanelName ? answers + 1 : 0);
        if (panel is PlantOperatePanel order) for (var more = 1; more < Batch; more++) Touch(order.addBtn);
        var buttons = panel is TaskPurePanel && TaskIsDone
            ? panel.Object.AllBelow<TaskSubContent>().Select(card => card.thisBtn)
            : Answers.SelectMany(name => panel.Object.AllBelow<Button>().Where(button => button.Object.Name == name));
        var within = buttons.Where(reach.CanTouch).ToArray();
        if (within.Length > 0) host.Tap(Reach.MiddleOf(within[answers % within.Length].Rect));
        return true;
    }

    /// <summary>For a task that is done, and at the till.</summary>
    private bool FetchReward() => (TaskIsDone && All<MainPanel>().Any(screen => Touch(screen.taskBtn)))
        || (PropertyManager.GetOfflineProfit(false) >= new BigNum(WorthTheWalk) && All<Till>().Any(till => Touch(till.offlineBtn)));

    /// <summary>Kneads, rubs and pushes, where a guest of the baths wants it.</summary>
    private bool Handle()
    {
        if (All<FurnitureCtrlReceiver>().FirstOrDefault() is not { } machine) return false;
        var place = Reach.MiddleOf(machine.Rect);
        host.Tap(place);
        host.Drag(place, place + new Vector2(Stroke, 0), 0.2);
        return true;
    }

    private bool Invite()
    {
        if (!HotelManagers.I.HaveFreeRoom() || All<Visitor>().FirstOrDefault(visitor => reach.CanTouch(visitor.button)) is not { } stranger) return false;
        for (var taps = 0; taps < HotelCommon.UNKNOWN_VISITOR_CLICK_COUNT; taps++) host.Tap(Reach.MiddleOf(stranger.button.Rect));
        return true;
    }

    private bool Buy() =>
        Touch<FurnitureHighLight>(place => place.curState == HighLightState.@lock && CanPay(PriceOf(place.RoomID, place.FType, place.FuncIndex)))
        || Touch<PlantMachine>(machine => machine.CurLock && CanPay(PriceOf(machine.RoomID, FurnitureType.plantMachine, machine.FuncIndex)))
        || (NextRoom() is { } room && room.unlockLevelLimit <= PropertyManager.UserStarLv() && CanPay(room.unlockCoinCost) && All<RoomLock>().Any(sign => Touch(sign.unlockBtn)));

    /// <summary>Goes up the house to the roof and down to the street. At the right edge hang the wishes, which move by themselves.</summary>
    private void LookAround()
    {
        looksUp = All<ScrollRectHotel>().FirstOrDefault()?.VerticalPosition switch { < 0.01f => true, > 0.99f => false, _ => looksUp };
        var middle = new Vector2(20, Stage.Height / 2);
        host.Drag(middle, middle + new Vector2(0, looksUp ? -Stage.Height / 4 : Stage.Height / 4));
    }

    private static RoomData? NextRoom() =>
        HotelCrossResources.RoomDataList?.FirstOrDefault(room => !Data.RoomSaveDataPair.TryGetValue(room.ID, out var saved) || saved.CurRoomState == RoomState.@lock);

    private static int PriceOf(int room, FurnitureType place, int index) => HotelCrossResources.GetRoomData(room)!.GetFurnitureData(place, index)!.FCoinCost;

    private static bool CanPay(int price) => Coins >= new BigNum(price);

    private List<T> All<T>()
        where T : Component => reach.All<T>();

    private bool Touch<T>(Func<T, bool>? isWanted = null)
        where T : Component => All<T>().Any(item => isWanted?.Invoke(item) != false && Touch(item));

    private bool Touch(Component item) => reach.Touch(item);
}
