namespace BrassKey.Game.Store.Social;

/// <summary>A day's pigeon hole in the key rack.</summary>
public sealed class SignInCard : Component
{
    private const float GlowSpeed = 20;

    private static readonly Rgba Taken = Rgba.White with { A = 0.85f };

    private State state = State.Invalid;

    public enum State
    {
        Completed = 0,

        /// <summary>Its day is still to come.</summary>
        Invalid = 1,

        /// <summary>Its day is today.</summary>
        Valid = 2,
    }

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend[] CoinTexts { get; set; } = [];
    [Authored] public Image[] Images { get; set; } = [];
    [Authored] public Image background { get; set; } = null!;

    /// <summary>For each of the states.</summary>
    [Authored] public Sprite[] backgrounds { get; set; } = [];

    /// <summary>Seals what was taken.</summary>
    [Authored] public SceneObject badge { get; set; } = null!;
    [Authored] public RectTransform glow { get; set; } = null!;
    [Authored] public ButtonPro button { get; set; } = null!;

    /// <summary>The number of the day, from 1 on.</summary>
    public int Id { get; set; }

    /// <summary>What the bubble says about the day.</summary>
    public string? Tips { get; set; }

    /// <summary>The bubble that all cards share.</summary>
    public MessageBoxLite? MessageBox { get; set; }

    public State CurrentState
    {
        get => state;
        set
        {
            state = value;
            foreach (var image in Images) image.Color = value == State.Completed ? Taken : Rgba.White;
            titleText.Color = value == State.Valid ? Rgba.White : Rgba.Black;
            badge.Active = value == State.Completed;
            glow.Object.Active = value == State.Valid;
            background.Sprite = backgrounds[(int)value];
        }
    }

    public void SetNums(int index, int amount) =>
        CoinTexts[index].text = string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, new BigNum(amount));

    protected override void Start() => button.AddListener(() =>
    {
        if (MessageBox is null) return;
        if (MessageBox.Id == Id) MessageBox.Hide();
        else MessageBox.Show(Rect.ToWorld(new Vector2((Rect.LocalMin.X + Rect.LocalMax.X) / 2, Rect.LocalMax.Y)), Tips, Id);
    });

    protected override void Update()
    {
        if (state == State.Valid) glow.Rotation += GlowSpeed * GameLoop.StepSeconds;
    }
}
