namespace BrassKey.Game.Bridge.Texts;

/// <summary>A component of the game that shows a text in its own way.</summary>
public interface ILocalizationTextHolder
{
    string? Text { get; set; }
}
