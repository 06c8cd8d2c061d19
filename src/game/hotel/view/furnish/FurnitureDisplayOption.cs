namespace BrassKey.Game.Hotel.View.Furnish;

/// <summary>A look for a place in a room: in use, at hand, or still to be unlocked.</summary>
public sealed class FurnitureDisplayOption : MonoBase
{
    private const float MAX_SIZE = 180;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public SceneObject useMarkObj { get; set; } = null!;

    /// <summary>What comes with a look that the player doesn't have yet.</summary>
    [Authored] public Label starText { get; set; } = null!;

    /// <summary>Both ways to unlock it here.</summary>
    [Authored] public SceneObject btnConObj { get; set; } = null!;
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro diamondBtn { get; set; } = null!;
    [Authored] public Label diamondValueText { get; set; } = null!;

    public FurnitureDisplayData Look { get; private set; } = null!;

    /// <summary>Whether the player lacks it and can only buy it in the store, together with all that belongs to it.</summary>
    public bool ComesWithSet { get; private set; }

    public Action<FurnitureDisplayOption>? Chosen { get; set; }

    /// <summary>Hears whether a film pays for it, or diamonds do.</summary>
    public Action<FurnitureDisplayOption, bool>? Unlocked { get; set; }

    public void Init(FurnitureDisplayData look, bool isUsed)
    {
        Look = look;
        var hotel = HotelManagers.I;
        if (look.stamp is { } stamp && hotel.HotelResources.GetStampSpriteFurniture(stamp) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        nameText.text = I18n.GetText(look.nameKey!);
        detailText.text = I18n.GetText(look.detailKey!);
        var isMine = isUsed || hotel.HotelDataManager.FurnitureIsUnlock(look.ID);
        var unlock = hotel.HotelResources.GetFurnitureUnLockData(look.ID);
        var isForSale = !isMine && unlock is { IsForSale: true };
        ComesWithSet = !isMine && !isForSale;
        useMarkObj.Active = isUsed;
        detailText.Object.Active = !isForSale;
        btnConObj.Active = isForSale;
        starText.Object.Active = !isMine;
        starText.Text = $"<sprite=0>+{unlock?.starReward}";
        detailImg.Look = detailImg.Look with { Grey = isMine ? 0 : 0.8f };
        diamondValueText.Text = $"<sprite=0>{Common.DIAMOND_PER_FURNITURE}";
        if (isForSale) ADButton.Init("Hotel_button_create", "Case_text_adloading", () => Unlocked?.Invoke(this, true), true);
        Object.Active = true;
    }

    public override void OnUpdate()
    {
        if (btnConObj.Active) ADButton.OnUpdate();
    }

    /// <summary>Nobody needs to look for films any more.</summary>
    public override void OnHide() => ADButton.OnHide();

    protected override void Awake()
    {
        thisBtn.AddListener(() => Chosen?.Invoke(this));
        diamondBtn.AddListener(() => Unlocked?.Invoke(this, false));
        ADButton.OnStart();
    }
}
