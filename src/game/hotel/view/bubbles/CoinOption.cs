namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>A bubble with coins or stars that waits over a room to be collected.</summary>
public sealed class CoinOption : MonoBase
{
    private const float floatY = 20;
    private const float dur = 0.7f;

    private Tween? tweener;

    /// <summary>Its place in the room.</summary>
    public int ID { get; set; }

    public OP_Type TYPE { get; private set; }

    /// <summary>Hears which bubble the player has touched.</summary>
    public Action<int>? SelectCall { get; set; }

    [Authored] public SpriteAnimator coinAnimator { get; set; } = null!;
    [Authored] public SpriteAnimator starAnimator { get; set; } = null!;

    /// <summary>What bobs up and down.</summary>
    [Authored] public RectTransform cellRect { get; set; } = null!;
    [Authored] public Image plantDetailImg { get; set; } = null!;

    /// <param name="type">What it holds.</param>
    /// <param name="picture">The product of a plant.</param>
    public void Init(OP_Type type, Sprite? picture = null)
    {
        TYPE = type;
        Object.Active = true;
        plantDetailImg.Sprite = picture;
        Show();
    }

    /// <summary>Begins to bob, in its own time.</summary>
    public void Show()
    {
        tweener?.Kill();
        cellRect.AnchoredPosition = Vector2.Zero;
        tweener = cellRect.TweenY(Dice.Current.Next() < 0.5 ? -floatY : floatY, dur).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
        coinAnimator.Object.Active = TYPE == OP_Type.coin;
        starAnimator.Object.Active = TYPE == OP_Type.star;
        plantDetailImg.Object.Active = TYPE == OP_Type.plant;
        if (TYPE != OP_Type.plant) (TYPE == OP_Type.coin ? coinAnimator : starAnimator).SetFloat(Common.CycleOffset, Dice.Current.Range(0, dur));
    }

    /// <summary>A finger has touched it.</summary>
    public void Select() => SelectCall?.Invoke(ID);

    protected override void ActiveChanged(bool active)
    {
        // A tween runs also for what nobody sees.
        if (active) tweener?.Resume();
        else tweener?.Pause();
    }
}
