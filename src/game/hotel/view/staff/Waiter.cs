/*
 * Acts out one command at a time and calls its callBack at the end. Invoke stops the running
 * tween, stores the command and picks walking, serving, completing or idling. The first three
 * reach Done through a tween; idling has no end and calls nothing back. While walking, StepCall
 * turns the figure at each point, asks for the lobby door and moves the figure between layers.
 */
namespace BrassKey.Game.Hotel.View.Staff;

/// <summary>Somebody of the staff as he is seen. He knows nothing of his job; lobby and rooms lead him through it.</summary>
public sealed class Waiter : MonoBase, IFigure<WaiterCommad>
{
    /// <summary>At so many canvas units a second the walk is drawn, so no foot slips.</summary>
    private const float DrawnSpeed = 150;

    // What has no end of its own lasts so many seconds.
    private const float ServiceSeconds = 3;
    private const float CompletedSeconds = 1;

    private WaiterCommad? curCommand;
    /// <summary>
    /// Holds the current wait or walk. There is only one, so killing it is enough to stop the
    /// command in progress.
    /// </summary>
    private Tween? tweener;
    /// <summary>
    /// The animation started last. Asking for it again changes nothing, so a loop doesn't jump back
    /// to its beginning.
    /// </summary>
    private string? lastAnimation;

    public int ID { get; private set; }

    /// <summary>Where collected coins fly to.</summary>
    [Authored] public RectTransform CoinAnchor { get; set; } = null!;
    [Authored] public Skeleton skeleton { get; set; } = null!;

    /// <summary>Makes the figure somebody else, who begins anew.</summary>
    public void Init(WaiterData waiterData)
    {
        // Otherwise the walk or wait of the former figure would go on moving this one.
        tweener?.Kill();
        (ID, curCommand, lastAnimation) = (waiterData.id, null, null);
        skeleton.Data = HotelManagers.I.HotelResources.GetWaiterSkeletonAsset(waiterData.aniName!);
        skeleton.Puppet.Rest();
    }

    /// <summary>Does as he is told and forgets what he did before.</summary>
    public void Invoke(WaiterCommad command)
    {
        tweener?.Kill();
        curCommand = command;
        Rect.Scale = Vector2.One;
        Object.Active = true;
        switch (command.animationState)
        {
            case WaiterAnimationState.walk:
                Walk(command);
                break;
            case WaiterAnimationState.services:
                Serve(command);
                break;
            // There is no tray to close, so the current animation simply goes on until the wait is
            // over.
            case WaiterAnimationState.completed when IsByHand(command):
                Wait(CompletedSeconds);
                break;
            case WaiterAnimationState.completed:
                ChangeAnimation(HotelCommon.WAITER_CLOSE, false);
                // The wait is as long as the closing animation, so the callback comes when the
                // tray is shut.
                Wait(skeleton.Puppet.LengthOf(HotelCommon.WAITER_CLOSE));
                break;
            default:
                ChangeAnimation(HotelCommon.WAITER_IDLE, true);
                break;
        }
    }

    /// <summary>At a machine nothing is brought on a tray.</summary>
    private static bool IsByHand(WaiterCommad command) => command.assignType is WaiterAssignmentType.spa or WaiterAssignmentType.gym;

    private void Serve(WaiterCommad command)
    {
        if (IsByHand(command))
        {
            var isSpa = command.assignType == WaiterAssignmentType.spa;
            // The spa animation plays once, the one for the gym repeats; both get the same fixed
            // time, whatever their length.
            ChangeAnimation(isSpa ? HotelCommon.WAITER_ACTION_SPA : HotelCommon.WAITER_ACTION_GYM, !isSpa);
            Wait(ServiceSeconds);
            return;
        }

        ChangeAnimation(HotelCommon.WAITER_OPEN, false);
        // The idle loop follows the opening by itself, while the callback comes as soon as the
        // tray is open.
        skeleton.Puppet.Queue(HotelCommon.WAITER_IDLE2, loop: true);
        Wait(skeleton.Puppet.LengthOf(HotelCommon.WAITER_OPEN));
    }

    private void Wait(float seconds) => tweener = Tween.Wait(Object, seconds, Done);

    /// <summary>
    /// The callback may give the next command, so nothing that belongs to the old one should follow
    /// this call.
    /// </summary>
    private void Done() => curCommand?.callBack?.Invoke();

    private void Walk(WaiterCommad command)
    {
        var path = command.pathArray!;
        if (command.resetPos)
        {
            // A figure that starts anew stands idle at the first point during the delay; otherwise
            // it stays where it is in its present animation.
            Rect.LocalPosition = path[0];
            ChangeAnimation(HotelCommon.WAITER_IDLE, true);
        }

        // The walking animation begins with the tween rather than here, so the figure doesn't step
        // on the spot during the delay. At the end it turns before Done, as the callback may
        // already start something else.
        tweener = Tween.Path(Object, new PathLine(path), command.duration, place => Rect.LocalPosition = place)
            .OnPoint(StepCall).SetEase(Ease.Linear).SetDelay(command.delay)
            .OnStart(() => ChangeAnimation(command.assignType == WaiterAssignmentType.spa ? HotelCommon.WAITER_WALK_SPA : HotelCommon.WAITER_WALK, true))
            .OnComplete(() =>
            {
                if (command.endFilpX != 0) Face(command.endFilpX);
                Done();
            });
    }

    private void StepCall(int point)
    {
        var (command, path) = (curCommand!, curCommand!.pathArray!);
        // Counts the points still to come: with 4 points it is 3 at point 0 and 0 at the last,
        // which has no next point to face.
        var ahead = path.Length - 1 - point;
        if (ahead == 0) return;
        Face(path[point + 1].X - path[point].X);
        if (!command.baseHallDoorCtrl) return;
        var isBack = command.actionType == BaseHallWaiterType.back;
        // The door opens one point before the figure changes layer. On a path of 4 points, the way
        // back opens it at point 1 and changes at 2; any other way opens it at point 0 and changes
        // at 1.
        if (isBack ? ahead == 2 : point == 0 && ahead > 1) UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenDoor);
        if (isBack ? ahead == 1 : point == 1) GoInto(isBack ? command.hideCon : command.fontCon);
    }

    /// <summary>Changes the side of the wall.</summary>
    private void GoInto(RectTransform? layer)
    {
        // A figure already in the layer keeps its place among the others instead of being sent to
        // the back again.
        if (layer is null || Object.Parent == layer.Object) return;
        Object.SetParent(layer.Object);
        Object.ToBack();
    }

    /// <summary>
    /// Walking from x 300 to 100 gives -200 and flips the figure; a side of 0 leaves it unflipped.
    /// </summary>
    private void Face(float side) => skeleton.Flip = side < 0;

    private void ChangeAnimation(string name, bool loop)
    {
        if (name == lastAnimation) return;
        lastAnimation = name;
        // A walk plays faster or slower in the ratio of real to drawn speed: 300 units a second
        // would double it. Everything else goes back to 1, or it would keep the pace of the walk.
        skeleton.Speed = name is HotelCommon.WAITER_WALK or HotelCommon.WAITER_WALK_SPA ? HotelCommon.WAITER_MOVESPEED / DrawnSpeed : 1;
        skeleton.Puppet.Play(name, loop);
    }
}
