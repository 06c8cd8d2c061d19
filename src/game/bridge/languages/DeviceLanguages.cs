namespace BrassKey.Game.Bridge.Languages;

/// <summary>What the machine says about the player's languages. The program fills it in before the game starts.</summary>
public sealed class DeviceLanguages
{
    private readonly List<Locale> locales = [];

    public static DeviceLanguages Current => GameRun.Current.Get<DeviceLanguages>();

    /// <summary>The platform's own word, where it has one.</summary>
    public SystemLanguageExtend Reported { get; set; } = SystemLanguageExtend.Unknown;

    public IReadOnlyList<Locale> Locales => locales;

    /// <summary>Adds the next preferred language. Desktops name the two written forms of Norwegian, the game knows one.</summary>
    public void Add(string? region, string? language)
    {
        var locale = new Locale(region, language);
        locales.Add(locale.Language is "nb" or "nn" ? new Locale(region, "no") : locale);
    }
}
