/*
 * Shows a room's title and stamp and passes a tap on to whatever ClickCall holds at that moment,
 * so SubLevelPanel can give a reused option a new target without adding a listener.
 */
namespace BrassKey.Game.Case.Screens.Case;

/// <summary>A room on the map, to go to with a tap.</summary>
public sealed class SubLevelOption : MonoBase
{
    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    public Action? ClickCall { get; set; }

    public void Init(string? nameStr, Sprite? detailSp)
    {
        nameText.text = nameStr;
        detailImg.Sprite = detailSp;
        Rect.Scale = Vector2.One;
    }

    protected override void Awake() => thisBtn.AddListener(() => ClickCall?.Invoke());
}
