namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A person who can be accused, as a whole figure. A bright outline shows that the player has chosen them.</summary>
public sealed class SuspectItem : MonoCtrlBase
{
    private static readonly Rgba Chosen = Rgba.Parse("#FFFF00");
    private static readonly Vector2 Distance = new(5);

    private Image figure = null!;

    /// <summary>The place in the row.</summary>
    public int Index { get; set; }

    public InterrogateAssetData Data { get; private set; } = null!;

    public Action<SuspectItem>? ClickCall { get; set; }

    public void Init(InterrogateAssetData data)
    {
        Data = data;
        ShowEffect(false);
    }

    public void ShowEffect(bool show) =>
        figure.Look = figure.Look with { OutlineColour = show ? Chosen : Rgba.Clear, OutlineDistance = show ? Distance : Vector2.Zero };

    protected override void Awake()
    {
        figure = Object.Need<Image>();
        Object.Need<ButtonPro>().AddListener(() => ClickCall?.Invoke(this));
    }
}
