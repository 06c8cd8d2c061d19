namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>A piece of furniture to choose, by its picture and name.</summary>
public sealed class FurnitureOption : MonoBase
{
    public Action? BtnClickCall { get; set; }

    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public Button button { get; set; } = null!;

    protected override void Awake()
    {
        base.Awake();
        button.AddListener(() => BtnClickCall?.Invoke());
    }
}
