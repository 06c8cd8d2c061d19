/*
 * Shows one hotel task at a time on two cards that take turns. A click pays a finished task, or
 * closes the panel and leads to a place where the task can be done. After a payment the reward
 * pieces fly, and the last to land calls Next, which brings the following task or closes the
 * panel. The fields task, subContent and subIndex change together in RefreshTask, while
 * effectCount ties the flights to Next.
 */
namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>Shows the hotel's present task. It pays for one that is done, and leads to where another one can be done.</summary>
public sealed class TaskPurePanel : ClosablePanel
{
    private const int EFFECT_COUNT = 5;

    private ObjPool<TaskRewardEffect>? effectPool;
    private TaskData? task;
    private TaskSubContent subContent = null!;

    /// <summary>How many tasks were shown since the panel opened.</summary>
    private int subIndex;

    /// <summary>How many pieces of rewards are in the air.</summary>
    private int effectCount;

    [Authored] public TaskSubContent sub1 { get; set; } = null!;
    [Authored] public TaskSubContent sub2 { get; set; } = null!;
    [Authored] public SceneObject effectCon { get; set; } = null!;
    [Authored] public SceneObject effectTemplate { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void OnStart()
    {
        foreach (var card in new[] { sub1, sub2 })
        {
            card.thisBtn.AddListener(OkClick);
            card.closeBtn.AddListener(Close);
        }
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        subIndex = 0;
        RefreshTask();
    }

    public override void UpdateText()
    {
        sub1.OnRefreshText();
        sub2.OnRefreshText();
    }

    public override void UpdateTextForce()
    {
        // subContent is first set together with a task, so this check also guards against a card
        // that is not chosen yet.
        if (task is not null) subContent.InitDisplay(task);
    }

    private void RefreshTask()
    {
        task = TaskManager.PopTaskData();
        // Without a task the cards and the count stay as they are.
        if (task is null) return;
        // Even counts use sub1, odd ones sub2. The first task pops in on sub1, the second slides
        // in from the right on sub2 while sub1 leaves to the left, and the third comes on sub1
        // again.
        var before = subIndex % 2 == 0 ? sub2 : sub1;
        subContent = subIndex % 2 == 0 ? sub1 : sub2;
        if (subIndex++ == 0)
        {
            before.PutAway();
            subContent.PopIn();
        }
        else
        {
            before.Slide(0, -Rect.Width);
            subContent.Slide(Rect.Width, 0);
        }

        subContent.InitDisplay(task);
    }

    private void OkClick()
    {
        if (task is null) return;
        // GetReward both asks and pays: false means there was nothing to pay, and the player is
        // led on instead.
        if (TaskManager.GetReward(task))
        {
            ShowReward(task);
            return;
        }

        EventManager.HotelTaskGoto(task);
        Close();
        Go(task.goTo);
    }

    private void ShowReward(TaskData paid)
    {
        // The click is taken away while the pieces fly, so the same card cannot be pressed for its
        // reward again.
        subContent.SetClick(false);
        subContent.Shake();
        effectPool ??= new ObjPool<TaskRewardEffect>(effectTemplate);
        foreach (var (type, option) in subContent.OptionPair)
        {
            for (var i = 0; i < EFFECT_COUNT; i++) Fly(type, option.icon.Rect.WorldPosition, i, paid);
        }
    }

    private void Fly(TaskRewardType type, Vector2 from, int index, TaskData paid)
    {
        // Counted up before the flight starts and down when it lands. Two kinds of reward make 10
        // pieces, and only the tenth landing calls Next.
        effectCount++;
        var effect = effectPool!.PopOne();
        effect.Object.SetParent(effectCon, keepPlace: false);
        effect.Play(type, from, index, () =>
        {
            effect.Object.Active = false;
            // Switched off and given back before Next runs, so the piece can be used again for the
            // next reward.
            effectPool.PushOne(effect);
            if (--effectCount == 0) Next(paid);
        });
    }

    private void Next(TaskData paid)
    {
        // Who closed the panel and opened it again sees the next one already.
        if (task == paid) RefreshTask();
        TaskManager.RefreshTaskMark();
        if (TaskManager.CheckCompleted() == TaskStatus.sucess) Close();
    }

    private static void Go(TaskGoToType place)
    {
        // The order of the cases matters. A guard that calls ShowRoom also scrolls there when it
        // finds a room; when it finds none, the later cases are tried.
        switch (place)
        {
            case TaskGoToType.fullRoom when ShowRoom(room => room.CurRoomState == RoomState.full):
                break;
            case TaskGoToType.fullRoom or TaskGoToType.street:
                // Whoever fills an empty house comes from there.
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.ShowRoom, HotelCommon.PLACE_LOBBY);
                break;
            // Once hotel_display is set, decorating starts directly. Before that, the task leads
            // to a room with a free place.
            case TaskGoToType.furnitureDisplay when TutorialManager.TutorialData.hotel_display:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.StartDisplay);
                break;
            case TaskGoToType.furnitureBuy or TaskGoToType.furnitureDisplay when ShowRoom(TaskManager.HasFreePlace):
                // Nobody may decorate before the first room is furnished.
                break;
            case TaskGoToType.furnitureBuy or TaskGoToType.roomUnlock:
                // Reached for furnitureBuy only when no room has a free place: then a room still
                // to be unlocked is shown.
                ShowRoom(room => room.CurRoomState <= RoomState.@lock);
                break;
            case TaskGoToType.serviceUnlock:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenServices);
                break;
        }
    }

    /// <summary>Scrolls to the lowest floor that is meant.</summary>
    /// <returns>Whether there is one.</returns>
    private static bool ShowRoom(Func<RoomSaveData, bool> isMeant)
    {
        var records = HotelManagers.I.HotelDataManager.RoomSaveDataPair;
        // The order of RoomDataList decides which room wins. Rooms without a save record are
        // passed over.
        var floor = HotelCrossResources.RoomDataList!.FirstOrDefault(room => records.TryGetValue(room.ID, out var record) && isMeant(record));
        if (floor is not null) Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.ShowRoom, floor.ID);
        return floor is not null;
    }
}
