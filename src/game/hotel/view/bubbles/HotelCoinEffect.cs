namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>A coin, a star or a product in the air: from a guest to its bubble, or out of the bubble to whoever collects it.</summary>
public sealed class HotelCoinEffect : MonoBase
{
    private const string BREAK = "BREAK";
    private const float startScale = 0.2f;
    private const float Seconds = 0.5f;
    private const float MaxDelay = 0.4f;

    private Tween? moveTweener;
    private Tween? scaleTweener;
    private Routine? chase;
    private Action? callBack;

    [Authored] public SpriteAnimator coinAnimator { get; set; } = null!;
    [Authored] public SpriteAnimator starAnimator { get; set; } = null!;

    /// <summary>The bubble that bursts.</summary>
    [Authored] public Skeleton bubbleAnimation { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>Bursts the bubble and flies after a target that may itself move.</summary>
    public void Play(OP_Type type, Action? action, RectTransform target, Sprite? picture = null)
    {
        Prepare(type, action, picture);
        bubbleAnimation.Object.Active = true;
        bubbleAnimation.Puppet.Play(BREAK, loop: false);
        chase = Utils.RoutineHost(ResourcesType.hotel).StartRoutine(Utils.Carry(Rect, target, null, Seconds, PlayComplete));
    }

    /// <summary>Pops up after a moment, so that several don't fly as one, and follows a way.</summary>
    public void Play(OP_Type type, IReadOnlyList<Vector2> path, Action? action, Sprite? picture = null)
    {
        Prepare(type, action, picture);
        bubbleAnimation.Object.Active = false;
        Rect.LocalPosition = path[0];
        Rect.Scale = new Vector2(startScale);
        Object.Active = false;
        var delay = Dice.Current.Range(0, MaxDelay);
        scaleTweener = Rect.TweenScale(1, Seconds).SetEase(Ease.Linear).SetDelay(delay).OnStart(() => Object.Active = true);
        moveTweener = Tween.Path(Object, new PathLine(path), Seconds, place => Rect.LocalPosition = place)
            .SetEase(Ease.Linear).SetDelay(delay).OnComplete(PlayComplete);
    }

    private void Prepare(OP_Type type, Action? action, Sprite? picture)
    {
        moveTweener?.Kill();
        scaleTweener?.Kill();
        chase?.Stop();
        callBack = action;
        coinAnimator.Object.Active = type == OP_Type.coin;
        starAnimator.Object.Active = type == OP_Type.star;
        detailImg.Object.Active = type == OP_Type.plant;
        detailImg.Sprite = picture;
        Object.Active = true;
        Rect.Scale = Vector2.One;
    }

    private void PlayComplete()
    {
        var call = callBack;
        callBack = null;
        CommonResourcesManager.Push(Common.HOTEL_COIN_EFFECT, this);
        call?.Invoke();
    }
}
