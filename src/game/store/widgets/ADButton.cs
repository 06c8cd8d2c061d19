namespace BrassKey.Game.Store.Widgets;

/// <summary>
/// The button that offers a reward for a film. It shows whether there is one; the film and the reward are its owner's
/// affair. Without a film it can still be tapped, and the player is told.
/// </summary>
public sealed class ADButton : MonoBase
{
    private const float speed = 200;
    private const float HalfTurn = 180;

    private static readonly Rgba grayCol = new(0.565f, 0.565f, 0.565f);
    private static readonly Rgba OffColour = new(0.5f, 0.5f, 0.5f);

    /// <summary>Dark letters would be lost on a button without light.</summary>
    private static readonly Rgba OffLetters = Rgba.Parse("#ffe2a0");

    private Rgba? letters;
    private string? key_str1;
    private string? key_str2;
    private bool wKey;
    private Action? btnClickCall;
    private string? adStr1;
    private string? adStr2;
    private bool play;

    /// <summary>It says that there is a film.</summary>
    private bool saysFilm;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public TextBlend? adText { get; set; }
    [Authored] public Image adImg { get; set; } = null!;

    /// <summary>The two colours that wander over the button while there is a film.</summary>
    [Authored] public SpriteGradient gradient { get; set; }

    /// <param name="key1">What it says while there is a film. An owner that writes its own label gives none.</param>
    /// <param name="key2">What it says while there is none.</param>
    /// <param name="action">Runs when it is tapped.</param>
    /// <param name="withKey">Whether the two are ids of texts, or finished texts.</param>
    public void Init(string? key1, string? key2, Action? action, bool withKey)
    {
        wKey = withKey;
        if (adText is not null) adText.Bold = true;
        key_str1 = key1;
        key_str2 = key2;
        thisBtn.Interactable = true;
        btnClickCall = action;
        OnRefreshText();
        SDKManager.AddIncentiveListener(UpdateBtn, true);
    }

    public override void OnStart() => thisBtn.AddListener(() => btnClickCall?.Invoke());

    public override void OnUpdate()
    {
        if (play) TurnGradient(adImg);
    }

    /// <summary>Lets the two colours of an offer wander on by a frame.</summary>
    public static void TurnGradient(Image offer)
    {
        if (offer.Look.Gradient is not { } shown) return;
        var from = shown.Degrees > HalfTurn ? -HalfTurn : shown.Degrees;
        offer.Look = offer.Look with { Gradient = shown with { Degrees = from + (speed * GameLoop.StepSeconds) } };
    }

    public override void OnRefreshText()
    {
        if (string.IsNullOrEmpty(key_str1)) return;
        adStr1 = wKey ? I18n.GetText(key_str1) : key_str1;
        adStr2 = wKey && key_str2 is not null ? I18n.GetText(key_str2) : key_str2;
        ShowLabel(saysFilm);
    }

    public override void OnHide() => SDKManager.RemoveIncentiveListener(UpdateBtn);

    /// <summary>Switches the button off or on. To follow the films again it needs a new <see cref="Init"/>.</summary>
    public void Active(bool value)
    {
        thisBtn.Interactable = value;
        if (value) return;
        Effect(false);
        ShowLabel(film: true);
        OnHide();
    }

    /// <summary>Shows the button as ready, film or not, so that a lesson can point at it.</summary>
    public void TutActive()
    {
        OnHide();
        UpdateBtn(true);
    }

    /// <summary>Takes away its light, for a limit that has nothing to do with films, or gives it back.</summary>
    public void Effect(bool value)
    {
        ShowGradient(value);
        if (!value) Paint(OffColour);
    }

    private void UpdateBtn(bool value)
    {
        play = value;
        Paint(value ? Rgba.White : grayCol);
        ShowLabel(value);
        ShowGradient(value);
    }

    private void Paint(Rgba plate)
    {
        adImg.Color = plate;
        if (adText is null) return;
        letters ??= adText.Color;
        adText.Color = plate == Rgba.White ? letters.Value : OffLetters;
    }

    private void ShowLabel(bool film)
    {
        saysFilm = film;
        if (adText is not null && !string.IsNullOrEmpty(key_str1)) adText.text = film ? adStr1 : adStr2;
    }

    private void ShowGradient(bool value)
    {
        if (value != adImg.Look.Gradient.HasValue) adImg.Look = adImg.Look with { Gradient = value ? gradient : null };
    }
}
