namespace BrassKey.Game.Hotel.View.Services;

/// <summary>A service on its shelf.</summary>
public abstract class ShelfOption : MonoBase
{
    private const float MAX_SIZE = 150;

    /// <summary>The card without and with something to serve.</summary>
    [Authored] public Sprite[] bgSprites { get; set; } = [];
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public ButtonPro button { get; set; } = null!;

    public Action<ShelfOption>? BtnClickCall { get; set; }

    public ServiceData ServiceData { get; private set; } = null!;

    public virtual void Init(ServiceData data)
    {
        ServiceData = data;
        if (HotelManagers.I.HotelResources.GetServiceSprite(data.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        Object.Active = true;
        Refresh();
    }

    /// <summary>Shows whether the player can serve it now.</summary>
    public abstract void Refresh();

    protected override void Awake() => button.AddListener(() => BtnClickCall?.Invoke(this));
}
