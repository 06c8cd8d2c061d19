using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Hotel.View.Guests;

/// <summary>A guest as he is seen. He goes where he is told and shows what he does; in the lobby he may wear a disguise.</summary>
public sealed partial class Visitor : MonoBase, IFigure<VisitorCommand>
{
    /// <summary>At so many canvas units a second the walk is drawn, so no foot slips.</summary>
    private const float DrawnSpeed = 150;
    private const float HaloSpeed = -120;

    /// <summary>Neither below nor above.</summary>
    public const int OnStair = -1;

    private VisitorDisplayData displayData = null!;
    private VisitorData visitorData = null!;
    private VisitorCommand? visitorCommand;
    private Action? floorCall;
    private Tween? tweener;
    private Tween? bgTweener;
    private Vector2[]? curPathArray;
    private int curSide = 1;
    private bool walking;
    private string? lastAnimation;
    private float height;

    public int ID { get; private set; }

    /// <summary>The storey of his room: 0 below, 1 above, or <see cref="OnStair"/>.</summary>
    public int Floor { get; set; }

    /// <summary>Canvas units a second.</summary>
    public float Speed => visitorData.moveSpeed;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    /// <summary>The smoke in which a disguise falls.</summary>
    [Authored] public Skeleton smogSk { get; set; } = null!;
    [Authored] public RectTransform holoRect { get; set; } = null!;
    [Authored] public RectTransform shadowRect { get; set; } = null!;
    [Authored] public SceneObject progressBar { get; set; } = null!;
    [Authored] public RectTransform progressRect { get; set; } = null!;
    [Authored] public SceneObject enterRoomIcon { get; set; } = null!;
    [Authored] public SceneObject noRoomIcon { get; set; } = null!;
    [Authored] public Button button { get; set; } = null!;

    /// <summary>Makes the figure somebody else, who begins anew.</summary>
    public void Init(VisitorDisplayData data, bool isUnknown, bool canClick)
    {
        var resources = HotelManagers.I.HotelResources;
        (ID, displayData, visitorData) = (data.ID, data, resources.GetVisitorData(data.ID)!);
        (visitorCommand, floorCall, curPathArray, walking, lastAnimation) = (null, null, null, false, null);
        tweener?.Kill();
        bgTweener?.Kill();
        InitDisguise(isUnknown, canClick);
        holoRect.Object.Active = enterRoomIcon.Active = noRoomIcon.Active = smogSk.Object.Active = false;
        Dress(isUnknown ? resources.GetUnknownVisitorSkeletonAsset() : resources.GetVisitorSkeletonAsset(data.aniName!));
        shadowRect.Object.Active = true;
    }

    /// <summary>Does as he is told and forgets what he did before.</summary>
    public void Invoke(VisitorCommand command)
    {
        visitorCommand = command;
        unknownPause?.Kill();
        Face(command.filpX);
        enterRoomIcon.Active = command.showEnterIcon;
        noRoomIcon.Active = command.showNoRoomIcon;
        tweener?.Kill();
        if (command.walkState == WalkState.pause) walking = false;
        switch (command.animationState)
        {
            case VisitorAnimationState.idle_go_on:
                GoOn(command);
                break;
            case VisitorAnimationState.walk when command.setDestination:
                Go(command);
                break;
            case VisitorAnimationState.walk when command.walkState == WalkState.reset:
                curPathArray = command.pathArray;
                walking = true;
                break;
        }

        Play(command.animationState);
    }

    /// <summary>Lets him pace up and down.</summary>
    public override void OnUpdate()
    {
        if (!walking) return;
        var x = Rect.LocalPosition.X;
        if (curSide < 0 && x <= curPathArray![0].X)
        {
            Face(1);
        }
        else if (curSide > 0 && x >= curPathArray![1].X)
        {
            if (floorCall is not null)
            {
                floorCall();
                return;
            }

            Face(-1);
        }

        Rect.LocalPosition = new Vector2(x + (GameLoop.StepSeconds * visitorData.moveSpeed * curSide), 0);
    }

    /// <param name="callback">Runs at the right end of his way up and down, in place of a turn.</param>
    public void SetFloorCall(Action callback) => floorCall = callback;

    /// <summary>Shows that the player meets him for the first time.</summary>
    public void NewMark()
    {
        holoRect.Object.Active = true;
        bgTweener = Halo.Spin(holoRect, bgTweener, HaloSpeed);
    }

    /// <summary>Where a bubble with his wish points at, in the world.</summary>
    public Vector2 GetDemandAnchorPos() => Rect.ToWorld(new Vector2(0, height));

    private void Dress(PuppetData? figure)
    {
        skeleton.Data = figure;
        skeleton.Puppet.Rest();
        height = skeleton.Puppet.Height;
        lastAnimation = null;
    }

    private void Face(int side)
    {
        if (side == 0) return;
        curSide = side;
        skeleton.Flip = side < 0;
    }

    private void Go(VisitorCommand command)
    {
        walking = false;
        var path = command.pathArray!;
        if (path.Length > 1) Face(Math.Sign(path[1].X - path[0].X));
        if (command.resetPos) Rect.LocalPosition = path[0];
        var way = Tween.Path(Object, new PathLine(path), command.duration, Place);
        if (command.multiStep) way.OnPoint(StepCall);
        tweener = way.SetEase(Ease.Linear).SetDelay(command.delay).OnComplete(() =>
        {
            if (command.isWait) Show(HotelCommon.VISITOR_ACTION_IDLE);
            (command.isWait ? command.waitCallBack : command.callBack)?.Invoke();
        });
    }

    /// <summary>The rest of a way, straight to its end.</summary>
    private void GoOn(VisitorCommand command)
    {
        if (command.pathArray is not [.., var end]) return;
        var seconds = Vector2.Distance(Rect.LocalPosition, end) / visitorData.moveSpeed;
        tweener = Tween.Path(Object, new PathLine([Rect.LocalPosition, end]), seconds, Place).SetEase(Ease.Linear).OnComplete(() => command.callBack?.Invoke());
    }

    private void Place(Vector2 place) => Rect.LocalPosition = place;

    private void StepCall(int point)
    {
        var (command, path) = (visitorCommand!, visitorCommand!.pathArray!);
        if (point == command.showRealStep) DisplayRealSkeletonAndWalk();
        if (point < 1 || point >= path.Length - 1) return;
        Face(Math.Sign(path[point + 1].X - path[point].X));
        if (point == 2) enterRoomIcon.Active = false;
    }

    private void Play(VisitorAnimationState state)
    {
        Show(HotelCommon.MotionFor(state));
        shadowRect.Object.Active = state is not (VisitorAnimationState.sleep or VisitorAnimationState.eat or VisitorAnimationState.drink
            or VisitorAnimationState.read or VisitorAnimationState.think_sit or VisitorAnimationState.nswitch or VisitorAnimationState.toy);
    }

    private void Show(string motion)
    {
        if (motion == lastAnimation) return;
        lastAnimation = motion;
        skeleton.Speed = motion == HotelCommon.VISITOR_ACTION_WALK ? visitorData.moveSpeed / DrawnSpeed : 1;
        skeleton.Puppet.Play(motion, loop: true);
    }
}
