/*
 * Chooses one game language from what DeviceLanguages holds, which must be filled in beforehand.
 * The platform's own word can win at once; otherwise the preferred locales are tried in order
 * until one is known, and English closes the search.
 */
namespace BrassKey.Game.Bridge.Languages;

/// <summary>Finds the language that a player's device speaks.</summary>
public static class RequestSystemLanguage
{
    /// <summary>
    /// Keys must be lower case, because Locale lowers its language code and the lookup is exact.
    /// Chinese is missing because its script hangs on the region, and "no" also serves "nb" and
    /// "nn", which DeviceLanguages.Add has already turned into it.
    /// </summary>
    private static readonly Dictionary<string, SystemLanguageExtend> Codes = new()
    {
        ["af"] = SystemLanguageExtend.Afrikaans,
        ["ar"] = SystemLanguageExtend.Arabic,
        ["eu"] = SystemLanguageExtend.Basque,
        ["be"] = SystemLanguageExtend.Belarusian,
        ["bg"] = SystemLanguageExtend.Bulgarian,
        ["ca"] = SystemLanguageExtend.Catalan,
        ["cs"] = SystemLanguageExtend.Czech,
        ["da"] = SystemLanguageExtend.Danish,
        ["nl"] = SystemLanguageExtend.Dutch,
        ["en"] = SystemLanguageExtend.English,
        ["et"] = SystemLanguageExtend.Estonian,
        ["fo"] = SystemLanguageExtend.Faroese,
        ["fi"] = SystemLanguageExtend.Finnish,
        ["fr"] = SystemLanguageExtend.French,
        ["de"] = SystemLanguageExtend.German,
        ["el"] = SystemLanguageExtend.Greek,
        ["he"] = SystemLanguageExtend.Hebrew,
        ["hu"] = SystemLanguageExtend.Hungarian,
        ["is"] = SystemLanguageExtend.Icelandic,
        ["id"] = SystemLanguageExtend.Indonesian,
        ["it"] = SystemLanguageExtend.Italian,
        ["ja"] = SystemLanguageExtend.Japanese,
        ["ko"] = SystemLanguageExtend.Korean,
        ["lv"] = SystemLanguageExtend.Latvian,
        ["lt"] = SystemLanguageExtend.Lithuanian,
        ["no"] = SystemLanguageExtend.Norwegian,
        ["pl"] = SystemLanguageExtend.Polish,
        ["pt"] = SystemLanguageExtend.Portuguese,
        ["ro"] = SystemLanguageExtend.Romanian,
        ["ru"] = SystemLanguageExtend.Russian,
        ["sr"] = SystemLanguageExtend.SerboCroatian,
        ["sk"] = SystemLanguageExtend.Slovak,
        ["sl"] = SystemLanguageExtend.Slovenian,
        ["es"] = SystemLanguageExtend.Spanish,
        ["sv"] = SystemLanguageExtend.Swedish,
        ["th"] = SystemLanguageExtend.Thai,
        ["tr"] = SystemLanguageExtend.Turkish,
        ["uk"] = SystemLanguageExtend.Ukrainian,
        ["vi"] = SystemLanguageExtend.Vietnamese,
        ["hi"] = SystemLanguageExtend.Hindi,
    };

    /// <param name="askEngine">Whether the platform's own word counts before the list of preferred languages.</param>
    public static SystemLanguageExtend CurrentSystemLanguage(bool askEngine)
    {
        var device = DeviceLanguages.Current;
        // Unknown means that the platform gave no usable word, so the list decides.
        if (askEngine && device.Reported != SystemLanguageExtend.Unknown) return device.Reported;
        // The first match wins: with "ga" before "de", "ga" is not in the table and the result is
        // German.
        foreach (var locale in Locale.SystemLocales())
        {
            // Region is upper case already, so "CN" matches however the device wrote it; TW, HK or
            // no region gives the traditional script.
            if (locale.Language == "zh")
                return locale.Region == "CN" ? SystemLanguageExtend.ChineseSimplified : SystemLanguageExtend.ChineseTraditional;
            // The pattern skips a locale without a language, since a dictionary lookup throws on a
            // null key.
            if (locale.Language is { } code && Codes.TryGetValue(code, out var language)) return language;
        }

        // Reached when the list is empty or holds no known code.
        return SystemLanguageExtend.English;
    }
}
