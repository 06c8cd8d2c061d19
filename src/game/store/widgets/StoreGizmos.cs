namespace BrassKey.Game.Store.Widgets;

/// <summary>A picture of what one gets, with the amount.</summary>
public sealed class StoreGizmos : MonoBase
{
    private static readonly Vector2 SkinSize = new(400);

    private Tween? counting;
    private Vector2 size;

    [Authored] public Image logo { get; set; } = null!;

    /// <summary>Stamina, coins, diamonds, hints, a star, and the two outfits of the daily gift.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];

    /// <summary>A small, a middling and a large heap of each.</summary>
    [Authored] public Sprite[] diamondSp { get; set; } = [];
    [Authored] public Sprite[] tipSp { get; set; } = [];
    [Authored] public Sprite[] apSp { get; set; } = [];
    [Authored] public Sprite[] coinSp { get; set; } = [];
    [Authored] public TextBlend valueText { get; set; } = null!;

    /// <param name="type">What it is.</param>
    /// <param name="value">How much of it.</param>
    /// <param name="about">Whether that is only an estimate.</param>
    /// <param name="goods">The goods, whose heap is shown; without any the plain picture.</param>
    public void Init(IncentiveType type, object? value, bool about, GoodsEnum goods)
    {
        counting?.Kill();
        Rect.Scale = Vector2.One;
        SetLogo(type, goods);
        valueText.text = string.Format(CultureInfo.InvariantCulture, about ? Common.STORE_ABOUT_FORMAT : Common.STORE_ADD_FORMAT, value);
    }

    public void SetLogo(IncentiveType type, GoodsEnum goods)
    {
        logo.Sprite = Heaps(type, goods) is { } heaps ? heaps[Utils.StoreGizmosIndex(goods)] : Plain(type);
        if (size == Vector2.Zero) size = Rect.Size;
        var isSkin = type is IncentiveType.skin1 or IncentiveType.skin2;
        Rect.Size = isSkin ? SkinSize : size;
        if (isSkin) logo.Rect.Size = SkinSize;
        else logo.SetNativeSize();
        ShowText(!isSkin);
    }

    public void ShowText(bool show) => valueText.Object.Active = show;

    /// <summary>Lets the amount run up from nothing.</summary>
    public void CountUp(object? amount, float seconds)
    {
        counting?.Kill();
        counting = Tween.Value(Object, 0, 1, seconds, Show).SetEase(Ease.OutCubic);

        void Show(float part)
        {
            var now = amount switch
            {
                BigNum coins when part < 1 => new BigNum((int)Math.Min((coins * part).ToDouble(), int.MaxValue)),
                int number when part < 1 => (int)(number * part),
                _ => amount,
            };
            valueText.text = string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, now);
        }
    }

    private Sprite[]? Heaps(IncentiveType type, GoodsEnum goods) => goods == GoodsEnum.none ? null : type switch
    {
        IncentiveType.diamond => diamondSp,
        IncentiveType.tips => tipSp,
        IncentiveType.ap => apSp,
        IncentiveType.coin => coinSp,
        _ => null,
    };

    private Sprite Plain(IncentiveType type) => sprites[type switch
    {
        IncentiveType.coin => 1,
        IncentiveType.diamond => 2,
        IncentiveType.tips => 3,
        IncentiveType.star => 4,
        IncentiveType.skin1 => 5,
        IncentiveType.skin2 => 6,
        _ => 0,
    }];
}
