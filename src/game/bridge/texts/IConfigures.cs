namespace BrassKey.Game.Bridge.Texts;

/// <summary>What has changed for those who show texts.</summary>
public interface IConfigures
{
    bool LanguageChange { get; }
}
