/*
 * Sends waiters along waiterPath, works the staff door and keeps the button that opens the list of
 * staff. WaiterOrder cuts the path to what lies ahead of the waiter and passes it on with both
 * layers, so that he can change from behind the wall to before it. He stays in forwordWaiterList
 * until his walk ends, and while he is there OnUpdate sorts him and the hotel's door opens for
 * him. OpenDoor moves DoorRect, a different door.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <content>The staff's room, the door to it, and the bell over the door, which calls the list of staff.</content>
public sealed partial class BaseHall
{
    private const float doorOpenX = -515;
    private const float doorCloseX = -408;
    private const float DoorOpenSeconds = 1;

    private readonly List<Component> forwordWaiterList = [];
    private Tween? doorTween;
    /// <summary>
    /// Both counts are kept from the last notice, so that OnRefreshText can write the label again
    /// without asking the manager.
    /// </summary>
    private int eCount;
    private int allCount;

    [Authored] public ButtonPro waiterBtn { get; set; } = null!;
    [Authored] public TextBlend waiterGuideText { get; set; } = null!;

    /// <summary>Before the wall of the staff's room.</summary>
    [Authored] public RectTransform WaiterContent { get; set; } = null!;

    /// <summary>Behind it.</summary>
    [Authored] public RectTransform WaiterHideContent { get; set; } = null!;
    [Authored] public RectTransform DoorRect { get; set; } = null!;

    /// <summary>From the staff's room, where it begins behind the door, to the door of the hotel.</summary>
    [Authored] public RectTransform[] waiterPath { get; set; } = [];

    private void StartStaff()
    {
        waiterBtn.AddListener(WaiterBtnClick);
        // Hidden until a click has set the flag; GuideStaff shows the button before that, since
        // the lesson needs it.
        waiterBtn.Object.Active = TutorialManager.TutorialData.hotel_waiter;
        HotelManagers.I.WaiterManager.AddWaiterCountChange(WaiterCountChanged);
    }

    [Hears(BaseHallMessage.WaiterOrder)]
    private void WaiterOrder(BaseHallWaiterCommand order)
    {
        var waiter = (Waiter)order.waiter;
        var isForward = order.type == BaseHallWaiterType.forward;
        var way = Array.ConvertAll(waiterPath, step => step.LocalPosition);
        var start = !order.resetPos ? waiter.Rect.LocalPosition : isForward ? way[0] : way[^1];
        // Finds the stretch he stands on by the least detour over its two ends. With steps at x 0,
        // 100 and 300 and a start at 150, the detours are 100 and 0, so passed is 1: forward leads
        // 150, 300, and back leads 150, 100, 0. The path needs at least two points.
        var passed = PassedBy(start, way);
        Vector2[] path = [start, .. isForward ? way.Skip(passed + 1) : way.Take(passed + 1).Reverse()];
        // The first stretch lies behind the wall, so whoever starts there begins in the hidden
        // layer.
        waiter.Object.SetParent((passed == 0 ? WaiterHideContent : WaiterContent).Object, keepPlace: false);
        if (!forwordWaiterList.Contains(waiter)) forwordWaiterList.Add(waiter);
        waiter.Invoke(new WaiterCommad
        {
            actionType = order.type,
            animationState = WaiterAnimationState.walk,
            assignType = order.assignType,
            hideCon = WaiterHideContent,
            fontCon = WaiterContent,
            pathArray = path,
            resetPos = true,
            duration = new PathLine(path).Length / HotelCommon.WAITER_MOVESPEED,
            delay = order.delay,
            callBack = () =>
            {
                // Off the list before the callback runs: if that gives him a new order, the order
                // can list him again and the entry stays.
                forwordWaiterList.Remove(waiter);
                order.callBack?.Invoke();
            },
        });
    }

    /// <summary>The last step of the way out that somebody has behind him, wherever he turns round.</summary>
    private static int PassedBy(Vector2 place, Vector2[] way) => Enumerable.Range(0, way.Length - 1).MinBy(step =>
        Vector2.Distance(way[step], place) + Vector2.Distance(place, way[step + 1]) - Vector2.Distance(way[step], way[step + 1]));

    [Hears(BaseHallMessage.OpenDoor)]
    private void OpenDoor()
    {
        // doorTween holds first the opening, then the waiting and closing, so this stops whichever
        // is under way. Two tweens would pull the door to different places.
        doorTween?.Kill();
        var way = DoorRect.AnchoredPosition.X - doorOpenX;
        // The time follows from the way still to go, 107 units from fully closed. The small
        // addition keeps it above zero when the door is open already; then the wait before closing
        // simply starts anew.
        doorTween = DoorRect.TweenX(doorOpenX, (way / HotelCommon.DOOR_MOVESPEED) + 0.0001f).OnComplete(() =>
            doorTween = DoorRect.TweenX(doorCloseX, (doorCloseX - doorOpenX) / HotelCommon.DOOR_MOVESPEED).SetDelay(DoorOpenSeconds));
    }

    [Hears(BaseHallMessage.GuideStaff)]
    private void GuideStaff()
    {
        waiterBtn.Object.Active = true;
        Teacher.Lead(TutMode.hotel_waiter, waiterBtn.Rect);
    }

    private void WaiterBtnClick()
    {
        // Set and saved before the panel opens, so the button is there from the next start on.
        TutorialManager.TutorialData.hotel_waiter = true;
        TutorialManager.SaveData();
        var panels = UIPanelManager._Instance;
        panels.ShowPanel(UICommon.WAITER_PANEL);
        TutorialPanel.GoOn(TutMode.hotel_waiter);
        panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
    }

    private void WaiterCountChanged(int e, int all)
    {
        (eCount, allCount) = (e, all);
        ShowStaffCount();
    }

    private void ShowStaffCount() => waiterGuideText.text =
        eCount <= 0 ? I18n.GetText("Hotel_button_staff") : string.Format(CultureInfo.InvariantCulture, HotelCommon.WAITER_COUNT_FORMAT, eCount, allCount);
}
