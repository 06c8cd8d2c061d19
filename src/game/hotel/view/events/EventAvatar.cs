/*
 * Shows an event's figure and carries out the commands it gets. Init must come first, since it
 * sets the event data and the look that everything else reads. Invoke then either pauses or
 * resumes what is running, or drops it and starts a walk, an action or idling. One tween serves
 * both as the walk and as the wait for an action's end, and its completion runs the command's
 * callback.
 */
namespace BrassKey.Game.Hotel.View.Events;

/// <summary>Somebody with an offer as they are seen. Whoever taps them hears what it is.</summary>
public sealed class EventAvatar : MonoBase, IFigure<EventAvatarCommand>
{
    /// <summary>At so many canvas units a second the walk is drawn, so no foot slips.</summary>
    private const float DrawnSpeed = 150;

    private HotelEventData hotelEventData = null!;
    private EventLook look = null!;
    private Tween? tweener;
    /// <summary>
    /// Null makes the next ChangeAnimation play whatever its name is.
    /// </summary>
    private string? lastAnimation;

    public int ID => hotelEventData.id;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    /// <summary>Shines around who brings coins.</summary>
    [Authored] public SceneObject coinParticle { get; set; } = null!;
    [Authored] public Button thisBtn { get; set; } = null!;

    /// <summary>Makes the figure somebody else, who begins anew.</summary>
    public void Init(HotelEventData eventData)
    {
        // The old walk would otherwise go on moving the figure under its new identity.
        tweener?.Kill();
        (hotelEventData, look, lastAnimation) = (eventData, EventLook.Of(eventData.type), null);
        coinParticle.Active = eventData.type == HotelEventType.coin;
        skeleton.Data = HotelManagers.I.HotelResources.GetEventSkeletonAsset(look.Skeleton);
        skeleton.Puppet.Rest();
        // Nobody can tap the figure until a command allows it.
        CanOperate(false);
    }

    /// <summary>Does as told and forgets what was before, unless it is only a pause.</summary>
    public void Invoke(EventAvatarCommand command)
    {
        // Null leaves the permission as it was.
        if (command.operate is { } value) CanOperate(value);
        Face(command.filpX);
        // Pause and resume return before the tween is killed below, so a walk can go on from where
        // it stopped.
        if (command.wanderState != EventAvatarWanderState.none)
        {
            var pause = command.wanderState == EventAvatarWanderState.pause;
            if (pause) tweener?.Pause();
            else tweener?.Resume();
            // With no live tween there is no way to go on, so even a resume shows idling.
            ChangeAnimation(pause || tweener is not { IsAlive: true } ? look.Idle : look.Walk, true);
            return;
        }

        tweener?.Kill();
        tweener = null;
        switch (command.animationState)
        {
            case EventAvatarAnimationState.walk:
                Walk(command, command.pathArray!);
                break;
            case EventAvatarAnimationState.action:
                AvatarAction(command);
                break;
            case EventAvatarAnimationState.idle:
                ChangeAnimation(look.Idle, true);
                break;
        }
    }

    public void CanOperate(bool value) => thisBtn.Interactable = thisBtn.Object.Touchable = value;

    protected override void Awake()
    {
        base.Awake();
        // Added once, but it reads the data at the tap, so after another Init it opens the new
        // event.
        thisBtn.AddListener(() => UIPanelManager._Instance.ShowPanel(UICommon.HOTEL_EVENT_PANEL, hotelEventData));
    }

    private void Walk(EventAvatarCommand command, Vector2[] path)
    {
        if (command.resetPos) Rect.LocalPosition = path[0];
        ChangeAnimation(command.completed ? look.HappyWalk : look.Walk, true);
        tweener = Tween.Path(Object, new PathLine(path), command.duration, place => Rect.LocalPosition = place)
            .OnPoint(point =>
            {
                // Looks ahead to the next point: with X at 0, 50 and 20, point 1 gives -1 and
                // turns the figure left. The last point has no next one and keeps the side.
                if (point < path.Length - 1) Face(Math.Sign(path[point + 1].X - path[point].X));
            })
            .SetEase(Ease.Linear).OnComplete(() => command.callBack?.Invoke());
    }

    private void AvatarAction(EventAvatarCommand command)
    {
        // A look without actions reports back at once, so whoever waits for the callback isn't
        // held up.
        if (look.Actions.Count == 0)
        {
            command.callBack?.Invoke();
            return;
        }

        var action = look.Actions[Dice.Current.Range(0, look.Actions.Count)];
        ChangeAnimation(action, command.animationLoop);
        // A looping action has no end, so it starts no wait and doesn't run the callback; it lasts
        // until another command.
        if (!command.animationLoop) tweener = Tween.Wait(Object, skeleton.Puppet.LengthOf(action), () => command.callBack?.Invoke());
    }

    private void Face(int side)
    {
        // 0 means no sideways direction, and the figure keeps the side it faces.
        if (side != 0) skeleton.Flip = side < 0;
    }

    private void ChangeAnimation(string name, bool loop)
    {
        // Asking for the running animation again must not restart it.
        if (name == lastAnimation) return;
        lastAnimation = name;
        // Only the plain walk is matched to the ground speed: a move speed of 75 would play it at
        // 0.5. Where walk and idle share a name, it plays at 1.
        skeleton.Speed = name == look.Walk && name != look.Idle ? HotelCommon.EVENTAVATAR_MOVESPEED / DrawnSpeed : 1;
        skeleton.Puppet.Play(name, loop);
    }
}
