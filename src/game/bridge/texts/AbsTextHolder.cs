namespace BrassKey.Game.Bridge.Texts;

/// <summary>A table that keeps one language in memory and loads the next at the first look-up after a change.</summary>
public abstract class AbsTextHolder : ITextHolder
{
    private readonly Dictionary<string, string?> texts = [];
    private readonly List<SystemLanguageExtend> languages = [];
    private readonly Dictionary<SystemLanguageExtend, string?> displayLanguages = [];
    private SystemLanguageExtend currentLoadLanguage = SystemLanguageExtend.Unknown;

    protected AbsTextHolder(Stream index)
    {
        var names = new Dictionary<string, string?>();
        using (index) LanguageTextAsset.Reader(index, names);
        foreach (var (name, display) in names) displayLanguages[SystemLanguageExtend.CreateFrom(name, true)] = display;
        languages.AddRange(displayLanguages.Keys);
    }

    public IReadOnlyList<SystemLanguageExtend> Languages => languages;

    public IReadOnlyDictionary<SystemLanguageExtend, string?> DisplayLanguages => displayLanguages;

    public string? FindText(string stringId, out bool found)
    {
        var language = I18n.Instance.CurrentLanguageExtend;
        if (language != currentLoadLanguage) Load(language);
        found = texts.TryGetValue(stringId, out var text);
        return text;
    }

    /// <summary>The table of a language, or none, which leaves all its texts unfound.</summary>
    protected abstract Stream? LoadLanguageFromStream(string languageName);

    private void Load(SystemLanguageExtend language)
    {
        using var stream = LoadLanguageFromStream(language.Name ?? string.Empty);
        texts.Clear();

        // Whatever stops the reading, the next look-up shall try again instead of finding half a table.
        currentLoadLanguage = SystemLanguageExtend.Unknown;
        if (stream is not null) LanguageTextAsset.Reader(stream, texts);
        currentLoadLanguage = language;
    }
}
