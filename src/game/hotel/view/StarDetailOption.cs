namespace BrassKey.Game.Hotel.View;

/// <summary>Something that the next star level brings.</summary>
public sealed class StarDetailOption : MonoBase
{
    [Authored]
    public Image logoImg { get; set; } = null!;

    [Authored]
    public TextBlend nameText { get; set; } = null!;

    public void Init(Sprite picture, string? text, bool isNumber)
    {
        logoImg.Sprite = picture;
        nameText.RTL_Ignore = isNumber;
        nameText.text = text;
    }
}
