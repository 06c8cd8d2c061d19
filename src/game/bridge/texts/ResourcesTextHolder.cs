/*
 * Opens the index when constructed, which fails without it, and later one file per language from
 * the same folder; a missing language file only leaves its texts unfound.
 */
namespace BrassKey.Game.Bridge.Texts;

/// <summary>The main table, which covers the whole game.</summary>
public sealed class ResourcesTextHolder() : AbsTextHolder(
    Open("i18n") ?? throw new FileNotFoundException($"The game has no languages: {Folder}i18n is missing."))
{
    private const string Folder = "KilnI18n/";

    protected override Stream? LoadLanguageFromStream(string languageName) => Open(languageName);

    private static Stream? Open(string name) => GameRun.Current.Need<TextResources>().Open(Folder + name);
}
