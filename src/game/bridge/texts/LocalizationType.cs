namespace BrassKey.Game.Bridge.Texts;

/// <summary>What kind of component shows a bound text.</summary>
public enum LocalizationType
{
    Text = 1,
    LocalizationTextHolder = 2,
    RichText = 3,
    RichTextUI = 4,
}
